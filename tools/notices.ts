import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Plugin, Rolldown } from 'vite';

/** Lies beside the game. Mini-game hosts take texts of this kind. */
export const NOTICES = 'licenses.txt';

const readLicence = (file: string) => readFileSync(createRequire(import.meta.url).resolve(file), 'utf8').trim();

/** Of type and pictures: Vite looks at scripts alone. CREDITS.md says what each is used for. */
const ART = `
## Nunito (OFL-1.1)

${readLicence('@fontsource/nunito/LICENSE')}

## Noto Sans CJK (OFL-1.1)

Copyright 2014-2021 Adobe (http://www.adobe.com/), with Reserved Font Name 'Source'. Its licence is the same as Nunito's.

## Fluent Emoji (MIT)

Copyright (c) Microsoft Corporation.

Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.
`;

/** The licences of all that a build contains travel with it. */
export const withNotices: Plugin = {
  name: 'with-notices',
  apply: 'build',
  config: () => ({ build: { license: { fileName: NOTICES } } }),
  generateBundle: {
    order: 'post',
    handler(_, files) {
      (files[NOTICES] as Rolldown.OutputAsset).source += ART;
    },
  },
};
