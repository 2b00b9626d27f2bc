import { Component, type Node } from '../../engine';

export interface nodeTemp {
  name: string;
  obj: Node;
}

/** Shows one of several named nodes, which may lie anywhere in the layout. */
export class NodeSwitch extends Component {
  map: nodeTemp[] = [];

  showNode(name: string) {
    for (const entry of this.map) entry.obj.active = entry.name === name;
  }

  /** The same; the switch's own node is hidden when there is none of that name. */
  showNode_NoneToHideThisNode(name: string) {
    this.showNode(name);
    this.node.active = this.map.some((entry) => entry.name === name);
  }
}
