import { Box, type BoxProps, handlers, Stack, withComponent } from './Box';
import type { LayoutElement } from './element';

export interface ButtonProps extends BoxProps {
  /** Method of the view around it that a tap calls. */
  onClick?: string;
  /** Of that tap, in place of the usual click; an empty name: none. */
  sound?: string;
  disabled?: boolean;
  /** False keeps its colours while it is disabled. */
  grayWhenDisabled?: boolean;
}

/** Anything to tap. Its children lie over one another unless it has a direction. */
export function Button({ onClick, sound, disabled, grayWhenDisabled, ...props }: ButtonProps): LayoutElement {
  const add = { ...props.add, ...handlers({ click: onClick }, sound) };
  const element = props.direction ? Box({ align: 'center', ...props, add }) : Stack({ ...props, add });
  return withComponent(element, 'Button', { interactable: disabled ? false : undefined, grayWhenDisabled });
}
