/*
 * Draws six interiors as strings of SVG and hands them to grounds, which runs each drawing as the
 * module loads and files the result under a picture's path. A drawing first sets up small helpers
 * for what it repeats, such as a pillar or a banner, then joins wall, furniture, floor and light
 * into one string. The order of joining is the order of painting, so later pieces hide the raw
 * ends of earlier ones and cannot be moved freely. Heights count on the page, 0 to 1280, while TOP
 * and FOOT lie beyond it. The drawings share no state.
 */
import { boards, bokeh, bunting, carpet, drape, dusk, folds, FOOT, grounds, halo, mirrored, neon, plates, pool, rays, sheet, shine, skyline, TOP, valance, windowed } from './backdrops-draw';
import { bulb } from './light';
import { around, color, disc, icon, line, mix, path, put, run, starPath, times } from './shapes';

/*
 * Grounds of the departments, "ui/backdrop/<name>.jpg", laid like those of backdrops.ts. What an eye may rest on lies at the edges and above 300; the middle is quiet, because lists and papers cover it.
 *
 * company   the lobby of the player's tower, the town behind three windows
 * market    a market hall of iron and glass, a stall at each side
 * groups    a club's hall with banners; the floor begins at 950
 * people    a café at evening (chat, friends, mail, profile)
 * arcade    machines that blink in the dark
 * awards    a round stage in gold light; whoever won stands at 360,826
 */

const evening = (x: number, w: number, y: number) => sheet(['#2b1868', '#6a36b0', '#f27ba5', '#ffc98a'], y, 760) + shine(x + w / 2, 700, w, '#ffe0a0', 0.5);

/** The lobby of one's own tower, the town at its feet. */
const company = () => {
  // x is the pillar's middle. The windows stand at 36, 270 and 504 and are 180 wide, so 243 is the
  // middle of the gap from 216 to 270. The shaft covers 224 to 262 and so laps over the golden
  // frames, which reach 10 units out to 226 and 260; that is why pillars come after windows.
  // Whatever runs below 900 is covered by the floor.
  const pillar = (x: number) => { const [defs, stone] = run(['#8a62dc', '#5a38b0', '#3c2288'], TOP, 900); return `${defs}<rect x="${x - 19}" y="${TOP}" width="38" height="1060" fill="${stone}"/><rect x="${x - 19}" y="${TOP}" width="9" height="1060" fill="#ffffff" opacity="0.16"/><rect x="${x - 27}" y="868" width="54" height="36" rx="6" fill="${color.goldDeep}"/><rect x="${x - 27}" y="868" width="54" height="9" rx="4" fill="#fff3c9" opacity="0.7"/><rect x="${x - 27}" y="150" width="54" height="22" rx="6" fill="${color.goldDeep}"/>`; };
  // Each window gets the whole skyline, drawn at the same place on the page, and clips its own
  // part of it. So the three views join into one town behind the wall; shifting the skyline per
  // window would break that. The town stands on 832, just below the panes' end at 190 + 640 = 830,
  // so no sky shows under it. The lamps at 126, 360 and 594 hang over the windows' middles, and
  // the dusk at 900 sets the floor off from the wall.
  return (
    sheet(['#3a2088', '#5636ac', '#43268f'], TOP, 900) + [36, 270, 504].map((x) => windowed(x, 190, 180, 640, evening(x, 180, 190) + skyline(832, '#4b2f96', '#ffdf8e'))).join('') + [8, 243, 477, 712].map(pillar).join('') +
    `<rect y="96" width="720" height="12" fill="${color.goldDeep}"/><rect y="96" width="720" height="4" fill="#fff3c9" opacity="0.7"/>` + [126, 360, 594].map((x) => line(`M${x} ${TOP}V20`, color.goldDeep, 4) + shine(x, 50, 130, '#ffe9b0', 0.6) + path(`M${x - 34} 52Q${x - 30} 16 ${x} 16T${x + 34} 52Z`, color.gold) + `<ellipse cx="${x}" cy="52" rx="34" ry="8" fill="#fffbe0"/>`).join('') +
    plates(900, '#241250', '#6a4abf') + carpet(900, 120, '#a82a62') + pool(360, 940, 420, 50, '#ffd9a0', 0.45) + dusk(900, 936, 0.35)
  );
};

/** A hall of iron and glass, a stall at each side. */
const market = () => {
  // The roof's ribs and rims share one centre at 360,430. The rims are full circles; their lower
  // halves vanish because the back wall is painted over them from Y down.
  const Y = 430, rim = (r: number, w: number, paint: string) => `<circle cx="360" cy="${Y}" r="${r}" fill="none" stroke="${paint}" stroke-width="${w}"/>`;
  // Seventeen ribs make sixteen gaps of 11.25 degrees, which is the half circle from 180 to 360
  // above Y. They start at radius 120, under the innermost rim, which covers 116 to 128 and is
  // painted after them.
  const ribs = times(17, (i) => line(`M${around(360, Y, 120, 180 + i * 11.25)}L${around(360, Y, 900, 180 + i * 11.25)}`, '#5a2f8e', 7));
  // Each of the goods is a name, a size, its left edge and the height of its foot; a bouquet of 66
  // with its foot at 812 is drawn from 746. The counter's board begins at 808 and is painted after
  // them, so they seem to stand behind its edge. The awning's stripes are 37 wide above and 41
  // below, so each next one laps 4 over the last. An arc of radius 20 cannot span 41, and SVG
  // widens it to 20.5, a half circle.
  const stall = (paint: string, goods: [string, number, number, number][]) =>
    `<rect x="-10" y="640" width="146" height="300" fill="#3a1f66"/><rect x="-10" y="660" width="146" height="120" fill="#ffcf8a" opacity="0.35"/>` + goods.map(([what, s, x, y]) => icon(what, s, x, y - s)).join('') + `<rect x="-10" y="808" width="158" height="18" rx="6" fill="#d98f52"/><rect x="-10" y="826" width="148" height="146" fill="#a8623a"/>` + times(3, (i) => `<rect x="${4 + i * 46}" y="840" width="36" height="118" rx="5" fill="#c27a48"/>`) +
    times(5, (i) => path(`M${-24 + i * 37} 560h37l4 96a20 20 0 0 1 -41 0Z`, i % 2 ? '#fff6e0' : paint)) + `<rect x="-24" y="552" width="188" height="14" rx="6" fill="${mix(paint, '#12042e', 0.25)}"/>`;
  // The wall is 540 high and ends at 970, ten below the start of the floor, so no gap can open
  // between them. The right stall is the same drawing mirrored by hand, because mirrored() would
  // repeat the left one's colour and goods. The beams come last and so fall over stalls and floor
  // too; their lamp sits 60 above TOP, out of the picture.
  return (
    sheet(['#6a2f9c', '#c4569c', '#ffb07c', '#ffd9a0'], TOP, Y + 60) + shine(360, Y, 420, '#fff3c9', 0.9) + ribs + [900, 700, 520, 360, 230].map((r) => rim(r, 9, '#5a2f8e')).join('') + rim(122, 12, '#5a2f8e') +
    sheet(['#7a3f9c', '#5a2f8e', '#43236f'], Y, 960, Y, 540) + [150, 255, 360, 465, 570].map((x) => windowed(x - 34, 520, 68, 330, sheet(['#ff9d8a', '#ffd9a0'], 520, 850), 1)).join('') + `<rect y="${Y + 20}" width="720" height="14" fill="${color.goldDeep}"/>` +
    bunting(150, 34, ['#ff5d73', color.gold, '#4ac0e8', '#7bd88f', '#c98af0']) + plates(960, '#3a1c58', '#b06a8a') + pool(360, 1010, 400, 60, '#ffe3b0', 0.5) +
    stall('#f0436a', [['bouquet', 66, 6, 812], ['popcorn', 62, 70, 812]]) + `<g transform="translate(720 0) scale(-1 1)">${stall('#3f9ae0', [['balloon', 62, 8, 808], ['teddy-bear', 62, 70, 812]])}</g>` + rays(360, TOP - 60, 1200, [[-22, 8], [0, 10], [22, 8]], '#fff3c9', 0.22, 14)
  );
};

/** A club's hall: banners, a round window, a long rug. */
const groups = () => {
  // x is the middle and y the top of the cloth, which hangs 290 at its sides and 330 at its point.
  // The icon is 46 wide and starts at x - 23, y + 97, which centres it on the disc at y + 120. The
  // golden line keeps 9 units inside the cloth's sides.
  const banner = (x: number, y: number, paint: string, what: string) => { const [defs, cloth] = run([mix(paint, '#ffffff', 0.12), mix(paint, '#12042e', 0.3)], y, y + 330); return `${defs}<rect x="${x - 62}" y="${y - 10}" width="124" height="13" rx="6" fill="${color.gold}"/>${path(`M${x - 50} ${y}H${x + 50}V${y + 290}L${x} ${y + 330}L${x - 50} ${y + 290}Z`, cloth)}${line(`M${x - 41} ${y + 4}V${y + 284}L${x} ${y + 317}L${x + 41} ${y + 284}V${y + 4}`, color.gold, 4, ' opacity="0.85"')}${disc(x, y + 120, 33, '#fff6dc', ' opacity="0.95"')}${icon(what, 46, x - 23, y + 97)}`; };
  const panels = times(7, (i) => `<rect x="${i * 104 + 4}" y="800" width="88" height="140" rx="8" fill="#7a4436"/><rect x="${i * 104 + 14}" y="812" width="68" height="116" rx="6" fill="#8f5540"/>`);
  // The petals of the round window span 44 of their 45 degrees, and their golden outline fills the
  // rest. Their number must stay even, or two of one colour would meet. The disc of 44 hides their
  // inner ends. The beams start from the window's middle and reach down to 1030, but banners,
  // panelling and boards are painted over them, so the floor needs a pool of its own. The rug is
  // two shapes, the upper one smaller, which leaves a border that widens from 22 to 36 towards the
  // viewer.
  return (
    sheet(['#1d2a6e', '#2f4aa0', '#3a3f98'], TOP, 780) + times(12, (i) => `<rect x="${i * 60}" y="${TOP}" width="30" height="940" fill="#ffffff" opacity="0.025"/>`) + shine(360, 130, 380, '#ffd9a0', 0.45) +
    disc(360, 130, 118, color.goldDeep) + disc(360, 130, 106, '#3a2a8a') + shine(360, 130, 106, '#ffc9a0', 0.9) + times(8, (i) => path(`M${around(360, 130, 44, i * 45 - 22)}Q${around(360, 130, 96, i * 45 - 26)} ${around(360, 130, 98, i * 45)}Q${around(360, 130, 96, i * 45 + 26)} ${around(360, 130, 44, i * 45 + 22)}Z`, i % 2 ? '#ffe0a8' : '#f7a8c4', 0.85, ` stroke="${color.goldDeep}" stroke-width="5"`)) + disc(360, 130, 44, color.goldDeep) + path(starPath(360, 131, 32), '#fff6dc') +
    rays(360, 130, 900, [[-30, 12], [0, 16], [30, 12]], '#ffe3b0', 0.26, 16) + banner(76, 70, '#d4375f', 'clapper-board') + banner(644, 70, '#2f78ee', 'crown') + `<rect y="782" width="720" height="180" fill="#5e3030"/><rect y="776" width="720" height="14" fill="#c98a5a"/>` + panels +
    boards(950, '#2e1730', '#8a5040') + path(`M150 1000H570L700 ${FOOT}H20Z`, '#a82a52') + path(`M172 1012H548L664 ${FOOT}H56Z`, '#c93a62') + pool(360, 1010, 360, 50, '#ffe3b0', 0.35)
  );
};

/** A café under warm lamps, where people sit together. */
const people = () => {
  // The glow comes before the shade, so the shade hides part of it and the light seems to come out
  // below.
  const lampshade = (x: number, y: number, paint: string) => line(`M${x} ${TOP}V${y}`, '#5a2a3a', 4) + shine(x, y + 44, 150, '#fff0b8', 0.75) + path(`M${x - 46} ${y + 40}Q${x - 40} ${y - 6} ${x} ${y - 6}T${x + 46} ${y + 40}Z`, paint) + `<ellipse cx="${x}" cy="${y + 40}" rx="46" ry="9" fill="#fffbe0"/>`;
  // Things are 50 wide and 54 apart, so three need 10 + 108 + 50 = 168 of a board of 190. They
  // reach 2 below the board's top, and the board, painted after them, covers that.
  const shelf = (x: number, y: number, w: number, things: string[]) => things.map((what, i) => icon(what, 50, x + 10 + i * 54, y - 48)).join('') + `<rect x="${x}" y="${y}" width="${w}" height="12" rx="5" fill="#a8623a"/>`;
  // The sky and town behind the round window are as wide as the page, and only the clip named
  // porthole holds them in; that id may occur once in the picture. The bench's front is painted
  // after the boards, because it reaches to 1012 and must cover their edge at 1010.
  return (
    sheet(['#c9566e', '#f08f78', '#ffc79a', '#f7a880'], TOP, 860) + times(12, (i) => `<rect x="${i * 60 + 10}" y="${TOP}" width="22" height="1100" fill="#ffffff" opacity="0.06"/>`) +
    `<circle cx="360" cy="176" r="132" fill="#a8523a"/><clipPath id="porthole"><circle cx="360" cy="176" r="118"/></clipPath><g clip-path="url(#porthole)">${sheet(['#2b1868', '#6a36b0', '#f08fb0'], 50, 300)}${disc(400, 130, 34, '#fff0c4')}${skyline(300, '#4b2f96', '#ffdf8e')}</g>` + line('M360 58V294M242 176H478', '#c9784a', 8) +
    shelf(24, 300, 190, ['teapot', 'potted-plant', 'teacup-without-handle']) + shelf(506, 300, 190, ['books', 'red-heart', 'hot-beverage']) + lampshade(120, 30, '#e5485d') + lampshade(600, 30, '#e5485d') +
    // A long bench along the wall, and a rug before it.
    `<rect y="836" width="720" height="150" fill="#6a2450"/>` + times(7, (i) => { const [defs, cloth] = run(['#c9508a', '#8f2f68'], 820, 960); return `${defs}<rect x="${i * 104 - 4}" y="820" width="100" height="150" rx="26" fill="${cloth}"/>${disc(i * 104 + 46, 884, 6, '#6a2450')}${line(`M${i * 104 + 46} 884L${i * 104 + 10} 836M${i * 104 + 46} 884L${i * 104 + 82} 836M${i * 104 + 46} 884V960`, '#6a2450', 3, ' opacity="0.35"')}`; }) +
    boards(1010, '#4a1f3a', '#a8584a') + `<rect x="-20" y="944" width="760" height="44" rx="22" fill="#e07aa8"/><rect x="-20" y="966" width="760" height="46" fill="#7a2a5e"/>` + dusk(1010, 1050, 0.4) + pool(360, 1130, 400, 80, '#ffe9b0', 0.4) + `<ellipse cx="360" cy="1240" rx="330" ry="96" fill="#c93a62"/><ellipse cx="360" cy="1240" rx="296" ry="82" fill="none" stroke="#ffd9a0" stroke-width="6"/>`
  );
};

/** Machines that blink in the dark. */
const arcade = () => {
  // Drawn in its own units, 140 wide and 300 high, with x, y as its upper left corner, and then
  // scaled. At 440 and a scale of 1.16 its foot comes to 440 + 348 = 788, where the floor begins,
  // so a new scale needs a new y.
  const machine = (x: number, y: number, s: number, paint: string, what: string) => put(x, y, `<ellipse cx="70" cy="304" rx="92" ry="16" fill="#0d0526" opacity="0.5"/><path d="M10 20Q10 0 30 0H110Q130 0 130 20V300H10Z" fill="${mix(paint, '#12042e', 0.45)}"/><path d="M10 20Q10 0 30 0H110Q130 0 130 20V52H10Z" fill="${paint}"/>${times(5, (i) => bulb(30 + i * 20, 26, 5))}<rect x="24" y="64" width="92" height="82" rx="10" fill="#1c1048"/><rect x="30" y="70" width="80" height="70" rx="7" fill="${mix(paint, '#ffffff', 0.55)}"/>${icon(what, 54, 43, 78)}<path d="M2 162H138L130 196H10Z" fill="${mix(paint, '#ffffff', 0.25)}"/>${disc(44, 176, 9, '#ffd86b')}${disc(72, 176, 9, '#ff5d73')}${line('M102 178V160', '#ffffff', 5)}${disc(102, 156, 8, '#ff5d73')}<rect x="30" y="214" width="80" height="66" rx="8" fill="#12042e" opacity="0.35"/>`, { scale: s });
  // The cross lines lie at 790 + 9 × 1.62 to the power i: 799, 805, 814 and on to 1217. The
  // growing gaps make the floor look as if it lay flat.
  const grid = times(15, (i) => line(`M${360 + (i - 7) * 60} 790L${360 + (i - 7) * 260} ${FOOT}`, '#ff6fd0', 3, ' opacity="0.42"')) + times(9, (i) => line(`M0 ${(790 + 9 * 1.62 ** i).toFixed(0)}H720`, '#ff6fd0', 3, ' opacity="0.42"'));
  // An SVG arc that ends where it starts is not drawn, so the rings end 0.1 beside their start and
  // Z closes them. Radii of 34 from 200 and 12 from 222 share the middle 234. Here dusk runs
  // upwards, darkest at FOOT and gone at 1050.
  return (
    sheet(['#1a0d4a', '#34188a', '#7a2fb8'], TOP, 800) + shine(360, 700, 460, '#ff6fd0', 0.5) + bokeh(20, TOP, 700, ['#5ad1ff', '#ff6fd0', color.gold], 0.32) + neon(`${starPath(360, 110, 74)}`, '#ffd24d') +
    neon('M70 200a34 34 0 1 0 .1 0ZM70 222a12 12 0 1 0 .1 0Z', '#ff6fd0') + neon('M650 196L684 232L650 268L616 232Z', '#7bf0b8') + sheet(['#3a1488', '#170a44'], 790, FOOT, 788) + grid + dusk(FOOT, 1050, 0.7, '#170a44') +
    machine(-46, 440, 1.16, '#f0436a', 'popcorn') + machine(610, 440, 1.16, '#3f9ae0', 'rocket') + machine(98, 520, 0.86, '#f2a52e', 'gem-stone') + machine(502, 520, 0.86, '#46b87a', 'teddy-bear')
  );
};

/** The night of the prizes: a round stage in a shower of gold. */
const awards = () => {
  // A dark ellipse 26 lower shows as the step's side. Steps are painted from the lowest and widest
  // up, so each hides part of the one below.
  const step = (y: number, rx: number, paint: string) => `<ellipse cx="360" cy="${y + 26}" rx="${rx}" ry="${rx * 0.17}" fill="#3a0a26"/><ellipse cx="360" cy="${y}" rx="${rx}" ry="${rx * 0.17}" fill="${paint}" stroke="${color.gold}" stroke-width="6"/>`;
  // Folds of 60 fit twelve times into 720, so the cloth starts and ends on the same shade. The
  // fill works only if defs goes into the picture too.
  const [defs, wall] = folds(['#a02450', '#7c183f'], 60);
  // The halo's 14 beams are 180 / 14 degrees wide, as wide as the gaps between them. The valance
  // comes after the drapes to hide their straight tops. The stars are scattered by remainders
  // instead of chance, so each run draws the same picture: number 4 lands at 844 - 720 = 124, 588.
  return (
    `${defs}<rect y="${TOP}" width="720" height="960" fill="${wall}"/>` + shine(360, 260, 620, '#ffb86a', 0.55) + halo(360, 300, 1100, 14, '#ffe3a0', 0.42, 6) + dusk(TOP, 140, 0.5) + bokeh(30, 0, 780, [color.gold, '#fff3c9', '#ffb0c8'], 0.4) +
    sheet(['#8a1f4c', '#2b0a2e'], 770, FOOT, 770) + pool(360, 800, 460, 90, '#ffd9a0', 0.5) + step(922, 380, '#8a1f4c') + step(872, 300, '#b83060') + step(826, 220, '#e0557f') + pool(360, 824, 190, 26, '#fff3d0', 0.8) + mirrored(drape(['#e0365f', '#7a1038'], 560, { wide: 150, foot: FOOT })) + valance(['#e0365f', '#7a1038'], TOP + 70, 5, 44) + times(30, (i) => path(starPath((i * 211) % 720, 40 + ((i * 137) % 700), 5 + (i % 3) * 3), '#ffe9a0', 0.35 + (i % 4) * 0.14))
  );
};

/**
 * The keys become file names, company giving ui/backdrop/company.jpg, so renaming a drawing moves
 * its picture.
 */
export const pictures = grounds({ company, market, groups, people, arcade, awards });
