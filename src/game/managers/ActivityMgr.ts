import { ActivityField } from '../object/ActivityField';
import { managed } from './managed';

/** The events that run, and how far the player got in them. */
export class ActivityMgr extends managed(ActivityField) {}
