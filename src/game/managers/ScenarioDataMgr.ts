import { ScenarioField } from '../object/ScenarioField';
import { managed } from './managed';

/** The scripts that the player owns. */
export class ScenarioDataMgr extends managed(ScenarioField) {}
