import type { Plugin } from 'vite';

/** Builds a script of ours into the client's page, for a test or a tool that looks at it. */
export const withScript = (src: string): Plugin => ({
  name: 'with-script',
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src }, injectTo: 'body' }],
  },
});
