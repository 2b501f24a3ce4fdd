import type { GameApp } from '../../../../GameApp';
import type { Label, Node, Picture } from '../../../../engine';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { ItemMgr } from '../../../managers/ItemMgr';
import { PLAYERDATA_INT_UINT161 } from '../../../object/PlayerDataField';
import type { PageScope } from '../../base/PageScope';
import { moneyBar } from '../../component/moneyBar';
import { PageDef } from '../../PageDef';
import { Path } from '../../../PathConst';

/** What stands over a film that is being made: the player's dollars, and how much the audience looks forward to it. */
export interface FilmBar {
  img_add: Node;
  dollars: Label;
  expectation: Label;
  box_qidai: Node;
  image_qidai: Picture;
  txt_qidai: Label;
  image_red: Node;
}

/** Keeps a page's bar up to date and its ways open: to more dollars, and to a higher expectation. */
export function keepFilmBar(app: GameApp, scope: PageScope, bar: FilmBar): void {
  const { player, filmMgr, itemMgr, guideMgr, uiRoot } = app;
  const expect = (): void => {
    bar.expectation.text = EnumToString.sampleNum(player?.GetCurExpectation() ?? 0);
    const tier = filmMgr.curQiDaiQuality;
    bar.txt_qidai.text = filmMgr.curQiDaiName;
    bar.txt_qidai.color = TeaStyle.LIGHT_QUALITYS[tier - 1];
    bar.image_qidai.skin = `${Path.ui}paishe/qdd_${tier}.png`;
    bar.image_red.visible = filmMgr.checkQiDaiUp;
  };
  moneyBar(app, scope, { dollars: bar.dollars, buyDollars: bar.img_add });
  bar.box_qidai.visible = guideMgr.is_over;
  scope.click(bar.image_qidai, () => {
    guideMgr.clearMask();
    uiRoot.general.open(PageDef.QIDAI_UP_PAGE);
  });
  scope.slot(player, PLAYERDATA_INT_UINT161, expect);
  scope.on(itemMgr, ItemMgr.CHANGED, expect);
  expect();
}
