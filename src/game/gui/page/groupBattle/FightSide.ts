import { runtime, type Node, type SceneView } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import type { component, JiTuanZhan_2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { posterTitle } from '../../../data/film/posterTitle';
import type { GroupFightMember, GroupFightQueueEntry, GroupFightSide } from '../../../data/groupBattle/groupBattleRecords';
import { Template } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { createView } from '../../base/createView';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { groupSign } from '../../component/groupSign';
import { headOf } from '../../component/playerHead';
import { showFilm } from '../../component/scriptCard';
import { FightDirector } from './FightDirector';

const TAKINGS = 801;
const LEFT = 802;
/** What each tool does. */
const TOOLS = [804, 805, 806] as const;
const STREAK_TOOL = 2;
/** Places behind the last film, so that the queue can scroll on to them. */
const EMPTY = 4;
/** Wins in a row after which a film has done enough. */
const ENOUGH = 3;
/** Milliseconds of a card's flight. */
const FLIGHT = 800;
/** Milliseconds in which a bar falls. */
const BLEEDING = 500;
/** Milliseconds in which the queue moves on. */
const SCROLL = 300;
/** Milliseconds for which a film takes its bow. */
const BOW = 1000;
/** Milliseconds for which somebody hangs their head before the next one comes. */
const GRIEF = 1000;
/** How large the next film is then. */
const FORE = 1.1;

/** Where cards of a side come from, stand and go to. */
const WAYS = {
  m: { next: { x: 570, y: 961 }, stage: { x: 307, y: 704 }, exit: { x: 75, y: 1055 }, tip: 40 },
  t: { next: { x: 570, y: 147 }, stage: { x: 307, y: 402 }, exit: { x: 70, y: 154 }, tip: 36 },
};
type Point = { x: number; y: number };

/** Letters of a title that have room on a poster, at half a Chinese one each. */
const TITLE = 16;
const titleOf = ({ film = '' }: GroupFightQueueEntry): string => posterTitle(EnumToString.getLimitStr(film, TITLE));

/** A film among those that are still to come; the last places are empty. */
interface Queued {
  entry?: GroupFightQueueEntry;
}

class FightMenberRender extends Cell('component.JiTuanZhanT2_3UI') {
  show({ entry }: Queued): void {
    this.view.visible = !!entry;
    if (entry) showFilm(this.app, this.view.image_icon, this.view.image_kuang, entry);
  }
}

/** What the page shows of one side. The names of its controls differ by a letter. */
function viewOf(view: JiTuanZhan_2UI, side: 'm' | 't') {
  const tool = side === 'm' ? 'my' : 't';
  return {
    grade: view[`image_${side}_grade` as const],
    icon: view[`image_${side}_icon` as const],
    name: view[`txt_${side}_name` as const],
    queue: view[`list_${side}` as const],
    left: view[`txt_${side}_left` as const],
    // The film that comes next.
    next: view[`box_${side}_next` as const],
    next1: view[`box_${side}_next1` as const],
    nextPoster: view[`image_${side}_next` as const],
    nextFrame: view[`image_${side}_next_kuang` as const],
    nextFilm: view[`txt_${side}_next_film` as const],
    nextTakings: view[`txt_${side}_next_piao` as const],
    // The one on the stage.
    card: view[`box_${side}_card` as const],
    poster: view[`image_${side}_card` as const],
    frame: view[`image_${side}_card_kuang` as const],
    film: view[`txt_${side}_film` as const],
    director: {
      box: view[`box_${side}_director` as const],
      place: view[`image_${side}_figure` as const],
      head: view[`image_${side}_head` as const],
      name: view[`txt_${side}_own` as const],
    },
    bar: view[`pro_${side}` as const],
    takings: view[`txt_${side}_pro` as const],
    loss: view[`txt_${side}_sub` as const],
    floating: side === 'm' ? view.piaozi1 : view.piaozi2,
    // Its wins.
    win: view[`box_${side}_win` as const],
    digits: view[`clip_${side}_win` as const],
    flame: side === 'm' ? view.liansheng2 : view.liansheng1,
    count: view[`box_${side}_count` as const],
    countText: view[`txt_${side}_count` as const],
    max: view[`image_${side}_max` as const],
    bonus: view[`view_${side}_ls` as const],
    // The group's tools.
    tools: [0, 1, 2].map((place) => view[`box_${tool}_buff${place as 0 | 1 | 2}` as const]),
    uses: [0, 1, 2].map((place) => view[`txt_${tool}_buff${place as 0 | 1 | 2}` as const]),
    tip: view[`box_${tool}_tip` as const],
    tipText: view[`txt_${tool}_tip` as const],
  };
}

/** One side of the battle: the films that are still to come, and the one on the stage. */
export class FightSide {
  private readonly view: ReturnType<typeof viewOf>;
  private readonly ways: (typeof WAYS)['m'];
  /** Whose film is on the stage, or comes next. */
  readonly director: FightDirector;
  private films: readonly GroupFightQueueEntry[] = [];
  private tools: number[] = [0, 0, 0];
  /** Place of the film that comes on next. */
  private place = 0;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly page: SceneView & JiTuanZhan_2UI,
    private readonly side: 'm' | 't',
  ) {
    this.view = viewOf(page, side);
    this.ways = WAYS[side];
    this.director = new FightDirector(app, scope, this.view.director, side === 'm');
    this.view.queue.makeCell = () => new FightMenberRender(app);
    scope.on(this.view.bonus.liansheng, 'complete', () => (this.view.bonus.visible = false));
  }

  show({ name, lv: level, icon_id, fight_list, skill_num }: GroupFightSide): void {
    const { view } = this;
    this.films = fight_list;
    this.tools = [0, 1, 2].map((tool) => skill_num?.[tool] ?? 0);
    // Nobody comes on without a face.
    for (const entry of fight_list) void runtime.pictures.get(headOf(entry));
    groupSign({ icon: view.icon, grade: view.grade, name: view.name }, { name, level, icon_id, isAway: this.side === 't' });
    view.bar.value = 1;
    view.queue.array = [...fight_list.map((entry): Queued => ({ entry })), ...Array.from({ length: EMPTY }, (): Queued => ({}))];
    this.tools.forEach((_, tool) => this.showTool(tool));
    this.battleNext();
  }

  // ---- Films that come ------------------------------------------------------------------------------------------------------

  private battleNext(): void {
    const { view, films, place, app } = this;
    const film = films[place];
    view.left.text = L.GetLang(LEFT, films.length - place, films.length);
    if (!film) return;
    this.director.expect(film);
    showFilm(app, view.nextPoster, view.nextFrame, film);
    view.nextFilm.text = titleOf(film);
    view.nextTakings.text = L.GetLang(TAKINGS, EnumToString.sampleNum(film.ticket));
    view.queue.scrollToIndex(place + 1, SCROLL);
  }

  beginRound(): void {
    const { view } = this;
    view.win.visible = view.loss.visible = false;
  }

  /** The next film flies onto an empty stage. */
  flyIn(): void {
    const { view, ways, films, place } = this;
    if (view.card.visible || !films[place]) return;
    view.count.visible = false;
    view.next.setScale(1);
    view.next.moveTo(ways.next.x, ways.next.y);
    this.director.enter(films[place]);
    this.fly(films[place], ways.next, ways.stage);
  }

  /** Another film gets ready if this one won't fight on; else its card says that it stays. */
  getReady(now: GroupFightMember, next: GroupFightMember): void {
    const stays = next.guid === now.guid;
    if (!stays) this.place++;
    this.stay(stays);
    this.battleNext();
  }

  /** Says whether the film on the stage goes on fighting. */
  stay(stays = true): void {
    this.view.next1.visible = stays;
  }

  /** Nobody is left behind the film on the stage. */
  runOut(): void {
    const { view, films } = this;
    view.next.visible = view.next1.visible = false;
    view.left.text = L.GetLang(LEFT, 0, films.length);
  }

  // ---- The film on the stage ------------------------------------------------------------------------------------------------

  enter(member: GroupFightMember): void {
    const { view, app } = this;
    const entry = this.films.find(({ guid }) => guid === member.guid);
    if (!entry) return;
    view.card.visible = true;
    view.win.visible = false;
    showFilm(app, view.poster, view.frame, member);
    view.film.text = titleOf(entry);
    view.bar.value = member.ticket / member.max_ticket;
    this.showLeft(member.ticket, member.max_ticket);
    this.director.enter(entry);
  }

  bleed({ ticket, sub_ticket, max_ticket }: GroupFightMember): void {
    const { view, scope } = this;
    view.loss.text = `-${EnumToString.sampleNum(sub_ticket)}`;
    view.floating.play();
    scope.tween(view.bar, { value: Math.max(0, (ticket - sub_ticket) / max_ticket) }, BLEEDING, { ease: 'sineOut' });
    this.showLeft(ticket - sub_ticket, max_ticket);
  }

  private showLeft(left: number, full: number): void {
    this.view.takings.text = `${EnumToString.sampleNum(left)}/${EnumToString.sampleNum(full)}`;
  }

  win({ guid, win_count, use_skill }: GroupFightMember, next: GroupFightMember | undefined): void {
    const { view, scope } = this;
    view.win.visible = view.count.visible = true;
    this.director.cheer();
    view.digits.value = `${win_count}`;
    view.countText.text = `${win_count}`;
    view.flame.play();
    if (use_skill) {
      this.tools[STREAK_TOOL] = Math.max(0, this.tools[STREAK_TOOL] - 1);
      this.showTool(STREAK_TOOL);
      view.bonus.visible = true;
      view.bonus.liansheng.play();
    } else if (next ? next.guid !== guid : win_count >= ENOUGH) {
      view.max.visible = true;
      scope.after(BOW, () => {
        view.max.visible = false;
        this.leave();
        this.stepForward();
      });
    }
  }

  lose(): void {
    this.leave();
    this.director.fall();
    this.scope.after(GRIEF, () => this.stepForward());
  }

  /** Whoever comes next doesn't wait for the next round: they stand by the empty stage, and their film comes to the fore. */
  private stepForward(): void {
    const { view, scope, ways, films, place } = this;
    if (!view.next.visible || !films[place]) return;
    this.director.enter(films[place]);
    scope.tween(view.next, { x: ways.next.x - 10, y: ways.next.y - 2, scaleX: FORE, scaleY: FORE }, SCROLL, { ease: 'backOut' });
  }

  /** The film flies off the stage, grey and small. */
  leave(): void {
    const { view, ways } = this;
    if (!view.card.visible) return;
    view.card.visible = view.count.visible = false;
    const card = this.fly(undefined, ways.stage, ways.exit, 0.2);
    card.image_icon.skin = view.poster.skin;
    card.image_kuang.skin = view.frame.skin;
    card.txt_film.text = view.film.text;
    card.grey = true;
  }

  private fly(film: GroupFightQueueEntry | undefined, from: Point, to: Point, scale = 1): component.JiTuanZhanT2_2UI {
    const card = (this.page as Node).addChild(createView('component.JiTuanZhanT2_2UI'));
    if (film) {
      showFilm(this.app, card.image_icon, card.image_kuang, film);
      card.txt_film.text = titleOf(film);
    }
    card.noInput = true;
    card.moveTo(from.x, from.y);
    this.scope.tween(card, { ...to, scaleX: scale, scaleY: scale }, FLIGHT, { ease: 'sineOut', end: () => card.destroy() });
    return card;
  }

  // ---- Tools ----------------------------------------------------------------------------------------------------------------

  private showTool(tool: number): void {
    const { view, tools } = this;
    view.tools[tool].grey = !tools[tool];
    view.uses[tool].text = tools[tool] ? `x${tools[tool]}` : '';
  }

  /** Lets the tools explain themselves, and tells when one does. */
  onBuff(explained: () => void): void {
    const { view, scope, ways } = this;
    view.tools.forEach((box, tool) => {
      scope.tap(box, () => {
        const uses = this.tools[tool];
        if (!uses) return;
        const { parameter } = Template.getJt_toolsTempById(tool + 1)!;
        view.tipText.text = L.GetLang(TOOLS[tool], parameter[Math.min(uses, parameter.length) - 1]);
        view.tip.x = ways.tip + 50 * tool;
        appear(scope, view.tip);
        explained();
      });
    });
  }
}
