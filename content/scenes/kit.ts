// The pieces that screens are arranged from. A new page is arrangement, not drawing.

export { color } from '../pictures/shapes';
export * from './scene';
export * from './kit/letters';
export * from './kit/papers';
export * from './kit/buttons';
export * from './kit/things';
export * from './kit/pages';
export * from './kit/celebration';
export * from './kit/festivity';
