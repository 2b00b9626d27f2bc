import { CanvasSource, DOMAdapter } from 'pixi.js';
import type { Host } from './host';

type Picture = Awaited<ReturnType<NonNullable<Host['loadPicture']>>>;

/** A copy with at most so many pixels along its longer side; the picture itself gives its memory back. */
export function shrink(picture: Picture, longest: number): CanvasSource {
  const scale = Math.min(1, longest / Math.max(picture.width, picture.height));
  const size = [picture.width, picture.height].map((side) => Math.max(1, Math.round(side * scale))) as [number, number];
  const canvas = DOMAdapter.get().createCanvas(...size);
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, ...size);
  if ('close' in picture) picture.close();
  return new CanvasSource({ resource: canvas });
}
