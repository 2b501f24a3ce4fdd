import { expect, it, onTestFinished, vi } from 'vitest';
import { pairsOf } from '../../src/game/data/pairs';
import { tb_collect, tb_group } from './stars';

// Whoever changes these takes away what players have collected: new stars and bonds only add to them.

it('gives bonds and sets the numbers by which saved games know them', () => {
  const greatBonds = '6+43+16 8+20+18 44+16+59 45+12+72 49+59+68 51+10+36 53+28+10 55+14+21 58+17+28 61+19+16 63+34+42 64+12+72 65+52+60 66+29+33 67+3+27'.split(' ');
  const shared =
    '16+43 7+21+31 4+42+48 2+11+23 22+37 6+61 30+49 17+38+52 36+40+71 9+50+70 3+34+60 13+51 10+15+18 47+53+54 20+27+39 5+28 24+46 8+57 32+35 12+59 62+72 14+31 29+56 18+33 47+69 44+68 26+58 23+25 19+27 17+67 55+63 58+65'.split(' ');
  const bonds = [...shared.slice(0, 28), ...greatBonds.slice(0, 6), ...shared.slice(28), ...greatBonds.slice(6, 9), '41+45', ...greatBonds.slice(9)];
  expect(tb_group.slice(0, 48).map(({ id, lottery }) => `${id} ${lottery!.join('+')}`)).toEqual(bonds.map((stars, place) => `${place + 1} ${stars}`));

  const sets = [...greatBonds.map((stars) => stars.split('+')[0]), ...shared].map((stars) => `${stars} 0`).concat(shared.flatMap((stars) => [1, 2, 3].map((fondness) => `${stars} ${fondness}`)));
  const members = tb_collect.slice(0, 143).map(({ star_friendly }) => pairsOf(star_friendly!));
  expect(members.map((pairs) => `${pairs.map(([star]) => star).join('+')} ${pairs[0][1]}`)).toEqual(sets);
});

it('leaves companions, casts and made-up players as they are when a star comes', async () => {
  // Other tests run in the same program.
  onTestFinished(() => {
    vi.doUnmock('../stars');
    vi.resetModules();
  });
  const tables = async () => {
    vi.resetModules();
    const [stars, { tb_kf_pve }, { tb_robot }] = [await import('./stars'), await import('./events'), await import('./social')];
    return { more: stars.tb_star.length, bonds: stars.tb_group, tb_kf_pve, tb_robot };
  };
  const before = await tables();
  vi.doMock('../stars', async (original) => {
    const stars = await original<typeof import('../stars')>();
    return { ...stars, STARS: [...stars.STARS, { ...stars.STARS[1], id: 73 }] };
  });
  const after = await tables();
  expect(after).toEqual({ ...before, more: before.more + 1 });
});
