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
  SkeletonJson,
  TextureRegion,
} from '@esotericsoftware/spine-pixi-v8';
import { Texture } from 'pixi.js';
import type { SpriteFrame } from './SpriteFrame';

export type { SkeletonData } from '@esotericsoftware/spine-pixi-v8';

/** Reads a skeleton, as JSON or binary, whose attachments are pictures, found by name. A missing one stays invisible. */
export function readSkeleton(data: object | Uint8Array, findPicture: (name: string) => SpriteFrame | undefined) {
  const addRegions = (sequence: Sequence, path: string) => {
    for (let index = 0; index < sequence.regions.length; index++) {
      const name = sequence.getPath(path, index).split('/').at(-1)!;
      sequence.regions[index] = regionOf(findPicture(name)?.texture ?? Texture.EMPTY);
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
  return data instanceof Uint8Array
    ? new SkeletonBinary(loader).readSkeletonData(data)
    : new SkeletonJson(loader).readSkeletonData(data);
}

function regionOf(texture: Texture) {
  const region = new TextureRegion();
  const { x0, y0, x2, y2 } = texture.uvs;
  Object.assign(region, { u: x0, v: y0, u2: x2, v2: y2, texture: { texture } });
  region.width = region.originalWidth = texture.width;
  region.height = region.originalHeight = texture.height;
  return region;
}
