import type { Text } from '../../app/data';
import { bare, type ElementProps } from './Box';
import type { LayoutElement, TextSource } from './element';
import { type Color, colorOf, text as measures, type TextSize } from './theme';

export interface TextProps {
  /** Key of the text table. */
  text?: string;
  /** The text itself: digits, signs, what no language changes. */
  literal?: string;
  /**
   * What the code will write there, for instance: gives the label its width and shows in previews, and is not shipped.
   * Its English is that of the text that it comes from; else give both: `["[史诗的]头盔", "[Epic] Helmet"]`.
   */
  sample?: Text;
}

export interface LabelProps extends ElementProps, TextProps {
  size?: TextSize;
  color?: Color;
  /** Dark around light text; a colour for another one. */
  outline?: boolean | Color;
  bold?: boolean;
  /** Where the text stands in its room; as its row or column aligns when left out. */
  align?: 'left' | 'center' | 'right';
  /** Breaks lines; the height grows with them. */
  wrap?: boolean;
}

/**
 * A line of text. It keeps the width it has in the layout and shrinks a text that is too long for it;
 * with neither a width, a text nor a sample it takes the size of what the code writes.
 */
export function Label(props: LabelProps): LayoutElement {
  const { size = measures.body, color = 'text', wrap = false, bold = false } = props;
  const outline = props.outline ? colorOf(props.outline === true ? 'outline' : props.outline) : undefined;
  const outlineWidth = outline ? Math.max(measures.outlineLeast, Math.round(size * measures.outline)) : 0;
  const element = bare(props);
  element.text = textSource(props, size, bold, wrap);
  element.components.unshift({
    kind: 'Label',
    props: {
      string: props.literal,
      fontSize: size,
      color: colorOf(color),
      outlineColor: outline,
      outlineWidth: outlineWidth || undefined,
      align: props.align,
      bold: bold || undefined,
      overflow: wrap ? 'wrap' : undefined,
    },
  });
  if (props.text) element.components.push({ kind: 'LocalizedLabelEx', props: { key: props.text } });
  return element;
}

/** Light text with a dark outline: numbers on pictures, words on coloured ground. */
export function Outlined(props: LabelProps): LayoutElement {
  return Label({ color: 'white', outline: true, bold: true, ...props });
}

/** Text with colours, sizes and pictures in it. Give it a width: its lines break there. */
export function RichText(props: Omit<LabelProps, 'outline' | 'wrap' | 'bold'>): LayoutElement {
  const { size = measures.body, color = 'text' } = props;
  const element = bare(props);
  element.text = { ...textSource(props, size, false, true), rich: true };
  element.components.unshift({
    kind: 'RichText',
    props: {
      string: props.literal,
      fontSize: size,
      color: colorOf(color),
      align: props.align,
      maxWidth: ({ width }) => Math.round(width),
    },
  });
  if (props.text) element.components.push({ kind: 'LocalizedLabelEx', props: { key: props.text } });
  return element;
}

function textSource(props: TextProps, size: number, bold: boolean, wraps: boolean): TextSource {
  return {
    key: props.text,
    sample: props.sample ?? props.literal,
    size,
    bold,
    wraps,
    rich: false,
  };
}
