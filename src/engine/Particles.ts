import { Particle, ParticleContainer, type Texture } from 'pixi.js';
import { pageOf } from './AtlasPage';
import { Component } from './Component';
import { findPicture } from './pictureSource';

/** Lets the renderer know of changes that it doesn't see by itself. */
class Cloud extends ParticleContainer {
  changed() {
    this.onViewUpdate();
  }
}

/**
 * Hundreds of small pictures that are others in every frame, such as sparks. Whoever moves them draws them anew each time,
 * which costs a fraction of what as many nodes would:
 *
 *     particles.startFrame();
 *     for (const { x, y } of sparks) particles.draw(SPARK, x, y, 12, 12, 0xffd080, 0.8);
 *     particles.endFrame();
 */
export class Particles extends Component {
  override copied = ['pictures', 'glows'];
  /** By name, all of one `art({ … })`; `draw` takes their places in this list. */
  pictures: string[] = [];
  /** They are light: where many meet it is brighter. */
  glows = false;
  private readonly view = new Cloud({
    dynamicProperties: { vertex: true, position: true, rotation: true, uvs: true, color: true },
  });
  private readonly textures: Texture[] = [];
  /** Those that a frame doesn't need are kept for the next ones. */
  private readonly particles: Particle[] = [];
  private used = 0;

  override onMade() {
    if (this.glows) this.view.blendMode = 'add';
    this.node.addSkin(this.view);
    this.pictures.forEach(async (name, place) => {
      const frame = await findPicture(name, '');
      if (!frame) return;
      pageOf(frame.texture)?.loadResource();
      this.textures[place] = frame.texture;
    });
  }

  /** Nothing of the last frame is seen any more. */
  startFrame() {
    this.used = 0;
  }

  /** Places and sizes in the node's space, `color` as 0xrrggbb, `opacity` 0 to 1, `turn` in radians counter-clockwise. */
  draw(picture: number, x: number, y: number, width: number, height: number, color: number, opacity: number, turn = 0) {
    const texture = this.textures[picture];
    const alpha = Math.min(255, Math.round(255 * opacity));
    if (!texture || alpha <= 0) return;
    const particle = this.particles[this.used] ?? this.addParticle(texture);
    this.used += 1;
    particle.texture = texture;
    particle.x = x;
    particle.y = -y;
    particle.scaleX = width / texture.orig.width;
    particle.scaleY = height / texture.orig.height;
    particle.rotation = -turn;
    // The graphics card reads blue first.
    particle.color = (alpha << 24) | ((color & 255) << 16) | (color & 0xff00) | ((color >> 16) & 255);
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
    const { particles, used, view } = this;
    const shown = view.particleChildren;
    if (!used && !shown.length) return;
    for (let index = shown.length; index < used; index++) shown.push(particles[index]);
    shown.length = used;
    view.changed();
  }

  private addParticle(texture: Texture) {
    const particle = new Particle({ texture, anchorX: 0.5, anchorY: 0.5 });
    this.particles.push(particle);
    return particle;
  }
}
