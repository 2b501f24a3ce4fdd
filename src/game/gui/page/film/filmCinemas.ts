/*
 * Turns the player's current block into a row of data, fills one box per cinema chain found for
 * it, and then builds the introduction from the same chains, so boxes and text agree.
 */
import type { GameApp } from '../../../../GameApp';
import type { RichText } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Random } from '../../../../utils/Random';
import { cinemasOf } from '../../../data/film/filmNews';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Path } from '../../../PathConst';

/** A single chain stands in the middle. */
const SINGLE = 305;
const INTRODUCTION = 238;
const AND = 237;

interface CinemaBoxes {
  box0: component.PaiSheT_YXUI;
  box1: component.PaiSheT_YXUI;
  txt_desc: RichText;
}

/** Introduces the cinema chains of the player's city block, in which a new film opens. */
export function showFilmCinemas({ player }: GameApp, view: CinemaBoxes): void {
  const block = Template.getJiequTempById(player!.GetCurJieQu());
  // Without a row for the block, the view stays exactly as it was.
  if (!block) return;
  const cinemas = cinemasOf(block);
  numbered(view, 'box').forEach((box, place) => {
    const cinema = cinemas[place];
    // With one chain, place 1 finds nothing, so box1 is hidden.
    box.visible = !!cinema;
    if (!cinema) return;
    box.image_icon.skin = `${Path.icon}${cinema.picture}.png`;
    box.image_quality.skin = `${Path.ui}tongyong/wpk_yx${cinema.quality}.png`;
    box.txt_name.text = cinema.name;
  });
  if (cinemas.length === 1) view.box0.x = SINGLE;
  const [fewest, most] = block.clear_number;
  // One name stands without the joining text; the number is drawn again on each call, so it can
  // differ between showings.
  view.txt_desc.text = L.GetLang(INTRODUCTION, cinemas.map(({ name }) => name).join(L.GetLang(AND)), Random.randInt(fewest, most));
}
