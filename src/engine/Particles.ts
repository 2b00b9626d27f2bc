import { Container, Sprite as PixiSprite, type Texture } from 'pixi.js';
import { Component } from './Component';
import { findPicture } from './pictureSource';

/**
 * Many small pictures that are others in every frame, such as sparks. Whoever moves them draws them anew each time, which
 * costs a fraction of what as many nodes would:
 *
 *     particles.startFrame();
 *     for (const { x, y } of sparks) particles.draw(SPARK, x, y, 12, 12, 0xffd080, 0.8);
 *     particles.endFrame();
 */
export class Particles extends Component {
  override copied = ['pictures', 'glows'];
  /** By name; `draw` takes their places in this list. They lie in one bundle. */
  pictures: string[] = [];
  /** They are light: where many meet it is brighter. */
  glows = false;
  private readonly view = new Container();
  private readonly textures: Texture[] = [];
  /** Those that a frame doesn't need are kept for the next ones. */
  private readonly sprites: PixiSprite[] = [];
  private used = 0;
  private usedBefore = 0;

  override onMade() {
    if (this.glows) this.view.blendMode = 'add';
    this.node.addSkin(this.view);
    this.pictures.forEach(async (name, place) => {
      const frame = await findPicture(name, '');
      if (frame) this.textures[place] = frame.texture;
    });
  }

  /** Nothing of the last frame is seen any more. */
  startFrame() {
    this.used = 0;
  }

  /** Places and sizes in the node's space, `color` as 0xrrggbb, `opacity` 0 to 1, `turn` in radians counter-clockwise. */
  draw(picture: number, x: number, y: number, width: number, height: number, color: number, opacity: number, turn = 0) {
    const texture = this.textures[picture];
    if (!texture || opacity <= 0.004) return;
    const sprite = this.sprites[this.used] ?? this.addSprite();
    this.used += 1;
    if (sprite.texture !== texture) sprite.texture = texture;
    sprite.position.set(x, -y);
    sprite.scale.set(width / texture.width, height / texture.height);
    sprite.rotation = -turn;
    sprite.tint = color;
    sprite.alpha = opacity;
  }

  /** A picture that lies along a line; its right end comes to lie at the second point. */
  drawLine(
    picture: number,
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    width: number,
    color: number,
    opacity: number,
  ) {
    const dx = x2 - x1;
    const dy = y2 - y1;
    const length = Math.sqrt(dx * dx + dy * dy) + width;
    this.draw(picture, (x1 + x2) / 2, (y1 + y2) / 2, length, width, color, opacity, Math.atan2(dy, dx));
  }

  /** All of this frame are drawn. */
  endFrame() {
    const { sprites, used, usedBefore, view } = this;
    // Hiding them one by one would make the renderer sort the scene anew.
    for (let rest = used; rest < usedBefore; rest++) sprites[rest].scale.set(0);
    this.usedBefore = used;
    if (view.visible !== used > 0) view.visible = used > 0;
  }

  private addSprite() {
    const sprite = new PixiSprite({ anchor: 0.5 });
    this.sprites.push(sprite);
    this.view.addChild(sprite);
    return sprite;
  }
}
