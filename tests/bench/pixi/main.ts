import { Application, Sprite, Texture } from 'pixi.js';

// The least that a game with this renderer can do: one picture on the screen.
const app = new Application();
await app.init({ width: innerWidth, height: innerHeight, preference: 'webgl' });
document.body.append(app.canvas);
app.stage.addChild(new Sprite(Texture.WHITE));
app.render();
performance.mark('ready');
