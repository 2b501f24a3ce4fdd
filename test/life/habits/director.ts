/*
 * Looks after everything a director can improve: experience, skill books, the search for scripts,
 * series and achievements, and the exhibits in the collection room. Each part spends until its
 * manager says that no more is possible, so the state is read again after each request. Scripts
 * and exhibits have system locks of their own; a closed exhibition ends the visit, while closed
 * scripts are merely skipped.
 */
import { booksOf, FINISHED } from '../../../src/game/data/director/directorRules';
import { EXHIBITION, placeOpensAt, roomFor } from '../../../src/game/data/director/pieceRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import type { Habit } from '../Life';

const PLACES = 6;
/** Where main quests lead that ask for studies. */
const QUEST = 1;

/** Spends ink, letters and inspiration, searches for scripts as long as that costs no diamonds, and keeps the collection room. */
export const habit: Habit = {
  visit(game, { manner: { careless } }) {
    const { directorMgr, collectionMgr, guideMgr, scenarioDataMgr } = game.app;
    const player = game.app.player!;
    // A careless player skips the whole visit, exhibits included, unless the current main quest is
    // of this type.
    if (careless && Template.getTaskTempById(player.GetZhuXianId())?.big_type !== QUEST) return;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_DAOYUAN)) return;
    while (directorMgr.isCanYueLi())
      game.ask((network) => network.call_yuele_lv_up(player.GetYueLiLevel() === directorMgr.getTotalLvInGrade(player.GetDirectorStage()) ? 2 : 0));
    const next = () => booksOf(player.GetSkillId() + 1);
    // The length has to be checked, because every is true for an empty list and would call a skill
    // without books finished.
    const isRead = () => next().length > 0 && next().every((_, book) => player.GetSkillPosLv(book) === FINISHED);
    while (directorMgr.isCanXiuyang()) {
      const book = next().findIndex(({ cost }, place) => cost[player.GetSkillPosLv(place)] <= player.GetBook());
      game.ask((network) => network.call_skill_lv_up(0, book + 1));
      if (isRead()) game.ask((network) => network.call_skill_lv_up(1, 0));
    }

    if (guideMgr.isSysOpen(systems.SYS_OPEN_DAOYUAN_ZUOPIN)) {
      // The way is worked out again after each search. Any answer other than a ticket or a free
      // search ends the loop, which is what keeps diamonds out of it.
      for (let { way } = directorMgr.nextSearch(); way === 'ticket' || way === 'free'; { way } = directorMgr.nextSearch()) {
        const isFree = way === 'free';
        game.ask((network) => (isFree ? network.call_ad_award(2, 0, 0) : network.call_juben_search()));
      }
      for (const { id, book_id } of Template.data.tb_book_series) {
        // A series is ready when it is not yet collected and each of its scripts has a state. Ids
        // count from 1 and the bits from 0, hence id - 1.
        const isReady = book_id.length && !player.GetJubenCollectBit(id - 1) && book_id.every((script) => scenarioDataMgr.getScenarioDataByID(script).state);
        if (isReady) game.ask((network) => network.call_juben_collect(id));
      }
      for (const kind of [1, 2, 3])
        while (directorMgr.checkState(kind) === 2) game.ask((network) => network.call_juben_chengjiu(directorMgr.achievement(kind).row!.id));
    }

    if (!guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_BW)) return;
    for (const { id } of Template.data.tb_colleciton_group) if (collectionMgr.isSetReady(id)) game.ask((network) => network.call_cangpin_group(id));
    const room = player.GetQiYeBuildLevel(EXHIBITION);
    for (let place = 0; place < PLACES; place++) {
      // Read again for each place, since wearing an exhibit can change the list.
      const [best] = collectionMgr.cpThList;
      const shown = collectionMgr.getCpByindex(player.GetCangpinIndex(place));
      // An empty place counts as 0 stars. Only more stars replace what is shown, so two exhibits
      // of equal rank are not swapped on each visit.
      if (best && room >= placeOpensAt(place) && (best.cpTemp?.star ?? 0) > (shown?.cpTemp?.star ?? 0))
        game.ask((network) => network.call_cangpin_wear(place, best.index));
    }
    // Read after the places are filled, so that an exhibit just put in the first place is the one
    // that grows. All the food goes into a single request.
    const eater = collectionMgr.getCpByindex(player.GetCangpinIndex(0));
    const food = collectionMgr.cpSjList.map(({ index }) => index);
    if (eater?.cpTemp && food.length && roomFor(eater.cpLv) && roomFor(eater.cpLv) <= room)
      game.ask((network) => network.call_cangpin_lvup(eater.index, JSON.stringify(food)));
  },
  news({ app }) {
    const player = app.player!;
    // Series are reported as a count, whereas scripts, exhibits and sets are named one by one.
    const series = Template.data.tb_book_series.filter(({ id }) => player.GetJubenCollectBit(id - 1)).length;
    const scripts = Template.data.tb_juben.flatMap(({ id }) => [
      ...(app.scenarioDataMgr.getScenarioDataByID(id).state ? [`script ${id}`] : []),
      ...(app.scenarioDataMgr.getJinJieByID(id) ? [`golden script ${id}`] : []),
    ]);
    const exhibits = Template.data.tb_collection.filter(({ id }) => player.GetHasCangpin(id - 1)).map(({ id }) => `exhibit ${id}`);
    const sets = Template.data.tb_colleciton_group.filter(({ id }) => player.GetCangpinGroup(id - 1)).map(({ id }) => `set ${id} of exhibits`);
    return [
      ...scripts,
      ...exhibits,
      ...sets,
      `grade ${player.GetDirectorStage()} as a director`,
      `skill ${player.GetSkillId()}`,
      ...(series ? [`${series} series`] : []),
    ];
  },
};
