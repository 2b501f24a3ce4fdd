import { JiTuanMainField } from '../object/JiTuanMainField';
import { managed } from './managed';

/** The player's group and its members. */
export class GroupMgr extends managed(JiTuanMainField) {}
