import { shallowReactive } from '@vue/reactivity';
import { Debuger } from '../../app/Debuger';
import type { CheckBase } from './CheckBase';
import type { CheckRecord } from './CheckConfig';

/** Finds the nodes of the red-dot tree by key. */
export class CheckManager {
  private readonly _nodeDict = shallowReactive(new Map<string, CheckBase>());
  /** Keys that two nodes claimed at the same time. */
  private readonly _overrides = new Set<string>();

  /** `subtrees` are what the features add to the tree. */
  constructor(readonly subtrees: readonly CheckRecord[]) {}

  rg<T extends CheckBase>(key: string, node: T) {
    if (this._nodeDict.has(key)) this._overrides.add(key);
    this._nodeDict.set(key, node);
    return node;
  }

  /** Forgets the key, unless it stands for another node by now. */
  rm(key: string, node: CheckBase) {
    if (this._nodeDict.get(key) === node) this._nodeDict.delete(key);
  }

  /** A watcher that asks runs again when the tree is built anew. */
  get(key: string): CheckBase | null {
    if (this._overrides.has(key)) {
      Debuger.LogError(`check: you are getting an overriding key: ${key}, please check it!!!`);
    }
    return this._nodeDict.get(key) ?? null;
  }

  clear() {
    this._nodeDict.clear();
  }
}
