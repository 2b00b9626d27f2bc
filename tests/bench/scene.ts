import './onNode';
import { Container, updateRenderGroupTransforms } from 'pixi.js';
import { Node } from '../../src/engine/Node';

const COUNT = 2000;
const FRAMES = 100;
const ROUNDS = 15;

/** Moves 2,000 nodes in every frame, and as many bare containers of the renderer; milliseconds of script for a frame. */
export async function benchScene(): Promise<Record<string, number>> {
  const root = new Node();
  const nodes = Array.from({ length: COUNT }, () => root.addChild(new Node()));
  const moveNodes = (frame: number) => {
    for (let index = 0; index < COUNT; index++) {
      nodes[index].setPosition(index + frame, index - frame);
      nodes[index].angle = frame;
    }
  };

  const bare = new Container();
  const containers = Array.from({ length: COUNT }, () => bare.addChild(new Container()));
  const moveContainers = (frame: number) => {
    for (let index = 0; index < COUNT; index++) {
      containers[index].position.set(index + frame, index - frame);
      containers[index].angle = frame;
    }
  };

  const measure = (top: InstanceType<typeof Container>, move: (frame: number) => void) => {
    top.enableRenderGroup();
    return () => {
      const start = performance.now();
      for (let frame = 0; frame < FRAMES; frame++) {
        move(frame);
        updateRenderGroupTransforms(top.renderGroup, true);
      }
      return (performance.now() - start) / FRAMES;
    };
  };
  const runs = [measure(root.view, moveNodes), measure(bare, moveContainers)];
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  // In turns, so that both see the same machine; the best round is the one that nothing disturbed.
  for (let round = 0; round < ROUNDS; round++)
    runs.forEach((run, index) => {
      best[index] = Math.min(best[index], run());
    });
  const [nodeTime, bareTime] = best;
  return {
    'moving nodes, ms': nodeTime,
    'bare containers, ms': bareTime,
    'moving nodes / bare containers': nodeTime / bareTime,
  };
}
