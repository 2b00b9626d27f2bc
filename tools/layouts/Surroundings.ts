import type { PrefabValue } from '../../src/engine/prefabFormat';
import type { ComponentUse, LayoutElement, TextSource } from '../../src/ui/kit/element';
import { SHARED } from '../homes';
import type { Pictures } from './Pictures';
import type { Texts } from './Texts';
import type { Surroundings as Needed } from './writePrefab';

/** Looks up for one layout what it names: pictures, texts, classes. */
export class Surroundings implements Needed {
  readonly mistakes: string[] = [];
  readonly classes = new Set<string>();

  constructor(
    private readonly bundle: string,
    private readonly pictures: Pictures,
    private readonly texts: Texts,
    readonly showsSamples = false,
  ) {}

  text(key: string): string {
    const text = this.texts.get(key);
    if (text === undefined) this.mistake(`there is no text "${key}"`);
    return text ?? key;
  }

  readings(source: TextSource) {
    return this.texts.readings(source);
  }

  picture({ components, samplePicture }: LayoutElement) {
    const props = components.find(({ kind }) => kind === 'Sprite')?.props;
    const name = props?.image || samplePicture;
    if (!name) return undefined;
    const found = this.pictures.find(name as string, (props?.bundle as string) ?? this.bundle);
    return found && { name: name as string, ...found.picture };
  }

  sprite({ image, bundle, ...props }: ComponentUse['props'], { samplePicture }: LayoutElement) {
    const name = ((this.showsSamples && samplePicture) || image) as string;
    if (!name) return props as Record<string, PrefabValue>;
    const found = this.pictures.find(name, (bundle as string) ?? this.bundle);
    if (!found) this.mistake(`there is no picture "${name}"`);
    const home = found?.bundle ?? (bundle as string);
    return {
      // The engine looks a picture up as soon as it has its name.
      bundle: home === SHARED ? undefined : home,
      image: name,
      ...(props as Record<string, PrefabValue>),
    };
  }

  mistake(message: string) {
    if (!this.mistakes.includes(message)) this.mistakes.push(message);
  }

  uses(kind: string) {
    this.classes.add(kind);
  }
}
