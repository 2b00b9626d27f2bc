import { defineConfig } from 'vite';

/** For `npx vite preview`, which shows what `npm run build` has made. */
export default defineConfig(({ isPreview }) => {
  if (!isPreview) throw new Error('The client is built by "npm run build" and served by "npm start"');
  return { build: { outDir: 'dist/web' } };
});
