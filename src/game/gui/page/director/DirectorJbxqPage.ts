/*
 * Shows the details of one script, chosen by setData() before the page opens. Head, roles and
 * goals are drawn for each script; a stored film record then decides whether the roles stay or
 * give way to the cast, the ticket figure and the prizes. Once the boxes to be seen are settled,
 * fit() stacks them and shrinks the sheet to the height they take. The soft edges come last, on
 * the panel in its final size.
 */
import type { DaoYan_JBXQUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import type { ScriptFilmInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showScriptGoals, showScriptHead, showScriptRoles, stack } from '../../component/scriptDetails';
import { showRow } from '../../component/showRow';
import { softEdges } from '../../component/softEdges';

/** Entries of a film's prizes before those of the award night. */
const OTHER_PRIZES = 5;
/**
 * Pixels from the left edge of one trophy to that of the next.
 */
const PRIZE_STEP = 120;

/** One script of the player: what it asks for, or the best film that was made of it. */
export class DirectorJbxqPage extends Page<DaoYan_JBXQUI> {
  protected override scene = 'DaoYan_JBXQUI' as const;
  protected override _asset = [atlas('paishe'), atlas('daoyan')];
  protected override _needsData = true;

  private script: Row<'tb_juben'> | null = null;

  setData(id: number): void {
    this.script = Template.getJubenTempById(id);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, script } = this;
    if (!script) return;
    showScriptHead(app, view, script);
    showScriptRoles(app, view, script);
    showScriptGoals(app, view, script);
    const film = readRecord<ScriptFilmInfo>(app.scenarioDataMgr.getScenarioDataByID(script.id).info);
    view.box_role.visible = !film;
    view.box_cast.visible = view.box_ticket.visible = !!film;
    // Hidden at first: showFilm() shows it again only if at least one award was won.
    view.box_prize.visible = false;
    if (film) this.showFilm(film);
    this.fit();
    softEdges(scope, view.panel_info);
  }

  /** A script with few goals needs a lower sheet. */
  private fit(): void {
    const { img_sheet, panel_info, box_role, box_cast, box_goal, box_ticket, box_prize } = this.view;
    // With a panel of 900 and a stack of 700, 200 are unused: panel and sheet both lose 200 and
    // the sheet moves down by 100. A stack higher than the panel gives 0, so nothing grows.
    const unused = Math.max(0, panel_info.height - stack([box_role, box_cast, box_goal, box_ticket, box_prize]));
    panel_info.height -= unused;
    img_sheet.height -= unused;
    img_sheet.y += unused / 2;
  }

  private showFilm({ star, ticket, prize }: ScriptFilmInfo): void {
    const { view, _app: app } = this;
    const frames = numbered(view, 'img_frame_');
    star.forEach((id, place) => {
      const row = Template.getStarTempById(id);
      // A star without a row, or beyond the last frame, is passed over; the places of the others
      // do not shift.
      if (!row || !frames[place]) return;
      numbered(view, 'img_head_')[place].skin = `${Path.icon}${row.icon}.png`;
      frames[place].skin = app.starMgr.getQualityBystarNum(row.stars);
    });
    showRow(frames, star.length);
    view.txt_ticket.text = EnumToString.sampleNum(ticket);
    const trophies = [view.img_prize_6, view.img_prize_7, view.img_prize_8, view.img_prize_9, view.img_prize_10];
    // The five trophies stand for prize entries 5 to 9; a missing or zero entry hides its trophy.
    trophies.forEach((trophy, place) => (trophy.visible = !!prize[OTHER_PRIZES + place]));
    const won = trophies.filter(({ visible }) => visible);
    // Centres the trophies that were won, without gaps for the others. In a box 600 wide, two of
    // them take 240, so they stand at 180 and 300.
    won.forEach((trophy, place) => (trophy.x = (view.box_prize.width - won.length * PRIZE_STEP) / 2 + place * PRIZE_STEP));
    view.box_prize.visible = won.length > 0;
  }
}
