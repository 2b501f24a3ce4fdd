import type { GameApp } from '../../../../GameApp';
import type { Label, Node, Picture } from '../../../../engine';
import { FREE_SEARCH } from '../../../data/director/directorRules';
import { item } from '../../../data/item';
import { Path } from '../../../PathConst';
import { CommonUsePage } from '../common/CommonUsePage';

const FREE = '免费1/1';
const GAP = 6;

/** Searches for a script as it can be had now. Says whether the search is on its way; `none` runs when the day allows no more. */
export function searchScript({ directorMgr, player, network, uiRoot }: GameApp, none: () => void): boolean {
  const { way, price } = directorMgr.nextSearch();
  if (way === 'none') none();
  else if (way === 'diamonds' && player!.GetDiamond() < price[1]) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
  else return uiRoot.till.pay(() => (way === 'free' ? network.call_ad_award(FREE_SEARCH, 0, 0) : network.call_juben_search()));
  return false;
}

/** Shows what the next search costs. The box around it becomes as wide as what it shows, so that it stays in the middle where its scene anchors it there. */
export function showSearchPrice({ directorMgr, player }: GameApp, icon: Picture, label: Label, { enough, missing }: { enough: string; missing: string }): void {
  const {
    way,
    price: [thing, count],
  } = directorMgr.nextSearch();
  icon.visible = way !== 'free';
  icon.skin = `${Path.icon}item_${thing}.png`;
  label.text = way === 'free' ? FREE : `${count}`;
  label.x = icon.visible ? icon.width + GAP : 0;
  (label.parent as Node).width = label.x + label.textWidth;
  label.color = thing === item.diamonds && player!.GetDiamond() < count ? missing : enough;
}
