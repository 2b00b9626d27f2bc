/*
 * Builds a row of buttons around a number field, with a view class that callers can replace.
 */
import { type BoxProps, Row } from './Box';
import { IconButton } from './buttons';
import { Input } from './Input';

/** A number to choose (`UIEditBox`): `btnSub`, `input`, `btnAdd`, `btnMax`. */
export function Stepper({ view = 'UIEditBox', ...props }: BoxProps) {
  // `onInputValue` is a method of the row's view, so an empty `view` passes an empty handler name
  // instead.
  return (
    <Row gap={8} view={view} {...props}>
      <IconButton name="btnSub" image="ui_minus" />
      <Input name="input" type="number" width={140} align="center" fontSize={32} onEnd={view && 'onInputValue'} />
      <IconButton name="btnAdd" image="ui_plus" />
      <IconButton name="btnMax" image="ui_max" />
    </Row>
  );
}
