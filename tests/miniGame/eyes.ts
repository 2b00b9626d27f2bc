import { Button, Label, type Rect, RichText, stage } from '../../src/engine';
import { PatientSight } from '../browser/PatientSight';
import { isVisible } from '../eyes';

/** Runs beside the mini game, so that a test sees what the player does. */
export class Eyes extends PatientSight {
  /** What can be read or tapped in a part of the screen, in points from its upper left corner. */
  within(area: Rect, screen: { width: number; height: number }): string[] {
    const { width, height } = stage.visibleSize;
    const left = (area.x / screen.width) * width;
    const right = ((area.x + area.width) / screen.width) * width;
    const top = (1 - area.y / screen.height) * height;
    const bottom = (1 - (area.y + area.height) / screen.height) * height;
    const things = [Button, Label, RichText].flatMap((kind) => this.node.getComponentsInChildren<any>(kind));
    const isThere = ({ node }: { node: Button['node'] }) => {
      const box = node.worldBox();
      return isVisible(node) && box.x < right && box.x + box.width > left && box.y < top && box.y + box.height > bottom;
    };
    return things.filter(isThere).map(({ node }) => node.name);
  }

  /** What notch, home bar and menu button take. */
  safeArea() {
    return stage.safeArea;
  }
}

(globalThis as any).eyes = new Eyes(stage.root);
