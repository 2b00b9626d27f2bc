import { expect, it, vi } from 'vitest';
import { pass } from '../../tests/player';
import { Component, Node, stage } from '../engine';
import { delay } from './time';

it('waits on the clock until there is a launcher, then on its frames', async () => {
  const onClock = vi.fn();
  delay(0).then(onClock);
  await Promise.resolve();
  expect(onClock).not.toHaveBeenCalled();
  await pass(1);
  expect(onClock).toHaveBeenCalled();

  const launcher = stage.root
    .addChild(new Node('startNode'))
    .addChild(new Node('StartNode'))
    .addChild(new Node('Launcher'));
  launcher.addComponent(class extends Component {});
  const onFrames = vi.fn();
  delay(1000).then(onFrames);
  launcher.active = false;
  await pass(5000);
  expect(onFrames).not.toHaveBeenCalled();
  launcher.active = true;
  await pass(1100);
  expect(onFrames).toHaveBeenCalled();
});
