import { JiTuanChatField } from '../object/JiTuanChatField';
import { managed } from './managed';

/** What is said in the player's group. It goes on when another account logs in. */
export class JiTuanChatMgr extends managed(JiTuanChatField) {}
