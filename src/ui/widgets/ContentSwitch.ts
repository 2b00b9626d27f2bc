import { Component, type Node } from '../../engine';
import { StateNodes } from './StateNodes';

/** Shows one of its node's children and hides the others. */
export class ContentSwitch extends Component {
  /** Names of children that are left alone, with commas between them. */
  filterNodeNames = 'RedPoint';

  getFilters() {
    return this.filterNodeNames ? this.filterNodeNames.split(',') : [];
  }

  /** The child at this place, counting those that are left alone; none when there is no such child. */
  setIdx(idx: number) {
    return this.show((_, index) => index === idx);
  }

  setName(name: string) {
    return this.show((child) => child.name === name);
  }

  private show(isChosen: (child: Node, index: number) => boolean) {
    const filters = this.getFilters();
    let shown: Node | null = null;
    this.node.children.forEach((child, index) => {
      if (filters.includes(child.name)) return;
      child.active = isChosen(child, index);
      if (child.active) shown = child;
    });
    return shown as Node | null;
  }

  /** Shows the nodes of one named state and hides those of the others. */
  setState(name: string) {
    for (const state of this.node.getComponents(StateNodes)) state.setActive(state.stateName === name);
  }
}
