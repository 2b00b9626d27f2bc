import { rmSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';
import { liveSources } from './tools/liveSources';

/** Samples for people who make panels stay at home. */
const withoutGallery: Plugin = {
  name: 'without-gallery',
  apply: 'build',
  closeBundle: () => rmSync('dist/bundles/gallery', { recursive: true, force: true }),
};

export default defineConfig({
  // Bundles, fonts and settings, made by the generators.
  publicDir: 'src/generated/public',
  plugins: [liveSources(), withoutGallery],
  build: { target: 'es2022', chunkSizeWarningLimit: 4000 },
});
