import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { BundleIndex } from '../src/engine/bundleFormat';
import { FIRST_BUNDLES } from '../src/game/firstBundles';
import { ROOT } from './cache';
import { indexName } from './release';

const PANEL = 'login';
/** Bundles that the login panel needs, and the large documents in them, which come once the script is here. */
const FIRST: Record<string, string[]> = {
  ...Object.fromEntries(FIRST_BUNDLES.map((name) => [name, []])),
  // Where players choose a language, the page doesn't know yet which texts it will need.
  'resources-dynamic': process.env.VITE_LANGUAGES === 'on' ? ['config/data'] : ['config/data', 'configLang/ui'],
  'resources-atlas': [],
  [PANEL]: [],
};

const [SCENE] = FIRST_BUNDLES;
/** What the first scene shows, by one picture of each page: on a slow line players look at it for long. */
const SCENERY = ['bg_login', 'logo_mirvo'];
const WAITING = 'spine/loading';
/** The same of what shows next. They come with the large documents; see `fetchLarge`. */
const PICTURES: Record<string, string[]> = {
  'resources-firstScene': ['ui_btn_gold'],
  'resources-atlas': ['ui_btn_gold'],
};

/** Lets a browser fetch what the login panel needs while the first script is still on its way. */
export const preloads: Plugin = {
  name: 'preloads',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle = {} }) {
      const layouts = Object.keys(FIRST).flatMap(layoutsOf);
      const scenery = [...pagesOf(SCENE, SCENERY), `${folderOf(SCENE)}/${indexOf(SCENE).skeletons[WAITING]}`];
      const documents = Object.entries(FIRST).flatMap(([name, paths]) => documentsOf(name, paths));
      const pictures = Object.entries(PICTURES).flatMap(([name, frames]) => pagesOf(name, frames));
      const fonts = Object.keys(bundle).filter((file) => file.endsWith('.woff2'));
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      const panel = chunks.find(({ name }) => name === PANEL)!;
      // The first script has a tag of its own, and the rest of the code comes after it.
      const large = chunks.filter((chunk) => chunk.isEntry || chunk.isDynamicEntry).map(({ fileName }) => fileName);
      const code = [panel.fileName, ...panel.imports.filter((file) => !large.includes(file))];
      return [
        ...[...layouts, ...scenery].map((file) => link(file, { rel: 'preload', as: 'fetch' })),
        ...fonts.map((file) => link(file, { rel: 'preload', as: 'font' })),
        ...code.map((file) => link(file, { rel: 'modulepreload' })),
        link(chunks.find(({ name }) => name === 'scripts')!.fileName, { rel: 'later', as: 'script' }),
        ...[...documents, ...pictures].map((file) => link(file, { rel: 'later', as: 'fetch' })),
      ];
    },
  },
};

const folderOf = (bundle: string) => `bundles/${bundle}`;

function indexOf(bundle: string): BundleIndex {
  return JSON.parse(readFileSync(join(ROOT, 'src/generated/public', folderOf(bundle), 'index.json'), 'utf8'));
}

function layoutsOf(bundle: string): string[] {
  const { prefabs } = indexOf(bundle);
  return [indexName(), ...(prefabs ? [prefabs] : [])].map((file) => `${folderOf(bundle)}/${file}`);
}

function documentsOf(bundle: string, paths: string[]): string[] {
  const { json } = indexOf(bundle);
  return paths.map((path) => `${folderOf(bundle)}/${json[path]}`);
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
