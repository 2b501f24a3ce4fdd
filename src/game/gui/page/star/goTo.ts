import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import type { PageAt } from '../../base/Page';

/** Opens a page over the one whose view is given, or says that it is still to come. */
export function goTo<Id extends number>({ uiRoot }: GameApp, id: Id, previous?: Node, opened?: (page: PageAt<Id>) => void): void {
  uiRoot.general.goTo(id, opened, previous);
}
