import type { Node } from '../../../engine';

/** Whether a control lies on the screen, and neither it nor anything around it is hidden. */
export const isSeen = (node: Node): boolean => !node.destroyed && node.onStage && isShown(node);
const isShown = (node: Node | null): boolean => !node || (node.visible && isShown(node.parent as Node | null));
