import { beforeEach, expect, test } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { Component } from './Component';
import { Node } from './Node';
import { stage } from './Stage';
import { updates } from './updates';

let log: string[] = [];
beforeEach(() => {
  stage.root.destroyAllChildren();
  log = [];
});

const taken = () => log.splice(0).join(' ');

class Life extends Component {
  private note(what: string) {
    log.push(this.node.name + what);
  }
  override onLoad() {
    this.note('+load');
  }
  override onEnable() {
    this.note('+on');
  }
  override start() {
    this.note('+start');
  }
  override update() {
    this.note('+update');
  }
  override onDisable() {
    this.note('+off');
  }
  override onDestroy() {
    this.note('+end');
  }
}

class Early extends Life {
  static override executionOrder = -1;
}

function withChild() {
  const a = new Node('a');
  a.addComponent(Life);
  const b = a.addChild(new Node('b'));
  b.addComponent(Early);
  return { a, b };
}

test('components live with the active tree, lower orders first', () => {
  const { a, b } = withChild();
  stage.step(0.1);
  expect(taken()).toBe('');
  stage.root.addChild(a);
  expect(taken()).toBe('b+load a+load b+on a+on');
  stage.step(0.1);
  expect(taken()).toBe('b+start b+update a+start a+update');
  a.active = false;
  stage.step(0.1);
  expect(taken()).toBe('b+off a+off');
  b.active = false;
  a.active = true;
  stage.step(0.1);
  expect(taken()).toBe('a+on a+update');
  b.getComponent(Life)!.enabled = false;
  b.active = true;
  expect(taken()).toBe('');
  b.getComponent(Life)!.enabled = true;
  expect(taken()).toBe('b+on');
  a.destroy();
  expect(taken()).toBe('b+off a+off b+end a+end');
  expect(updates.size).toBe(0);
});

test('moving to another parent in the scene wakes and rests nothing', () => {
  const { a, b } = withChild();
  stage.root.addChild(a);
  taken();
  stage.root.addChild(b);
  expect(taken()).toBe('');
  b.removeFromParent();
  expect(taken()).toBe('b+off');
});

test('an error in one component does not stop the others', () => {
  class Broken extends Component {
    override onLoad() {
      throw new Error('load');
    }
    override update() {
      throw new Error('update');
    }
  }
  const node = new Node('a');
  node.addComponent(Broken);
  node.addComponent(Life);
  stage.root.addChild(node);
  stage.step(0.1);
  expect(taken()).toBe('a+load a+on a+start a+update');
  expect(takeErrors()).toHaveLength(2);
  node.destroy();
});

test('a node destroyed during a frame gets no further call', () => {
  class Killer extends Component {
    override update() {
      stage.root.find('b')?.destroy();
      this.node.destroy();
    }
  }
  const killer = stage.root.addChild(new Node('killer'));
  killer.addComponent(Killer).schedule(() => log.push('schedule'));
  stage.root.addChild(new Node('b')).addComponent(Life);
  taken();
  stage.step(0.1);
  expect(taken()).toBe('b+off b+end');
  expect(updates.size).toBe(0);
});

test('a node hidden by its own onLoad never runs', () => {
  class Shy extends Life {
    override onLoad() {
      this.node.active = false;
    }
  }
  const node = new Node('a');
  node.addComponent(Shy);
  stage.root.addChild(node);
  stage.step(0.1);
  expect(taken()).toBe('');
});

test('schedules run after their delay, in their interval, and as often as asked', () => {
  const component = stage.root.addChild(new Node()).addComponent(class extends Component {});
  const note = (name: string) => (seconds: number) => log.push(`${name}${seconds.toFixed(2)}`);
  const frames = (count: number) => {
    for (let i = 0; i < count; i++) stage.step(0.1);
    return taken();
  };
  component.schedule(note('a'), 0.2, 2, 0.5);
  expect(frames(4)).toBe('');
  expect(frames(3)).toBe('a0.50 a0.20');
  component.node.active = false;
  expect(frames(9)).toBe('');
  component.node.active = true;
  expect(frames(9)).toBe('a0.20');

  component.scheduleOnce(note('b'));
  expect(frames(3)).toBe('b0.10');
  component.schedule(note('c'));
  expect(frames(2)).toBe('c0.10 c0.10');
  component.unscheduleAllCallbacks();
  expect(frames(2)).toBe('');

  // A slow frame makes up for the runs that it missed; together they count the time that passed.
  component.schedule(note('d'), 0.25);
  stage.step(0.6);
  expect(taken()).toBe('d0.25 d0.25');
  expect(frames(2)).toBe('d0.25');
});
