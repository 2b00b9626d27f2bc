import { type BoxProps, handlers, Image, Stack, withComponent } from './Box';
import { type LayoutElement, node, type Place } from './element';
import { touch } from './theme';

export interface ToggleProps extends Omit<BoxProps, 'children'> {
  checked?: boolean;
  disabled?: boolean;
  /** Picture while it is off, and the one that lies over it while it is on. */
  off?: string;
  on?: string;
  /** Method of the view around it. */
  onToggle?: string;
}

/** A box to tick; `off="ui_radio" on="ui_radio_on"` makes it round. */
export function Toggle({ off = 'ui_checkbox', on = 'ui_checkbox_on', ...props }: ToggleProps): LayoutElement {
  const mark = Image({ image: on, name: 'checkMark', hidden: !props.checked });
  return toggle({ size: touch.smallest, ...props }, mark, [Image({ image: off })]);
}

/** On or off, for settings. */
export function Switch({ checked, disabled, onToggle, ...props }: Omit<ToggleProps, 'off' | 'on'>): LayoutElement {
  const knob = (place: Place) => Image({ image: 'ui_switch_knob', ...place });
  const mark = Image({ image: 'ui_switch_on', name: 'checkMark', hidden: !checked, children: knob({ right: 2 }) });
  return toggle({ checked, disabled, onToggle, width: 96, height: touch.smallest, ...props }, mark, [
    Image({ image: 'ui_switch', children: knob({ left: 2 }) }),
  ]);
}

function toggle(
  { checked, disabled, onToggle, ...props }: Omit<ToggleProps, 'off' | 'on'>,
  mark: LayoutElement,
  below: LayoutElement[],
) {
  const add = { ...props.add, ...handlers({ toggle: onToggle }) };
  return withComponent(Stack({ ...props, add, children: [below, mark] }), 'Toggle', {
    isChecked: checked || undefined,
    checkMark: node(mark),
    interactable: disabled ? false : undefined,
  });
}
