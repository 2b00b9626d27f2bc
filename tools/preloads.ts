import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { BundleIndex } from '../src/engine/bundleFormat';
import { ROOT } from './cache';

const PANEL = 'login';
/** Bundles that the login panel needs, and the documents in them that it waits for. */
const FIRST: Record<string, string[]> = {
  'resources-startSpine': [],
  'resources-firstScene': [],
  'resources-dynamic': ['config/data', 'configLang/ui'],
  'resources-atlas': [],
  [PANEL]: [],
};

/** Lets a browser fetch what the login panel needs while the first script is still on its way. */
export const preloads: Plugin = {
  name: 'preloads',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle = {} }) {
      const documents = Object.entries(FIRST).flatMap(([name, paths]) => filesOf(name, paths));
      const fonts = Object.keys(bundle).filter((file) => file.endsWith('.woff2'));
      const code = Object.values(bundle).flatMap((chunk) =>
        chunk.type === 'chunk' && chunk.name === PANEL ? [chunk.fileName, ...chunk.imports] : [],
      );
      return [
        ...documents.map((file) => link(file, { rel: 'preload', as: 'fetch' })),
        ...fonts.map((file) => link(file, { rel: 'preload', as: 'font' })),
        ...code.map((file) => link(file, { rel: 'modulepreload' })),
      ];
    },
  },
};

function filesOf(name: string, documents: string[]): string[] {
  const folder = `bundles/${name}`;
  const file = join(ROOT, 'src/generated/public', folder, 'index.json');
  const { prefabs, json }: BundleIndex = JSON.parse(readFileSync(file, 'utf8'));
  const files = ['index.json', ...(prefabs ? [prefabs] : []), ...documents.map((path) => json[path])];
  return files.map((one) => `${folder}/${one}`);
}

const link = (file: string, attrs: Record<string, string>): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { ...attrs, href: `/${file}`, crossorigin: true },
  injectTo: 'head',
});
