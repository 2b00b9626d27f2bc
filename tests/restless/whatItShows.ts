import { Button, Label, type Node, RichText, Sprite } from '../../src/engine';

/** What changes by itself from one moment to the next. */
const CLOCK = /\d+:\d\d|\d ?[smh秒分时]/;

/** All that a part of the screen tells, a line for each text, picture and button. */
export function whatItShows(node: Node, place = ''): string[] {
  if (!node.active || node.opacity === 0) return [];
  const here = `${place}/${node.name || '?'}`;
  const told = describe(node);
  return [
    ...(told ? [`${here} ${told}`] : []),
    ...node.children.flatMap((child, index) => whatItShows(child, `${here}.${index}`)),
  ];
}

function describe(node: Node) {
  const text = node.getComponent(Label)?.string ?? node.getComponent(RichText)?.text;
  if (text) return CLOCK.test(text) ? '' : `reads "${text}"`;
  const sprite = node.getComponent(Sprite);
  if (sprite) return `shows ${sprite.frame?.name ?? sprite.image ?? 'nothing'}`;
  const button = node.getComponent(Button);
  return button && `can${button.interactable ? '' : "'t"} be pressed`;
}
