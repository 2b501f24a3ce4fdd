/*
 * Checks every scene and writes it in the form the engine loads, with sheets going to the gallery
 * alone. Mistakes are reported through wrong and do not stop the loop, so one run shows them all.
 * The list of pictures must be in the cache and the figures in the output before this runs. The
 * flattened nodes serve the checks, the animation tracks and the view types alike, which ties
 * these to one order.
 */
import { join } from 'node:path';
import type { Animation, Scene, SceneNode } from '../../content/scenes/scene';
import { easings } from '../../src/engine/easings';
import type { AnimationData, Edge, NodeData, SceneFile } from '../../src/engine/scene/format';
import { root, writeChanged, type Output } from './Output';
import { atlasOf, pictureNames } from './pictureNames';
import { firstScenes, flatten, readScenes, skinsOf, type Entry } from './readScenes';

/** What the gallery shows and the layout check fills in. The game never reads it. */
export interface GalleryIndex {
  /** The longest text of a control, or how many cells a list gets: by scene, then by name. */
  samples: Record<string, Record<string, string | number>>;
  pictures: string[];
  figures: string[];
  /** Sheets that show the kit. */
  scenes: SceneFile;
}

/** Writes "ui.json" from content/scenes, "login.ui.json" with those that show before it is there, and src/ui with a type for each view. */
export async function buildScenes(output: Output): Promise<void> {
  const entries = await readScenes(output);
  const pictures = pictureNames(output);
  const scenes: SceneFile = {};
  const sheets: SceneFile = {};
  const samples: GalleryIndex['samples'] = {};
  for (const { file, name, scene } of entries.values()) {
    const wrong = (entry: string, what: string) => output.problem(file, `${name}, ${entry}`, what);
    const nodes = flatten(scene.nodes);
    checkNames(nodes, scene, wrong);
    for (const node of nodes) {
      for (const skin of skinsOf(node)) if (!pictures.has(skin)) wrong(describe(node), `there is no picture "${skin}"`);
      // The search for a loop follows only if the scene exists; otherwise one wrong name would
      // need no second look.
      if (node.scene && !entries.has(node.scene)) wrong(describe(node), `there is no scene "${node.scene}"`);
      else if (node.type === 'Scene' && holds(entries, node.scene!, name)) wrong(describe(node), `the scene "${node.scene}" holds this one in turn`);
      if (isBare(node)) wrong(describe(node), 'it says neither what its letters lie on nor gives them an outline, as ink, richInk and bright do');
    }
    const grounds = groundsOf(entries, name);
    // Without a size a scene is 720 by 1280. Fields left undefined, such as missing animations,
    // vanish in JSON.stringify.
    (scene.sheet ? sheets : scenes)[name] = {
      size: scene.size ?? [720, 1280],
      ...(grounds.length > 0 && { grounds }),
      nodes: scene.nodes.map(nodeData),
      animations: scene.animations && Object.fromEntries(Object.entries(scene.animations).map(([key, animation]) => [key, animationData(animation, nodes, (what) => wrong(key, what))])),
    };
    // Kept here for the gallery, because nodeData strips longest from what the game loads.
    for (const { props } of nodes) if (props.longest !== undefined && props.name) (samples[name] ??= {})[props.name] = props.longest;
  }
  output.write('ui.json', JSON.stringify(scenes));
  output.write('login.ui.json', JSON.stringify(Object.fromEntries([...firstScenes(entries)].map((name) => [name, scenes[name]]))));
  // Reads the names of figures off the addresses written so far: common/scene/sk/ani/hero.sk gives
  // hero.
  const figures = output.addresses().flatMap((address) => /^common\/scene\/sk\/ani\/(.+)\.sk$/.exec(address)?.[1] ?? []);
  writeChanged(join(root, 'build/gallery.json'), JSON.stringify({ samples, pictures: [...pictures], figures, scenes: sheets } satisfies GalleryIndex));
  writeChanged(join(root, 'src/ui/index.d.ts'), viewTypes(entries));
}

/**
 * A node without a name is told by type and place, as in "a Label at 0, 40".
 */
const describe = (node: SceneNode) => node.props.name ?? `a ${node.type} at ${node.props.x ?? 0}, ${node.props.y ?? 0}`;

/** A text whose colours nobody can mend: code may choose others, and those have to be readable, too. */
const isBare = ({ type, props }: SceneNode): boolean =>
  (type === 'Label' || type === 'RichText') && (props.longest ?? props.text) !== undefined && !props.ground && !props.stroke;

/**
 * Tells whether outer is the wanted scene or contains it at any depth. If A places B and B places
 * A, the check of B within A finds A again and gives true. seen ends the search in loops that do
 * not pass through the wanted scene. Only nodes of type Scene are followed, not cells that other
 * nodes name.
 */
function holds(entries: Map<string, Entry>, outer: string, wanted: string, seen = new Set<string>()): boolean {
  if (outer === wanted) return true;
  if (seen.has(outer)) return false;
  seen.add(outer);
  return flatten(entries.get(outer)?.scene.nodes ?? []).some((node) => node.type === 'Scene' && holds(entries, node.scene!, wanted, seen));
}

/** Pictures in files of their own that span a scene, also those of scenes inside it. */
function groundsOf(entries: Map<string, Entry>, name: string): string[] {
  const { nodes = [], size: [width] = [720] } = entries.get(name)?.scene ?? {};
  const grounds = flatten(nodes).flatMap(({ type, scene, props }) => {
    // A scene that leads back to this one is skipped, or the two calls would go on without end.
    if (type === 'Scene') return holds(entries, scene!, name) ? [] : groundsOf(entries, scene!);
    // With an empty recipe, atlasOf gives undefined for .jpg names alone. The width is measured
    // against the scene that directly holds the picture, and a picture without a width fails,
    // since NaN is not at least anything.
    return type === 'Picture' && props.skin && atlasOf(`${props.skin}`, {}) === undefined && Number(props.width) >= width ? [`${props.skin}`] : [];
  });
  return [...new Set(grounds)];
}

function checkNames(nodes: SceneNode[], scene: Scene, wrong: (entry: string, what: string) => void): void {
  // Animations and nodes share one set of names because both become members of the same view
  // interface.
  const names = new Set<string>(Object.keys(scene.animations ?? {}));
  for (const { props } of nodes) {
    if (!props.name) continue;
    if (!/^[A-Za-z_]\w*$/.test(props.name)) wrong(props.name, 'a name has letters, digits and "_" alone');
    if (names.has(props.name)) wrong(props.name, 'this name stands for something else in the scene already');
    names.add(props.name);
  }
}

/** The bars, the way out and its hint stand at edges by their names. */
const edgeOf = ({ edge, name = '', height }: SceneNode['props']): Edge | undefined => edge ?? (name === 'btn_close' && height === 1280 ? 'fill' : EDGES[name]);
const EDGES: Record<string, Edge> = { box_top: 'top', box_bottom: 'bottom', txt_close: 'bottom' };

/**
 * Turns a node and its children into the engine's form, leaving out whatever is empty. A name that
 * begins with "_" is dropped: it serves the build alone, for instance to let an animation find the
 * node, and the track then holds its index.
 */
function nodeData(node: SceneNode): NodeData {
  const edge = edgeOf(node.props);
  // Takes longest and edge out of the props. The edge was worked out one line before, and goes
  // beside the props, not in them.
  const { name, longest: _, edge: _edge, ...props } = node.props;
  return {
    type: node.type,
    ...(name && !name.startsWith('_') && { name }),
    ...(node.scene && { scene: node.scene }),
    ...(edge && { edge }),
    ...(Object.keys(props).length > 0 && { props }),
    ...(node.children.length > 0 && { children: node.children.map(nodeData) }),
  };
}

/**
 * Checks an animation and replaces the names of nodes by their index in the flattened list. wrong
 * only reports, so a track with a mistake is still added and the remaining checks still run.
 */
function animationData(animation: Animation, nodes: SceneNode[], wrong: (what: string) => void): AnimationData {
  const tracks: AnimationData['tracks'] = [];
  let last = 0;
  for (const [name, props] of Object.entries(animation.tracks)) {
    const node = nodes.findIndex((one) => one.props.name === name);
    if (node < 0) wrong(`it moves "${name}", which the scene does not have`);
    else if (props.y && edgeOf(nodes[node].props)) wrong(`it sets y of "${name}", whose place the screen decides: move what lies in it`);
    for (const [prop, keys] of Object.entries(props)) {
      if (!keys.length) wrong(`${name}.${prop} has no keys`);
      // Frames must rise strictly from 0 or later: 0, 5, 9 passes, while 0, 5, 5 is reported.
      if (keys.some(([frame], index) => frame < 0 || (index > 0 && frame <= keys[index - 1][0]))) wrong(`the frames of ${name}.${prop} don't rise`);
      // "step" is allowed besides the named easings. hasOwn keeps inherited names such as toString
      // from counting as curves.
      for (const [frame, , ease] of keys) if (ease && ease !== 'step' && !Object.hasOwn(easings, ease)) wrong(`${name}.${prop} has no such curve at frame ${frame}: "${ease}"`);
      last = Math.max(last, ...keys.map(([frame]) => frame));
      tracks.push({ node, prop, keys });
    }
  }
  // Without a length the animation ends at its latest key over all tracks: keys up to frame 24
  // give 24. A stated length of 20 would then be reported, and one of 30 leaves a rest at the end.
  const length = animation.length ?? last;
  if (!(length > 0)) wrong('it has no length, so it would never end');
  if (length < last) wrong(`it ends at frame ${length}, before its last key at ${last}`);
  const { fps = 30, loop, auto, events } = animation;
  if (!(fps > 0)) wrong(`it can't play ${fps} frames a second`);
  // auto brings loop with it, so an animation that sets auto alone is written with both.
  return { fps, length, tracks, ...((loop || auto) && { loop: true }), ...(auto && { auto }), ...(events && { events }) };
}

/** One type for each view: "component/Tips_T" becomes component.Tips_TUI. */
function viewTypes(entries: Map<string, Entry>): string {
  // The empty room is for names without a slash. Entered first, it puts their interfaces before
  // the namespaces.
  const rooms = new Map<string, string[]>([['', []]]);
  const index: string[] = [];
  // Sheets get no view type. Sorting by name keeps the text the same whatever order the files were
  // read in.
  for (const { name, scene } of [...entries.values()].filter(({ scene }) => !scene.sheet).sort((a, b) => (a.name < b.name ? -1 : 1))) {
    const [room, short] = name.includes('/') ? name.split('/') : ['', name];
    // Names with "_" in front are left out here as in nodeData, so the type does not promise a
    // member that the scene file lacks.
    const members = [
      ...flatten(scene.nodes).filter(({ props }) => props.name && !props.name.startsWith('_')).map((node) => `  ${node.props.name}: ${memberType(node)};`),
      ...Object.keys(scene.animations ?? {}).map((animation) => `  ${animation}: Timeline;`),
    ];
    rooms.set(room, [...(rooms.get(room) ?? []), `export interface ${short}UI extends View<'${viewName(name)}'> {\n${members.join('\n')}${members.length ? '\n' : ''}}`]);
    index.push(`  '${viewName(name)}': ${viewName(name)};`);
  }
  // These become the import list, sorted and without repeats. Scene is left out because memberType
  // names such a node by the view it holds.
  const widgets = [...new Set([...entries.values()].flatMap(({ scene }) => flatten(scene.nodes)).map(({ type }) => type).filter((type) => type !== 'Scene'))].sort();
  const parts = [...rooms].map(([room, views]) => (room ? `export namespace ${room} {\n${views.join('\n')}\n}` : views.join('\n')));
  return `// Made from content/scenes; edit those.\nimport type { SceneView, Timeline, ${widgets.join(', ')} } from '../engine';\n\n/** A view whose type tells its name; there is no such field. */\ninterface View<Name extends string> extends SceneView {\n  readonly viewName?: Name;\n}\n${parts.join('\n')}\n\n/** Every view by the name under which pages ask for it. */\nexport interface Views {\n${index.join('\n')}\n}\n`;
}

/**
 * The one rule for names of views: the interfaces, the index and memberType must agree on it, or
 * the types would point at nothing. A name without a slash just gets UI at its end.
 */
const viewName = (scene: string) => `${scene.replace('/', '.')}UI`;
const memberType = (node: SceneNode) => (node.type === 'Scene' ? viewName(node.scene!) : node.type);
