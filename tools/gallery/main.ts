/*
 * Draws on one wide stage whatever the hash of the address names, and lists all names of the
 * chosen kind as links. A link changes the hash; show then empties the stage, lets the matching
 * entry of kinds draw, prints the faults it returns and renews the list. The data must be loaded
 * and runtime.scenes set before the scene names are gathered, because that builds each scene once.
 * The current kind and the stage are shared by everything here.
 */
import { Figure, FrameEffect, Label, Loader, loadFonts, Node, Picture, runtime, SceneView, Stage, type Skin } from '../../src/engine';
import { CSprite } from '../../src/engine/CSprite';
import type { FigureFile } from '../../src/engine/figureFormat';
import type { SceneFile } from '../../src/engine/scene/format';
import { AddSweepShader, FELightSweepShader } from '../../src/engine/shaders';
import { UVMovSprite } from '../../src/engine/UVMovSprite';
import { WaveSprite } from '../../src/engine/WaveSprite';
import { fitView } from '../../src/game/gui/base/fitView';
import type { GalleryIndex } from '../content/scenes';
import { fill, layoutFaults, screens, showState, statesOf } from './layout';

// Everything that the game shows, by name. Open it with "npm run dev" at /gallery.html.

const element = <Type extends HTMLElement>(id: string) => document.getElementById(id) as Type;
/** Room between two screens. */
const GAP = 40;

const loader = new Loader();
loader.formatURL = (address) => (/^(common\/|ui\.json|build\/)/.test(address) ? `/${address}` : `/common/${address}`);
const [gameScenes, index] = (await Promise.all([loader.load('ui.json'), loader.load('build/gallery.json'), loadFonts(loader)])) as [
  SceneFile,
  GalleryIndex,
  void,
];
/**
 * Must be set before the first view is made, since fill looks up the scene here by the view's
 * name. If both files hold a name, the one from the index wins.
 */
const scenes = (runtime.scenes = { ...gameScenes, ...index.scenes });
const widths = Object.values(screens).map(({ width }) => width);
/**
 * The design holds all screens side by side with a gap around each: 40 + 760 + 760 + 1000 = 2560
 * wide.
 */
const stage = await Stage.create({
  host: element('stage'),
  background: '#241c36',
  design: [widths.reduce((sum, width) => sum + width + GAP, GAP), 1600 + 2 * GAP],
});

/** Every scene, and its states behind it. */
const sceneNames = Object.keys(scenes)
  .sort()
  .flatMap((name) => {
    const view = new SceneView(name);
    // Comes before statesOf, which counts only hidden boxes that hold words.
    fill(view, index.samples);
    const names = [name, ...statesOf(view).map((state) => `${name}, ${state}`)];
    view.destroy();
    return names;
  });

/**
 * The key is both the text of the button and the part of the hash before the colon. The names are
 * functions because programs gets its value further down: reading its keys right here would throw.
 * What show returns is printed as faults, one a line.
 */
const kinds: Record<string, { names: () => string[]; show: (name: string) => string[] }> = {
  scenes: { names: () => sceneNames, show: showScene },
  figures: { names: () => index.figures, show: showFigure },
  effects: { names: () => [...new Set(index.pictures.flatMap((name) => /^effect\/([^/]+)\//.exec(name)?.[1] ?? []))].sort(), show: showEffect },
  programs: { names: () => Object.keys(programs), show: showProgram },
  pictures: { names: () => [...new Set(index.pictures.map((name) => name.slice(0, name.lastIndexOf('/'))))].sort(), show: showPictures },
};

/** A scene at every shape of screen, its animations playing; in one of its states, if the name tells one. */
function showScene(wanted: string): string[] {
  const [name, state] = wanted.split(', ');
  const faults: string[] = [];
  // The left edge of the next frame: 40, then 800, then 1560.
  let x = GAP;
  for (const [shape, screen] of Object.entries(screens)) {
    const frame = Object.assign(new Node(), { x, y: GAP, width: screen.width, height: screen.height, clipped: true });
    frame.addChild(Object.assign(new Picture('ui/backdrop/sky.jpg'), { width: screen.width, height: screen.height, alpha: 0.5 }));
    stage.addChild(frame);
    const view = new SceneView(name);
    frame.addChild(view);
    fill(view, index.samples);
    // A smaller view is centred instead: 600 × 400 on the screen of 720 × 1600 goes to 60, 600.
    if (view.height >= 1280) fitView(view, screen);
    else view.moveTo((screen.width - view.width) / 2, (screen.height - view.height) / 2);
    if (state) showState(view, state);
    // As it rests: an entrance may begin with words that are small or aside.
    faults.push(...layoutFaults(view, { width: screen.width, height: screen.height }).map((fault) => `${shape}: ${fault}`));
    // Animations that already run are left alone; the others loop only if the data of the scene
    // says so.
    for (const [key, animation] of view.animations) if (!animation.isPlaying) animation.play({ loop: !!scenes[name].animations![key].loop });
    x += screen.width + GAP;
  }
  return faults;
}

/** A figure in everything that it can do, again and again. */
function showFigure(name: string): string[] {
  // The function returns before the file is there, and the figures join the stage once it has
  // come.
  void loader.load(`scene/sk/ani/${name}.sk`).then((file) => {
    const actions = Object.keys((file as FigureFile).actions);
    for (const [place, action] of actions.entries()) {
      const figure = stage.addChild(new Figure(file as FigureFile));
      // Each action stands in the middle of an equal share of the width: four on a stage 2560 wide
      // stand at 320, 960, 1600 and 2240.
      figure.moveTo((stage.width * (place + 0.5)) / actions.length, 1100);
      figure.setScale(1.4);
      figure.play(action, { loop: true });
    }
  });
  return [];
}

/** An effect in its own size, as light over a dark ground and as it is over paper. */
function showEffect(source: string): string[] {
  // The frames play in the order of their names as text, where 10 comes before 2 unless the
  // numbers have leading zeros.
  const frames = index.pictures.filter((name) => name.startsWith(`effect/${source}/`)).sort();
  for (const [place, blendMode] of (['add', 'normal'] as const).entries()) {
    const x = GAP + place * (720 + GAP);
    // Only the second copy gets a panel, added before the effect so that it lies behind.
    if (blendMode === 'normal') stage.addChild(Object.assign(new Picture('ui/tongyong/kit_panel.png'), { x, y: GAP, width: 720, height: 1280 }));
    const effect = stage.addChild(Object.assign(new FrameEffect(), { x: x + 360, y: GAP + 640, centred: true, blendMode }));
    effect.play(frames, { loop: true });
  }
  return [];
}

/** All pictures of a folder, in rows. */
function showPictures(folder: string): string[] {
  let x = GAP;
  let y = GAP;
  let high = 0;
  // Pictures in deeper folders are left out, because those folders have names of their own in the
  // list.
  for (const name of index.pictures.filter((picture) => picture.startsWith(`${folder}/`) && !picture.slice(folder.length + 1).includes('/'))) {
    const cell = Object.assign(new Picture(name as Skin), { x, y });
    // Needs the size of the picture, so it runs at once or on loading. All cells share x, y and
    // high, so places are given out in the order in which sizes become known.
    const place = () => {
      // Brings the longer side down to 300 but never enlarges: 600 × 400 gets 0.5, while 100 × 50
      // keeps 1.
      const scale = Math.min(1, 300 / Math.max(cell.width, cell.height));
      cell.setScale(scale);
      if (x + cell.width * scale > stage.width - GAP) {
        x = GAP;
        // The tallest picture of the finished row sets the step, and 60 more leaves room for the
        // names below.
        y += high + 60;
        high = 0;
      }
      cell.moveTo(x, y);
      const label = Object.assign(new Label(name.slice(folder.length + 1)), { x, y: y + cell.height * scale + 4, fontSize: 20 });
      stage.addChild(label);
      // A name can be wider than its picture, so the wider of the two decides where the next one
      // starts.
      x += Math.max(cell.width * scale, label.width) + GAP / 2;
      high = Math.max(high, cell.height * scale);
    };
    stage.addChild(cell);
    if (cell.width) place();
    else cell.once('loaded' as never, place as never);
  }
  return [];
}

/** What the graphics card can do to a picture. */
const programs: Record<string, (picture: string) => CSprite> = {
  'as it is': (picture) => new CSprite(picture),
  'a part of its sheet': (picture) => new CSprite(picture, AddSweepShader),
  'repeated and moving': (picture) =>
    Object.assign(new UVMovSprite(picture), { width: 600, height: 400, unitWidth: 150, unitHeight: 100, speedX: 0.3, speedY: 0.1 }),
  waves: (picture) => new WaveSprite(picture),
  'a band of light': (picture) => new Gleam(picture),
};

/** The light passes every two seconds. */
class Gleam extends CSprite {
  constructor(picture: string) {
    super(picture, FELightSweepShader);
  }

  /**
   * These values are set after super, so they win over what it writes under the same names. The
   * time runs from 0 up to 1 and starts again: at 5000 ms it is 0.5.
   */
  override update(values: Parameters<CSprite['update']>[0]): void {
    super.update(values);
    Object.assign(values, { time: (stage.clock.now / 2000) % 1, A: 1, B: 0.4, dx: 1.6, radius: 0.2, shineFactor: 3 });
  }
}

function showProgram(name: string): string[] {
  const sprite = programs[name]('ui/icon/juben_1.jpg');
  stage.addChild(Object.assign(sprite, { x: stage.width / 2, y: stage.height / 2, anchorX: 0.5, anchorY: 0.5 })).setScale(3);
  return [];
}

/**
 * The kind that is listed. A button changes it and leaves the stage as it is; a valid hash changes
 * both.
 */
let kind = 'scenes';
function list(): void {
  const wanted = element<HTMLInputElement>('filter').value.toLowerCase();
  element('names').replaceChildren(
    ...kinds[kind]
      .names()
      .filter((name) => name.toLowerCase().includes(wanted))
      .map((name) => {
        const link = Object.assign(document.createElement('a'), { textContent: name, href: `#${kind}:${name}` });
        link.setAttribute('aria-current', String(location.hash === `#${kind}:${name}`));
        return link;
      }),
  );
  for (const button of element('kinds').children) button.setAttribute('aria-pressed', String(button.textContent === kind));
}

function show(): void {
  const [wantedKind, name] = decodeURIComponent(location.hash.slice(1)).split(':');
  // Walks a copy, because destroying a child takes it out of the stage's own list.
  for (const child of [...stage.children]) child.destroy({ children: true });
  if (kinds[wantedKind] && name) {
    kind = wantedKind;
    element('faults').textContent = kinds[kind].show(name).join('\n');
  }
  // Needed even if the kind stays, since the mark on the current link depends on the hash.
  list();
}

element('kinds').replaceChildren(
  ...Object.keys(kinds).map((name) => {
    const button = Object.assign(document.createElement('button'), { textContent: name });
    button.onclick = () => {
      kind = name;
      list();
    };
    return button;
  }),
);
element('filter').oninput = list;
addEventListener('hashchange', show);
// The hash that the page was opened with fires no hashchange, so it is shown here.
show();
