import type { GameApplication } from '../../game/GameApplication';
import type { CheckBase } from './CheckBase';
import { CheckGroup } from './CheckGroup';
import { CheckKey } from './CheckKey';

/** Describes one node of the red-dot tree with all below it, or a family of nodes of one kind. */
export interface CheckRecord {
  key: string;
  /** A group unless given. */
  class?: new (
    ...params: any[]
  ) => CheckBase;
  /** Of a group. */
  children?: readonly CheckRecord[];
  /** A feature's subtree hangs below the root, or below another one's top group. */
  parent?: CheckKey;
  /** How many nodes the family has. Their keys end in "_" and the number, which is also their last parameter. */
  num?: number;
  /** The family's first number. */
  start?: number;
  /** For the node's class; the parent's follow. */
  params?: readonly unknown[];
}

/** Builds the red-dot tree from what the features add. */
export class CheckConfig {
  /** For a player who has just been selected; the tree of the one before goes. */
  static initChecker(game: GameApplication): CheckGroup {
    const { checkManager } = game;
    (checkManager.get(CheckKey.Root) as CheckGroup | null)?.clear(true);
    checkManager.clear();
    const [root] = parseNodes(CheckConfig.getCheckData(checkManager.subtrees)) as CheckGroup[];
    return checkManager.rg(CheckKey.Root, root);
  }

  static getCheckData(subtrees: readonly CheckRecord[]): CheckRecord {
    const below = (key: string): CheckRecord[] =>
      subtrees
        .filter(({ parent = CheckKey.Root }) => parent === key)
        .map((record) => ({ ...record, children: [...(record.children ?? []), ...below(record.key)] }));
    return { key: CheckKey.Root, children: below(CheckKey.Root) };
  }
}

/** Makes the nodes of a record with all below them. */
export function parseNodes(config: CheckRecord, ...params: unknown[]): CheckBase[] {
  const { class: Check = CheckGroup, children = [], num = 1, start = 0 } = config;
  return Array.from({ length: num }, (_, index) => {
    const own = num > 1 ? [...params, start + index] : params;
    const node = new Check(...own);
    for (const child of children) {
      addNodes(node as CheckGroup, parseNodes(child, ...(child.params ?? []), ...own), child.key, child.start);
    }
    return node;
  });
}

export function addNodes(group: CheckGroup, nodes: readonly CheckBase[], key: string, start = 0) {
  nodes.forEach((node, index) => {
    group.addChild(nodes.length > 1 ? getKey(key, start + index) : key, node);
  });
}

export function getKey(...params: (string | number)[]) {
  return params.join('_');
}
