import { type AssetType, Bundle } from './Bundle';
import type { Catalogue } from './bundleFormat';
import { host } from './host';

type Progress = (percent: number) => void;

/** The asset bundles of this run. */
class Bundles {
  /** Where bundles lie that are asked for by name. */
  root = '/bundles/';
  /** Loads the classes that the layouts of a bundle use; those of the first ones are there from the start. */
  code: Record<string, () => Promise<unknown>> = {};
  /** Names of the bundles that have an asset, by its type and name. */
  private homes = new Map<string, string[]>();
  private names = new Set<string>();
  private readonly loaded = new Map<string, Bundle>();
  /** By address. */
  private readonly opening = new Map<string, Promise<Bundle>>();

  /** Tells what lies where. Where several bundles have an asset of one name, the first of them is the usual one. */
  describe(catalogue: Catalogue) {
    this.names = new Set(Object.keys(catalogue));
    this.homes = new Map();
    for (const [bundle, assets] of Object.entries(catalogue)) {
      for (const [type, names] of Object.entries(assets)) {
        for (const name of names) {
          const key = `${type}:${name}`;
          this.homes.set(key, [...(this.homes.get(key) ?? []), bundle]);
        }
      }
    }
  }

  /** Whether there is a bundle of this name. */
  knows(bundle: string) {
    return this.names.has(bundle);
  }

  /** The bundle that has an asset: the given one if it does, else any other. Pictures go by their own names. */
  homeOf(type: AssetType, name: string, bundle = ''): string | undefined {
    const homes = this.homes.get(`${type}:${name}`);
    return homes?.includes(bundle) ? bundle : homes?.[0];
  }

  /** Loads a bundle by its name, or from the address of its folder; a second time it is there at once. */
  async load(nameOrAddress: string, onProgress?: Progress | null): Promise<Bundle> {
    const bundle = await this.open(nameOrAddress);
    // Their pictures have sizes too, which skeletons and layouts read at once.
    await Promise.all((bundle.index.needs ?? []).map((name) => this.open(name)));
    onProgress?.(100);
    return bundle;
  }

  get(name: string) {
    return this.loaded.get(name);
  }

  /** A picture that some loaded bundle has. */
  picture(name: string) {
    const home = this.loaded.get(this.homeOf('frame', name) ?? '');
    return home?.picture(name);
  }

  /** Forgets what is loaded; it is fetched anew when it is asked for again. What is on the screen stays. */
  clear() {
    this.loaded.clear();
    host.forgetDownloads?.();
  }

  private open(nameOrAddress: string): Promise<Bundle> {
    const name = nameOrAddress.split('/').at(-1)!;
    const ready = this.loaded.get(name);
    if (ready) return Promise.resolve(ready);
    const address = name === nameOrAddress ? this.root + name : nameOrAddress;
    let opening = this.opening.get(address);
    if (!opening) {
      const code = () => this.code[name]?.() ?? Promise.resolve();
      opening = Bundle.open(address, code, (picture) => this.picture(picture));
      this.opening.set(address, opening);
      opening
        .then((bundle) => this.loaded.set(name, bundle))
        .finally(() => this.opening.delete(address))
        .catch(() => {});
    }
    return opening;
  }
}

export const bundles = new Bundles();
