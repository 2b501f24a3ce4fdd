import type { Skin } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { PageDef } from '../../PageDef';
import type { TextId } from '../../../../ui/names';

/** A feature that gives materials: its name, what it gives, its emblem, and how one gets there. */
export interface MaterialWay {
  title: TextId;
  text: TextId;
  icon: Skin;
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

/** Every way to materials, by the number under which pages name it. */
export const materialWays: readonly MaterialWay[] = [
  { title: 439, text: 953, icon: 'ui/emoji/movie-camera.png', go: shoot },
  { title: 944, text: 952, icon: 'ui/emoji/joystick.png', go: opens(PageDef.GAME_CENTER_MAIN) },
  { title: 945, text: 952, icon: 'ui/emoji/megaphone.png', go: opens(PageDef.STAR_TELL_MAIN_PAGE) },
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
