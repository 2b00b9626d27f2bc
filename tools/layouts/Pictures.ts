import { join } from 'node:path';
import { type Picture, readFeatureArt } from '../art/features';
import { ROOT } from '../cache';

/** The bundle whose pictures every layout may use. */
export const SHARED = 'resources-atlas';

/** The pictures there are while layouts are compiled, by bundle and name. */
export class Pictures {
  private bundles = new Map<string, Map<string, Picture>>();

  async read() {
    this.bundles = new Map();
    for (const { bundle, pictures } of await readFeatureArt(join(ROOT, 'src'))) {
      const known = this.bundles.get(bundle) ?? new Map();
      this.bundles.set(bundle, known);
      for (const picture of pictures) known.set(picture.path.split('/').pop(), picture);
    }
  }

  /** Where a layout of `home` finds a picture: in its own bundle first, then among the shared ones. */
  find(name: string, home: string): { bundle: string; picture: Picture } | undefined {
    for (const bundle of [home, SHARED]) {
      const picture = this.bundles.get(bundle)?.get(name);
      if (picture) return { bundle, picture };
    }
    return undefined;
  }
}
