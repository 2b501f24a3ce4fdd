import { box, type SceneNode } from '../kit';

export const showcase: SceneNode = box({ name: 'box_collection', width: 720, height: 1280, clickThrough: true, visible: false });
