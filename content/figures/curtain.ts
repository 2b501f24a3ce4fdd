import { times } from '../pictures/shapes';
import { eases } from './motion';
import { type Moves, record } from './record';
import { type Figure, rig, type RigPart } from './rig';

// The curtain of a large stage, 1240 × 900, the middle of its lower edge at 0,0. It hangs in folds that are pushed together at the sides.

const [WIDE, HIGH, FOLDS] = [1240, 900, 7];
const closed = WIDE / 2 / FOLDS;
/** Width of a fold when the curtain is open. */
const open = 21;

const fold = `<linearGradient id="velvet"><stop stop-color="#6d0c34"/><stop offset=".16" stop-color="#a51c48"/><stop offset=".42" stop-color="#e2446c"/><stop offset=".56" stop-color="#cf2f5a"/><stop offset=".86" stop-color="#8c1440"/><stop offset="1" stop-color="#6d0c34"/></linearGradient>
  <linearGradient id="dim" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#2b0418" stop-opacity=".6"/><stop offset=".3" stop-color="#2b0418" stop-opacity="0"/><stop offset="1" stop-color="#2b0418" stop-opacity=".22"/></linearGradient>
  <path d="M-52 0H52V886Q26 902 0 896T-52 886Z" fill="url(#velvet)"/><path d="M-52 0H52V886Q26 902 0 896T-52 886Z" fill="url(#dim)"/>
  <path d="M-52 846Q-26 858 0 854T52 846V886Q26 902 0 896T-52 886Z" fill="#ffcf4d"/><path d="M-52 852Q-26 864 0 860T52 852" fill="none" stroke="#fff3b8" stroke-width="4"/>
  <path d="M-52 880Q-26 896 0 890T52 880" fill="none" stroke="#c98a1c" stroke-width="4"/>`;
const valance = `<linearGradient id="cloth" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#8c1440"/><stop offset="1" stop-color="#d83a64"/></linearGradient>
  ${times(8, (i) => `<path d="M${i * 155 - 620} 0h155v74q-77.500 70 -155 0Z" fill="url(#cloth)" stroke="#ffcf4d" stroke-width="8"/><path d="M${i * 155 - 585} 14q6 50 28 78M${i * 155 - 500} 14q-6 50 -28 78" fill="none" stroke="#6d0c34" stroke-opacity=".5" stroke-width="6"/>`)}<path d="M-624 0H624V16H-624Z" fill="#ffcf4d"/>`;

const parts: Record<string, RigPart> = {};
for (let i = 0; i < FOLDS; i++) {
  for (const side of ['L', 'R']) parts[`fold${side}${i}`] = { x: 0, y: -HIGH, room: [-54, 0, 108, 904], drawings: [fold] };
}
parts.valance = { x: 0, y: -HIGH - 10, room: [-626, -6, 1252, 130], drawings: [valance] };
/** The folds nearest to the middle lie over the others. */
const order = Object.keys(parts);

/** How the curtain hangs when it is drawn so far, from 0 open to 1 closed, and swings by so many degrees. */
function hanging(share: number, swing: number): Moves<string> {
  const width = open + (closed - open) * share;
  return Object.fromEntries(
    Array.from({ length: FOLDS }, (_, i) => {
      const x = WIDE / 2 - width * (i + 0.5);
      const turn = (swing * (i + 1)) / FOLDS;
      return [[`foldL${i}`, { x: -x, wide: (width + 9) / 104, turn }], [`foldR${i}`, { x, wide: (width + 9) / 104, turn: -turn }]] as const;
    }).flat(),
  );
}

/** Moves it in so many milliseconds and lets it swing out. */
function draw(closing: boolean, time: number, length: number) {
  const at = (now: number) => eases.soft(Math.min(1, Math.max(0, now / time)));
  return record(parts, length, 50, (share) => {
    const now = share * length;
    const pull = (at(now + 30) - at(now - 90)) * 9;
    const after = now > time ? Math.sin((now - time) / 75) * 1.1 * (1 - (now - time) / (length - time)) : 0;
    return hanging(closing ? at(now) : 1 - at(now), (closing ? 1 : -1) * (pull - after));
  });
}

const close = { ...draw(true, 470, 1000), changes: [] };
const reveal = { ...draw(false, 900, 1200), changes: [] };

/** It closes, and stays so. */
export const closing = (name: string): Figure => rig(name, parts, order, { stand: close, pose: close });
/** It opens, and stays so. */
export const opening = (name: string): Figure => rig(name, parts, order, { stand: reveal, pose: reveal });
