import type { DaoYan1UI } from '../../../../ui';
import type { DirectorMainPage } from './DirectorMainPage';

/** The page that lies around the view of its tabs. */
export const pageOf = (view: DaoYan1UI): DirectorMainPage => view.parent as unknown as DirectorMainPage;
