import { Box, type BoxProps, handlers, withComponent } from './Box';
import type { LayoutElement } from './element';
import { type Color, colorOf, text as measures, type TextSize } from './theme';

export interface InputProps extends Omit<BoxProps, 'children' | 'color' | 'align'> {
  /** Key of the text that shows while nothing is written. */
  hint?: string;
  /** The same as it stands. */
  literalHint?: string;
  maxLength?: number;
  type?: 'text' | 'number' | 'password';
  multiline?: boolean;
  /** Of the text. */
  align?: 'left' | 'center' | 'right';
  fontSize?: TextSize;
  color?: Color;
  /** Methods of the view around it: at each change, at the enter key, and when the player is done. */
  onChange?: string;
  onReturn?: string;
  onEnd?: string;
}

/** A field to write in. */
export function Input({
  hint,
  literalHint,
  maxLength,
  type,
  multiline,
  align,
  fontSize = measures.body,
  color = 'text',
  onChange,
  onReturn,
  onEnd,
  ...props
}: InputProps): LayoutElement {
  const element = Box({
    image: 'ui_input',
    height: 72,
    ...props,
    add: { ...props.add, ...handlers({ textchanged: onChange, editingreturn: onReturn, editingended: onEnd }) },
  });
  withComponent(element, 'EditBox', {
    placeholder: hint ? { $text: hint } : literalHint,
    maxLength,
    inputType: type,
    multiline,
    align,
    fontSize,
    color: colorOf(color),
  });
  return hint ? withComponent(element, 'LocalizedLabelEx', { key: hint }) : element;
}
