import { type AssetType, Bundle } from './Bundle';

type Progress = (percent: number) => void;

/** The asset bundles of this run. */
class Bundles {
  /** Where bundles lie that are asked for by name. */
  root = '/bundles/';
  private readonly loaded = new Map<string, Bundle>();
  private readonly loading = new Map<string, { done: Promise<Bundle>; listeners: Set<Progress> }>();

  /** Loads a bundle by its name, or from the address of its folder; a second time it is there at once. */
  load(nameOrAddress: string, onProgress?: Progress | null): Promise<Bundle> {
    const name = nameOrAddress.split('/').at(-1)!;
    const ready = this.loaded.get(name);
    if (ready) {
      onProgress?.(100);
      return Promise.resolve(ready);
    }
    const address = name === nameOrAddress ? this.root + name : nameOrAddress;
    let loading = this.loading.get(address);
    if (!loading) {
      const listeners = new Set<Progress>();
      loading = { done: this.open(name, address, listeners), listeners };
      this.loading.set(address, loading);
    }
    if (onProgress) loading.listeners.add(onProgress);
    return loading.done;
  }

  get(name: string) {
    return this.loaded.get(name);
  }

  /** An asset that some loaded bundle has ready. */
  find<T extends AssetType>(path: string, type: T) {
    for (const bundle of this.loaded.values()) if (bundle.has(path, type)) return bundle.get(path, type);
    return undefined;
  }

  /** Forgets what is loaded; it is fetched anew when it is asked for again. What is on the screen stays. */
  clear() {
    this.loaded.clear();
  }

  private async open(name: string, address: string, listeners: Set<Progress>) {
    try {
      const bundle = await Bundle.open(address, (percent) => {
        for (const listener of listeners) listener(percent);
      });
      this.loaded.set(name, bundle);
      return bundle;
    } finally {
      this.loading.delete(address);
    }
  }
}

export const bundles = new Bundles();
