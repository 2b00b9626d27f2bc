import { type BoxProps, handlers, Image, Row, Stack, withComponent } from './Box';
import { type LayoutElement, node, type Place } from './element';
import { touch } from './theme';

export interface ToggleProps extends BoxProps {
  checked?: boolean;
  disabled?: boolean;
  /** Picture while it is off, and the one that lies over it while it is on. */
  off?: string;
  on?: string;
  /** Method of the view around it. */
  onToggle?: string;
}

/**
 * A box to tick; `off="ui_radio" on="ui_radio_on"` makes it round. With children, such as its words, it is a row that ends
 * with the box, and a tap anywhere on it ticks.
 */
export function Toggle({ off = 'ui_checkbox', on = 'ui_checkbox_on', children, ...props }: ToggleProps): LayoutElement {
  const mark = Image({ image: on, name: 'checkMark', hidden: !props.checked });
  const box = [Image({ image: off }), mark];
  if (!children) return toggle({ size: touch.smallest, ...props }, mark, box);
  return toggle(props, mark, [children, Stack({ size: touch.smallest, children: box })], Row);
}

/** On or off, for settings. */
export function Switch({
  checked,
  disabled,
  onToggle,
  ...props
}: Omit<ToggleProps, 'off' | 'on' | 'children'>): LayoutElement {
  const knob = (place: Place) => Image({ image: 'ui_switch_knob', ...place });
  const mark = Image({ image: 'ui_switch_on', name: 'checkMark', hidden: !checked, children: knob({ right: 2 }) });
  return toggle({ checked, disabled, onToggle, width: 96, height: touch.smallest, ...props }, mark, [
    Image({ image: 'ui_switch', children: knob({ left: 2 }) }),
    mark,
  ]);
}

function toggle(
  { checked, disabled, onToggle, ...props }: Omit<ToggleProps, 'off' | 'on'>,
  mark: LayoutElement,
  children: BoxProps['children'],
  lay = Stack,
) {
  const add = { ...props.add, ...handlers({ toggle: onToggle }) };
  return withComponent(lay({ ...props, add, children }), 'Toggle', {
    isChecked: checked || undefined,
    checkMark: node(mark),
    interactable: disabled ? false : undefined,
  });
}
