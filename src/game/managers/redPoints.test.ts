import { beforeAll, expect, it } from 'vitest';
import { near } from '../../../server/people';
import type { Player } from '../../../server/Player';
import { give } from '../../../server/rules/items';
import { signedStars, signStar } from '../../../server/rules/star/starRecords';
import { World } from '../../../server/World';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import type { GameApp } from '../../GameApp';
import { item } from '../data/item';
import { Template } from '../data/Template';
import { BIT_IS_QIYE_GET_SHENGCHAN } from '../object/PlayerDataField';
import { FRIEND_BIT_QIYE_SC } from '../object/SocialField';

beforeAll(loadTables);

/** The mark of a star who is on tour. */
const ON_TOUR = 2;

const company = ({ stockMgr }: GameApp): boolean => stockMgr.checkTowerRed();
const market = ({ marketMgr }: GameApp): boolean => marketMgr.getMarketState();

/** A company whose order was pressed for as often as a day allows. */
function worked({ data }: Player): void {
  data.SetQiYeShengChanId(1);
  data.SetQiYeCount(99);
}
function finished(player: Player): void {
  worked(player);
  player.data.SetQiYeShengChanExp(Template.getQy_shengchanTempById(1)!.target);
}
function asked(player: Player): void {
  worked(player);
  player.social.SetFriendGuid(0, near(player.world, 3, 1)[0].guid);
  player.social.SetFriendBit(FRIEND_BIT_QIYE_SC, true);
}
/** Somebody who has won the whole campaign, and can go on tour. */
function tours(player: Player): void {
  player.data.SetCurJieQu(5);
  player.data.SetMarketId(9999);
  player.data.SetQiYeBuildLevel(3, 2);
  signStar(player, 6);
  give(player, [item.marketTicket, 60]);
}
/** Somebody in the middle of the campaign, with so many tickets too few for it. */
function campaigns(player: Player, lack = 0): void {
  player.data.SetCurJieQu(5);
  player.data.SetMarketId(1);
  give(player, [item.marketTicket, Template.getGuanqiaTempById(1)!.cost - lack]);
}

/** A red point calls to what the server would let the player do. */
it.each<[string, (app: GameApp) => boolean, boolean, (player: Player) => void]>([
  ['an order without presses left', company, false, worked],
  ['an order that friends have finished', company, true, finished],
  ['an order that was taken', company, false, (player) => (finished(player), player.data.SetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN, true))],
  ['a friend who asks for help', company, true, asked],
  ['a friend who asks for help when the day allows no more', company, false, (player) => (asked(player), player.data.SetQiYeHelpCount(99))],
  ['a wave of the campaign', market, true, campaigns],
  ['a wave for which tickets are missing', market, false, (player) => campaigns(player, 1)],
  ['a venue', market, true, tours],
  ['a venue when all attempts are used up', market, false, (player) => (tours(player), player.data.SetTourCount(99))],
  [
    'a venue when all stars are on tour',
    market,
    false,
    (player) => (tours(player), signedStars(player).forEach((star) => player.star.SetStarBit(star - 1, ON_TOUR, true))),
  ],
])('%s', (_what, calls, expected, prepare) => {
  const game = new TestGame(new World());
  game.change((player) => {
    player.data.SetNewYinDaoId(60);
    player.data.SetQiYeBuildLevel(0, 1);
    player.data.SetQiYeBuildLevel(3, 1);
    prepare(player);
  });
  expect(calls(game.app)).toBe(expected);
});
