/*
 * Runs Vesion against an in-memory loader, so the addresses it asks for can be compared as plain
 * strings. The loader looks files up in a shared record that a test may alter or replace, and a
 * shared log takes both the fetched addresses and the completion event, which makes their order
 * checkable. Language folders are registered before loading starts.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { textBlock } from '../../tools/content/textBlock';
import type { FileLoader } from './Vesion';

let Vesion: typeof import('./Vesion').Vesion;
let files: Record<string, Uint8Array>;
let log: string[];
const pack = (paths: string, texts = '1:一') => Buffer.concat([paths, '', texts].map(textBlock));

beforeEach(async () => {
  // Folders and versions are static, so without a fresh module the folder list filled by one test
  // would block registration in the next.
  vi.resetModules();
  ({ Vesion } = await import('./Vesion'));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  log = [];
  files = {
    'version.bin': textBlock('velmora\n1.0\ncommon/a/b.atlas 11f8c65\ntw/langpack.bin abc'),
    'tw/langpack.bin': pack('data/template.bin 12\r\nres/a.atlas'),
  };
  Vesion.loader = {
    formatURL: (address) => address,
    // The formatter is looked up at call time: version.bin goes through the plain one, later files
    // through the one Vesion has put in its place.
    load(this: FileLoader, address) {
      log.push(this.formatURL(address));
      return Promise.resolve(files[this.formatURL(address)] ?? null);
    },
    free: () => {},
  };
  Vesion.defaultPath = 'common/';
  Vesion.addSearchPath('tw/', 'langpack.bin');
  Vesion.on(Vesion.LOAD_VESION_COMPLETE, () => log.push('complete'));
});

it('sends every address to the folder that has the file', async () => {
  Vesion.assetUrl = '';
  Vesion.addSearchPath('bare/', '', true);
  await Vesion.loadVesionFile();
  expect(log).toEqual(['version.bin', 'tw/langpack.bin', 'complete']);
  const addresses = {
    'data/template.bin': 'tw/data/template.bin',
    'custom\\scene\\x.atlas': 'common/custom/scene/x.atlas',
    'common/x.png': 'common/x.png',
    'bare/x.png': 'bare/x.png',
    'x/ui.json': 'x/ui.json',
    'https://faces/1.png': 'https://faces/1.png',
    '': '',
  };
  for (const [address, url] of Object.entries(addresses))
    expect([address, Vesion.loader.formatURL(address), Vesion.formatURL(url)]).toEqual([address, url, url]);
  // Refused, because tw/ already knows its files by now.
  Vesion.addSearchPath('late/');
  const folders: string[] = [];
  Vesion.foreachSearchPath((folder) => folders.push(folder) > 9);
  expect(folders).toEqual(['bare/', 'tw/']);
});

it('gives versioned files an address of their own', async () => {
  Vesion.assetUrl = 'http://cdn/';
  // Version abc moves the pack to this address, so loading needs an entry here.
  files['http://cdn/tw/abc_langpack.bin?v='] = files['tw/langpack.bin'];
  await Vesion.loadVesionFile();
  expect(log.at(-1)).toBe('complete');
  expect(Vesion.formatURL('a/b.atlas')).toBe('http://cdn/common/a/11f8c65_b.atlas?v=');
  expect(Vesion.formatURL('http://cdn/common/a/11f8c65_b.atlas?v=')).toBe('http://cdn/common/a/11f8c65_b.atlas?v=');
});

it('goes on without versions, but not without texts', async () => {
  const texts = files['tw/langpack.bin'];
  // No version file gives an empty version table; the cut pack raises the error event instead of
  // completion.
  files = { 'tw/langpack.bin': texts.slice(0, 40) };
  let retry = async () => {};
  Vesion.on(Vesion.LOAD_VESION_ERROR, (again: typeof retry) => (retry = again));
  await Vesion.loadVesionFile();
  expect(log).not.toContain('complete');
  files['tw/langpack.bin'] = texts;
  await retry();
  expect(log.at(-1)).toBe('complete');
});
