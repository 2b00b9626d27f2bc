import { type SafeArea, stage } from '../../src/engine';
import './PageEars';
import { PatientSight } from './PatientSight';

/** Runs in the page. Places are pixels of the page. */
export class PageSight extends PatientSight {
  override async place(target: string) {
    const { x, y } = await super.place(target);
    const box = document.querySelector('canvas')!.getBoundingClientRect();
    return { x: box.left + x * box.width, y: box.top + y * box.height };
  }

  /** From now on the screen has the notch and the menu button of another one, whatever the page says. */
  coverLike(area: SafeArea) {
    const set = stage.setSafeArea.bind(stage);
    stage.setSafeArea = () => set(area);
    set(area);
  }
}

declare global {
  var sight: PageSight;
}

globalThis.sight = new PageSight(stage.root);
