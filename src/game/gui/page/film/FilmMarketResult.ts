/*
 * Fills a table of wanted and present audience shares, then reveals it in timed steps. The steps
 * hang on met, which compare() fills while the page opens; the later ones read it to choose the
 * tip, the sound of a row and the way to the end. The close button takes no input at first. It is
 * freed after 800 ms or, when all groups fit, after the bonus has shown for another 1200 ms, at
 * about 2000 ms.
 */
import type { PaiShe_SCBXUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { someLine } from '../../../data/film/filmNews';
import type { FilmScenarioInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { metShares } from '../../../data/film/filmRules';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { Path } from '../../../PathConst';

/** Tips on a market that wants something else, on one that fits in part, and on one that fits. */
const WORDS = [95, 96, 96, 97];

/** Milliseconds until the table shows. */
const PAUSE = 500;
/** Milliseconds from one row to the next. */
const ROW = 150;
/** Milliseconds until the page can be left. */
const CLOSABLE = 800;
/** Milliseconds for which the bonus shows. */
const BONUS = 1200;

/** Compares the audience that the script aims at with the one that there is today. */
export class FilmMarketResult extends TyperPage<PaiShe_SCBXUI> {
  protected override scene = 'PaiShe_SCBXUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  /** Groups of the audience that are as large as the script wants them. */
  private met: boolean[] = [];

  override onOpen(): void {
    super.onOpen();
    const { btn_close, box_lable, box0, box1, box_target, image_avacom, txt_close } = this.view;
    for (const part of [box_lable, box0, box1, box_target, image_avacom, txt_close]) part.visible = false;
    btn_close.noInput = true;
    this.compare();
    this.scope.after(PAUSE, () => this.tell());
    this.scope.after(CLOSABLE, () => (this.met.every(Boolean) ? this.showBonus() : this.letClose()));
  }

  private compare(): void {
    const { view } = this;
    const player = this.player;
    const script = Template.getJubenTempById(player.GetCurFilmJuBenId());
    const market = Template.getPeopleTempById(player.GetRandomFilmMarketId())?.pro ?? [];
    if (!script) return;
    // The name in the scenario record comes first. Without one, the part of the script's name
    // before the first | is used, so "A|B" gives "A".
    view.txt_name.text = L.GetLang(186, readRecord<FilmScenarioInfo>(player.GetFilmScenarioInfo())?.name ?? script.name.split('|')[0]);
    this.met = metShares(script, market);
    const ticks = numbered(view, 'image_');
    const shares = numbered(view, 'txt_market');
    numbered(view, 'txt_target').forEach((wanted, group) => {
      const met = this.met[group];
      wanted.text = `${script.people_pro[group]}%`;
      wanted.color = TeaStyle.verdict(met);
      shares[group].text = `${market[group]}%`;
      ticks[group].skin = `ui/tongyong/tu_gou${met ? '' : 2}.png`;
    });
    // people_add may be empty. The type is then undefined, which hides the box, and the icon falls
    // back to item_0.
    const [type, percent] = script.people_add;
    view.box_attr0.visible = type !== undefined;
    view.image_attr0.skin = `${Path.ui}tongyong/item_${type ?? 0}.png`;
    view.txt_attr0.text = `+${percent}%`;
  }

  private tell(): void {
    const { scope, view } = this;
    // The number of groups that fit is the index: none gives 95, one or two give 96, three give
    // 97. A further group would need a further entry in WORDS.
    const word = WORDS[this.met.filter(Boolean).length];
    view.box0.visible = view.box1.visible = true;
    appear(scope, view.image_avacom);
    appear(scope, view.box_lable, { end: () => this.typerTxt(someLine(word)) });
    const ticks = numbered(view, 'image_');
    numbered(view, 'box_').forEach((row, group) => {
      row.visible = false;
      // The first three rows come 0, 150 and 300 ms after this step begins, which is about 500,
      // 650 and 800 ms after opening.
      scope.after(ROW * group, () => {
        row.visible = true;
        this._app.playSound(`sounds/${this.met[group] ? 'won' : 'tick'}.wav`);
        appear(scope, ticks[group], { from: 2 });
      });
    });
  }

  private showBonus(): void {
    const { box_target } = this.view;
    appear(this.scope, box_target, { duration: 250, ease: 'sineOut' });
    // The bonus goes first and the page can be left only then, so a hasty tap cannot cut it short.
    this.scope.after(BONUS, () => {
      box_target.visible = false;
      this.letClose();
    });
  }

  private letClose(): void {
    this.view.btn_close.noInput = false;
    this.view.txt_close.visible = true;
  }
}
