import { Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { escapeRichText, Node, RichText, SpriteFrame } from './index';
import { readRichText } from './richTextMarkup';

const base = { fontSize: 20, bold: false, color: 'black', outlineColor: '#000000', outlineWidth: 0 };

/** The texts, each with what differs from the base style. */
function read(markup: string) {
  return readRichText(markup, base).map((run) => {
    if (!('text' in run)) return run;
    const marks = Object.entries(run.style).filter(([key, value]) => base[key as keyof typeof base] !== value);
    return marks.length > 0 ? [run.text, Object.fromEntries(marks)] : run.text;
  });
}

test.each([
  [
    '一<color=#f00>二<b>三</b></color>四',
    ['一', ['二', { color: '#f00' }], ['三', { color: '#f00', bold: true }], '四'],
  ],
  ['<size=32><color=#8A2C00>abc</c></size>!', [['abc', { fontSize: 32, color: '#8A2C00' }], '!']],
  ['<outline color=red width=3>a</outline>', [['a', { outlineColor: 'red', outlineWidth: 3 }]]],
  ['a<br/>b', ['a', '\n', 'b']],
  [
    "<img src='7' height=48 align=center offset=5,-3/>",
    [{ src: '7', height: 48, width: undefined, offsetX: 5, offsetY: -3 }],
  ],
  ['<offset=5>a', [{ gap: 5 }, 'a']],
  ['1 < 2, <3 and <name>', ['1 < 2, <3 and <name>']],
  ['a</color>b', ['a', 'b']],
])('%s', (markup, expected) => {
  expect(read(markup)).toEqual(expected);
});

test('what players write stands as they wrote it', () => {
  const text = `<color=red>&lt;img src='x'/></color> & <b>`;
  expect(read(`<b>${escapeRichText(text)}</b>`)).toEqual([[text, { bold: true }]]);
});

test('the node has the size of text and pictures', () => {
  const text = new Node().addComponent(RichText);
  const icon = new SpriteFrame('icon', new Texture({ source: new TextureSource({ width: 200, height: 100 }) }));
  text.fontSize = 20;
  text.pictures = { icon };
  text.string = "一二<img src='icon' height=50/>";
  expect([text.node.width, text.node.height]).toEqual([140, 50]);
  text.maxWidth = 110;
  expect([text.node.width, text.node.height]).toEqual([110, 75]);
});
