import { runtime, SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import type { RunningFilm } from '../../../managers/FilmFacts';
import { posterOf } from '../../component/scriptCard';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';

const SECOND = 1000;
const MIDDLE = { x: 360, y: 640 };
const COUNTER = { x: 448, y: 54 };

export interface MovieInfoRender extends component.PaiSheT_GJSYUI {}

/** A film in the cinemas: what it earns, how long it still runs, and a way to end it. */
export class MovieInfoRender extends SceneView {
  private film: RunningFilm | undefined;

  constructor() {
    super('component/PaiSheT_GJSY');
    this.btn_get.on('click', () => this.take());
  }

  set dataSource(film: RunningFilm | undefined) {
    this.film = film;
    runtime.clock.clear(this, this.tick);
    if (!film) return;
    const { app, info } = film;
    const script = Template.getJubenTempById(info.id);
    this.img_film.skin = script ? posterOf(app, script) : '';
    this.image_piaofang.skin = `ui/tongyong/item_piaofang${info.type}.png`;
    this.txt_name.text = L.GetLang(186, info.name);
    this.txt_rate.text = L.GetLang(187, EnumToString.sampleNum(info.shouyi));
    runtime.clock.loop(this, SECOND, this.tick);
    this.tick();
  }

  override destroy(): void {
    runtime.clock.clear(this, this.tick);
    super.destroy();
  }

  private get left(): number {
    return this.film!.info.time - this.film!.app.sync.serverTimeBys;
  }

  private readonly tick = (): void => {
    const { left } = this;
    this.btn_get.label = L.GetLang(left < 0 ? 188 : 189);
    this.txt_time.text = left < 0 ? '' : L.GetLang(190) + Sync.getTimeShortStr2(left);
    if (left < 0) runtime.clock.clear(this, this.tick);
  };

  private take(): void {
    if (!this.film) return;
    const { app, info, index } = this.film;
    const { uiRoot, network } = app;
    TweenBtnEff.BtnTween(this.btn_get);
    if (this.left < 0) {
      network.call_video_lingqu(index);
      return uiRoot.topUnder.showReward(info.item);
    }
    const end = (shared: 0 | 1): void => {
      network.call_video_end(index, shared);
      uiRoot.top.moneyCommonEffect([item.diamonds, 1], CommonShowEff.TYPE_GET_MONEY, MIDDLE, COUNTER);
      uiRoot.topUnder.showReward(info.item);
    };
    uiRoot.general.open(PageDef.FILM_GUAJI_WARNING, (page) => page.setData(end, info.money));
  }
}
