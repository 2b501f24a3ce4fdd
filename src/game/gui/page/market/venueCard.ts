/*
 * Fills the controls of a venue card from a venue's row. The grade picks stars, frame and banner,
 * the row names the picture, and the income is worked out for the given player, so one venue may
 * show different sums.
 */
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { Company } from '../../../data/company/companyRules';
import { venueIncome } from '../../../data/market/marketRules';
import type { Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { showRow } from '../../component/showRow';

const INCOME = 1080;
/** Venues below this grade share a banner. */
const GRADE = 3;

/**
 * Only the controls that are used are asked for, so any view that has them will do.
 */
type Card = Pick<component.ShiChangBu2T_KW1UI, 'img_banner' | 'img_ground' | 'img_gym' | 'lab_profit' | `img_stars_${0 | 1 | 2 | 3 | 4 | 5}`>;

/** Shows a venue: its picture, its grade, and what it brings a player. */
export function venueCard(view: Card, venue: Row<'tb_xhyc'>, player: Company): void {
  const { gym_star, gym_page } = venue;
  showRow(numbered(view, 'img_stars_'), gym_star);
  // Grades 1 and 2 both give banner 1, grade 3 gives 2 and grade 4 gives 3, so the numbers run on
  // without a gap.
  view.img_banner.skin = `${Path.ui}shichangbu/ht_${gym_star < GRADE ? 1 : gym_star - 1}.png`;
  view.img_ground.skin = `${Path.ui}tongyong/kit_frame_${gym_star}.png`;
  view.img_gym.skin = `${Path.ui}shichangbu/${gym_page}.png`;
  view.lab_profit.text = L.GetLang(INCOME, EnumToString.sampleNum(venueIncome(venue, player)));
}
