import { button, centred, color, ink, middle, picture, type, type Props, type SceneNode } from '../kit';

// Pieces that the bars of the main screen share.

export const hud = (name: string) => `ui/hud/${name}.png`;

/** A button by its own picture; x and y are its middle. */
export const press = (name: string, x: number, y: number, more: Props<'Button'> = {}, ...children: SceneNode[]): SceneNode =>
  button({ name, skin: hud(name), x, y, ...middle, ...more }, ...children);

/** The time that an event still has, on its button. */
export const clock = (name: string, longest = '08时43分'): SceneNode =>
  picture(
    { skin: 'ui/tongyong/kit_pill.png', x: -3, y: 51, width: 106, height: 25 },
    ink({ name, longest, text: '', width: 106, height: 24, ...centred, fontSize: type.small, color: color.gold }),
  );
