/*
 * Offers the player's stars for a talk about a cinema chain, best chance first, and hands the
 * ticked ones to the talk dialog. setData must come before onOpen, which works out each star's
 * chance once and uses that map for the order, the cells and the combined rate. Ticks stay inside
 * this page until the sure button passes them on.
 */
import type { PublicitySelStarUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { chanceOf, talkChance, TALKERS } from '../../../data/publicity/publicityRules';
import type { Row } from '../../../data/Template';
import type { Star } from '../../../object/Star';
import { Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { StarTicks } from '../../component/StarTicks';
import { PageDef } from '../../PageDef';
import { percent, type PublicityBuyPage } from './PublicityBuyPage';
import { PublicitySelStarRender } from './PublicitySelStarRender';

const TAGS = '契合标签:{0}';
const RATE = '成功率：{0}%';
const COUNTRIES = [21, 494, 495] as const;
const AGES = [148, 149] as const;
const ACTINGS = [146, 147] as const;

/** Chooses who talks about a cinema chain, the most promising first. */
export class PublicitySelStarPage extends Page<PublicitySelStarUI> {
  protected override scene = 'PublicitySelStarUI' as const;
  protected override _needsData = true;

  private chain!: Row<'tb_yxtz'>;
  private chosen: readonly number[] = [];
  private ticks!: StarTicks;
  private stars: Star[] = [];

  setData(chain: Row<'tb_yxtz'>, chosen: readonly number[]): void {
    this.chain = chain;
    this.chosen = chosen;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, chain } = this;
    const chances = new Map(app.starMgr.starList.map((star) => [star, talkChance(chain, star.starTemp!, app.starMgr.getStarAbility(star))]));
    this.stars = [...chances.keys()].sort((one, other) => chances.get(other)! - chances.get(one)!);
    view.list_star.makeCell = () => new PublicitySelStarRender(app, (star) => chances.get(star) ?? 0);
    // Reads this.ticks, which is assigned only below, so the explicit update() call has to stay
    // after the StarTicks are made. Without that call the rate of the stars chosen earlier would
    // wait for the first tick.
    const update = (): void => {
      const ticked = this.stars.filter(({ starId }) => this.ticks.has(starId));
      view.lab_rate.text = StringU.substitute(RATE, percent(chanceOf(ticked.map((star) => chances.get(star)!))));
    };
    this.ticks = new StarTicks(view.list_star, this.stars, { most: TALKERS, chosen: this.chosen, changed: update });
    update();
    softEdges(scope, view.list_star);
    const wanted = [
      [COUNTRIES, chain.country],
      [AGES, chain.age],
      [ACTINGS, chain.star_type],
    ] as const;
    // Wishes count from 1 and 0 means no wish: country 2 takes COUNTRIES[1], text 494, while an
    // age of 0 adds nothing to the list.
    view.lab_tag.text = StringU.substitute(TAGS, wanted.flatMap(([texts, value]) => (value ? L.GetLang(texts[value - 1]) : [])).join('、'));
    scope.click(view.btn_sure, () => this.confirm());
  }

  private confirm(): void {
    const dialog = this._app.uiRoot.general.getPage(PageDef.PUBLICILY_BUY_TALK_PAGE) as PublicityBuyPage | undefined;
    // The ids go out in the order of the sorted list, not in the order of ticking. If the talk
    // dialog is not there, the choice is dropped and the page closes all the same.
    dialog?.setStars(this.stars.map(({ starId }) => starId).filter((id) => this.ticks.has(id)));
    this.close();
  }
}
