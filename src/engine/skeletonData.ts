import {
  type AttachmentLoader,
  BoundingBoxAttachment,
  ClippingAttachment,
  MeshAttachment,
  PathAttachment,
  PointAttachment,
  RegionAttachment,
  type Sequence,
  SkeletonBinary,
  type SkeletonData,
  SkeletonJson,
  TextureRegion,
} from '@esotericsoftware/spine-pixi-v8';
import { Texture } from 'pixi.js';
import type { SpriteFrame } from './SpriteFrame';

export type { SkeletonData };

const pictures = new WeakMap<SkeletonData, Set<SpriteFrame>>();

/** Resolves when all that a skeleton shows can be drawn, and also when some of it is missing. */
export const loadPicturesOf = (skeleton: SkeletonData) =>
  Promise.all([...(pictures.get(skeleton) ?? [])].map((picture) => picture.load()));

/** Reads a skeleton, as JSON or binary, whose attachments are pictures, found by name. A missing one stays invisible. */
export function readSkeleton(data: object | Uint8Array, findPicture: (name: string) => SpriteFrame | undefined) {
  const shown = new Set<SpriteFrame>();
  const addRegions = (sequence: Sequence, path: string) => {
    for (let index = 0; index < sequence.regions.length; index++) {
      const name = sequence.getPath(path, index).split('/').at(-1)!;
      const picture = findPicture(name);
      if (picture) shown.add(picture);
      sequence.regions[index] = regionOf(picture?.texture ?? Texture.EMPTY);
    }
  };
  const loader: AttachmentLoader = {
    newRegionAttachment(_skin, _placeholder, name, path, sequence) {
      addRegions(sequence, path);
      return new RegionAttachment(name, sequence);
    },
    newMeshAttachment(_skin, _placeholder, name, path, sequence) {
      addRegions(sequence, path);
      return new MeshAttachment(name, sequence);
    },
    newBoundingBoxAttachment: (_skin, _placeholder, name) => new BoundingBoxAttachment(name),
    newPathAttachment: (_skin, _placeholder, name) => new PathAttachment(name),
    newPointAttachment: (_skin, _placeholder, name) => new PointAttachment(name),
    newClippingAttachment: (_skin, _placeholder, name) => new ClippingAttachment(name),
  };
  const skeleton =
    data instanceof Uint8Array
      ? new SkeletonBinary(loader).readSkeletonData(data)
      : new SkeletonJson(loader).readSkeletonData(data);
  pictures.set(skeleton, shown);
  return skeleton;
}

function regionOf(texture: Texture) {
  const region = new TextureRegion();
  const { x0, y0, x2, y2 } = texture.uvs;
  Object.assign(region, { u: x0, v: y0, u2: x2, v2: y2, texture: { texture } });
  region.width = region.originalWidth = texture.width;
  region.height = region.originalHeight = texture.height;
  return region;
}
