import { join } from 'node:path';
import { type Picture, readFeatureArt } from '../art/features';
import { ROOT } from '../cache';
import { SHARED } from '../homes';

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

  /** Where a layout of `home` finds a picture: in its own bundle first, then among the shared ones, then anywhere. */
  find(name: string, home: string): { bundle: string; picture: Picture } | undefined {
    for (const bundle of new Set([home, SHARED, ...this.bundles.keys()])) {
      const picture = this.bundles.get(bundle)?.get(name);
      if (picture) return { bundle, picture };
    }
    return undefined;
  }
}
