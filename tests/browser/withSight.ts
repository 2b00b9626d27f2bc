import type { Plugin } from 'vite';

/** Builds into the client what a test sees the scene with. */
export const withSight: Plugin = {
  name: 'with-sight',
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src: '/tests/browser/PageSight.ts' }, injectTo: 'body' }],
  },
};
