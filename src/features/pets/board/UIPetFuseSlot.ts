import { instantiate, type Node, type Point } from '../../../engine';
import type { PrefabNode } from '../../../engine/prefabFormat';
import { UIPetFuseGridBg } from './UIPetFuseGridBg';
import { UIPetFuseGridCenter } from './UIPetFuseGridCenter';
import { UIPetFuseGridTop } from './UIPetFuseGridTop';
import { type PetPlace, UIPetFuseItemBase } from './UIPetFuseItemBase';

/** Holds what is drawn at one place of the board; each part lies in a layer of its own. */
export class UIPetFuseSlot extends UIPetFuseItemBase {
  // Templates.
  bgNode!: PrefabNode;
  centerNode!: PrefabNode;
  topNode!: PrefabNode;

  bgItem: UIPetFuseGridBg | null = null;
  centerItem: UIPetFuseGridCenter | null = null;
  topItem: UIPetFuseGridTop | null = null;

  override onMade() {
    super.onMade();
    this.node.once('destroyed', this.destroyItems, this);
  }

  createBgItem(data: PetPlace, parent: Node, pos: Point) {
    this.destoryBgItem();
    this.bgItem = make(this.bgNode, UIPetFuseGridBg, data, parent, pos);
  }

  createCenterItem(data: PetPlace, parent: Node, pos: Point) {
    this.destoryCenterItem();
    this.centerItem = make(this.centerNode, UIPetFuseGridCenter, data, parent, pos);
  }

  createTopItem(data: PetPlace, parent: Node, pos: Point) {
    this.destoryTopItem();
    this.topItem = make(this.topNode, UIPetFuseGridTop, data, parent, pos);
  }

  destoryBgItem() {
    this.bgItem?.node.destroy();
    this.bgItem = null;
  }

  destoryCenterItem() {
    this.centerItem?.node.destroy();
    this.centerItem = null;
  }

  destoryTopItem() {
    this.topItem?.node.destroy();
    this.topItem = null;
  }

  private destroyItems() {
    this.destoryBgItem();
    this.destoryCenterItem();
    this.destoryTopItem();
  }
}

function make<T extends UIPetFuseItemBase>(
  template: PrefabNode,
  type: new () => T,
  data: PetPlace,
  parent: Node,
  { x, y }: Point,
): T {
  const node = instantiate(template);
  const item = node.getComponent(type)!;
  node.setPosition(x, y);
  item.data = data;
  parent.addChild(node);
  return item;
}
