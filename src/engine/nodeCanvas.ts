// Import this first where the scene runs in Node: tests and tools measure text with the same letters as players see.
import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { WEIGHTS } from './fonts';

// The renderer looks at it while it loads.
(globalThis as any).navigator ??= { userAgent: 'node', platform: 'node' };

const { DOMAdapter } = await import('pixi.js');
DOMAdapter.set({ ...DOMAdapter.get(), createCanvas: (width = 1, height = 1) => createCanvas(width, height) as any });

const { resolve } = createRequire(import.meta.url);
for (const weight of Object.values(WEIGHTS)) {
  GlobalFonts.registerFromPath(resolve(`@fontsource/nunito/files/nunito-latin-${weight}-normal.woff2`), 'Nunito');
}
