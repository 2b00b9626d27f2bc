import {
  AnimationState,
  AnimationStateData,
  type AttachmentLoader,
  Physics,
  Skeleton,
  SkeletonJson,
} from '@esotericsoftware/spine-core';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { type Puppet, toSkeleton } from './puppet';

interface Shown {
  width: number;
  height: number;
  png: Buffer;
}

const FRAMES = 8;
const ZOOM = 1;

/** Each motion of a puppet as a strip of pictures, posed by the client's own runtime. `size` is that of one picture. */
export async function film(puppet: Puppet, pictures: Map<string, Shown>, size = 260): Promise<Buffer> {
  const document = toSkeleton(puppet, (name) => pictures.get(name)!);
  const data = new SkeletonJson(withoutPictures).readSkeletonData(JSON.parse(JSON.stringify(document)));
  const names = Object.keys(puppet.motions);
  const canvas = createCanvas(FRAMES * size * ZOOM, names.length * size * ZOOM);
  const context = canvas.getContext('2d');
  context.fillStyle = '#a9d48c';
  context.fillRect(0, 0, canvas.width, canvas.height);
  const used = Object.values(puppet.parts).flatMap(({ picture }) => picture ?? []);
  const images = new Map(
    await Promise.all(used.map(async (name) => [name, await loadImage(pictures.get(name)!.png)] as const)),
  );

  for (const [row, name] of names.entries()) {
    for (let frame = 0; frame < FRAMES; frame++) {
      const skeleton = new Skeleton(data);
      const state = new AnimationState(new AnimationStateData(data));
      state.setAnimation(0, name, false);
      state.update((data.findAnimation(name)!.duration * frame) / FRAMES);
      state.apply(skeleton);
      skeleton.updateWorldTransform(Physics.update);
      for (const slot of skeleton.slots) {
        const { x, y, width, height, picture } = placeOf(document, slot.data.name);
        const { a, b, c, d, worldX, worldY } = slot.bone.appliedPose;
        context.save();
        context.translate((frame + 0.5) * size * ZOOM, (row + 0.8) * size * ZOOM);
        context.scale(ZOOM, -ZOOM);
        context.transform(a, c, b, d, worldX, worldY);
        context.scale(1, -1);
        context.globalAlpha = slot.appliedPose.color.a;
        context.drawImage(images.get(picture)!, x - width / 2, -y - height / 2, width, height);
        context.restore();
      }
    }
    context.fillStyle = '#14301a';
    context.font = '600 18px sans-serif';
    context.fillText(name, 8, row * size * ZOOM + 22);
  }
  return canvas.encode('png');
}

/** Only the bones are read: the pictures are drawn here. */
const withoutPictures = { newRegionAttachment: () => null } as unknown as AttachmentLoader;

function placeOf({ skins }: ReturnType<typeof toSkeleton>, slot: string) {
  const [picture, place] = Object.entries(skins[0].attachments[slot])[0];
  return { ...(place as { x: number; y: number; width: number; height: number }), picture };
}
