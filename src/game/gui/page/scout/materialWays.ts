import type { Skin } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { pairsOf } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { PageDef } from '../../PageDef';
import type { TextId } from '../../../../ui/names';

/** A feature that gives materials: its name, what it gives, its emblem, and how one gets there. */
export interface MaterialWay {
  title: TextId;
  text: TextId;
  icon: Skin;
  /** What can be had there, where lessons for stars are among it. */
  things?(app: GameApp): number[];
  /** Goes there; false when that can't be now. */
  go(app: GameApp): boolean;
}

/** The tab of the car page that sells supplies. */
const SUPPLIES = 3;

const opens =
  (id: number, data?: number) =>
  ({ uiRoot }: GameApp): boolean =>
    !!uiRoot.general.open(id, (page) => void (data !== undefined && (page.data = data)));

function shoot({ filmMgr }: GameApp): boolean {
  filmMgr.shoot();
  return true;
}

/** Shows supplies for the car whose page is open. */
function supply({ uiRoot }: GameApp): boolean {
  const cars = uiRoot.general.getPage(PageDef.ZUOJIA);
  cars?.setData(SUPPLIES, cars.starTemp.id - 1);
  return true;
}

const openRecharges = opens(PageDef.CHARGE_REWARD_PAGE, 1);

/** What the films of the player's block bring, whatever becomes of them. */
function filmThings({ player }: GameApp): number[] {
  const block = Template.getJiequTempById(player!.GetCurJieQu())?.type ?? 1;
  return Template.data.tb_drop.filter(({ id }) => Math.floor(id / 10) === 50 + block).flatMap(({ round }) => round.filter((_, place) => place % 3 === 0));
}

/** Every way to materials, by the number under which pages name it. */
export const materialWays: readonly MaterialWay[] = [
  { title: 439, text: 953, icon: 'ui/emoji/movie-camera.png', things: filmThings, go: shoot },
  {
    title: 944,
    text: 952,
    icon: 'ui/emoji/joystick.png',
    things: () => Template.data.tb_game_reward.map(({ reward_goods }) => reward_goods),
    go: opens(PageDef.GAME_CENTER_MAIN),
  },
  {
    title: 945,
    text: 952,
    icon: 'ui/emoji/megaphone.png',
    things: () => Template.data.tb_tonggao.flatMap(({ reward }) => pairsOf(reward).map(([thing]) => thing)),
    go: opens(PageDef.STAR_TELL_MAIN_PAGE),
  },
  { title: 954, text: 955, icon: 'ui/emoji/sports-medal.png', go: opens(PageDef.STAGE_AWARD_PREVIEW_PAGE) },
  {
    title: 956,
    text: 952,
    icon: 'ui/emoji/gem-stone.png',
    go: (app) => app.activityMgr.getChargeRewardEndTime() >= app.sync.serverTimeBys && openRecharges(app),
  },
  { title: 957, text: 958, icon: 'ui/emoji/trophy.png', go: opens(PageDef.FEST_FILM_MAIN_PAGE) },
  { title: 959, text: 960, icon: 'ui/emoji/automobile.png', go: supply },
];
