import { stage } from '../../src/engine';
import { PatientSight } from './PatientSight';

/** Runs in the page. Places are pixels of the page. */
export class PageSight extends PatientSight {
  override async place(target: string) {
    const { x, y } = await super.place(target);
    const box = document.querySelector('canvas')!.getBoundingClientRect();
    return { x: box.left + x * box.width, y: box.top + y * box.height };
  }
}

declare global {
  var sight: PageSight;
}

globalThis.sight = new PageSight(stage.root);
