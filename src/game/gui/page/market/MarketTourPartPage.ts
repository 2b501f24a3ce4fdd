import { Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { tourLevel, venuesOf } from '../../../data/market/marketRules';
import type { Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';

const CLOSED = 1098;
/** So many kinds of venues have the smaller land. */
const FEW = 6;

/** The land of a level, with a venue of each kind. */
export class MarketTourPartPage extends Node {
  readonly viewUI;
  private readonly kinds: Row<'tb_xhyc'>[];

  /** Whoever shows it may have something to say about a venue first, and then takes the tap. */
  constructor(
    private readonly app: GameApp,
    readonly level: number,
    private readonly isTaken: (venue: Node) => boolean,
  ) {
    super();
    const kinds = (this.kinds = venuesOf(level).filter(({ gym_type }, place, venues) => venues.findIndex((venue) => venue.gym_type === gym_type) === place));
    this.viewUI = this.addChild(kinds.length === FEW ? createView('ShiChangBu2_XH1UI') : createView('ShiChangBu2_XH2UI'));
    this.setSize(this.viewUI.width, this.viewUI.height);
    this.viewUI.img_bg.skin = `${Path.ui}shichangbu/${kinds[0].ditu}.jpg`;
    this.venues.forEach((venue, place) => {
      const { gym_name, gym_page, gym_type } = kinds[place];
      venue.lab_name.text = gym_name;
      venue.lab_type.text = `${gym_type}`;
      venue.img_gym.skin = `${Path.ui}shichangbu/${gym_page}.png`;
      venue.on('click', () => this.onClick(venue, gym_type));
    });
  }

  /** The greatest venue, at the foot of the land. */
  getLastBtn(): Node {
    return this.venues.at(-1)!;
  }

  /** That of a kind. */
  venueOf(gym: number): Node | undefined {
    return this.venues[this.kinds.findIndex(({ gym_type }) => gym_type === gym)];
  }

  private get venues() {
    return numbered(this.viewUI, 'view_');
  }

  private onClick(venue: Node, gym: number): void {
    const { uiRoot, player } = this.app;
    TweenBtnEff.BtnTween(venue);
    if (this.isTaken(venue)) return;
    if (this.level > tourLevel(player!.GetCurJieQu())) return uiRoot.topUnder.showTip(L.GetLang(CLOSED));
    uiRoot.general.open(PageDef.MARKET_TOUR_GYS_LIST_PAGE, (page) => page.setData({ block: this.level, gym }));
  }
}
