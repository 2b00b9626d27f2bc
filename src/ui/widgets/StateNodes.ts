import { Component, type Node } from '../../engine';

/** Nodes that are shown and hidden together, by the `ContentSwitch` beside it. */
export class StateNodes extends Component {
  stateName = '';
  stateNodes: Node[] = [];

  setActive(active: boolean) {
    for (const node of this.stateNodes) node.active = active;
  }
}
