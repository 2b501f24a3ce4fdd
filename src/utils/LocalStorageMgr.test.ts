/*
 * Checks that stored values are kept by role, announced by key and found again by a new manager.
 */
import { expect, it } from 'vitest';
import { LocalStorageMgr } from './LocalStorageMgr';

const { IS_MUTE_MUSIC, CAR_NEW_SKIN, EVENT_CAR_NEW_SKIN } = LocalStorageMgr;

it('keeps the values of each role apart and tells of every change', () => {
  const events: string[] = [];
  const [first, second] = ['playerdata.1', 'playerdata.2'].map((code) => Object.assign(new LocalStorageMgr(), { code }));
  for (const type of [IS_MUTE_MUSIC, CAR_NEW_SKIN, EVENT_CAR_NEW_SKIN]) first.on(type, () => events.push(type));
  first.setItem(IS_MUTE_MUSIC, '1');
  expect([first.getItem(IS_MUTE_MUSIC), second.getItem(IS_MUTE_MUSIC)]).toEqual(['1', '']);
  expect(first.getCarNewSkinFlag(4)).toBe(0);
  first.setCarNewSkinFlag(4, 1);
  // Reading the missing flags already stores 200 zeros, hence the first CAR_NEW_SKIN; setting one
  // adds the other two events.
  expect(events).toEqual([IS_MUTE_MUSIC, CAR_NEW_SKIN, CAR_NEW_SKIN, EVENT_CAR_NEW_SKIN]);

  // Its cache starts empty, so these values come from the store.
  const later = Object.assign(new LocalStorageMgr(), { code: first.code });
  expect([later.getCarNewSkinFlag(4), later.getJSON(CAR_NEW_SKIN, true)]).toEqual([1, expect.objectContaining({ length: 200 })]);
  // Without true, the key would lack the role and the value would stay.
  later.removeItem(IS_MUTE_MUSIC, true);
  expect(later.getItem(IS_MUTE_MUSIC)).toBe('');
  LocalStorageMgr.setItem('spoilt', '{');
  expect(later.getJSON('spoilt')).toBeNull();
});
