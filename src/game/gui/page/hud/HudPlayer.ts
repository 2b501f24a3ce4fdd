import { Tween } from '../../../../engine';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { FILM_STATE_REST } from '../../../object/PlayerDataField';
import { showPlayerHead } from '../../component/playerHead';
import { PageDef } from '../../PageDef';
import { HudPart } from './HudPart';
import { Path } from '../../../PathConst';

/** Texts: the player's place in the ranking, and that there is none. */
const RANK = 287;
const NO_RANK = 224;
/** Where the VIP level stands on its badge. */
const ONE_DIGIT = 83;
const TWO_DIGITS = 72;
/** Cards that come back by themselves. */
const CARDS = 3;

/** Who the player is, what they own, and how many films they can still shoot. */
export class HudPlayer extends HudPart {
  /** The city block that is shown. */
  curJiequ = this.player.GetCurJieQu();
  /** The ability that was shown last. */
  private _old_force = 0;
  /** The server was asked for the film card that is due. */
  private _is_send = false;

  updatePlayerInfo(): void {
    const { view, player } = this;
    this.updateName();
    view.txt_lv.text = `LV.${player.GetLevel()}`;
    showPlayerHead(view.image_head, player.GetHead());
    const vip = player.GetVip();
    view.clip_vip.value = `${vip}`;
    view.clip_vip.x = vip >= 10 ? TWO_DIGITS : ONE_DIGIT;
    const rank = player.GetRankNum();
    view.lab_rank.text = rank ? L.GetLang(RANK, rank) : L.GetLang(NO_RANK);
  }

  updateName(): void {
    const { lab_name } = this.view;
    lab_name.text = EnumToString.getAllName(this.player.GetName());
    // Capitals need more room than the money beside them leaves.
    lab_name.scaleX = Math.min(1, lab_name.width / lab_name.textWidth);
  }

  updataMoney(): void {
    this.view.txt_dollar.text = EnumToString.sampleNum(this.player.GetDollar());
    this.view.txt_diamond.text = EnumToString.sampleNum(this.player.GetDiamond());
    this.hud.updataRedPoint();
  }

  /** The dollars pop: some have just landed there. */
  dollarEff(): void {
    const { txt_dollar } = this.view;
    Tween.stop(txt_dollar);
    txt_dollar.setScale(1);
    Tween.from(txt_dollar, { scaleX: 0, scaleY: 0 }, 800, { ease: 'elasticOut' });
  }

  checkBuyDollar(): void {
    this.view.img_add0.visible = this.app.directorMgr.isBuyDollar();
  }

  updateStarAbility(): void {
    const ability = this.app.marketMgr.calcStarScore(this.app.starMgr.starListUnsort);
    this.view.lab_ability.text = EnumToString.sampleNum(ability);
    const before = this._old_force;
    this._old_force = ability;
    if (before && before !== ability) this.app.uiRoot.top.getPage(PageDef.COMMON_NENGLI_EFF as number)?.setData(ability, before);
  }

  // ---- The city block -----------------------------------------------------------------------------------------------------

  updataJieQuName(): void {
    const row = Template.getJiequTempById(this.player.GetCurJieQu());
    if (!row) return;
    this.view.lab_block.text = EnumToString.getBlockNameByType(row.type, this.player.GetArea());
    this.view.txt_dang.text = row.gear;
    this.view.img_block.skin = `${Path.ui}tongyong/item_yx${row.type}.png`;
  }

  /** Celebrates that the player has come to another city block. */
  updateBlock(): void {
    const block = this.player.GetCurJieQu();
    if (block === this.curJiequ) return;
    this.curJiequ = block;
    this.app.uiRoot.general.open(PageDef.STAGE_LVUP_PAGE);
    this.updataJieQuName();
    this.hud.events.onCountDown();
    this.checkBuyDollar();
    this.hud.updataRedPoint();
  }

  // ---- Film cards ---------------------------------------------------------------------------------------------------------

  updataPai(): void {
    this.view.txt_pai.text = `${this.player.GetFilmCard()}/${CARDS}`;
    const rests = this.player.GetFilmState() === FILM_STATE_REST;
    if (this.view.box_pai_ani.visible === !rests) return;
    this.view.box_pai_ani.visible = !rests;
    if (rests) this.view.sheyingji.stop();
    else this.view.sheyingji.play({ loop: true });
  }

  /** Shows when the next film card comes, and fetches it then. */
  updataPaiTime(): void {
    const { txt_pai_cd, box_time } = this.view;
    const left = Math.floor(this.player.GetFilmCardReplyTime() - this.now);
    if (left > 0) {
      txt_pai_cd.text = Sync.getTimeShortStr2(left);
      box_time.visible = true;
      this._is_send = false;
    } else if (!this._is_send) {
      this._is_send = true;
      this.app.network.call_reply_film_card();
      txt_pai_cd.text = '';
      box_time.visible = false;
    }
  }
}
