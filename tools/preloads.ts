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

/** What it shows, by one picture of each page; less urgent than the code that shows it. */
const PICTURES: Record<string, string[]> = {
  'resources-startSpine': ['bg_login', 'logo'],
  'resources-firstScene': ['ui_btn_gold', 'ui_dialog'],
  'resources-atlas': ['ui_btn_gold'],
};

/** Lets a browser fetch what the login panel needs while the first script is still on its way. */
export const preloads: Plugin = {
  name: 'preloads',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle = {} }) {
      const documents = Object.entries(FIRST).flatMap(([name, paths]) => filesOf(name, paths));
      const pictures = Object.entries(PICTURES).flatMap(([name, frames]) => pagesOf(name, frames));
      const fonts = Object.keys(bundle).filter((file) => file.endsWith('.woff2'));
      const code = Object.values(bundle).flatMap((chunk) =>
        chunk.type === 'chunk' && chunk.name === PANEL ? [chunk.fileName, ...chunk.imports] : [],
      );
      return [
        ...documents.map((file) => link(file, { rel: 'preload', as: 'fetch' })),
        ...fonts.map((file) => link(file, { rel: 'preload', as: 'font' })),
        ...code.map((file) => link(file, { rel: 'modulepreload' })),
        ...pictures.map((file) => link(file, { rel: 'preload', as: 'fetch', fetchpriority: 'low' })),
      ];
    },
  },
};

const folderOf = (bundle: string) => `bundles/${bundle}`;

function indexOf(bundle: string): BundleIndex {
  return JSON.parse(readFileSync(join(ROOT, 'src/generated/public', folderOf(bundle), 'index.json'), 'utf8'));
}

function filesOf(bundle: string, documents: string[]): string[] {
  const { prefabs, json } = indexOf(bundle);
  const files = ['index.json', ...(prefabs ? [prefabs] : []), ...documents.map((path) => json[path])];
  return files.map((file) => `${folderOf(bundle)}/${file}`);
}

function pagesOf(bundle: string, frames: string[]): string[] {
  const index = indexOf(bundle);
  return frames.map((frame) => {
    const { page } = index.frames[`altas/${frame}/spriteFrame`];
    return `${folderOf(bundle)}/${index.pages[page].file}`;
  });
}

const link = (file: string, attrs: Record<string, string>): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { ...attrs, href: `/${file}`, crossorigin: true },
  injectTo: 'head',
});
