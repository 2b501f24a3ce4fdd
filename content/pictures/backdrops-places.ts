/*
 * Paints ten grounds as strings of SVG markup. Each picture is a function without arguments that
 * joins its fragments with +; what comes later lies on top, so the order runs from far to near and
 * can't be shuffled. Small helpers inside a picture take a position and return markup. A gradient
 * comes from run or folds as a pair, definitions and fill, and both must get into the string.
 * Scatter worked out here comes from remainders of the index, not from chance. versus and clash
 * share half, which clips one side along a common edge.
 */
import { boards, carpet, cone, crowd, dusk, FOOT, folds, grounds, halo, lights, mirrored, neon, plates, pool, rays, sheet, shine, skyline, stars, TALL, TOP, windowed } from './backdrops-draw';
import { bulb } from './light';
import { around, color, disc, icon, line, mix, path, put, run, starPath, times } from './shapes';

/*
 * More grounds, "ui/backdrop/<name>.jpg", laid like those of backdrops.ts.
 *
 * publicity a street of lights at night (gigs, cinema chains)
 * desk      a wooden desk from above; a letter lies at 28,146, 576 wide (official letters)
 * fair      a fair at night (events)
 * versus    red against blue, a crowd from 760 on (duels, battles of groups)
 * clash     blue above, red below; the two meet at 360,640 (battles of stars and films)
 * aloft     a balloon at night; its basket, from 376 on, is a shop
 * shop      a boutique with lit niches (shops, recharge, VIP)
 * study     the director's room before a window; he stands at 360,470
 * museum    a bright wall for a collection
 * garage    a platform for a car at 360,560 before an open door
 */

/** The street where films are told to everybody. */
const publicity = () => {
  // The icon takes 0.62 of the width with 0.19 left on either side, so it sits in the middle.
  // Bulbs run down both edges every 26 from 13 on: a height of 190 gives floor(7.3) = 7 pairs, the
  // last at y + 169, so none hangs over the lower corner.
  const sign = (x: number, y: number, w: number, h: number, paint: string, what: string) => { const [defs, fill] = run([mix(paint, '#ffffff', 0.35), paint], y, y + h); return `${defs}${shine(x + w / 2, y + h / 2, w, paint, 0.55)}<rect x="${x - 8}" y="${y - 8}" width="${w + 16}" height="${h + 16}" rx="12" fill="#1c1048"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="7" fill="${fill}"/>${icon(what, w * 0.62, x + w * 0.19, y + h / 2 - w * 0.31)}${times(Math.floor(h / 26), (i) => bulb(x - 1, y + 13 + i * 26, 3.5) + bulb(x + w + 1, y + 13 + i * 26, 3.5))}`; };
  // Windows go row by row in three columns: i % 3 is the column, floor(i / 3) the row. A house at
  // 260 gets floor(680 / 58) = 11 rows, the last ending at 910. 7 and 4 share no factor, so one
  // window in four is dark, and x shifts which one. The wall ends at 980, below the start of the
  // ground at 960.
  const house = (x: number, w: number, y: number, paint: string) => { const [defs, wall] = run([paint, mix(paint, '#12042e', 0.35)], y, 980); return `${defs}<rect x="${x}" y="${y}" width="${w}" height="${980 - y}" rx="8" fill="${wall}"/><rect x="${x - 8}" y="${y}" width="${w + 16}" height="14" rx="6" fill="${mix(paint, '#ffffff', 0.25)}"/>` + times(Math.floor((940 - y) / 58) * 3, (i) => `<rect x="${x + 18 + (i % 3) * ((w - 30) / 3)}" y="${y + 36 + Math.floor(i / 3) * 58}" width="26" height="34" rx="4" fill="${(i * 7 + x) % 4 ? '#ffdf8e' : '#34207c'}" opacity="0.9"/>`); };
  // Tall houses come first, the low ones before them, and then the signs, each within the width of
  // its house. The lamp posts come nearer in three steps: x 206, 136, 66, y 1010, 1114, 1218,
  // scale 1, 1.35, 1.7.
  return (
    sheet(['#170d44', '#341a80', '#8a3fae', '#f27ba5', '#ffc98a'], TOP, 960) + stars(80, 460) + rays(120, 940, 1200, [[160, 7], [196, 7]], '#fff3c9', 0.5, 6) + rays(600, 940, 1200, [[164, 7], [200, 7]], '#fff3c9', 0.5, 6) + skyline(960, '#5a34a0', '#ffcf8a') +
    house(-40, 150, 260, '#6a3fb8') + house(610, 160, 210, '#5a48c0') + house(92, 110, 560, '#8a46a8') + house(520, 106, 600, '#7a3f9c') + sign(12, 330, 76, 190, '#f0436a', 'clapper-board') + sign(632, 290, 76, 210, '#3f9ae0', 'megaphone') + sign(112, 610, 66, 110, '#f2a52e', 'popcorn') + sign(540, 650, 66, 110, '#46b87a', 'ticket') +
    lights(150, 40) + sheet(['#5a3a9c', '#1c1048'], 960, FOOT, 960) + carpet(960, 110) + pool(360, 980, 420, 46, '#ffc98a', 0.5) + mirrored(times(3, (i) => put(206 - i * 70, 1010 + i * 104, `<path d="M0 0V-66" stroke="#2b1660" stroke-width="8"/><circle cy="-72" r="12" fill="#fff3c9"/>${disc(0, -72, 30, color.gold, ' opacity="0.25"')}`, { scale: 1 + i * 0.35 })))
  );
};

/** Where the post is opened. */
const desk = () => {
  // Planks lie 134 apart but are 130 high; the dark groove from y + 129 to y + 134 fills the gap.
  // The remainders move the grain: its upper line starts at 0, 190, 380, then 110. Twelve planks
  // cover 1608, just enough for a ground of 1600.
  const plank = (i: number) => { const y = TOP + i * 134, [defs, wood] = run(i % 2 ? ['#c47a46', '#b56c3a'] : ['#b8703e', '#a86234'], y, y + 130); return `${defs}<rect y="${y}" width="720" height="130" fill="${wood}"/>${line(`M${(i * 190) % 460} ${y + 44}q90 -13 190 4M${(i * 310) % 420} ${y + 88}q110 12 210 -2`, '#8a4a26', 3, ' opacity="0.45"')}<rect y="${y + 129}" width="720" height="5" fill="#6e3818"/>`; };
  // The shadow is inside the turned group, so it turns with the paper.
  const paper = (x: number, y: number, turn: number, paint: string) => put(x, y, `<rect x="6" y="8" width="150" height="190" rx="8" fill="#3a1408" opacity="0.25"/><rect width="150" height="190" rx="8" fill="${paint}"/>${line('M22 40H120M22 66H128M22 92H100', '#d8c4a8', 5)}`, { turn });
  // Things keep clear of the letter, which ends at 28 + 576 = 604: the cup ends at 16 + 130 = 146,
  // where the letter begins, and clip and present start right of 604. The dusk comes last to
  // darken the lower things too.
  return times(12, plank) + shine(520, 200, 760, '#ffe0a0', 0.6) + paper(600, 960, 14, '#fff6e4') + paper(-70, 1000, -12, '#f3e6ff') + put(628, 330, `<rect x="10" y="6" width="26" height="290" rx="13" fill="#3a1408" opacity="0.25"/><rect width="24" height="210" rx="11" fill="#3a2370"/><rect width="9" height="210" rx="4" fill="#ffffff" opacity="0.25"/><rect x="-2" y="120" width="28" height="13" rx="4" fill="${color.gold}"/><path d="M2 210H22L12 276Z" fill="${color.goldDeep}"/>`, { turn: 9 }) + `<ellipse cx="668" cy="94" rx="66" ry="60" fill="#3a1408" opacity="0.25"/>` + icon('hot-beverage', 130, 598, 16) + icon('paperclip', 60, 640, 700) + icon('wrapped-gift', 90, 632, 800) + dusk(FOOT, 1000, 0.45, '#2a0f10');
};

/** Tents, a great wheel and lights over everybody. */
const fair = () => {
  // around gives "x y" as text, which fits straight into a path. The cabins need Number, since +
  // on text would join 420 and 18 to 42018. Their shapes are offset from the rim but not turned,
  // so they hang upright at every angle.
  const wheel = (x: number, y: number, r: number) => times(12, (i) => line(`M${x} ${y}L${around(x, y, r, i * 30)}`, '#ffd9f0', 4, ' opacity="0.7"')) + [r, r * 0.82].map((q) => `<circle cx="${x}" cy="${y}" r="${q}" fill="none" stroke="#c98af0" stroke-width="9"/>`).join('') + line(`M${x} ${y}L${x - r * 0.62} ${y + r * 1.5}M${x} ${y}L${x + r * 0.62} ${y + r * 1.5}`, '#8a4fc8', 15) + disc(x, y, 28, color.gold) + path(starPath(x, y, 19), '#ffffff') +
    times(12, (i) => { const [cx, cy] = around(x, y, r, i * 30).split(' ').map(Number); return bulb(cx, cy, 7) + `<path d="M${cx - 24} ${cy + 18}H${cx + 24}L${cx + 18} ${cy + 48}H${cx - 18}Z" fill="${['#f0436a', '#3f9ae0', '#f2a52e', '#46b87a'][i % 4]}"/><path d="M${cx - 27} ${cy + 18}Q${cx} ${cy - 8} ${cx + 27} ${cy + 18}Z" fill="#fff6e0"/>`; });
  // y is the foot; all heights follow from the width. A width of 200 gives walls of 124 and a roof
  // tip 217 above the foot. The roof reaches 12 past the walls on both sides, so its six strips
  // are wider than those of the wall. The extra 0.5 on the wall strips hides the seams between
  // them.
  const tent = (x: number, y: number, w: number, paint: string) => { const h = w * 0.62; return `<ellipse cx="${x}" cy="${y + 4}" rx="${w * 0.6}" ry="13" fill="#12042e" opacity="0.35"/>${times(6, (i) => path(`M${x} ${y - h * 1.75}L${x - w / 2 - 12 + ((w + 24) * i) / 6} ${y - h}H${x - w / 2 - 12 + ((w + 24) * (i + 1)) / 6}Z`, i % 2 ? '#fff6e0' : paint) + `<rect x="${x - w / 2 + (w * i) / 6}" y="${y - h}" width="${w / 6 + 0.5}" height="${h}" fill="${i % 2 ? '#ffe9c8' : mix(paint, '#12042e', 0.16)}"/>` + path(`M${x - w / 2 - 12 + ((w + 24) * i) / 6} ${y - h - 1}h${(w + 24) / 6}v10a${(w + 24) / 12} 13 0 0 1 ${-(w + 24) / 6} 0Z`, i % 2 ? '#fff6e0' : paint))}${path(`M${x - w * 0.16} ${y}Q${x - w * 0.14} ${y - h * 0.7} ${x} ${y - h * 0.78}Q${x + w * 0.14} ${y - h * 0.7} ${x + w * 0.16} ${y}Z`, '#ffdf8e')}${line(`M${x} ${y - h * 1.75}V${y - h * 1.75 - 30}`, color.goldDeep, 5)}${path(`M${x} ${y - h * 1.75 - 32}l32 10l-32 10Z`, color.gold)}`; };
  // The second hill goes between the large tents and the small ones, which sets the small ones in
  // front.
  return (
    sheet(['#170d44', '#34188a', '#8a3fae', '#f27ba5', '#ffc08a'], TOP, 980) + stars(110, 640) + shine(360, 900, 560, '#ffd9a0', 0.5) + wheel(360, 420, 250) + lights(60, 46, 15) + lights(-60, 40, 15) +
    path(`M0 900Q180 850 360 884T720 870V${FOOT}H0Z`, '#6a3a9c') + tent(90, 948, 190, '#f0436a') + tent(636, 940, 200, '#3f9ae0') + path(`M0 960Q220 916 420 946T720 936V${FOOT}H0Z`, '#4a2a86') + tent(250, 1000, 120, '#f2a52e') + tent(480, 1000, 124, '#46b87a') + sheet(['#4a2a86', '#221050'], 990, FOOT, 1000) + path(`M310 1000H410L640 ${FOOT}H80Z`, '#8a5ac0', 0.55) + pool(360, 1040, 400, 60, '#ffd9a0', 0.4)
  );
};

/** One of two sides: light comes from x, y. */
const half = (paint: [string, string], id: string, d: string, x: number, y = 330) => { const [defs, fill] = run([...paint], TOP, 1000); return `${defs}<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})"><rect y="${TOP}" width="720" height="${TALL}" fill="${fill}"/>${halo(x, y, 900, 14, '#ffffff', 0.3, 2)}${shine(x, y, 240, '#ffffff', 0.4)}</g>`; };

/** Two sides, and only one can win. */
const versus = () => {
  // Both sides use this one line, so they meet without a gap. Changing its M to L lets it continue
  // an outline that has already begun at the outer edge; replace touches only the first M, so the
  // line may have just one.
  const edge = `M400 ${TOP}L330 120L410 250L318 470L396 600L340 ${FOOT}`;
  // Remainders stand in for chance: y goes 690, 727, 714, 701 and the turn -20, 9, -2, -13. Both
  // stay in range, 690 to 739 and -20 to 19.
  const sticks = times(16, (i) => { const x = 20 + i * 46, y = 690 + ((i * 37) % 50); return put(x, y, `<rect x="-5" width="10" height="56" rx="5" fill="${['#8fe0ff', '#ff9cc6', '#ffe98a', '#ffffff'][i % 4]}"/>`, { turn: ((i * 29) % 40) - 20 }); });
  // The sticks come before the crowd, so that heads can cover their lower ends. The two clip ids
  // must differ, or both sides would point at the same outline.
  return (
    half(['#ff6f8f', '#c9234f'], 'side-red', `M-10 ${TOP}${edge.replace('M', 'L')}H-10Z`, 170) + half(['#5aa9f8', '#2353c4'], 'side-blue', `M730 ${TOP}${edge.replace('M', 'L')}H730Z`, 550) + neon(edge, color.gold, 13) +
    sticks + crowd(760, 27, '#4a1f6e', 10) + crowd(810, 32, '#2f1456', 42) + sheet(['#2f1456', '#1c0c40'], 880, FOOT, 880)
  );
};

/** Two who run at each other, one from below and one from above. */
const clash = () => {
  // The ends lie at -10 and 730, outside the picture, so the glowing line has no visible ends.
  // Their mean height is 639, close to the 640 from which both halves take their light.
  const edge = 'M-10 712L250 660L232 706L480 604L466 644L730 566';
  return half(['#5aa9f8', '#2353c4'], 'side-above', `M-10 ${TOP}${edge.replace('M', 'L')}V${TOP}Z`, 360, 640) + half(['#ff6f8f', '#c9234f'], 'side-below', `M-10 ${FOOT}${edge.replace('M', 'L')}V${FOOT}Z`, 360, 640) + neon(edge, color.gold, 13);
};

/** Where money likes to go. */
const aloft = () => {
  // The opacity is on the group, so the overlapping discs fade as one shape and show no darker
  // patches.
  const cloud = (x: number, y: number, scale: number, opacity: number) => put(x, y, `<g fill="#ffd9f0" opacity="${opacity}">${disc(0, 0, 26, '#ffd9f0')}${disc(34, -14, 34, '#ffd9f0')}${disc(76, -2, 26, '#ffd9f0')}<rect x="-26" y="-2" width="128" height="28" rx="14"/></g>`, { scale });
  const [defs, silk] = run(['#b06af0', '#6a2fc0'], TOP, 200), [weaveDefs, wicker] = run(['#c98a52', '#8a5230'], 376, 1200);
  // A strip of silk, w to either side of 360 at the top and 0.3 w at the bottom. For 430 that is
  // 231 to 489 at the bottom, which fits the rim from 232 to 488. The widest has to be drawn
  // first, as each narrower one covers its middle.
  const gore = (w: number, paint: string) => path(`M${360 - w} ${TOP}Q${360 - w * 0.86} 140 ${360 - w * 0.3} 206H${360 + w * 0.3}Q${360 + w * 0.86} 140 ${360 + w} ${TOP}Z`, paint);
  // The ropes come before silk and basket, which hide both their ends: they start above 206, where
  // the silk stops, and end at 400, below the basket's edge at 376.
  return (
    sheet(['#170d44', '#341a80', '#5a2f9e', '#8a4a9c'], TOP, FOOT) + stars(90, 1300) + cloud(40, 300, 1, 0.3) + cloud(590, 262, 1.1, 0.3) + cloud(60, 1330, 1.3, 0.4) + cloud(520, 1380, 1.1, 0.35) +
    line('M250 200L22 400M470 200L698 400M300 204L150 400M420 204L570 400', '#e0b07a', 6) + defs + gore(430, silk) + gore(290, color.gold) + gore(160, '#ff6fa8') + gore(56, '#ffd9ec') +
    `<path d="M232 196H488V214Q360 232 232 214Z" fill="#5a2fa6" stroke="${color.gold}" stroke-width="5"/>${weaveDefs}<path d="M-10 376H730V1150Q726 1216 660 1216H60Q-6 1216 -10 1150Z" fill="${wicker}"/>` +
    times(14, (i) => line(`M-10 ${400 + i * 60}H730`, '#5e3420', 5, ' opacity="0.35"')) + times(12, (i) => line(`M${i * 66 - 4} 376V1210`, '#ffd9a0', 4, ' opacity="0.16"')) + line('M0 1196H720', color.goldDeep, 10, ' opacity="0.7"')
  );
};

const shop = () => {
  const [defs, wall] = folds(['#a83f9a', '#963488'], 90);
  // The replace takes one path out of what windowed returns: the first with a V and then an H in
  // its outline and the stroke #f8d58a. It relies on that exact colour and order of attributes; if
  // they change, nothing matches and the path stays, without an error. The shelf is drawn after
  // the upper icon and covers its last 4 units.
  const niche = (x: number, y: number, things: [string, string]) => windowed(x, y, 150, 330, sheet(['#ffd9a0', '#ff9db8', '#c9508a'], y, y + 330) + shine(x + 75, y + 60, 130, '#fffbe0', 0.8) + icon(things[0], 92, x + 29, y + 112) + `<rect x="${x}" y="${y + 200}" width="150" height="12" fill="#fff3c9"/>` + icon(things[1], 86, x + 32, y + 240), 0).replace(/<path d="M[^"]*V[^"]*H[^"]*" stroke="#f8d58a"[^>]*>/, '');
  // The niches stand 18 from either side and leave 168 to 552 free. The faint stars step through
  // three heights, 560, 680 and 800.
  return (
    `${defs}<rect y="${TOP}" width="720" height="1180" fill="${wall}"/>` + shine(360, 120, 520, '#ffc0e0', 0.55) + rays(360, TOP - 60, 1100, [[-26, 9], [-9, 7], [9, 7], [26, 9]], '#fff0d0', 0.3, 12) + niche(18, 130, ['crown', 'gem-stone']) + niche(552, 130, ['trophy', 'wrapped-gift']) + `<rect y="${92}" width="720" height="10" fill="${color.goldDeep}"/>` +
    times(11, (i) => path(starPath(30 + i * 66, 560 + (i % 3) * 120, 9), '#ffd9f0', 0.25)) + `<rect y="1000" width="720" height="30" fill="${color.goldDeep}"/><rect y="1000" width="720" height="8" fill="#fff3c9"/>` + sheet(['#7a2a86', '#5a1f6e'], 1030, 1120, 1030, 100) + times(6, (i) => `<rect x="${i * 122 + 6}" y="1042" width="98" height="66" rx="10" fill="#ffffff" opacity="0.08"/>`) + plates(1120, '#2a0f48', '#8a4a9c') + pool(360, 1150, 420, 50, '#ffd9f0', 0.45)
  );
};

/** The room in which films are thought up. */
const study = () => {
  // Icons of 46 stand 44 apart, so three take 4 to 138 of the 140. They reach 1 below y, which the
  // board, drawn later, covers.
  const shelf = (x: number, y: number, things: string[]) => things.map((what, i) => icon(what, 46, x + 4 + i * 44, y - 45)).join('') + `<rect x="${x}" y="${y}" width="140" height="11" rx="4" fill="#c27a48"/><rect x="${x + 8}" y="${y + 11}" width="124" height="6" fill="#12042e" opacity="0.25"/>`;
  // Sky and town go down to 460 and 450, past the window's lower edge at 44 + 400 = 444, so no gap
  // shows there. Two ellipses 20 apart give the table its thickness.
  return (
    sheet(['#6a2f5e', '#9c5070', '#7a3a62'], TOP, 700) + times(12, (i) => `<rect x="${i * 60 + 6}" y="${TOP}" width="26" height="680" fill="#ffffff" opacity="0.045"/>`) + shine(360, 240, 440, '#ffc9a0', 0.4) +
    windowed(170, 44, 380, 400, sheet(['#1d1258', '#4a2a9c', '#c763b4', '#ffb38c'], 44, 460) + stars(90, 560) + disc(452, 150, 40, '#fff0c4') + skyline(450, '#43288c', '#ffdf8e'), 2) + shelf(8, 180, ['books', 'clapper-board', 'trophy']) + shelf(8, 296, ['film-frames', 'potted-plant', 'camera']) + shelf(572, 180, ['trophy', 'books', 'film-projector']) + shelf(572, 296, ['framed-picture', 'top-hat', 'books']) +
    `<rect y="500" width="720" height="16" fill="${color.goldDeep}"/>` + boards(514, '#3a1836', '#a85f5a') + dusk(514, 550, 0.4) + `<ellipse cx="360" cy="500" rx="224" ry="42" fill="#3a1450"/><ellipse cx="360" cy="480" rx="224" ry="42" fill="#8f5be0" stroke="${color.gold}" stroke-width="5"/><ellipse cx="360" cy="476" rx="160" ry="26" fill="#ffffff" opacity="0.25"/>` + pool(360, 620, 420, 70, '#ffd9a0', 0.3)
  );
};

/** White light on things that were dear to somebody. */
const museum = () => {
  const spot = (x: number, y: number) => `<rect x="${x - 17}" y="${y - 22}" width="34" height="26" rx="8" fill="#8a4a62"/>` + cone(x, y, 260, 420, '#fffbe8', 0.55);
  // With y at 70 a lamp begins at 48, just where the rail of 34 + 14 ends. Move both together.
  return (
    sheet(['#e8a890', '#f8d2b4', '#fbe3cc', '#f3c4a8'], TOP, 1080) + `<rect y="34" width="720" height="14" fill="#c9806a"/><rect y="20" width="720" height="14" fill="#fff3e0"/>` + [120, 360, 600].map((x) => spot(x, 70)).join('') + times(3, (i) => `<rect x="${i * 236 + 14}" y="520" width="220" height="520" rx="14" fill="none" stroke="#ffffff" stroke-opacity="0.5" stroke-width="6"/>`) + `<rect y="1080" width="720" height="22" fill="#c9806a"/><rect y="1074" width="720" height="8" fill="#fff3e0"/>` + boards(1102, '#7a3a3a', '#d98f6a') + pool(360, 1130, 420, 40, '#fff3d0', 0.5)
  );
};

/** A car, and everything that makes it faster. */
const garage = () => {
  // The icon is centred on the origin, so it turns about its own middle and x, y is that middle.
  const tool = (what: string, s: number, x: number, y: number, turn: number) => put(x, y, icon(what, s, -s / 2, -s / 2), { turn });
  const tyre = (y: number) => disc(668, y, 42, '#1c1040') + disc(668, y, 34, 'none', ' stroke="#5a48a0" stroke-width="3"') + disc(668, y, 25, '#d8cdf0') + path(starPath(668, y, 21), color.gold) + disc(668, y, 5, '#5a48a0');
  // The view is clipped to the door, and the four slats over its top make the door look half
  // raised. The bulbs follow the front half of the platform: the sine is positive there and y
  // grows downwards. The half step keeps them off the tips: the first is at 49.1, 595.3, the tenth
  // at 360, 654. toFixed gives text, so + turns it back into a number for bulb.
  return (
    sheet(['#2b1a66', '#4a2f9c', '#3a2384'], TOP, 560) + times(9, (i) => `<rect y="${TOP + i * 80}" width="720" height="4" fill="#12042e" opacity="0.22"/>`) + `<rect x="106" y="70" width="508" height="420" rx="18" fill="#1c1048"/><clipPath id="door"><rect x="120" y="84" width="480" height="410" rx="8"/></clipPath><g clip-path="url(#door)">${sheet(['#4a2a9c', '#a850b0', '#ffb38c'], 84, 494)}${disc(470, 250, 52, '#fff0c4')}${skyline(494, '#4b2f96', '#ffdf8e')}</g>` +
    times(4, (i) => `<rect x="116" y="${80 + i * 24}" width="488" height="20" rx="5" fill="${i % 2 ? '#d8cdf0' : '#eee6fb'}"/>`) + tool('wrench', 74, 54, 160, -20) + tool('hammer-and-wrench', 78, 54, 270, 0) + tool('screwdriver', 70, 54, 380, 12) + tyre(160) + tyre(262) + tool('oil-drum', 92, 664, 420, 0) + rays(360, TOP, 900, [[-24, 12], [24, 12]], '#fff3c9', 0.35, 8) +
    plates(500, '#1c1048', '#6a55b8') + dusk(500, 530, 0.4) + `<ellipse cx="360" cy="604" rx="316" ry="66" fill="#1c0c48"/><ellipse cx="360" cy="574" rx="316" ry="66" fill="#6a45c0" stroke="${color.gold}" stroke-width="5"/>${times(19, (i) => { const a = ((i + 0.5) / 19) * Math.PI; return bulb(+(360 - 312 * Math.cos(a)).toFixed(1), +(590 + 64 * Math.sin(a)).toFixed(1), 5); })}<ellipse cx="360" cy="566" rx="262" ry="48" fill="#c9a7ff" opacity="0.5"/>` + pool(360, 566, 230, 40, '#ffffff', 0.5)
  );
};

/**
 * The functions themselves are handed over, not their results. Each key is the name under which
 * the list above knows the picture.
 */
export const pictures = grounds({ publicity, desk, fair, versus, clash, aloft, shop, study, museum, garage });
