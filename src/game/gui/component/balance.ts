import type { GameApp } from '../../../GameApp';
import type { Node } from '../../../engine';

/** Where the page in front shows how much of some money the player has, if it does: the icon of a purse of the scene kit. */
export function balanceOf({ uiRoot }: GameApp, money: number): Node | undefined {
  const page = uiRoot.general.front()?.[1];
  const icon = (page?.view as Partial<Record<string, Node>> | undefined)?.[`balance_${money}`];
  for (let part = icon; part && part !== page; part = part.parent as Node) if (!part.visible) return undefined;
  return icon;
}
