/*
 * Shows one running film and ends it by one of two requests. Once its time is over, a tap collects
 * it directly; before that, a warning page receives the callback that ends it early, along with
 * the result of paidAtEnd. Both ways give scope.take the same test, that the player has no film at
 * this index any more, and both show the film's items afterwards.
 */
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { paidAtEnd } from '../../../data/film/filmRun';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import type { RunningFilm } from '../../../managers/FilmFacts';
import { Cell } from '../../base/Cell';
import { posterOf } from '../../component/scriptCard';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { Path } from '../../../PathConst';

const MIDDLE = { x: 360, y: 640 };

/** A film in the cinemas: what it earns, how long it still runs, and a way to end it. */
export class MovieInfoRender extends Cell('component.PaiSheT_GJSYUI') {
  show(film: RunningFilm): void {
    const { view, scope, app } = this;
    const { info } = film;
    const script = Template.getJubenTempById(info.id);
    view.img_film.skin = script ? posterOf(app, script) : '';
    view.image_piaofang.skin = `${Path.ui}tongyong/item_piaofang${info.type}.png`;
    view.txt_name.text = L.GetLang(186, info.name);
    view.txt_rate.text = L.GetLang(187, EnumToString.sampleNum(info.shouyi));
    scope.countDown(info.time, (left) => {
      view.btn_get.label = L.GetLang(left ? 189 : 188);
      view.txt_time.text = left ? L.GetLang(190) + Sync.getTimeShortStr2(left) : '';
    });
    scope.click(view.btn_get, () => this.take(film));
  }

  private take({ info, index }: RunningFilm): void {
    const { uiRoot, network, sync } = this.app;
    const { player } = this;
    const isGone = (): boolean => !player.GetMovieInfo(index);
    const showThings = (): void => uiRoot.topUnder.showReward(info.item);
    // Compares with the server's time at the moment of the tap, not with the label of the button.
    // The test is strict: while both times are equal, the warning still opens.
    if (info.time < sync.serverTimeBys) return void this.scope.take(() => network.call_video_lingqu(index), isGone, showThings);
    // The flag goes into the request alone; the effect and the rewards are the same for 0 and 1.
    const end = (shared: 0 | 1): void => {
      this.scope.take(
        () => network.call_video_end(index, shared),
        isGone,
        () => {
          uiRoot.top.moneyCommonEffect([item.diamonds, 1], CommonShowEff.TYPE_GET_MONEY, MIDDLE);
          showThings();
        },
      );
    };
    uiRoot.general.open(PageDef.FILM_GUAJI_WARNING, (page) => page.setData(end, paidAtEnd(info, sync.serverTimeBys)));
  }
}
