import { expect, it, vi } from 'vitest';
import { Component, Node, stage } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import { delay } from './time';

it('waits on the clock until there is a launcher, then on its frames', async () => {
  const onClock = vi.fn();
  delay(0).then(onClock);
  await Promise.resolve();
  expect(onClock).not.toHaveBeenCalled();
  await nodeHost.advance(1);
  expect(onClock).toHaveBeenCalled();

  const launcher = stage.root
    .addChild(new Node('startNode'))
    .addChild(new Node('StartNode'))
    .addChild(new Node('Launcher'));
  launcher.addComponent(class extends Component {});
  const onFrames = vi.fn();
  delay(1000).then(onFrames);
  await nodeHost.advance(5000);
  expect(onFrames).not.toHaveBeenCalled();
  stage.step(1);
  await Promise.resolve();
  expect(onFrames).toHaveBeenCalled();
});
