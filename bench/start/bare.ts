import { Application, Assets, Sprite, Text } from 'pixi.js';

// The least that a page with pixi.js can show: one picture and one text.
const app = new Application();
await app.init({ resizeTo: window, preference: 'webgl', background: '#1e1e1e' });
document.body.append(app.canvas);
const picture = new Sprite(await Assets.load({ src: '/common/ui/backdrop/loading.jpg', parser: 'texture' }));
picture.eventMode = 'static';
picture.on('pointerdown', () => {});
app.stage.addChild(picture, new Text({ text: '正在加载...' }));
app.render();
Object.assign(globalThis, { ready: true });
