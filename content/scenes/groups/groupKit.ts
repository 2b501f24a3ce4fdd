import { figure, purse, type Place, type SceneNode } from '../kit';

// Pieces that the offices of a group share.

/** What the player can spend in the group. */
export const shares = (place: Place): SceneNode => purse({ icon: 'ui/icon/item_95.png', value: 'lab_share', ...place });

/** The player's own figure behind the upper edge of a paper, which lies over its feet. */
export const host = (x = 110, y = 470): SceneNode => figure({ name: 'image_avacom', x, y, anchorX: 0.5, anchorY: 1, width: 240, height: 400 });
