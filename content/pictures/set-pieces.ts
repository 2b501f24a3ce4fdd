/*
 * Produces the SVG text of large single set pieces and exports each as a recipe under a path in
 * ui. A drawing function works in the coordinates of its own picture, starting at 0,0, and returns
 * only markup; the table near the end calls it and adds the size and the margin through piece.
 * Size and drawing are thus stated in two places and have to be changed together. Gradients come
 * as a definition and a paint, and both must end up in the same string. Most helpers are constants
 * holding arrow functions, so the table that calls them while the module loads has to stay below
 * them.
 */
import { bulb } from './light';
import { paints, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { around, box, color, disc, glow, icon, line, mix, path, put, run, shadowed, starPath, times, type Run } from './shapes';

/*
 * Large things that a page is built around, "ui/<name>.png". People, heads, items and numbers are laid on them by the scene.
 *
 * qiye/table 400 × 700              the council's table from above; seats stand around it
 * qiye/throne 170 × 190             a seat; a head of 110 sits at 30,40
 * qiye/certificate 220 × 150        a share
 * shichangbu/disc_red, disc_blue, pingjiang/disc 340 × 120   who fights or has won stands at 170,46
 * shichangbu/versus 220 × 160       VS between two sides
 * xuanchuanbu/paper 600 × 760       a letter over others; write on 28 to 560 of its width
 * xuanchuanbu/seal 116 × 116        red wax under a letter
 * youjian/flap 660 × 190            the open flap of an envelope, youjian/pocket 660 × 360 its front: a letter lies between them
 * huodongshi/wheel 560 × 600        a great wheel, its middle at 280,280; eight cabins hang 220 from it
 * huodongshi/cabin, cabin_won 130 × 150   an item of 80 fits in at 25,42
 * chongxiaohaoli/wheel 600 × 600    a wheel of fortune with eight fields
 * chongxiaohaoli/field 210 × 260    a lit field of it, whose tip at 105,252 lies on that middle
 * duanwei/machine 640 × 870         a slot machine on its foot: five rolls between 66,150 and 574,330, room for buttons from 500 to 790; duanwei/track 64 × 400 and duanwei/ball 76 × 76 its lever
 * daoyan/laurel 190 × 170           a wreath around a head of 110 at 40,20
 * daoyan/niche, niche_lit 264 × 262   an arch in the wall with a plinth; what stands there has its foot at 132,196
 * daoyan/library 640 × 300         two shelves full of books; daoyan/diploma 600 × 196 for who has read them: write on 170 to 560 of its width
 * daoyan/cloth 150 × 160            a cloth over what is still to come
 * licaijijin/tree 330 × 330         a tree that bears diamonds
 * tongyong/awning 720 × 110         striped cloth over a shop
 * beibao/shelf 680 × 26             a board for things to stand on
 * jituan/street 720 × 150           a street where cars drive by
 */

const piece = (w: number, h: number, svg: string, room = 14): Recipe => ({ size: [w, h], svg, room: [room, room, room + 8, room] });
/**
 * The golden run for boxes, shared by the foot of the slot machine and the track of its lever so
 * that the two match.
 */
const gold: Run = ['#fff0a8', '#f0a02e'];
/**
 * Serves for flat shadows at low opacity, and is mixed into other colours to get their darker
 * edges.
 */
const ink = '#12042e';

function table(): string {
  const [defs, wood] = run(['#e8a266', '#b8683a'], 0, 700), [rimDefs, rim] = run(['#8a4a2c', '#5e2c1c'], 0, 700);
  // The outline is about 290 wide at the top and 390 at the bottom, so the table seems to recede.
  // Rim and wood both use it; a change here moves both.
  const d = 'M90 20H310Q340 20 344 50L396 650Q398 690 360 690H40Q2 690 4 650L56 50Q60 20 90 20Z';
  // Each sheet carries its own shadow, drawn 3,4 off inside the turned group, so the shadow turns
  // with the paper.
  const sheet = (x: number, y: number, turn: number) => put(x, y, `<rect x="3" y="4" width="52" height="66" rx="4" fill="${ink}" opacity="0.22"/><rect width="52" height="66" rx="4" fill="#fffaf0"/>${line('M9 16H43M9 28H43M9 40H32', '#c9b8e0', 4)}`, { turn });
  // The wood is the rim's outline scaled to 0.92 by 0.955 and moved by 16,10. That leaves 16 at
  // either side (400 × 0.92 + 32 = 400) but about 21 at the bottom, where the rim looks thicker.
  // Papers, pen and cups come last and lie on top of the star.
  return `${defs}${rimDefs}${shadowed(400, 700, path(d, rim), { down: 10, blur: 18 })}<g transform="translate(16 10) scale(0.92 0.955)">${path(d, wood)}${path('M100 40H300Q318 40 320 56L324 100H76L80 56Q82 40 100 40Z', '#ffffff', 0.16)}</g>${path(starPath(200, 370, 92), '#c27a42', 0.85)}${path(starPath(200, 364, 78), color.gold)}${path(starPath(200, 364, 50), '#ffffff', 0.35)}${sheet(70, 130, -10)}${sheet(276, 150, 12)}${sheet(52, 360, 6)}${sheet(300, 380, -8)}${sheet(56, 560, -6)}${sheet(298, 570, 8)}${icon('hot-beverage', 56, 172, 120)}${icon('fountain-pen', 50, 262, 280)}${icon('hot-beverage', 56, 110, 470)}`;
}

const throne = () => {
  const [defs, cloth] = run(['#f0557a', '#a81c48'], 20, 180);
  // Frame and cloth are the same shape with the second drawn 10 narrower on each side, so the
  // frame shows as an even golden band around the cloth.
  return `${defs}${shadowed(170, 190, path('M20 186V70Q20 12 85 12T150 70V186Q85 198 20 186Z', color.goldDeep), { down: 5, blur: 10 })}${path('M30 180V72Q30 22 85 22T140 72V180Q85 190 30 180Z', cloth)}${times(3, (i) => disc(55 + i * 30, 56, 4, '#8a1438'))}${path(starPath(85, 14, 17), color.gold, 1, ' stroke="#a85a08" stroke-width="2.500"')}${disc(20, 76, 9, color.gold)}${disc(150, 76, 9, color.gold)}`;
};

/**
 * The lines of writing start at 96 because the icon takes 56 from x = 26 and ends at 82. The
 * shorter bottom line stops at 120 to leave the red seal its place around 174,110.
 */
const certificate = () => `${box(220, 150, 12, ['#fffdf0', '#f8e6b8'], { edge: [5, color.goldDeep], drop: [5, 10, 0.35] })}<rect x="14" y="14" width="192" height="122" rx="7" fill="none" stroke="${color.goldDeep}" stroke-width="2.500"/>${icon('film-projector', 56, 26, 30)}${line('M96 42H190M96 62H190M96 82H160', '#d8bf8a', 6)}${line('M26 112H120', '#d8bf8a', 5)}${disc(174, 110, 19, '#e5383b', ' stroke="#8c1424" stroke-width="3"')}${path(starPath(174, 110, 11), '#fff6dc')}`;

function stageDisc([light, deep]: Run): string {
  // The bright centre lies at 44, a little above the middle of the top oval at 50, so the light
  // seems to come from behind.
  const [defs, top] = glow(['#ffffff', mix(light, '#ffffff', 0.4), light], 170, 44, 190);
  // Bulbs sit on the front half only, as the sine is positive from 0 to pi. The half step keeps
  // them off both ends: the first is at 11.2,72.7 and the seventh, in the middle, at 170,107. The
  // top oval follows them and covers the inner part of the disc.
  return `${defs}<ellipse cx="170" cy="74" rx="166" ry="42" fill="${mix(deep, ink, 0.4)}"/><ellipse cx="170" cy="60" rx="166" ry="42" fill="${deep}" stroke="${color.gold}" stroke-width="4"/>${times(13, (i) => { const a = ((i + 0.5) / 13) * Math.PI; return bulb(+(170 - 160 * Math.cos(a)).toFixed(1), +(68 + 39 * Math.sin(a)).toFixed(1), 4.5); })}<ellipse cx="170" cy="50" rx="150" ry="33" fill="${top}" stroke="#ffffff" stroke-opacity="0.7" stroke-width="3"/>`;
}
const versus = () => {
  const [defs, face] = run(['#fffbe0', '#ffc93d'], 30, 130);
  const word = (fill: string, more = '') => `<text x="110" y="122" text-anchor="middle" font-family="'Baloo 2'" font-size="130" fill="${fill}"${more}>VS</text>`;
  // The word is painted three times, widest stroke first. Half of a stroke lies outside the
  // letters, so the red border is 8 wide and the violet one shows for another 8 beyond it. Another
  // order would bury the face.
  return `${defs}<path d="M128 2L70 84H102L84 158L156 66H120L142 2Z" fill="#ffffff" opacity="0.35"/><g transform="rotate(-7 110 80)">${word('#3a1478', ' stroke="#3a1478" stroke-width="32" stroke-linejoin="round"')}${word('#e5383b', ' stroke="#e5383b" stroke-width="16" stroke-linejoin="round"')}${word(face)}</g>`;
};

const paper = () => {
  // Leaves are turned about 300,380, near their middle, so only their corners and edges come out
  // from under the top sheet.
  const leaf = (turn: number, fill: string) => `<g transform="rotate(${turn} 300 380)">${box(576, 736, 12, fill, { drop: [8, 16, 0.3] })}</g>`;
  // The sheets are 576 × 736, and moving them by 12 centres them in 600 × 760. The turned leaves
  // are painted first; the straight one that is written on must come last.
  return put(12, 12, leaf(2.2, '#f3e6cc') + leaf(-1.4, '#f8eed8') + box(576, 736, 12, ['#fffdf6', '#fbeed6'], { drop: [6, 12, 0.25] }) + `<rect x="14" y="14" width="548" height="708" rx="8" fill="none" stroke="#e8d0a0" stroke-width="3" stroke-dasharray="2 9" stroke-linecap="round"/>`);
};

const envelope: Run = ['#7a48d0', '#4a2a94'];
/**
 * The dashes repeat every 26 + 30 = 56, and the second line is offset by 28, half of that. Pink
 * dashes therefore fill the gaps of the white ones with 2 left on either side. Changing the dash
 * lengths means changing the offset as well.
 */
const flap = () => { const [defs, fill] = run(['#5a34a8', '#7a48d0'], 0, 190); return `${defs}${shadowed(660, 190, path('M4 186L300 14Q330 -2 360 14L656 186Z', fill))}${line('M30 172L306 24Q330 12 354 24L630 172', '#ffffff', 9, ' stroke-dasharray="26 30"')}${line('M30 172L306 24Q330 12 354 24L630 172', '#f0648c', 9, ' stroke-dasharray="26 30" stroke-dashoffset="28"')}`; };
/**
 * The upper edge dips to 121 in the middle, which leaves an opening where a letter can show above
 * the pocket. The golden band repeats that edge 14 to 16 lower on its way back, and the two pale
 * shapes mark the folds.
 */
const pocket = () => { const [defs, fill] = run(envelope, 0, 360); return `${defs}${shadowed(660, 360, path('M4 0L302 116Q330 126 358 116L656 0V332Q656 356 632 356H28Q4 356 4 332Z', fill), { down: 6, blur: 14 })}${path('M4 0L302 116Q330 126 358 116L656 0V14L358 132Q330 142 302 132L4 14Z', color.gold)}${path('M14 348L268 132L286 134L40 352Q24 354 14 348ZM646 348L392 132L374 134L620 352Q636 354 646 348Z', '#ffffff', 0.14)}`; };

function ferris(): string {
  // 16 spokes at 22.5 degrees close the circle. They end at 214, under the ring at 216 that is
  // painted after them, so their tips stay hidden.
  const c = 280, spokes = times(16, (i) => line(`M${c} ${c}L${around(c, c, 214, i * 22.5)}`, '#ffffff', 4, ' opacity="0.55"'));
  // The radius is that of the middle of the stroke: radius 216 with width 22 covers 205 to 227.
  // The narrower violet stroke on the same radius leaves a dark edge of 4 on both sides.
  const ring = (r: number, w: number, paint: string) => `<circle cx="${c}" cy="${c}" r="${r}" fill="none" stroke="${paint}" stroke-width="${w}"/>`;
  // Legs come first and the hub last, because all legs and spokes meet in the centre and their
  // ends have to be covered. The 24 bulbs, 15 degrees apart, sit on the middle of the outer ring.
  return `${path(`M${c - 18} ${c}L96 592H140L${c + 8} ${c}ZM${c + 18} ${c}L464 592H420L${c - 8} ${c}Z`, '#6a3ab8')}${path(`M${c - 18} ${c}L96 592H112L${c - 4} ${c}Z`, '#ffffff', 0.18)}<rect x="62" y="584" width="436" height="16" rx="8" fill="${color.goldDeep}"/>${spokes}${ring(216, 22, '#4a2390')}${ring(216, 14, '#a274f0')}${ring(160, 9, '#c9a7ff')}${times(24, (i) => { const [x, y] = around(c, c, 216, i * 15).split(' ').map(Number); return bulb(x, y, 5); })}${disc(c, c, 66, '#4a2390')}${disc(c, c, 60, color.goldDeep)}${disc(c, c, 50, '#fff3c9')}`;
}
const cabin = (paint: Paint): string => {
  // The outline is derived from the second colour of the paint, so each paint gets a matching
  // darker edge without a table of its own.
  const [defs, fill] = run(paints[paint], 30, 140), edge = mix(paints[paint][1], ink, 0.4);
  // The roof is painted after the rod and the body. It is at y = 23 in the middle while the rod
  // reaches down to 30, so the joint is hidden beneath it.
  return `${defs}${line('M65 4V30', '#ffe9b0', 7)}${disc(65, 6, 8, color.gold)}${shadowed(130, 150, path('M14 44H116L108 130Q106 144 92 144H38Q24 144 22 130Z', fill, 1, ` stroke="${edge}" stroke-width="4" stroke-linejoin="round"`))}${path('M24 52H106L100 118H30Z', '#ffffff', 0.55)}${path('M4 48Q65 -2 126 48Q65 40 4 48Z', '#fff6dc', 1, ` stroke="${edge}" stroke-width="4" stroke-linejoin="round"`)}`;
};

function fortune(): string {
  // Light fields hold the even places and colours the odd ones, so the pattern also alternates
  // where the circle closes. The drawing relies on eight entries, as each takes 45 degrees and the
  // dividing lines are counted separately.
  const c = 300, fields = ['#fff6dc', '#f06a8f', '#fff6dc', '#8f6be8', '#fff6dc', '#f2a52e', '#fff6dc', '#4aa8e8'];
  // Field 0 runs from -112.5 to -67.5 degrees, so its middle points straight up, just as in the
  // separate lit field. Bulbs start at 7.5 degrees in steps of 15, which puts one opposite each
  // dividing line. Their radius of 272 is the middle of the red rim between 258 and 286.
  return `${shadowed(600, 600, disc(c, c, 292, '#8c1440'), { down: 8, blur: 16 })}${disc(c, c, 286, '#d4305a')}${disc(c, c, 258, color.goldDeep)}${fields.map((paint, i) => path(`M${c} ${c}L${around(c, c, 248, i * 45 - 112.5)}A248 248 0 0 1 ${around(c, c, 248, i * 45 - 67.5)}Z`, paint)).join('')}${times(8, (i) => line(`M${c} ${c}L${around(c, c, 248, i * 45 - 112.5)}`, color.goldDeep, 5))}${times(24, (i) => { const [x, y] = around(c, c, 272, i * 15 + 7.5).split(' ').map(Number); return bulb(x, y, 7); })}<circle cx="${c}" cy="${c}" r="240" fill="none" stroke="${ink}" stroke-opacity="0.08" stroke-width="16"/>`;
}
/** The field where the wheel stops. */
const field = () => { const [defs, fill] = run(['#fff27a', '#ffc21f'], 0, 252), d = `M105 252L${around(105, 252, 244, -112.5)}A244 244 0 0 1 ${around(105, 252, 244, -67.5)}Z`; return `${defs}${path(d, fill, 1, ' stroke="#ffffff" stroke-width="9" stroke-linejoin="round"')}`; };

function machine(): string {
  // The rolls are dim at both ends and white for the middle stops, which makes flat rectangles
  // look like cylinders. The range 150 to 330 is exactly where the rolls stand, so moving them
  // means moving the gradient.
  const [defs, body] = run(['#f58aa8', '#c92450'], 0, 800), [rollDefs, roll] = run(['#b8a8c8', '#ffffff', '#ffffff', '#ffffff', '#b8a8c8'], 150, 330);
  // Rolls are 98 wide at a pitch of 102.4, leaving 4.4 between them; the last goes from 475.6 to
  // 573.6. The dark window from 58 to 582 is painted first and shows through those gaps. The foot
  // starts at 790, before the body ends at 812, so the body stands in front of it.
  return `${defs}${rollDefs}<ellipse cx="320" cy="852" rx="318" ry="16" fill="${ink}" opacity="0.4"/>${put(0, 790, box(640, 62, 18, gold, { edge: [4, '#a8641c'] }))}${box(640, 812, 44, ['#f7a0b8', '#c9264f'], { edge: [7, color.gold] })}<rect x="24" y="24" width="592" height="764" rx="30" fill="${body}"/><rect x="56" y="498" width="528" height="262" rx="28" fill="#7a1038" opacity="0.55"/><rect x="62" y="504" width="516" height="250" rx="24" fill="#a81c48" opacity="0.7"/>${path(starPath(320, 632, 96), '#ff8fb0', 0.2)}${times(15, (i) => bulb(82 + i * 34, 520, 4.5) + bulb(82 + i * 34, 738, 4.5))}${path('M40 40Q40 30 54 30H586Q600 30 600 40V70Q320 100 40 70Z', '#ffffff', 0.2)}<rect x="42" y="126" width="556" height="228" rx="30" fill="#7a1038"/><rect x="50" y="134" width="540" height="212" rx="24" fill="${color.goldDeep}"/><rect x="58" y="142" width="524" height="196" rx="16" fill="#3a1020"/>${times(5, (i) => `<rect x="${66 + i * 102.4}" y="150" width="98" height="180" rx="10" fill="${roll}"/>`)}${times(17, (i) => bulb(56 + i * 33, 112, 5.5) + bulb(56 + i * 33, 370, 5.5))}<rect x="120" y="400" width="400" height="70" rx="20" fill="#7a1038"/><rect x="132" y="410" width="376" height="22" rx="11" fill="#2b0a1c"/>`;
}
/**
 * The glow is centred at 30,26, up and to the left of the ball's middle at 38,38, and this makes
 * the disc look round. Radius 35 with half of the stroke gives 37, just within the 76.
 */
const ball = () => { const [defs, paint] = glow(['#ffc0c8', '#f0436a', '#b31c3f'], 30, 26, 50); return `${defs}${disc(38, 38, 35, paint, ' stroke="#ffffff" stroke-width="4"')}`; };
/**
 * Four arrowheads point down the channel and grow from opacity 0.4 to 1.0, so the eye is led
 * downwards. A fifth would exceed full opacity.
 */
const track = () => `${box(64, 400, 32, gold, { edge: [4, '#a8641c'], drop: [6, 12, 0.4] })}<rect x="16" y="18" width="32" height="364" rx="16" fill="#3a1020"/>${times(4, (i) => line(`M24 ${170 + i * 46}L32 ${180 + i * 46}L40 ${170 + i * 46}`, color.gold, 6, ` opacity="${0.4 + i * 0.2}"`))}`;

const laurel = () => {
  // Leaves climb the left side from 118 to 237 degrees in steps of 17; the first sits at about
  // 60,147, near the bottom. Each place gets two leaves turned 60 degrees apart. The turn is tied
  // to the angle, so they keep their slant to the wreath all the way up.
  const leaf = (i: number) => { const a = 118 + i * 17, [x, y] = around(95, 82, 74, a).split(' ').map(Number); return put(x, y, path('M0 0Q15 -17 33 -5Q19 12 0 0Z', i % 2 ? '#ffd24d' : '#f2b02e', 1, ' stroke="#b8741c" stroke-width="2"'), { turn: a + 62 }) + put(x, y, path('M0 0Q13 13 30 4Q16 -12 0 0Z', '#ffe28a', 1, ' stroke="#b8741c" stroke-width="2"'), { turn: a + 122 }); };
  const half = times(8, leaf);
  // The mirrored copy maps x to 190 - x, which puts the axis at 95, the middle around which the
  // leaves were placed. The star covers the gap at the bottom where the halves do not meet.
  return `${half}<g transform="translate(190 0) scale(-1 1)">${half}</g>${path(starPath(95, 154, 15), color.gold, 1, ' stroke="#b8741c" stroke-width="3" stroke-linejoin="round"')}`;
};

/**
 * Lighting changes the colours and the strength of the beam but no coordinate, so one picture can
 * replace the other without anything on the plinth having to move.
 */
const niche = (isLit: boolean) => {
  const [defs, wall] = run(isLit ? ['#8f52d8', '#5e2fa8'] : ['#5a30a8', '#3a1c80'], 20, 236);
  const arch = path('M22 244V110A110 104 0 0 1 242 110V244Z', isLit ? color.gold : '#fff6e0');
  // The wall is inset by 12 from the arch at the sides, which leaves the frame. The beam widens
  // from 28 to 148 and is painted before the plinth, which covers its lower end.
  return `${defs}${shadowed(264, 262, arch, { down: 6, blur: 12 })}${path('M34 236V112A98 94 0 0 1 230 112V236Z', wall)}${path('M118 22H146L206 192H58Z', '#fff0c0', isLit ? 0.4 : 0.2)}${path('M52 198H212V236H52Z', '#e9c7a0')}<ellipse cx="132" cy="198" rx="88" ry="17" fill="#c98a5a"/><ellipse cx="132" cy="192" rx="88" ry="17" fill="#fff1d6"/>`;
};
const cloth = () => {
  const [defs, red] = run(['#e0365f', '#a3163f'], 8, 150);
  // The lower edge is a row of shallow curves, so the cloth seems to hang in folds; the dark
  // strokes run down towards that hem and the pale one adds a shine between them.
  return `${defs}${shadowed(150, 160, path('M75 8C108 8 118 34 122 62C126 96 136 124 146 146Q128 152 114 143Q98 153 84 144Q68 153 54 144Q38 153 24 144Q14 150 4 146C14 124 24 96 28 62C32 34 42 8 75 8Z', red))}${line('M52 26C44 70 44 110 38 138M84 14C86 60 88 110 86 138M108 40C110 80 118 116 124 138', '#8a1238', 7, ' opacity="0.5"')}${line('M62 22C56 60 58 100 60 130', '#ff9ab8', 6, ' opacity="0.7"')}`;
};

/** Books side by side, now and then something else between them. */
const SPINES = ['#e5486a', '#3f8ae0', '#2f9e6a', '#f2a52e', '#8f52d8', '#e07a3a', '#2ba8a8', '#c9386a'];
function library(): string {
  const [defs, wood] = run(['#b9743f', '#7a4426'], 0, 300);
  // The argument from is both the first index and an offset into the colours, so two shelves with
  // different values do not show the same row. The array of things is emptied while drawing, so
  // each call needs one of its own.
  const books = (floor: number, things: string[], from: number) => {
    let x = 22, svg = '';
    // The loop ends by position and not by count. The last book may start at 589 and is at most 32
    // wide, so it ends by 621, before the inner wall at 626.
    for (let i = from; x < 590; i++) {
      // Places 4, 13, 22 and so on take a thing while any is left; afterwards the place gets an
      // ordinary book. On the upper shelf the books 1 to 3 take 26 + 34 + 22, so the trophy has
      // its place at x = 104 and the next book starts at 174.
      if (i % 9 === 4 && things.length) { svg += icon(things.shift()!, 64, x + 2, floor - 64); x += 70; continue; }
      // Remainders give widths of 18 to 34 and heights of 88 to 118, the same in every build. For
      // i = 1 and from = 1 the book is 26 wide and 118 high and takes colour 6.
      const w = 18 + ((i * 7) % 5) * 4, h = 88 + ((i * 11) % 6) * 6, paint = SPINES[(i * 5 + from) % SPINES.length];
      // The spine is drawn 2 narrower than its place, which leaves the gap between books. Its y is
      // the floor minus its height, because SVG measures downwards and all books have to stand on
      // the board.
      svg += `<rect x="${x}" y="${floor - h}" width="${w - 2}" height="${h}" rx="4" fill="${paint}"/><rect x="${x + 3}" y="${floor - h + 3}" width="3" height="${h - 6}" rx="1.500" fill="#ffffff" opacity="0.3"/><rect x="${x}" y="${floor - h + 16}" width="${w - 2}" height="6" fill="${color.gold}"/><rect x="${x}" y="${floor - 24}" width="${w - 2}" height="6" fill="${color.gold}"/>`;
      x += w;
    }
    return svg;
  };
  const board = (y: number) => `<rect x="10" y="${y}" width="620" height="14" fill="#e0a066"/><rect x="10" y="${y + 14}" width="620" height="8" fill="${ink}" opacity="0.3"/>`;
  // Each row of books is followed by its board at the same height, 146 and 280, so the board
  // closes the row from below. Those numbers have to agree.
  return `${defs}<rect width="640" height="300" rx="16" fill="${wood}"/><rect x="14" y="14" width="612" height="272" rx="8" fill="#3a1c2a"/>${books(146, ['trophy', 'clapper-board'], 1)}${board(146)}${books(280, ['film-projector', 'crown'], 3)}<rect x="10" y="280" width="620" height="14" fill="#e0a066"/>`;
}
const diploma = () => {
  const [defs, paper] = run(['#fffdf2', '#ffeec4'], 0, 196);
  const corner = `<path d="M22 56V34Q22 22 34 22H56" fill="none" stroke="${color.goldDeep}" stroke-width="4" stroke-linecap="round"/>`;
  // One corner is enough for all four: this copy maps y to 196 - y, and the next line mirrors the
  // pair with x to 600 - x. Both numbers are the size of the diploma.
  const half = corner + `<g transform="translate(0 196) scale(1 -1)">${corner}</g>`;
  return `${defs}${box(600, 196, 14, ['#ffe28a', '#e09a2a'], { drop: [8, 14, 0.3] })}<rect x="9" y="9" width="582" height="178" rx="8" fill="${paper}"/>${half}<g transform="translate(600 0) scale(-1 1)">${half}</g>${icon('graduation-cap', 110, 44, 42)}`;
};
const wax = () => {
  // Twelve discs 30 degrees apart have radii of 12, 14 and 16 in turn, which gives the wax its
  // uneven rim. They reach at most 60 from the centre, slightly past the 58 of the picture, so the
  // margin added by piece is needed.
  const [defs, red] = glow(['#ff8a92', '#d4284a', '#a3163f'], 46, 40, 70), edge = times(12, (i) => { const [x, y] = around(58, 58, 44, i * 30).split(' ').map(Number); return disc(x, y, 12 + (i % 3) * 2, '#b81c44'); });
  return `${defs}${edge}${disc(58, 58, 46, red)}${disc(58, 58, 33, 'none', ' stroke="#8c1238" stroke-width="4" opacity="0.6"')}${path(starPath(58, 58, 22), '#ffd0d4', 0.85)}`;
};

const tree = () => {
  // The light disc is smaller and moved up and to the left, so the dark one stays visible as shade
  // at the lower right.
  const leaf = ([x, y, r]: number[]) => disc(x, y, r, '#2f9e6a'), light = ([x, y, r]: number[]) => disc(x - 7, y - 9, r * 0.82, '#6fd08a');
  const crown = [[92, 130, 62], [238, 132, 64], [166, 90, 78], [128, 176, 56], [206, 178, 58]];
  // All dark discs are painted before all light ones. If each pair were drawn together, the dark
  // disc of one part of the crown would cover the light of its neighbour. Diamonds come last and
  // alternate between 56 and 48.
  return `<ellipse cx="165" cy="312" rx="120" ry="15" fill="${ink}" opacity="0.25"/>${path('M142 312Q156 250 150 190H184Q178 250 196 312Z', '#a8642c')}${path('M150 312Q160 250 156 190H166Q164 250 168 312Z', '#ffffff', 0.18)}${crown.map(leaf).join('')}${crown.map(light).join('')}${[[92, 120], [166, 62], [238, 118], [130, 168], [206, 172], [166, 120]].map(([x, y], i) => shadowed(330, 330, icon('gem-stone', i % 2 ? 48 : 56, x - 26, y - 26))).join('')}`;
};

function awning(): string {
  const n = 12, w = 720 / n, [shadeDefs, shade] = run(['#ffffff', '#000000'], 0, 96);
  // Each stripe is 60 wide and falls 76, then ends in half an ellipse 26 deep, so the scallops
  // reach 102 of the 110. The shading stops at 76 and leaves the scallops bright.
  return `${shadeDefs}${shadowed(720, 110, times(n, (i) => path(`M${i * w} 0h${w}v76a${w / 2} 26 0 0 1 ${-w} 0Z`, i % 2 ? '#fff6e0' : '#e5405e')), { down: 6, blur: 12 })}<rect width="720" height="76" fill="${shade}" opacity="0.12"/><rect y="-2" width="720" height="13" fill="${color.goldDeep}"/><rect y="-2" width="720" height="5" fill="#fff3c9"/>`;
}
/**
 * The shadow starts at 16, under the board that ends at 20, so no gap can appear between them.
 */
const shelf = () => { const [defs, wood] = run(['#f0b478', '#b8703a'], 0, 20); return `${defs}<rect x="10" y="16" width="660" height="10" fill="${ink}" opacity="0.22"/><rect width="680" height="20" rx="8" fill="${wood}"/><rect x="8" y="2" width="664" height="4" rx="2" fill="#ffffff" opacity="0.45"/>`; };
/**
 * The paving joints repeat every 62 and the road marks every 110. The seventh mark runs from 676
 * to 738 and is cut by the right edge at 720.
 */
const street = () => { const [defs, road] = run(['#5a4aa8', '#43368c'], 30, 150); return `${defs}<rect width="720" height="34" fill="#b09ae0"/><rect width="720" height="7" fill="#e0d4fa"/>${times(12, (i) => `<rect x="${i * 62 + 2}" y="7" width="3" height="22" fill="${ink}" opacity="0.15"/>`)}<rect y="28" width="720" height="8" fill="#8270c0"/><rect y="34" width="720" height="116" fill="${road}"/>${times(7, (i) => `<rect x="${i * 110 + 16}" y="86" width="62" height="10" rx="5" fill="#fff3c4" opacity="0.85"/>`)}`; };

/**
 * The third number of piece is its margin, with 8 more at the bottom where shadows fall: 20 gives
 * 20, 20, 28, 20. Larger values belong to pieces with wide shadows or borders. The street goes
 * without piece because it fills its rectangle to the edges and casts no shadow.
 */
const all: Record<string, Recipe> = {
  'qiye/table': piece(400, 700, table(), 20), 'qiye/throne': piece(170, 190, throne()), 'qiye/certificate': piece(220, 150, certificate()),
  ...Object.fromEntries(['shichangbu/disc_red', 'pingjiang/disc'].map((name) => [name, piece(340, 120, stageDisc(['#ff9cb4', '#d4375f']))])), 'shichangbu/disc_blue': piece(340, 120, stageDisc(['#9cd4ff', '#2f6ad0'])), 'shichangbu/versus': piece(220, 160, versus(), 24),
  'xuanchuanbu/paper': piece(600, 760, paper(), 30), 'xuanchuanbu/seal': piece(116, 116, wax()),
  'youjian/flap': piece(660, 190, flap()), 'youjian/pocket': piece(660, 360, pocket(), 20),
  'huodongshi/wheel': piece(560, 600, ferris()), 'huodongshi/cabin': piece(130, 150, cabin('blue')), 'huodongshi/cabin_won': piece(130, 150, cabin('gold')),
  'chongxiaohaoli/wheel': piece(600, 600, fortune(), 24), 'chongxiaohaoli/field': piece(210, 260, field()),
  'duanwei/machine': piece(640, 870, machine(), 26), 'duanwei/track': piece(64, 400, track()), 'duanwei/ball': piece(76, 76, ball()),
  'daoyan/laurel': piece(190, 170, laurel()), 'daoyan/niche': piece(264, 262, niche(false), 20), 'daoyan/niche_lit': piece(264, 262, niche(true), 20), 'daoyan/cloth': piece(150, 160, cloth()), 'daoyan/library': piece(640, 300, library()), 'daoyan/diploma': piece(600, 196, diploma()), 'licaijijin/tree': piece(330, 330, tree()),
  'tongyong/awning': piece(720, 110, awning()), 'beibao/shelf': piece(680, 26, shelf()), 'jituan/street': { size: [720, 150], svg: street() },
};
/**
 * Keys hold the folder and the name, so qiye/table becomes ui/qiye/table.png. The ending is the
 * same for all, which suits pieces that need a transparent ground.
 */
export const pictures: Recipes = Object.fromEntries(Object.entries(all).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
