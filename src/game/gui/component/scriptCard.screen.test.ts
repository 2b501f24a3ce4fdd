import { beforeAll, expect, test } from 'vitest';
import { Loader, loadFonts, runtime, SceneView, type Label } from '../../../engine';
import type { SceneFile } from '../../../engine/scene/format';
import { posterTitle } from '../../data/film/posterTitle';
import { Template } from '../../data/Template';

/** The cards of scripts, and the smallest posters: those of a group battle. */
let posters: Label[];

beforeAll(async () => {
  const loader = new Loader();
  loader.formatURL = (address) => (address.startsWith('common/') ? `/${address}` : `/common/${address}`);
  await loadFonts(loader);
  runtime.scenes = (await (await fetch('/ui.json')).json()) as SceneFile;
  Template.load(new Uint8Array(await (await fetch('/tw/data/template.bin')).arrayBuffer()));
  const label = (scene: string, name: string) => new SceneView(scene).controls.get(name) as Label;
  posters = [label('component/PaiSheT_JB', 'label_JuBen_Name'), label('component/JiTuanZhanT2_2', 'txt_film')];
});

/** A title as each poster shows it, line by line. */
const shown = (title: string): string[] =>
  posters.map((label) => {
    label.text = posterTitle(title);
    return label.block.placed.map(({ text }) => text).join('\n');
  });

test('every title fits its poster in the lines that it says', () => {
  const titles = Template.data.tb_juben.flatMap(({ name }) => name.split('|'));
  expect(titles.map(shown)).toEqual(titles.map((title) => posters.map(() => posterTitle(title))));
});

test.each([
  ['我的超级英雄梦', '我的超级\n英雄梦'],
  // A sign ends a line and never begins one, or the other way round.
  ['为什么？因为爱你', '为什么？\n因为爱你'],
  ['《夜》与《雨》歌', '《夜》与\n《雨》歌'],
  ['雨，雨，雨，雨', '雨，雨，\n雨，雨'],
  // Latin letters are narrower.
  ['Midnight', 'Midnight'],
])('the title %s, which a player typed, is broken by its poster', (title, lettering) => expect(shown(title)).toEqual(posters.map(() => lettering)));
