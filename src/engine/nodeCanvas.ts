// Import this first where the scene runs in Node: tests and tools measure text with the same letters as players see.
import './nodeNavigator';
import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';
import { WEIGHTS } from './fonts';

DOMAdapter.set({ ...DOMAdapter.get(), createCanvas: (width = 1, height = 1) => createCanvas(width, height) as any });

const { resolve } = createRequire(import.meta.url);
for (const weight of Object.values(WEIGHTS)) {
  GlobalFonts.registerFromPath(resolve(`@fontsource/nunito/files/nunito-latin-${weight}-normal.woff2`), 'Nunito');
}
