/*
 * Checks how language packs are unpacked, split into lines and looked up, and how compressed texts
 * are read in turn. The texts in L are static, so the look-up before loading has to come first.
 */
import { expect, it, vi } from 'vitest';
import { zlibSync } from 'fflate';
import { ByteArray } from '../core/obj/ByteArray';
import { L } from './L';
import { StringU } from './StringU';

const block = (text: string) => {
  const packed = zlibSync(new TextEncoder().encode(text));
  // Four bytes of packed length go ahead of the packed text.
  return [...new Uint8Array(new Uint32Array([packed.length]).buffer), ...packed];
};

it('reads texts line by line, the first one of a number wins', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  expect(L.GetLang(7)).toBeUndefined();
  expect(log).toHaveBeenCalledWith('lang not initial please check');

  // Only the first colon splits, an empty text gives way to a later one, and a lone line feed ends
  // nothing.
  const texts = ['\ufeff1:one', '7:a:b', '7:c', '8:', '8:x', '12:x\\ry\nz', 'no text', 'x:y', '552:{0}月{1}日 {2}:{3}'].join('\r\n');
  // The order is files, operations, texts; the 9 behind them is left unread.
  const files = L.loadPack(new Uint8Array([...block('data/template.bin'), ...block('3_7:full'), ...block(texts), 9]));
  expect(files).toBe('data/template.bin');
  expect(([1, 7, 8, 12, 99] as const).map((id) => L.GetLang(id))).toEqual(['one', 'a:b', 'x', 'x\ry\nz', '']);
  expect(L.GetLang(552, 8, 30, '09', '05')).toBe('8月30日 09:05');
  expect(L.GetLang(552, ['8', 30])).toBe('8月30日 {2}:{3}');
  // @ts-expect-error A text that nobody has written.
  expect(L.GetLang(99999)).toBe('');
  expect(L.GetOprate(3, 7)).toBe('full');
  L.loadLangs('7:c', true);
  expect(L.GetLang(7)).toBe('c');
});

it('reads one compressed text after the other, and none that is cut off', () => {
  const first = block('{"影":1}');
  // The last block promises more bytes than its nine hold.
  const buffer = new ByteArray(new Uint8Array([...first, ...block('b'), ...first.slice(0, 9)]));
  expect([StringU.readZlibData(buffer), buffer.position, StringU.readZlibData(buffer)]).toEqual(['{"影":1}', first.length, 'b']);
  expect(() => StringU.readZlibData(buffer)).toThrow('cut off');
});
