import type { Declaration, Text } from '../../src/app/data';

/** The interface's texts in Chinese, by key, as the data files declare them. */
export class Texts {
  private texts = new Map<string, string>();

  read(declarations: Declaration[]) {
    this.texts = new Map();
    for (const declaration of declarations) {
      if (declaration.kind !== 'texts') continue;
      for (const [key, text] of Object.entries(declaration.texts)) this.texts.set(key, chinese(text));
    }
  }

  get(key: string): string | undefined {
    return this.texts.get(key);
  }
}

const chinese = (text: Text) => (typeof text === 'string' ? text : text[0]);
