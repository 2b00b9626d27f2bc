import { existsSync, mkdirSync, openSync, readFileSync, readSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { CACHE } from '../cache';

const require = createRequire(import.meta.url);

/** Where each emoji lies in the set's file: it has 100 MB, too many to read for every build. */
type Places = Record<string, [offset: number, length: number]>;

let set: { file: number; places: Places } | undefined;

function openSet() {
  const path = require.resolve('@iconify-json/fluent-emoji/icons.json');
  const index = `${CACHE}/emoji-${emojiVersion()}.json`;
  if (!existsSync(index)) {
    mkdirSync(CACHE, { recursive: true });
    writeFileSync(index, JSON.stringify(findPlaces(readFileSync(path))));
  }
  return { file: openSync(path, 'r'), places: JSON.parse(readFileSync(index, 'utf8')) as Places };
}

function findPlaces(file: Buffer): Places {
  const { icons, aliases = {} } = JSON.parse(file.toString()) as {
    icons: Record<string, { body: string }>;
    aliases?: Record<string, { parent: string }>;
  };
  const places: Places = {};
  let from = 0;
  for (const [name, { body }] of Object.entries(icons)) {
    const text = Buffer.from(JSON.stringify(body));
    const offset = file.indexOf(text, from);
    if (offset < 0) throw new Error(`emoji ${name} not found in its file`);
    places[name] = [offset, text.length];
    from = offset + text.length;
  }
  for (const [name, { parent }] of Object.entries(aliases)) if (places[parent]) places[name] = places[parent];
  return places;
}

export function emojiVersion(): string {
  return (require('@iconify-json/fluent-emoji/package.json') as { version: string }).version;
}

export function emojiNames(): string[] {
  set ??= openSet();
  return Object.keys(set.places);
}

/** The SVG elements of an emoji, 32 × 32 units. */
export function emojiBody(name: string): string {
  set ??= openSet();
  const place = set.places[name];
  if (!place) throw new Error(`no emoji "${name}"${suggest(name, Object.keys(set.places))}`);
  const bytes = Buffer.alloc(place[1]);
  readSync(set.file, bytes, 0, place[1], place[0]);
  return JSON.parse(bytes.toString()) as string;
}

function suggest(name: string, all: string[]): string {
  const words = name.split('-');
  const near = all.filter((other) => words.some((word) => word.length > 2 && other.includes(word))).slice(0, 12);
  return near.length ? `; there are ${near.join(', ')}` : '';
}
