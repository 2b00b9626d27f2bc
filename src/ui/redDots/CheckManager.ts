import { type ComputedRef, computed, shallowReactive } from '@vue/reactivity';
import type { GameApplication } from '../../game/GameApplication';
import { CheckKey } from './CheckKey';
import { type Dots, isLit } from './dots';

/** A red dot, or a group of them. */
class Check {
  /** What lies in the group. */
  readonly members: Check[] = shallowReactive([]);
  private readonly count: ComputedRef<number>;

  constructor(isLit = () => false) {
    this.count = computed(() => this.members.reduce((sum, { redShowCnt }) => sum + redShowCnt, Number(isLit())));
  }

  /** How many reasons hold at the moment. They are asked while somebody watches, each when it may have changed. */
  get redShowCnt() {
    return this.count.value;
  }
}

/** Knows the red dots of all features by name. */
export class CheckManager {
  private readonly checks = new Map<string, Check>([[CheckKey.Root, new Check()]]);

  constructor(
    private readonly game: GameApplication,
    features: readonly Dots[],
  ) {
    for (const dots of features) this.add(dots);
  }

  /** None while the feature that brings it is still to come. */
  get(name: string): Check | null {
    return this.checks.get(name) ?? null;
  }

  isRed(name: string) {
    return (this.get(name)?.redShowCnt ?? 0) > 0;
  }

  get names() {
    return [...this.checks.keys()];
  }

  add(dots: Dots, group: string = CheckKey.Root) {
    for (const [name, rule] of Object.entries(dots)) {
      const isGroup = typeof rule !== 'function';
      if (!this.checks.has(name)) {
        const check = new Check(isGroup ? undefined : () => isLit(this.game, rule));
        this.checks.set(name, check);
        this.get(group)!.members.push(check);
      } else if (!isGroup) throw new Error(`Two red dots are named ${name}`);
      if (isGroup) this.add(rule, name);
    }
  }
}
