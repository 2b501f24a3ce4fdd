/*
 * Draws the pictures of the scouting centre and the two cards for a star, all as SVG text inside
 * recipes. Each drawing function gets gradients as pairs, the markup that defines one and the
 * paint that refers to it, and has to put both into its string. Later pieces cover earlier ones,
 * so the order inside a template is the order of the layers. Scattered dots and glints come from
 * remainders instead of random numbers, which makes every build give the same picture. The table
 * at the end calls the functions while the module loads and ties their results to file paths.
 */
import { roomFor } from './kit';
import { beams, bulb } from './light';
import type { Recipe, Recipes } from './recipe';
import { around, blurred, box, color, disc, glow, icon, idOf, lettering, line, mix, outline, path, put, run, starPath, times } from './shapes';

// The scouting centre, an observatory that looks for stars of the other kind; and the card on which a star introduces themselves.

const TOP = -160, TALL = 1600;

// ---- The dome -----------------------------------------------------------------------------------------------------------------

type Point = readonly [x: number, y: number];
/** Stars joined by dotted lines. */
const constellation = (points: readonly Point[], links: readonly Point[]): string =>
  links.map(([a, b]) => line(`M${points[a].join(' ')}L${points[b].join(' ')}`, color.gold, 2.5, ' stroke-dasharray="2 8" opacity="0.8"')).join('') +
  points.map(([x, y], i) => disc(x, y, 15 + (i % 3) * 4, '#ffe9a0', ' opacity="0.14"') + path(starPath(x, y, 7 + (i % 3) * 3), '#ffe9a0')).join('');

/**
 * The links passed in dome are indexes into these lists: [2, 4] joins 44,236 to 30,330. Moving a
 * star is harmless, but inserting or removing one shifts the indexes, and a link to an absent star
 * throws.
 */
const left: Point[] = [[24, 128], [70, 172], [44, 236], [96, 282], [30, 330]];
const right: Point[] = [[694, 118], [640, 150], [676, 214], [624, 262], [690, 312], [640, 392]];
/**
 * Negative heights are visible here, because the dome is drawn from y = -160 and moved down only
 * on export.
 */
const high: Point[] = [[250, -104], [330, -64], [420, -92], [486, -40], [560, -86]];

/** Inside the observatory: the ribs of the dome, the night behind them, the floor from 900 on. */
function dome(): string {
  const [night, sky] = glow(['#a45fe0', '#6f38b8', '#3f2286', '#261358'], 360, 318, 900);
  const [wood, floor] = run(['#4a2a94', '#2a1560', '#1d0d48'], 1070, TOP + TALL);
  const ribs = times(13, (i) => { const x = (i - 6) * 128; return line(`M360 -420Q${360 + x * 1.35} 60 ${360 + x} 1070`, '#c9a7ff', 7, ' opacity="0.13"'); });
  // The control point sits 170 above the ends of the first ring and 24 less for each following
  // one, down to 74 for the last. The rings therefore flatten towards the floor, which gives the
  // dome its depth.
  const rings = [-40, 170, 400, 640, 880].map((y, i) => line(`M-20 ${y + 60}Q360 ${y - 110 + i * 24} 740 ${y + 60}`, '#c9a7ff', 9, ' opacity="0.11"')).join('');
  // 167 shares no factor with 720 and 89 none with 860, so no two of the 90 dots have the same x
  // or the same y. Heights run from -160 to at most 699, well above the floor.
  const dots = times(90, (i) => disc((i * 167) % 720, TOP + ((i * 89) % 860), 1.3 + (i % 3) * 0.9, '#ffffff', ` opacity="${0.3 + (i % 4) * 0.16}"`));
  // A colour may carry its opacity after a slash. The glow fades to 0 at radius 350, the radius of
  // the disc that shows it, so the disc has no visible rim.
  const [shine, halo] = glow(['#ff9ad0/0.5', '#ff9ad0/0'], 360, 318, 350);
  const [warm, pool] = glow(['#ffcf8a/0.42', '#ffcf8a/0'], 360, 1080, 420);
  // The floor comes after the sky, stars and halo and cuts them off at 1070; its height is -160 +
  // 1600 - 1070 = 370. The warm pool is last, since it has to light both the wall and the boards.
  return (
    `${night}<rect y="${TOP}" width="720" height="${TALL}" fill="${sky}"/>${ribs}${rings}${dots}` +
    constellation(left, [[0, 1], [1, 2], [2, 3], [2, 4]]) + constellation(right, [[0, 1], [1, 2], [2, 3], [2, 4], [4, 5]]) + constellation(high, [[0, 1], [1, 2], [2, 3], [3, 4]]) +
    `${shine}${disc(360, 318, 350, halo)}${wood}<rect y="1070" width="720" height="${TOP + TALL - 1070}" fill="${floor}"/><rect y="1066" width="720" height="5" fill="${color.gold}" opacity="0.75"/>` +
    times(11, (i) => line(`M${360 + (i - 5) * 74} 1074L${360 + (i - 5) * 190} ${TOP + TALL}`, '#ffffff', 2, ' opacity="0.07"')) + `${warm}${disc(360, 1080, 420, pool)}`
  );
}

// ---- The lens -----------------------------------------------------------------------------------------------------------------

/** Radius of the glass, and of the brass around it. */
const GLASS = 214, BRASS = 250;
/** Brass that turns in the light, from one corner to the other. */
const metal = (id: string) =>
  `<linearGradient id="${id}" x1="0.1" y1="0" x2="0.9" y2="1">${['#fff6c9', '#f2a93b', '#c9701c', '#ffd86b', '#fff6c9', '#f2a93b', '#b8560a', '#ffd86b'].map((c, i) => `<stop offset="${+(i / 7).toFixed(3)}" stop-color="${c}"/>`).join('')}</linearGradient>`;
const annulus = (x: number, y: number, outer: number, inner: number, paint: string, opacity = 1) => {
  // One arc cannot describe a full circle, as its start and end would coincide, so two half
  // circles are joined from the leftmost point.
  const circle = (r: number) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;
  // Both circles run the same way round. Only the even-odd rule leaves the inner one open; with
  // the default rule the whole disc would be filled.
  return path(circle(outer) + circle(inner), paint, opacity, ' fill-rule="evenodd"');
};

/** The brass ring on its two arms, the glass open: who stands behind it shows. 580 × 640, its middle at 290, 260. */
function lens(): Recipe {
  const x = 290, y = 260;
  // The factor way is -1 for the left arm and 1 for the right, and inset pulls the curve towards
  // the middle. With inset 2 the arms start at 290 - 248 = 42 and 290 + 248 = 538, and they end at
  // the bottom edge at 134 and 446.
  const bow = (way: number, inset: number) => { const at = (dx: number) => +(x + way * (dx - inset)).toFixed(1); return `M${at(BRASS)} ${y}C${at(BRASS + 22)} ${y + 150} ${at(BRASS - 36)} ${y + 240} ${at(BRASS - 92)} 640`; };
  // The same curve is stroked 40 wide in dark and 30 wide in gold, leaving a dark edge of 5 on
  // either side. The thin light stroke is inset further, so it lies off the centre of the arm.
  const arms = [-1, 1].map((way) => line(bow(way, 2), '#7a3f0c', 40) + line(bow(way, 2), color.goldDeep, 30) + line(bow(way, 9), '#fff0a8', 7)).join('');
  const hinges = [-1, 1].map((way) => disc(x + way * BRASS, y, 31, '#7a3f0c') + disc(x + way * BRASS, y - 2, 26, color.gold) + disc(x + way * BRASS, y - 2, 11, '#c9701c')).join('');
  // The helper around gives its point as text, "x y", hence the split into numbers. 32 steps of
  // 11.25 degrees close the circle, and every fourth place gets a bulb: 8 bulbs and 24 rivets.
  const rivets = times(32, (i) => { const [a, b] = around(x, y, 233, i * 11.25).split(' ').map(Number); return i % 4 ? disc(a, b, 4, '#8a4a10') : bulb(a, b, 6); });
  const shadow = blurred(580, 640, 22, annulus(x, y + 12, BRASS, GLASS + 12, color.shadow, 0.55));
  // This dark ring reaches in to 205 while the brass stops at 212, so its soft inner edge falls on
  // whatever is seen through the opening and sets it behind the frame.
  const depth = blurred(580, 640, 14, annulus(x, y + 4, GLASS + 6, GLASS - 9, '#1d0848', 0.6));
  // Two slanted bands of reflection. They start at x = 60, but the clip of radius 211 begins at
  // 79, so without it they would show outside the opening.
  const gleam = `<clipPath id="glass">${disc(x, y, GLASS - 3, '#ffffff')}</clipPath><g clip-path="url(#glass)">${path(`M${x - 230} ${y - 60}L${x - 40} ${y - 230}H${x + 30}L${x - 230} ${y + 6}Z`, '#ffffff', 0.17)}${path(`M${x - 230} ${y + 30}L${x + 56} ${y - 230}H${x + 78}L${x - 230} ${y + 50}Z`, '#ffffff', 0.13)}</g>`;
  // The rings overlap on purpose: the dark one spans 212 to 224 and the brass 220 to 250, so no
  // gap can open between them. The brass refers to url(#brass), which is why its gradient has to
  // be in this same string.
  return {
    size: [580, 640],
    svg: `${metal('brass')}${shadow}${arms}${hinges}${depth}${gleam}${annulus(x, y, GLASS + 10, GLASS - 2, '#6a2f10')}${annulus(x, y, BRASS, GLASS + 6, 'url(#brass)')}${annulus(x, y, BRASS, BRASS - 4, '#fff3b0')}${annulus(x, y, GLASS + 9, GLASS + 6, '#7a3b00', 0.7)}${rivets}`,
  };
}

/** What lies behind the glass: an evening full of light. */
function glass(): Recipe {
  // This is 8 more than GLASS, so once centred behind the lens the rim of this disc is hidden by
  // the brass.
  const r = 222;
  const [defs, sky] = run(['#3a1c7a', '#a04bb8', '#ff8fa8', '#ffd0a0'], 0, 2 * r);
  return { size: [2 * r, 2 * r], svg: defs + disc(r, r, r, sky) + `<clipPath id="round">${disc(r, r, r, '#ffffff')}</clipPath><g clip-path="url(#round)">${beams(r, r + 26, 330, 20, '#fff3c9', 0.5)}</g>` };
}

// ---- The strip on which stars are looked for ----------------------------------------------------------------------------------

/** Film across the screen: its holes keep their size, its middle stretches. */
function film(): Recipe {
  const h = 120;
  const [defs, fill] = run(['#1f1250', '#38207e', '#1f1250'], 36, h - 36);
  // 25 holes at a pitch of 28.8 fill exactly 720, and 5.9 is half of the 11.8 left between two
  // holes. The film thus starts and ends with half a gap and can be continued without a jump.
  const holes = times(25, (i) => [12, h - 24].map((y) => path(outline(17, 12, 4), '#cdb0ff', 0.78, ` transform="translate(${5.9 + i * 28.8} ${y})"`)).join(''));
  // The shadow is 20 wider than the film at both ends, because a blurred edge within the picture
  // would make it fade out at the sides.
  const shadow = blurred(720, h, 18, `<rect x="-20" y="6" width="760" height="${h}" fill="${color.shadow}" opacity="0.5"/>`);
  // The slices keep 40 at the top and bottom unstretched. The holes lie at 12 to 24 and 96 to 108,
  // inside those bands.
  return { size: [720, h], svg: `${defs}${shadow}<rect width="720" height="${h}" fill="${fill}"/>${holes}<rect width="720" height="4" fill="${color.gold}"/><rect y="${h - 4}" width="720" height="4" fill="${color.gold}"/>`, room: [14, 0, 26, 0], slice: [40, 0, 40, 0] };
}

/** A small curtain that hides who stands there, 88 × 88. */
function curtain(): Recipe {
  const s = 88, cloth = ['#c2417f', '#e8689d', '#a82f6d'];
  // Eight folds of 11 fill the 88; each is drawn 11.5 wide so that no hairline shows between
  // neighbours.
  const folds = times(8, (i) => { const id = idOf('fold', i % 2); return `<linearGradient id="${id}"><stop stop-color="${cloth[2]}"/><stop offset="0.5" stop-color="${cloth[1]}"/><stop offset="1" stop-color="${cloth[0]}"/></linearGradient><rect x="${i * 11}" width="11.5" height="${s}" fill="url(#${id})"/>`; });
  // After the right side drops to 15, four scallops of 22 run back to the left, again 88 in all. A
  // change of width has to keep that sum.
  const pelmet = `M0 0H${s}V15${times(4, () => 'q-11 16 -22 0')}Z`;
  return {
    size: [s, s],
    svg: `${box(s, s, 14, cloth[0], { rings: [[6, '#8c1f58'], [3.5, color.white]], drop: [6, 10, 0.4] })}<clipPath id="window"><path d="${outline(s, s, 13)}"/></clipPath><g clip-path="url(#window)">${folds}${path(pelmet, '#7a1648', 0.4, ' transform="translate(0 4)"')}${path(pelmet, color.gold)}</g>${icon('glowing-star', 60, 14, 20)}${lettering('?', 44, 63, 34, { edge: '#a8480a', weight: 0.26 })}`,
    room: roomFor(16, 6),
  };
}

/** Light that falls on one place of the strip, 190 × 190, from a lamp far above it. Whoever stands in it is seen well. */
function spotlight([air, floor, halo, rim]: readonly string[], strength = 1): Recipe {
  const m = 95, r = 70, rise = 330;
  // The beam is 32 wide at the lamp and 140 at the disc, and its lower edge follows the upper half
  // of the circle instead of covering it. Strength multiplies the opacities: 1.6 turns 0.55 into
  // 0.88, and beyond about 1.8 the lower stop could not grow any more.
  const cone = `<linearGradient id="falling" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${air}" stop-opacity="0"/><stop offset="0.35" stop-color="${air}" stop-opacity="${0.2 * strength}"/><stop offset="1" stop-color="${floor}" stop-opacity="${0.55 * strength}"/></linearGradient><path d="M${m - 16} ${-rise}H${m + 16}L${m + r} ${m}A${r} ${r} 0 0 0 ${m - r} ${m}Z" fill="url(#falling)"/>`;
  const [defs, shine] = glow([`${halo}/0`, `${halo}/0`, `${halo}/0.75`, `${halo}/0`], m, m, m);
  // The beam starts 330 above the picture's own 190 × 190, so that much room is asked for at the
  // top; without it the light would be cut off.
  return { size: [190, 190], svg: `${cone}${defs}${disc(m, m, m, shine)}${disc(m, m, r, '#fff6d6', ' opacity="0.12"')}${annulus(m, m, r + 3, r - 3, rim)}`, room: [rise, 0, 0, 0] };
}

/** What runs behind the prizes, the same again every 206. */
const belt = (): Recipe => {
  const [defs, fill] = run(['#3b1f7c', '#2b1663'], 0, 100);
  // 14.714 is 206 / 14, so the studs repeat after 206. The stripes below stand 103 apart, half of
  // that, and both patterns meet again at the same step. Change one pitch only together with the
  // other.
  const studs = times(64, (i) => [7, 93].map((y) => disc(8.2 + i * 14.714, y, 2.6, '#a583e6', ' opacity="0.7"')).join(''));
  return { size: [930, 100], svg: `${defs}<rect width="930" height="100" fill="${fill}"/>${times(10, (i) => path(`M${i * 103 - 20} 14H${i * 103 + 20}L${i * 103 - 4} 86H${i * 103 - 44}Z`, '#8f6be0', 0.13))}${studs}<rect width="930" height="2" fill="#a583e6" opacity="0.6"/><rect y="98" width="930" height="2" fill="#a583e6" opacity="0.6"/>` };
};

/** The cheek at the left end of the reel, from behind which prizes come; the right one is its mirror. */
function cheek(): Recipe {
  const [defs, fill] = run(['#5b3aa8', '#2f1a63'], 0, 100);
  // The shadow extends past the golden edge on the right, hence the room of 12 on that side alone.
  // The bulbs at 22, 50 and 78 are symmetric about the middle.
  return {
    size: [56, 100],
    svg: `${defs}${blurred(56, 100, 14, `<rect x="-10" width="64" height="100" fill="${color.shadow}" opacity="0.6"/>`)}<rect width="52" height="100" fill="${fill}"/><rect x="48" width="5" height="100" fill="${color.gold}"/>${times(3, (i) => bulb(24, 22 + i * 28, 6))}`,
    room: [0, 12, 0, 0],
  };
}

// ---- The card of a star -------------------------------------------------------------------------------------------------------

const CARD = [618, 880] as const;
/** Light in the middle, around it and at the edge; the beams; the stage and what lies before it. */
const looks = {
  violet: { sky: ['#efe3ff', '#b68cf0', '#6a3bc0'], beam: '#f4ecff', stage: '#8f5be0', floor: ['#4a24a0', '#2a1260'] },
  gold: { sky: ['#fff6d0', '#ffc860', '#f0783c'], beam: '#fff3c9', stage: '#f0648c', floor: ['#b3285f', '#5a1450'] },
};
/** The ground of a star's card: light, a stage whose middle is 309, 590, and room for words from 640 on. */
function card(look: keyof typeof looks): Recipe {
  const [w, h] = CARD;
  const { sky, beam, stage, floor } = looks[look];
  const [light, air] = glow(sky, w / 2, 330, 520);
  const [low, ground] = run(floor, 580, h);
  const oval = (y: number, rx: number, ry: number, fill: string, more = '') => `<ellipse cx="${w / 2}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more}/>`;
  // The stage is two equal ovals, the dark one 12 lower, which reads as its thickness. The pale
  // oval on top is the light on its surface.
  const podium = oval(604, 232, 40, floor[1]) + oval(592, 232, 40, stage, ` stroke="${color.gold}" stroke-width="4"`) + oval(588, 172, 25, '#ffffff', ' opacity="0.4"');
  // The square of i keeps the glints from lining up in slanted rows. Heights stay between 30 and
  // 519, above the floor: i = 1 lands at 229,180 and i = 2 at 458,436.
  const glints = times(30, (i) => put((i * 229) % w, 30 + ((i * i * 53 + i * 97) % 490), path('M0 -9Q1 -1 9 0Q1 1 0 9Q-1 1 -9 0Q-1 -1 0 -9Z', '#ffffff', 0.4 + (i % 4) * 0.15), { scale: 0.7 + (i % 3) * 0.45 }));
  // The ground rises from 584 at the sides to 562 in the middle, since a curve of this kind goes
  // half-way to its control point at 540. The podium must follow it, or the ground would hide the
  // stage.
  const inside = `<rect width="${w}" height="${h}" fill="${air}"/>${beams(w / 2, 330, 560, 22, beam, 0.5)}${glints}<path d="M0 584Q${w / 2} 540 ${w} 584V${h}H0Z" fill="${ground}"/>${podium}${times(19, (i) => bulb(21 + i * 32, h - 28, 5))}`;
  // The clip is 20 smaller than the card and moved by 10, which leaves a golden border of 10 all
  // round. Light and low only define gradients and paint nothing themselves.
  return {
    size: [w, h],
    svg: `${box(w, h, 42, color.gold, { rings: [[10, mix(floor[0], '#3a1c7a', 0.35)], [5, color.white]], drop: [14, 30, 0.5] })}${light}${low}<clipPath id="paper"><path d="${outline(w - 20, h - 20, 34)}" transform="translate(10 10)"/></clipPath><g clip-path="url(#paper)">${inside}</g>`,
    room: roomFor(36, 14),
  };
}

const folder = (name: string) => `ui/xingtanzhongxin/${name}`;
/**
 * The dome is moved down by 160 here, so its top at -160 becomes 0 and its floor line at 1070
 * becomes 1230.
 */
export const pictures: Recipes = {
  [folder('dome.jpg')]: { size: [720, TALL], svg: `<g transform="translate(0 ${-TOP})">${dome()}</g>` },
  [folder('lens.png')]: lens(),
  [folder('glass.png')]: glass(),
  [folder('film.png')]: film(),
  [folder('curtain.png')]: curtain(),
  [folder('spotlight.png')]: spotlight(['#fff0c0', '#ffe9a8', '#ffe08a', '#fff9e6']),
  [folder('spotlight_gold.png')]: spotlight(['#ffc52e', '#ff9d1e', '#ff8a1e', '#ffd84a'], 1.6),
  [folder('belt.png')]: belt(),
  [folder('reel.png')]: cheek(),
  [folder('photo.png')]: { size: [96, 112], svg: box(96, 112, 8, ['#fffdf6', '#f6e6cd'], { drop: [5, 10, 0.45] }) + put(8, 8, box(80, 80, 6, ['#d9f1ff', '#8fc9f5'])), room: roomFor(12, 5) },
  'ui/qianyuemingxing/tu_di1_1.png': card('violet'),
  'ui/qianyuemingxing/tu_di1_2.png': card('gold'),
};
