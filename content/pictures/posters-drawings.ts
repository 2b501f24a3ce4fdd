/*
 * Keeps a map from a name to a fragment of SVG, ready to be set into a larger picture. The
 * fragments have no svg element of their own around them, so whoever uses one has to move and
 * scale it; without that its middle falls on the corner 0,0 and much of it lies outside. Within a
 * fragment later shapes cover earlier ones, and open lines set their fill to none because SVG
 * would otherwise fill them black. All are fixed strings except the painting, which calls portrait
 * once while the module loads.
 */
import { STARS } from '../stars';
import { portrait } from './faces';

/**
 * The exclamation mark only quiets the type check: STARS must contain the id 65, or portrait is
 * called with undefined as soon as this module loads. The portrait goes into a nested svg whose
 * view of 548 by 690 is shown at 62 by 78. Both sides shrink to about 0.113, so the face fills the
 * frame without bars or distortion, and the nested svg cuts off what lies outside the view. Change
 * both pairs of numbers together.
 */
const sitter = STARS.find(({ id }) => id === 65)!;

/** What the icons lack, about 0,0 and 100 across. */
export const drawings: Record<string, string> = {
  /** A face for things that live. */
  smile: '<g stroke-linecap="round"><circle cx="-24" cy="-6" r="9" fill="#2a1a3a"/><circle cx="24" cy="-6" r="9" fill="#2a1a3a"/><circle cx="-27" cy="-9" r="3" fill="#fff"/><circle cx="21" cy="-9" r="3" fill="#fff"/><path d="M-14 10Q0 26 14 10" fill="none" stroke="#2a1a3a" stroke-width="6"/><ellipse cx="-40" cy="8" rx="9" ry="6" fill="#ff7fa8" opacity=".6"/><ellipse cx="40" cy="8" rx="9" ry="6" fill="#ff7fa8" opacity=".6"/></g>',
  /** A lighthouse on its rock. */
  lighthouse: '<path d="M-4 -40L-90 -62V-14Z" fill="#fff3b0" opacity=".6"/><path d="M-12 40L-8 -24H8L12 40Z" fill="#fff"/><path d="M-11 24h22l.8 12h-23.600ZM-9.400 0h18.800l.7 12h-20.200ZM-8 -24h16l.6 12h-17.200Z" fill="#e5383b"/><rect x="-12" y="-28" width="24" height="5" rx="2" fill="#3a2a5a"/><rect x="-7" y="-42" width="14" height="15" fill="#ffe066"/><path d="M-10 -42L0 -52L10 -42Z" fill="#e5383b"/><path d="M-40 46Q-30 32 -12 36Q10 28 24 38Q38 36 44 48Z" fill="#3a3358"/>',
  /** A portrait in a golden frame. */
  painting: `<rect x="-42" y="-50" width="84" height="100" rx="5" fill="#8a5a1c"/><rect x="-39" y="-47" width="78" height="94" rx="4" fill="#f2b84b"/><rect x="-31" y="-39" width="62" height="78" fill="#5a3a2a"/><svg x="-31" y="-39" width="62" height="78" viewBox="110 60 548 690">${portrait(sitter, 'wink')}</svg><rect x="-31" y="-39" width="62" height="78" fill="#c98a3a" opacity=".16"/><path d="M-39 -47L-31 -39M39 -47L31 -39M-39 47L-31 39M39 47L31 39" stroke="#fff3c9" stroke-width="1.500"/>`,
  /** A cook's hat. */
  toque: '<path d="M-26 30L-30 4Q-48 -2 -42 -20Q-34 -36 -16 -30Q0 -46 16 -30Q34 -36 42 -20Q48 -2 30 4L26 30Z" fill="#fff" stroke="#cfc4e0" stroke-width="2"/><path d="M-27 18Q0 26 27 18M-12 6V-8M12 6V-8" stroke="#cfc4e0" stroke-width="3" fill="none" stroke-linecap="round"/>',
  /** Two teeth that show in an open mouth. */
  fangs: '<path d="M-34 -40H-8L-20 4ZM8 -40H34L20 4Z" fill="#fff" stroke="#2a1a3a" stroke-width="3" stroke-linejoin="round"/>',
  /** A small monster that lacks a tooth. */
  monster: '<path d="M-26 -38L-34 -58L-12 -46ZM26 -38L34 -58L12 -46Z" fill="#ffd166"/><path d="M0 -50C34 -50 48 -22 46 14C45 40 34 50 24 50L14 44L0 50L-14 44L-24 50C-34 50 -45 40 -46 14C-48 -22 -34 -50 0 -50Z" fill="#5cc26a"/><path d="M0 -50C34 -50 48 -22 46 14C45 40 34 50 24 50Q44 10 22 -30Q12 -46 0 -50Z" fill="#2f8f5a" opacity=".45"/><ellipse cy="26" rx="24" ry="18" fill="#d8f5a8" opacity=".8"/><circle cx="-16" cy="-16" r="13" fill="#fff"/><circle cx="16" cy="-16" r="13" fill="#fff"/><circle cx="-13" cy="-14" r="7" fill="#2a1a3a"/><circle cx="13" cy="-14" r="7" fill="#2a1a3a"/><circle cx="-15" cy="-17" r="2.500" fill="#fff"/><circle cx="11" cy="-17" r="2.500" fill="#fff"/><path d="M-20 6Q0 12 20 6Q16 26 0 26T-20 6Z" fill="#7a1f3a"/><path d="M-16 8l8 1.500l-2 7l-6 -2ZM6 10l9 -1.500l-2 7l-6 1Z" fill="#fff"/><path d="M-46 6Q-60 14 -54 28M46 6Q60 14 54 28" stroke="#5cc26a" stroke-width="11" fill="none" stroke-linecap="round"/>',
  /** Strings from three balloons to one load. */
  strings: '<path d="M-48 -20Q-40 10 -22 14M4 -34Q-4 0 0 8M52 -18Q40 8 26 12" stroke="#7a5a3a" stroke-width="2" fill="none"/>',
  /** A ball from a toy machine. */
  capsule: '<circle r="46" fill="#ffffff" fill-opacity=".5"/><path d="M-46 6A46 46 0 0 0 46 6Z" fill="#ff006e"/><rect x="-47" y="2" width="94" height="8" rx="4" fill="#fff"/><circle r="46" fill="none" stroke="#fff" stroke-width="3"/><path d="M-32 -16Q-26 -32 -10 -36" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round"/>',
};
