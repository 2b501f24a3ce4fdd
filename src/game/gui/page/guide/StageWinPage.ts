import type { DuanWei_HSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { FilmResultInfo, FilmScenarioInfo } from '../../../data/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { guideSteps } from '../../../data/guideSteps';
import { Template } from '../../../data/Template';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { Barrage } from '../../component/Barrage';
import { showPlayerHead } from '../../component/playerHead';
import { meetRival } from './rival';

const { GUID_TYPE_NEW_31 } = guideSteps;
const TAKINGS = 455;
const LOST = 456;
const WON = 457;
const WON_END = 458;
/** Row of what the audience shouts. */
const SHOUTS = 285;

/** How a duel of the tutorial has ended: the first one is always lost, the second won. */
export class StageWinPage extends TyperPage<DuanWei_HSUI> {
  protected override scene = 'DuanWei_HSUI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;

  /** Everything was shown: the page may close. */
  private showEnd = false;
  private lost = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    this.lost = app.guideMgr.yindao_id === GUID_TYPE_NEW_31;
    view.txt_close.visible = view.box_ava.visible = false;
    view.box_fail.visible = this.lost;
    this.showBoth();
    scope.tap(view.btn_close1, () => void (this.showEnd && this.close()));
    if (this.lost) return this.play(view.shibai, () => this.finish());
    this.play(view.ani1, () => {
      view.ani3.play({ loop: true });
      this.play(view.ani2, () => this.finish());
    });
  }

  private play(animation: DuanWei_HSUI['ani1'], end: () => void): void {
    this.scope.on(animation, 'complete', end);
    animation.play();
  }

  private showBoth(): void {
    const { view, _app: app } = this;
    const player = app.player!;
    const takings = readRecord<FilmResultInfo>(player.GetFilmResultInfo())?.total_box_office ?? 0;
    view.lab_my_name.text = EnumToString.getPlayerName(player.GetName());
    showPlayerHead(view.img_my_head, player.GetHead());
    view.lab_my_score.text = `${L.GetLang(TAKINGS)}${EnumToString.sampleNum(takings)}`;
    const rival = meetRival(app);
    view.lab_t_name.text = rival.name;
    showPlayerHead(view.img_t_head, rival.head);
    view.lab_t_score.text = `${L.GetLang(TAKINGS)}${rival.takings}`;
  }

  private finish(): void {
    const { view, lost } = this;
    view.box_ava.visible = view.txt_close.visible = this.showEnd = true;
    this.typerTxt(`${lost ? L.GetLang(LOST) : L.GetLang(WON) + this.film + L.GetLang(WON_END)} `);
    if (!lost) new Barrage(view.box_barrage, (Template.getPhb_goodTempById(SHOUTS)?.word ?? '').split('|')).start(this.scope);
  }

  private get film(): string {
    return readRecord<FilmScenarioInfo>(this._app.player!.GetFilmScenarioInfo())?.name ?? '';
  }
}
