/*
 * Shows how a shared task stands, from the cooperation state that SocialMgr holds. A full update
 * sets the box and its label, then runs the progress and search steps; each returns at once
 * outside its own state, so either can also be called alone.
 */
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { HudPart } from './HudPart';
import type { TextId } from '../../../../ui/names';

const { STATE_NONE, STATE_INVITING, STATE_MATCH, STATE_COOPRATING, STATE_TERMINATE } = SocialMgr;
const { CLIENTDATA_COOPERATION_INVITE_SHOW_TIME: SEARCH_END, CLIENTDATA_COOPERATION_INVITE_END_TIME: ASK_AT } = ClientDataRemoteMgr;
/** What is said of each state. */
const WORDS: Record<number, TextId> = { [STATE_INVITING]: 1011, [STATE_MATCH]: 1012, [STATE_TERMINATE]: 1013 };
const PROGRESS = 1014;

/** The task of the week that two players do together. */
export class HudPartner extends HudPart {
  private get state(): number {
    return this.app.socialMgr.cooperationState;
  }

  updateCooperationState(): void {
    const { state } = this;
    this.view.box_xiezhuInfo.visible = state !== STATE_NONE;
    // STATE_COOPRATING has no entry here; its label needs figures and is written by
    // updateCooperationUI.
    if (state in WORDS) this.view.label_XZState.text = L.GetLang(WORDS[state]);
    this.updateCooperationUI();
    this.updateCooperationTime();
  }

  updateCooperationUI(): void {
    if (this.state !== STATE_COOPRATING) return;
    const [stage, progress] = [0, 1].map((part) => this.player.GetXieZuoRenWu(part));
    // Template ids run one ahead of the stage: stage 0 reads row 1. Without a row the target shows
    // as 0.
    this.view.label_XZState.text = L.GetLang(PROGRESS, stage, progress, Template.getXzrwTempById(stage + 1)?.task_number[0] ?? 0);
  }

  updateCooperationRed(): void {
    this.view.image_XZRed.visible = this.player.GetTeamTaskInviteInfo() !== '';
  }

  /** While the player looks for a partner: asks the server for one when it is time, once for each search. */
  updateCooperationTime(): void {
    if (this.state !== STATE_INVITING) return;
    const { socialMgr, clientDataRemoteMgr: notes, network } = this.app;
    if (notes.getIntFieldData(SEARCH_END) <= this.now) socialMgr.updateCooperationState();
    const askAt = notes.getIntFieldData(ASK_AT);
    // Zero means no request is due. With 100 stored, 99 returns and 100 goes on.
    if (!askAt || askAt > this.now) return;
    // Cleared before the call, so the next update does not find the same time due again.
    notes.clearSomeIntFieldData(ASK_AT);
    network.call_team_task_matching();
  }
}
