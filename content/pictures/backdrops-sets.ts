/*
 * Paints nine grounds that share one studio. Each entry gives studio a painted picture, two floor
 * colours, things to hang and, for the numbered ones, things to stand at the sides; studio adds
 * frame, floor, ropes, shadows and lamps in a fixed order. The plain set paints its street in the
 * coordinates of the whole ground, the others shift a view from the posters onto the canvas.
 */
import { cone, FOOT, grounds, lamp, pool, sheet, shine, TOP, truss } from './backdrops-draw';
import { thing, view } from './market';
import { color, icon, line, mix, path, run, times } from './shapes';

/*
 * Sets of films, "ui/backdrop/<name>.jpg": a painted canvas under lamps; actors stand between 800 and 1110.
 *
 * set          a street, for any film
 * set_1 … 8    for the genres by their numbers: story, action, mystery, love, comedy, horror, cartoon, musical
 */

/** A canvas with a frame at 36,300, 648 × 560. */
const canvas = (painted: string) => `<clipPath id="canvas"><rect x="36" y="300" width="648" height="560" rx="24"/></clipPath><g clip-path="url(#canvas)">${painted}</g>`;
/** What hangs from the truss: icon, size, middle and upper edge. */
type Hanging = [what: string, size: number, x: number, y: number][];
/**
 * The first cloud is 150 wide around 225, so it spans 150 to 300.
 */
const clouds: Hanging = [['cloud', 150, 225, 390], ['cloud', 120, 460, 340], ['cloud', 130, 630, 420]];

/** The studio around a canvas: light and deep colour of its floor, what hangs before the canvas, what stands beside it. */
function studio(painted: string, [light, deep]: [string, string], hanging: Hanging, props: Hanging = []): string {
  // The light colour stands twice at the start, so the floor keeps it for a while before it
  // darkens towards the front.
  const [defs, floor] = run([light, light, mix(light, deep, 0.75)], 800, FOOT);
  // The frame is the canvas grown by 12 on each side. The floor is drawn after the canvas and
  // starts at 800, so it hides the lowest 60 of the picture in the middle. A rope ends at y while
  // its icon starts at y - 20, which tucks the end behind the icon; for props y is the real upper
  // edge. The truss comes last, over the upper ends of the ropes, and each cone gets the same turn
  // as its lamp.
  return (
    defs + sheet(['#120a36', '#1c1048', color.night, '#3a1c7a'], TOP, 900) + shine(360, 580, 460, '#ffd8a0', 0.35) + `<rect x="24" y="288" width="672" height="584" rx="32" fill="#c98a5a"/><rect x="24" y="288" width="672" height="10" rx="5" fill="#ffffff" opacity="0.25"/>` + canvas(painted) +
    sheet([mix(light, deep, 0.3), deep], 800, FOOT, 860, 600) + path(`M60 800H660L820 ${FOOT}H-100Z`, floor) + pool(360, 870, 300, 62, '#ffffff', 0.65) + pool(360, 1100, 400, 110, '#ffffff', 0.4) +
    hanging.map(([what, s, x, y]) => line(`M${x} 230V${y}`, '#ffffff', 2.5, ' opacity="0.45"') + icon(what, s, x - s / 2, y - 20)).join('') + props.map(([what, s, x, y]) => `<ellipse cx="${x}" cy="${y + s - 4}" rx="${s * 0.42}" ry="${s * 0.09}" fill="#12042e" opacity="0.3"/>` + icon(what, s, x - s / 2, y)).join('') +
    truss(226, '#6d55b8') + [[104, 16], [356, 2], [508, -8], [650, -16]].map(([x, turn]) => cone(x, 292, 340, 900, '#fff3c9', 0.3, turn) + lamp(x, 262, turn) + shine(x, 300, 56, '#fff3c9', 0.8)).join('')
  );
}

/**
 * Drawn right at 36,300, without a shift. The relative steps of both roof lines add up to 648, so
 * they run from 36 to 684, the full canvas; keep that sum when changing a house. Five scallops of
 * 30 make up the 150 of the awning.
 */
const street = () => `${sheet(['#8fd0ff', '#c9e6ff', '#ffd9ec'], 300, 860, 300, 560)}${path('M36 600h70v-70l50 -40 50 40v70h30v-120h96v120h60v-60l44 -36 44 36v60h34v-100h90v100h80V860H36Z', '#b9a0e6', 0.55)}${path('M36 680h96v-96h110v96h260v-120h120v120h62V860H36Z', '#f7a8c4')}${[[146, 600], [194, 600], [520, 580], [568, 580], [520, 630], [568, 630]].map(([x, y]) => `<rect x="${x}" y="${y}" width="32" height="36" rx="6" fill="#fff3a8"/>`).join('')}<rect x="488" y="684" width="150" height="22" fill="#e5383b"/>${times(5, (i) => path(`M${488 + i * 30} 706h30q0 20 -15 20t-15 -20`, i % 2 ? '#ffffff' : '#e5383b'))}${path('M36 770H684V860H36Z', '#a48fd8')}`;
/** A scene of the posters as a canvas. */
const scene = (...what: Parameters<typeof view>[2]) => `<g transform="translate(36 300)">${view(648, 560, what, 60)}</g>`;

/**
 * Two systems of coordinates meet in the numbered entries: numbers inside thing belong to the
 * view, those in the two lists after the colours to the whole ground.
 */
export const pictures = grounds({
  set: () => studio(street(), ['#8f7fd0', '#3a2a80'], clouds),
  // Props stand around 66 and 656, close to the edges, which leaves the middle of the floor to the
  // actors.
  set_1: () => studio(scene('room', ['#d98a5a', '#ffe7b8', '#ff8fb0'], thing('framed-picture', 44, 62, 92) + thing('couch-and-lamp', 92, 74, 200) + thing('potted-plant', 46, 206, 206)), ['#c98f6a', '#6a3a3a'], [['light-bulb', 84, 350, 360]], [['teapot', 84, 66, 900], ['books', 90, 656, 900]]),
  set_2: () => studio(scene('embers', ['#7a2a4a', '#ff8a3c', '#ffd166'], thing('police-car', 78, 56, 212) + thing('helicopter', 70, 176, 96, -8)), ['#a8708a', '#3a1c4a'], [['bomb', 84, 230, 350]], [['motorcycle', 140, 72, 880], ['oil-drum', 104, 654, 890]]),
  set_3: () => studio(scene('rain', ['#3a5a9a', '#ffd98a', '#8fe0ff'], thing('black-cat', 44, 190, 214) + thing('derelict-house', 82, 138, 190)), ['#6f86b8', '#232a5e'], [['cloud-with-rain', 130, 240, 340], ['crescent-moon', 84, 590, 350]], [['magnifying-glass-tilted-left', 104, 66, 900], ['briefcase', 100, 654, 900]]),
  set_4: () => studio(scene('petals', ['#f08ab8', '#ffd0a8', '#ffffff'], thing('carousel-horse', 78, 60, 196) + thing('wedding', 84, 186, 194)), ['#f0a8c4', '#8a3a72'], [['growing-heart', 92, 240, 350], ['balloon', 92, 450, 320], ['growing-heart', 76, 620, 390]], [['bouquet', 112, 66, 890], ['wrapped-gift', 96, 654, 900]]),
  set_5: () => studio(scene('meadow', ['#5fc46a', '#ffe08a', '#ff8fb0'], thing('circus-tent', 92, 62, 186) + thing('clown-face', 60, 190, 196)), ['#e0b45a', '#8a4a2a'], [['balloon', 100, 240, 330], ['party-popper', 84, 440, 340], ['balloon', 86, 620, 380]], [['banana', 90, 66, 910], ['popcorn', 104, 654, 900]]),
  set_6: () => studio(scene('fog', ['#4a3a7a', '#b8e0c0', '#ffffff'], thing('derelict-house', 104, 124, 184) + thing('headstone', 44, 206, 214) + thing('jack-o-lantern', 42, 40, 216)), ['#6a5a98', '#1c1240'], [['bat', 92, 240, 340], ['ghost', 100, 450, 330], ['spider', 70, 620, 400]], [['jack-o-lantern', 104, 66, 900], ['coffin', 116, 654, 884]]),
  set_7: () => studio(scene('clouds', ['#5ab8f0', '#ffc0e0', '#ffffff'], thing('castle', 104, 124, 176) + thing('rainbow', 64, 40, 110) + thing('unicorn', 56, 206, 200)), ['#a8c8f0', '#5a5ab8'], [['star', 84, 330, 350], ['cloud', 130, 460, 330], ['star', 70, 620, 390]], [['teddy-bear', 118, 66, 890], ['robot', 104, 654, 896]]),
  // The ball hangs in the middle: 130 wide around 360, from 295 to 425, its upper edge at 310.
  set_8: () => studio(scene('disco', ['#5a2a9a', '#ff6fa8', '#5ad1ff'], thing('saxophone', 46, 206, 196)), ['#9a6ad8', '#341a78'], [['mirror-ball', 130, 360, 330], ['musical-note', 70, 200, 390], ['musical-notes', 70, 590, 380]], [['guitar', 120, 66, 890], ['drum', 110, 654, 900]]),
});
