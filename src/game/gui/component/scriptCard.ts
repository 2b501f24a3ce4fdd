import type { GameApp } from '../../../GameApp';
import type { Label, Picture, Skin } from '../../../engine';
import type { component } from '../../../ui';
import { posterTitle } from '../../data/film/posterTitle';
import { Template, type Row } from '../../data/Template';
import { EffectMgr } from '../../managers/EffectMgr';
import { Path } from '../../PathConst';
import { numbered } from '../base/numbered';
import { AnimationFrame } from './AnimationFrame';
import { showMarks } from './starHead';

/** Frames of posters, in front and behind: ordinary ones, and those of golden scripts. */
const FRAMES = [
  ['tu_jb2_1', 'tu_jb2_2'],
  ['tu_jb2_3', 'tu_jb2_4'],
];

/** The poster of a script. In a shop's review build it shows nobody's likeness. */
export const posterOf = ({ passExamine }: GameApp, { icon, icon_real }: Row<'tb_juben'>): Skin => `${Path.icon}${passExamine ? icon_real : icon}.jpg`;

/** Shows the poster of a film, in a golden frame for a golden script. */
export function showFilm(app: GameApp, poster: Picture, frame: Picture, { juben_id = 0, jinben }: { juben_id?: number; jinben?: boolean }): void {
  const script = Template.getJubenTempById(juben_id);
  if (script) poster.skin = posterOf(app, script);
  frame.skin = `ui/tongyong/tu_jb1${jinben ? '_2' : ''}.png`;
}

/** Shows a script on its card: the poster, the marks in its middle, and a frame that tells whether it is golden. */
export function showScript(app: GameApp, card: component.PaiSheT_JBUI, script: Row<'tb_juben'>): void {
  const { img_bg, image_bg1, img_JuBen } = card;
  const gold = app.scenarioDataMgr.getJinJieByID(script.id);
  [img_bg.skin, image_bg1.skin] = FRAMES[Number(gold)].map((frame): Skin => `${Path.ui}tongyong/${frame}.png`);
  img_JuBen.skin = posterOf(app, script);
  showMarks(app, numbered(card, 'img_ShuLianDu_'), script.stars);
}

/** Lets light run over a poster as long as it shows. */
export function shine(poster: Picture, place: { x: number; y?: number; scaleX?: number; scaleY?: number }): void {
  const light = poster.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_FIRST), place));
  light.play(true);
}

/** Shows a film's poster with its title on it. */
export function showPoster(app: GameApp, poster: Picture, lettering: Label, { script, title }: { script: Row<'tb_juben'>; title: string }): void {
  poster.skin = posterOf(app, script);
  lettering.text = posterTitle(title);
}
