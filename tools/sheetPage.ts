import type { GameApplication } from '../src/game/GameApplication';
import type { Samples } from '../src/ui/gallery/samples';
import '../tests/browser/PageSight';
import { findTextFaults } from './textFaults';

declare const game: GameApplication;

const samples = import.meta.glob<Samples>('../src/**/*.gallery.ts', { import: 'default' });

declare global {
  /** Runs in the page that `sheet.ts` photographs: shows this over the bare main screen. */
  var showForSheet: (what: string) => Promise<void>;
  /** What is wrong with the texts of the panel on top. */
  var readSheet: (language: string) => string[];
}

globalThis.showForSheet = async (what) => {
  const { guiManager } = game;
  for (const other of guiManager.getPanels().slice(1).reverse()) guiManager.closePanel(other);
  for (const load of Object.values(samples)) {
    const sample = (await load())[what];
    if (sample) return void sample(game);
  }
  const [, name, code] = /^((?:UI|[A-Z])\w+)?(.*)$/s.exec(what)!;
  const value = code && (await new Function('game', `return (${code})`)(game));
  if (name && name !== 'UIMain') await guiManager.pushPanel(name as 'UIMenu', value);
};

globalThis.readSheet = (language) => findTextFaults(game.guiManager.getPanels().at(-1)!.node, language);
