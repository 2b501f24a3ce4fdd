import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { guideSteps } from '../../../data/guide/guideSteps';
import { FILM_STATE_REST } from '../../../object/PlayerDataField';
import { PageDef } from '../../PageDef';
import type { FilmSelectStarPage } from '../film/FilmSelectStarPage';

/**
 * What the tutorial shows on a page: a control in the spotlight, which alone can be pressed; a hand on a control; the dialogue of the step.
 * Or nothing more, because the player was faster: then steps are done up to a number. `act` does anything else, once.
 */
export type Sign = { light: Node | null } | { hand: Node | null } | { talk: true } | { done: number } | { act: () => void };
type Way<Page> = (page: Page, app: GameApp) => Sign | undefined;
type Ways<Page> = { [step: number]: Way<Page> };

const talk: Way<unknown> = () => ({ talk: true });
/** The page comes later in the story: whoever is here has done all that comes before. */
const done =
  (step: number): Way<unknown> =>
  () => ({ done: step });
const during = <Page>(first: number, last: number, way: Way<Page>): Ways<Page> =>
  Object.fromEntries(Array.from({ length: last - first + 1 }, (_, index) => [first + index, way]));
/** A control that takes no taps at present is not shown yet. */
const ready = (control: Node): Node | null => (control.noInput ? null : control);

const { GUID_TYPE_NPCTALK_2: SIGNED, GUID_TYPE_HUD_FILM: FIRST_FILM, GUID_TYPE_20: SHOOTING, GUID_TYPE_NEW_38: TRAINING } = guideSteps;
/** Up to this level the tutorial lets the player train the star. */
const GUIDE_LEVEL = 9;
const TRAIN_TAB = 1;

/** The way to a film: into a new one, and back to one that was left. Its run needs nobody, and who has no card has to wait for one. */
function toFilm(hud: PageTypes[6], { player, filmMgr }: GameApp): Sign | undefined {
  if (hud.getObkInfo() || filmMgr.is_film) return undefined;
  const button = ready(hud.view.btn_shot);
  if (player!.GetFilmState() !== FILM_STATE_REST) return { hand: button };
  return player!.GetFilmCard() ? { light: button } : undefined;
}

/** The first film, until it is in the cinemas. */
const firstFilm: Way<PageTypes[6]> = (hud, app) =>
  app.filmMgr.showFilmNum && app.player!.GetFilmState() === FILM_STATE_REST ? { done: SHOOTING } : toFilm(hud, app);
/** Over the town, once the last film is over: with it ends what it brings, and that shows first. */
const patient: Way<PageTypes[6]> = (hud, app) => (app.filmMgr.is_film || app.player!.GetFilmState() !== FILM_STATE_REST ? toFilm(hud, app) : { talk: true });
/** The step begins by itself, unless its page was lost with the line, or another one stood in its place. */
const own: Way<unknown> = (_, { guideMgr }) => ({ act: () => guideMgr.doStep() });
const challenge: Way<unknown> = (_, { guideMgr }) => ({ act: () => guideMgr.challenge() });

/** The first casting: two roles get their stars, one by one, whatever the player has already done by themselves. */
const cast: Way<FilmSelectStarPage> = (page, { guideMgr }) => {
  const { yindao_id: step } = guideMgr;
  const { GUID_TYPE_11: OPEN, GUID_TYPE_12: CHOOSE, GUID_TYPE_13: OPEN_NEXT, GUID_TYPE_14: TALK, GUID_TYPE_15: CHOOSE_NEXT } = guideSteps;
  const stars = page.selectIds.length;
  if (stars > 1 && step !== TALK) return { done: CHOOSE_NEXT };
  if (step === OPEN && (stars || page.listOpen)) return { done: OPEN };
  if (step === CHOOSE && stars) return { done: CHOOSE };
  if (step === OPEN_NEXT && stars && page.listOpen) return { done: OPEN_NEXT };
  if (step === TALK && stars) return { talk: true };
  return { light: page.listOpen ? page.freeStar : page.freeRole };
};

/** What each page shows at each step, while it lies uppermost. Where nothing is said, the player is free. */
export const signs: { [Id in keyof PageTypes]?: Ways<PageTypes[Id]> } = {
  [PageDef.HUD_PAGE]: {
    1: talk,
    2: own,
    3: talk,
    ...during(FIRST_FILM, SHOOTING, firstFilm),
    21: patient,
    // Whoever has found another star by themselves meets nobody new.
    22: done(22),
    23: talk,
    24: own,
    ...during(25, 26, ({ view }) => ({ light: view.box_back_starprobe })),
    ...during(27, 28, done(28)),
    29: challenge,
    30: talk,
    // A break while the duel ended: another film would take the card of the next one.
    31: (hud, app) => (app.guideMgr.isDuelShot ? { act: () => app.filmMgr.checkBlockLevel() } : toFilm(hud, app)),
    32: patient,
    33: own,
    ...during(34, TRAINING, ({ view }) => ({ light: view.btn_star })),
    39: challenge,
    40: talk,
    41: toFilm,
    ...during(42, 44, (_, { filmMgr, player }) => (filmMgr.is_film || player!.GetFilmState() !== FILM_STATE_REST ? undefined : { done: 44 })),
    45: own,
    46: patient,
    47: ({ films }) => (films.firstCell ? { light: films.firstCell } : { done: 49 }),
    ...during(48, 49, done(49)),
    50: talk,
  },
  [PageDef.FILM_ENTRANCE_PAGE]: {
    ...during(SIGNED, FIRST_FILM, done(FIRST_FILM)),
    5: ({ view }) => ({ light: ready(view.btn_sure) }),
    31: ({ view }) => ({ light: ready(view.btn_sure) }),
    41: ({ view }) => ({ light: ready(view.btn_sure) }),
  },
  [PageDef.FILM_SCRIPT_SELECT_PAGE]: {
    ...during(SIGNED, 5, done(5)),
    6: talk,
    7: (page) => (page.isChosen ? { done: 7 } : { light: page.view.view_2 }),
    8: talk,
    9: ({ isChosen, view }) => ({ light: isChosen ? view.btn_JuBenXuanZe : view.view_2 }),
  },
  [PageDef.FILM_SCRIPT_NAME_CHANGE]: {
    ...during(SIGNED, 9, done(9)),
    // A title may be refused.
    ...during(10, 11, ({ view }) => ({ light: view.btn_PaiShe })),
  },
  [PageDef.FILM_SELECT_PAGE]: {
    ...during(SIGNED, 10, done(10)),
    ...during(11, 15, cast),
    16: (page) => (page.listOpen ? undefined : { hand: page.begun ? page.view.btn_play : page.freeRole }),
  },
  [PageDef.FILM_JUBEN_LIKE]: {
    ...during(SIGNED, 16, done(16)),
    17: talk,
    18: ({ select_type, view }) => (select_type ? { done: 18 } : { hand: view.list.cell(0) }),
    19: ({ select_type, view }) => (select_type ? { light: view.btn_sure } : { hand: view.list.cell(0) }),
  },
  [PageDef.FILM_SHOTING]: during(SIGNED, 19, done(19)),
  [PageDef.FILM_RESULT_PAGE]: {
    ...during(SIGNED, SHOOTING, done(SHOOTING)),
    // First the player sees how the film has done.
    42: ({ view }) => (view.btn_close.visible ? { talk: true } : undefined),
    43: ({ view }) => ({ hand: view.btn_share }),
  },
  [PageDef.STAGE_WIN_PAGE]: { 42: done(42), 43: ({ view }) => (view.txt_close.visible ? { talk: true } : undefined) },
  [PageDef.FILM_JIFEN_ADD]: { ...during(42, 43, done(43)), 44: talk },
  [PageDef.STAGE_MAIN_PAGE]: { ...during(42, 43, done(43)), 44: talk },
  // Three films have brought enough points to rise: the player hears what they are for, and does.
  [PageDef.BLOCK_MAIN_PAGE]: {
    ...during(42, 43, done(43)),
    44: talk,
    ...during(45, 46, ({ view }, { filmMgr }) => (filmMgr.isCanUp ? { light: view.btn_gear_up } : undefined)),
  },
  [PageDef.STAGE_INVITE_PAGE]: {
    30: talk,
    31: ({ view }) => ({ hand: view.btn_challenge }),
    40: talk,
    41: ({ view }) => ({ hand: view.btn_challenge }),
  },
  [PageDef.STAR_LOOK_MAIN_PAGE]: {
    25: done(25),
    26: ({ view }) => ({ light: ready(view.btn_oneLook) }),
    // The draw brought nobody who would have been introduced.
    27: ({ view }) => (view.btn_close.noInput ? undefined : { talk: true }),
    28: ({ view }) => ({ hand: ready(view.btn_close) }),
  },
  [PageDef.STAR_MAIN]: {
    34: done(34),
    35: talk,
    36: ({ view }) => ({ hand: view.list_star.cell(0) }),
    // Whoever leaves the star without a lesson isn't sent there again and again.
    ...during(37, TRAINING, ({ isBack, view }) => ({ hand: isBack ? view.btn_close : view.list_star.cell(0) })),
    39: ({ view }) => ({ hand: view.btn_close }),
  },
  [PageDef.STAR_INFO]: {
    ...during(34, 36, done(36)),
    37: ({ selectIdx, view }) => (selectIdx === TRAIN_TAB ? { done: 37 } : { light: view.btn_tab.items[TRAIN_TAB] }),
    [TRAINING]: ({ selectIdx, index, view }, { starMgr }) => {
      const star = starMgr.getStarBYIndex(index);
      if (!star) return undefined;
      // Whoever left before the training began comes back on another tab.
      if (selectIdx !== TRAIN_TAB) return { light: view.btn_tab.items[TRAIN_TAB] };
      if (star.starLv > GUIDE_LEVEL || !starMgr.starCanTrain(star)) return { hand: view.btn_close };
      // After the first lesson nothing darkens how the star rejoices.
      return star.starLv > 1 ? { hand: view.btn_train } : { light: view.btn_train };
    },
    39: ({ view }) => ({ hand: view.btn_close }),
  },
  [PageDef.FILM_GUAJI]: {
    47: done(47),
    48: talk,
    49: ({ isOver, hasTried, view }) => (isOver || hasTried ? undefined : { light: view.btn_tui }),
  },
};
