import { Container, extensions, ImageSource, Sprite, Text, Texture, WebGLRenderer } from 'pixi.js';

// The least that a page with pixi.js can show: one picture and one text, in one script.
extensions.add(ImageSource);
const renderer = new WebGLRenderer();
const picture = fetch('/common/ui/backdrop/loading.jpg').then(async (file) => createImageBitmap(await file.blob()));
await renderer.init({ width: innerWidth, height: innerHeight, background: '#1e1e1e', antialias: true, skipExtensionImports: true });
document.body.append(renderer.canvas);
const page = new Container();
page.addChild(new Sprite(new Texture({ source: new ImageSource({ resource: await picture }) })), new Text({ text: '正在加载...' }));
renderer.render(page);
Object.assign(globalThis, { ready: true });
