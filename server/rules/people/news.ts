import { EnumToString } from '../../../src/game/data/EnumToString';
import { TICKET_TYPE_CHUANQI, TICKET_TYPE_SHENHUA } from '../../../src/game/object/slots/scenario';
import { gameDay } from '../../calendar';
import { announce } from '../../notices';
import { filmsOf, town, type TownFilm } from '../../people';
import type { World } from '../../World';
import { later } from '../days';
import type { Hooks } from '../hooks';

/** Seconds after which the town speaks of a player's film: they first see for themselves how it did. */
const HELD = 60;
/** Seconds between two looks at what has come out. */
const LOOK = 60;

const loud = (words: string): string => `<font color='#ffd34d'>${words}</font>`;
/** What is said of the greatest films, by class: {0} made them, and {1} is the title. */
const SENSATIONS: { [type: number]: string } = {
  [TICKET_TYPE_CHUANQI]: `${loud('传奇票房！')}{0}的新片《{1}》场场爆满，爆米花都卖断货了！`,
  [TICKET_TYPE_SHENHUA]: `${loud('神话诞生！')}{0}的新片《{1}》轰动全城，连月亮都来排队了！`,
};
const SIGNED = `${loud('巨星签约！')}{0}把{1}请进了剧组，全城影迷都在尖叫！`;

const tellOfFilm = (world: World, { director, title, type }: { director: string; title: string; type: number }): void =>
  announce(world, SENSATIONS[type], EnumToString.getAllName(director), title);
const isSensation = ({ type }: TownFilm): boolean => type in SENSATIONS;

/** The town speaks of great films and of great stars. */
export const newsHooks: Hooks = {
  film({ data, world }, film) {
    if (isSensation(film)) later(world, HELD, 'sensation', { director: data.GetName(), title: film.name, type: film.type });
  },
  deeds: {
    sensation: tellOfFilm,
    signed: (world, { director, star }: { director: string; star: string }) => announce(world, SIGNED, EnumToString.getAllName(director), star),
  },
  beats: [
    {
      every: LOOK,
      run(world) {
        // The minute that is over, however late this look comes.
        const end = Math.floor(world.seconds / LOOK) * LOOK;
        const day = gameDay(world);
        for (const person of town(world)) {
          for (const film of filmsOf(world, person, day)) {
            if (film.at >= end - LOOK && film.at < end && isSensation(film)) tellOfFilm(world, { director: person.name, title: film.name, type: film.type });
          }
        }
      },
    },
  ],
};
