import { expect, test } from 'vitest';
import { GDChatTextMessageInfo } from '../generated/records';

test.each([
  ['as it was written', 'Über 12 你好 👨‍👩‍👧\n…', 'Über 12 你好 👨‍👩‍👧\n…'],
  ['with so many letters', `a${'👍'.repeat(200)}`, `a${'👍'.repeat(99)}`],
  ['with so many lines', `${'\r\n'.repeat(20)}.`, `${'\n'.repeat(9)}${' '.repeat(11)}.`],
  ['without signs that turn a sentence around', '\u202eAnn\u2069\u0007 took\t12', 'Ann took 12'],
])('what a stranger has written arrives %s', (_how, written, read) => {
  const info = new GDChatTextMessageInfo();
  info.content = written;
  info.__unmarshal(info.__marshal());
  expect(info.content).toBe(read);
});
