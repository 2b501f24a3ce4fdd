import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import { L } from '../../../../utils/L';
import type { PageAt } from '../../base/Page';
import { PageDef } from '../../PageDef';

const NOT_YET = 682;

/** Opens a page over the one whose view is given, or says that it is still to come. */
export function goTo<Id extends number>({ uiRoot }: GameApp, id: Id, previous?: Node, opened?: (page: PageAt<Id>) => void): void {
  const { general, topUnder } = uiRoot;
  if (PageDef.getPageClass(id)) general.open(id, opened, undefined, previous);
  else if (general.mayOpen(id)) topUnder.showTip(L.GetLang(NOT_YET));
}
