import { picture, skin, type Place, type SceneNode } from '../kit';

// Pieces that the scouting centre shares.

export const scout = (name: string) => `ui/xingtanzhongxin/${name}`;
export const dome = (): SceneNode => picture({ skin: scout('dome.jpg'), y: -160, width: 720, height: 1600 });

/** Darkness over the whole screen. */
export const veil = (place: Place = {}): SceneNode => picture({ skin: skin('veil'), y: -160, width: 720, height: 1600, noInput: true, ...place });
