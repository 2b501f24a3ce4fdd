import { box, type SceneNode } from '../kit';

export const works: SceneNode = box({ name: 'box_zuopin', width: 720, height: 1280, clickThrough: true, visible: false });
