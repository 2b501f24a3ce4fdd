/*
 * Draws one row of the exchange list and reports the player's choice to the page. The page keeps
 * the chosen star, and each change of the button makes it redraw the list, so a row holds no
 * choice of its own.
 */
import type { GameApp } from '../../../../GameApp';
import type { Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import type { ExchangeStar } from './ExchangeStar';

const OWNED = '已拥有';

/** One of the greatest stars, whom a voucher can bring. */
export class ExchangeRender extends Cell('component.T_DHUI') {
  constructor(
    app: GameApp,
    private readonly page: ExchangeStar,
  ) {
    super(app);
  }

  show(star: Row<'tb_star'>): void {
    const { view, app, scope, page } = this;
    const owned = app.starMgr.isHaveStarById(star.id);
    view.image_head.skin = `${Path.icon}${star.icon}.png`;
    view.txt_name.text = star.name;
    view.txt_have.text = owned ? OWNED : '';
    showMarks(app, numbered(view, 'star'), star.stars);
    view.btn_sure.selected = page.star === star;
    // With somebody chosen, the box shows on the other rows; with nobody chosen, on the stars
    // already owned.
    view.box_have.visible = page.star ? page.star !== star : owned;
    scope.on(view.btn_sure, 'change', () => page.selectInfo(view.btn_sure.selected ? star : undefined));
    scope.click(view.btn_tips, () => {
      // Ids start at 1 and places at 0, so star 7 is looked up at place 6.
      const known = owned ? app.starMgr.getStarBYIndex(star.id - 1)! : app.starMgr.creatNewStar(star.id);
      app.uiRoot.general.open(PageDef.STAR_XIANGQING, (details) => details.setData(known));
    });
  }
}
