import type { LayoutElement } from '../../src/ui/kit/element';
import { inChinese } from './Texts';

/** Fills a layout as its code will: sample texts and templates of rows shown. Changes the given elements. */
export function showSamples(element: LayoutElement): LayoutElement {
  const { text } = element;
  for (const { kind, props } of element.components) {
    if (kind === 'Label' || kind === 'RichText') props.string ??= text?.sample && inChinese(text.sample);
  }
  if (element.samples) element.hidden = false;
  element.children.forEach(showSamples);
  return element;
}
