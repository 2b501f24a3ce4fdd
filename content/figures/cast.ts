/*
 * Fills a table while loading, with one maker per file name, for the stars, guides, players,
 * judges and numbered directors as well as the curtains, the dragon and the search. add only
 * stores a function, so nothing is drawn before an entry is called. A name added twice would keep
 * the later maker.
 */
import { director, GUIDES, HEADS, JUDGES, PLAYERS } from '../pictures/faces-people';
import { STARS } from '../stars';
import { closing, opening } from './curtain';
import { dragon } from './dragon';
import { personFigure } from './people';
import type { Figure } from './rig';
import { searching } from './searching';

/** Every figure by the name of its file; they are drawn when asked for. */
export const cast: Record<string, () => Figure> = {};
const add = (name: string, make: (name: string) => Figure) => (cast[name] = () => make(name));

for (const star of STARS) add(`star_${star.id}`, (name) => personFigure(name, star));
for (const [head, guide] of Object.entries(GUIDES)) add(head.replace('head_', ''), (name) => personFigure(name, guide));
// Both entries hand on the same inner name, whichever key was asked for.
for (const name of ['nanzhujue', 'nanzhujue_daiji']) add(name, () => personFigure('nanzhujue', PLAYERS.man));
for (const name of ['nvzhujue', 'nvzhujue_daiji']) add(name, () => personFigure('nvzhujue', PLAYERS.woman));
JUDGES.forEach((judge, place) => add(`judge_${place}`, (name) => personFigure(name, judge)));
for (let n = 0; n < HEADS; n++) add(`director_${n}`, (name) => personFigure(name, director(n)));
add('mulian', closing);
add('mulian2', opening);
add('xiaoshenlong', dragon);
add('zhaojuben', (name) => searching(name, GUIDES.head_zhuli));
