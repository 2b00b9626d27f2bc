import { ReactiveEffect } from '@vue/reactivity';
import { TextureSource } from 'pixi.js';
import { Node } from '../../src/engine';
import type { GameApplication } from '../../src/game/GameApplication';
import entries from '../../src/generated/entries';
import '../browser/PageSight';

declare const game: GameApplication;

/** Milliseconds that the player looks at each function. */
const LOOK = 100;

/** Runs in the page whose memory is measured. */
const memory = {
  /** What it is searched for. */
  kinds: { nodes: Node, watchers: ReactiveEffect, pictures: TextureSource },

  /** Opens and closes one function of the main screen after the other. */
  async walk() {
    const { functionManager, guiManager } = game;
    for (const { key, open } of entries) {
      if (typeof key === 'string' || !open) continue;
      await functionManager.enter(key);
      await new Promise((resolve) => setTimeout(resolve, LOOK));
      for (const panel of guiManager.getPanels().slice(1).reverse()) guiManager.closePanel(panel);
    }
  },
};

declare global {
  var memoryOfPage: typeof memory;
}

globalThis.memoryOfPage = memory;
