import { expect, test } from 'vitest';
import { isTextPiece, layoutText, type TextStyle, textWidth } from './textLayout';

const style: TextStyle = { fontSize: 20, bold: false, color: '#000000', outlineColor: '#000000', outlineWidth: 0 };

function lines(text: string, maxWidth: number) {
  const { pieces } = layoutText([{ text, style }], { maxWidth });
  return pieces.filter(isTextPiece).map((piece) => piece.text);
}

test.each([
  ['Chinese breaks anywhere', '一二三四五六七', 60, ['一二三', '四五六', '七']],
  ['a comma stays with its word', '一二三，四', 60, ['一二', '三，四']],
  ['an opening bracket goes with what it opens', '一二（三四）', 60, ['一二', '（三', '四）']],
  ['Latin words stay whole', '一二 hello', 70, ['一二', 'hello']],
  ['a word longer than a line is cut', 'aaaaaaaaaa', textWidth('aaaa', style), ['aaaa', 'aaaa', 'aa']],
  ['a character wider than the line still shows', '一二', 5, ['一', '二']],
  ['line breaks count', '一\n\n二', 0, ['一', '二']],
])('%s', (_what, text, maxWidth, expected) => {
  expect(lines(text, maxWidth)).toEqual(expected);
});

test('lines stand below each other, aligned within the longest', () => {
  const { width, height, pieces } = layoutText([{ text: '一二三\n一', style }], { lineHeight: 30, align: 'right' });
  expect([Math.round(width), height]).toEqual([60, 60]);
  expect(pieces.map((piece) => Math.round(piece.x))).toEqual([0, 40]);
  expect(pieces[1].y - pieces[0].y).toBeCloseTo(30);
});

test('a picture widens its line and makes it higher', () => {
  const picture = { width: 50, height: 48, offsetX: 0, offsetY: 0 };
  const { width, height, pieces } = layoutText([{ text: '一', style }, picture, { text: '二', style }], {});
  expect([Math.round(width), height]).toEqual([90, 48]);
  expect(pieces.map((piece) => Math.round(piece.x))).toEqual([0, 20, 70]);
});
