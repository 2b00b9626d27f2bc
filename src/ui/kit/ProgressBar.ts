import { type BoxProps, Image, Stack, withComponent } from './Box';
import { type LayoutElement, node } from './element';
import { Outlined, type TextProps } from './Label';
import type { TextSize } from './theme';

export type BarColor = 'green' | 'gold' | 'blue' | 'red' | 'purple';

export interface ProgressBarProps extends Omit<BoxProps, 'children' | 'color'> {
  /** 0 to 1. */
  progress?: number;
  color?: BarColor;
  /** A narrow one, without text. */
  thin?: boolean;
  /** Shows a label of this name on the bar, such as "17/20". */
  label?: string;
  /** What may stand there, for previews. */
  sample?: string;
  labelSize?: TextSize;
  /** Name of its filling, where the code changes its colour. */
  bar?: string;
}

/** How far something is: a trough, its filling, and a text on it where `label` names one. */
export function ProgressBar({
  progress = 0,
  color = 'green',
  thin,
  label,
  sample,
  labelSize = 24,
  bar: filling = 'bar',
  ...props
}: ProgressBarProps): LayoutElement {
  const prefix = thin ? 'ui_bar_thin' : 'ui_bar';
  const bar = Image({ image: `${prefix}_${color}`, name: filling, anchor: [0, 0.5], fill: thin ? 0 : 4 });
  const text: TextProps = { sample };
  const element = Stack({
    image: prefix,
    height: thin ? 16 : 36,
    self: props.width === undefined ? 'stretch' : undefined,
    ...props,
    children: [
      bar,
      label !== undefined && Outlined({ name: label, size: labelSize, align: 'center', fill: true, ...text }),
    ],
  });
  return withComponent(element, 'ProgressBar', { progress, bar: node(bar), mode: 'width' });
}
