import { expect, test } from 'vitest';
import { type TextPicture, textAtlas } from './TextAtlas';

const style = { bold: false, color: '#ffffff', outlineColor: '#000000', outlineWidth: 2 };

function take(text: string, fontSize: number) {
  return textAtlas.take({ text, x: 0, y: 0, width: text.length * fontSize, style: { ...style, fontSize } }, 1);
}

function overlap(a: TextPicture, b: TextPicture) {
  if (a.page !== b.page) return false;
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}

test('equal texts share a picture', () => {
  const first = take('领取', 24);
  expect(take('领取', 24)).toBe(first);
  expect(take('领取', 26)).not.toBe(first);
});

test('texts come and go for long without ever covering one that is shown', () => {
  const shown: TextPicture[] = [];
  const pages = new Set<object>();
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  for (let step = 0; step < 8000; step++) {
    const picture = take(String(step).repeat(1 + random(4)), 20 + random(12) * 2);
    expect(shown.some((other) => other !== picture && overlap(other, picture))).toBe(false);
    shown.push(picture);
    pages.add(picture.page);
    if (shown.length > 150) textAtlas.release(shown.splice(random(shown.length), 1)[0]);
  }
  expect(pages.size).toBeLessThanOrEqual(3);
});
