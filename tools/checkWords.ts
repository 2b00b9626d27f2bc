// Finds misspelt words in code, comments and docs. Misspelt names that are agreed with others stand in docs/words.md, names
// and words of all other kinds in tools/words.txt.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import english from 'an-array-of-english-words' with { type: 'json' };

const FOLDERS = ['src', 'server', 'tools', 'docs'];
const READ = /(?<!\.test)\.(tsx?|md)$/;
const GENERATED = join('src', 'generated');
/** Colours, escapes, addresses and codes. */
const NO_WORDS =
  /#[\da-f]{3,8}\b|'[\da-f]{6}'|0x[\da-f]+|\\(?:b|n|r|t|u\w{4}|x\w\w)|https?:\S+|n['’]t\b|'[\w+/=]{40,}'/gi;
/** Shorter ones are as often abbreviations. */
const SHORTEST = 4;

const wordsIn = (text: string) =>
  (text.replace(NO_WORDS, ' ').match(/[A-Z]+(?![a-z])|[A-Z]?[a-z]+/g) ?? []).map((word) => word.toLowerCase());

const agreed = ['docs/words.md', 'tools/words.txt'].map((file) => readFileSync(file, 'utf8')).join();
// `BuShu` stands for "bushu" too.
const joined = agreed.match(/[A-Za-z]+/g)!.map((word) => word.toLowerCase());
const known = new Set([...english, ...wordsIn(agreed), ...joined]);

const files = FOLDERS.flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
);
const unknown = new Map<string, string>();
for (const file of ['README.md', ...files]) {
  if (!READ.test(file) || file.startsWith(GENERATED)) continue;
  for (const word of wordsIn(readFileSync(file, 'utf8'))) {
    if (word.length >= SHORTEST && !known.has(word)) unknown.set(word, file);
  }
}

for (const [word, file] of unknown) console.error(`${file}: “${word}”`);
if (unknown.size > 0) {
  console.error('Misspelt? If not: docs/words.md has what is agreed with others, tools/words.txt all other names.');
  process.exit(1);
}
