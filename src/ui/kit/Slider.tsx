/*
 * Lays out a minus button, a draggable-looking trough and a plus button in one row, whose
 * ProgressBar component points at the gold filling.
 */
import { type BoxProps, Image, Row, Stack } from './Box';
import { IconButton } from './buttons';
import { node } from './element';

const BAR_HEIGHT = 36;

/** A number to choose by dragging (`UIProgressBar`), for wide ranges; `length` is that of its bar. */
export function Slider({ view = 'UIProgressBar', length = 340, ...props }: BoxProps & { length?: number }) {
  // Kept in a constant because the same element is both placed in the stack and handed to
  // `node(bar)`. It leaves 4 free on each side: a `length` of 340 gives a filling 332 wide.
  const bar = (
    <Image name="bar" image="ui_bar_gold" anchor={[0, 0.5]} width={length - 8} height={BAR_HEIGHT - 8} left={4} />
  );
  // `add` comes after the spread, so components of the caller are merged in, not lost.
  return (
    <Row gap={8} view={view} {...props} add={{ ...props.add, ProgressBar: { bar: node(bar) } }}>
      <IconButton name="btnMinus" image="ui_minus" />
      <Stack name="touchNode" width={length} height={80} anchor={[0, 0.5]}>
        <Image image="ui_bar" width={length} height={BAR_HEIGHT} />
        {bar}
        <Image name="pointNode" image="ui_switch_knob" left={0} />
      </Stack>
      <IconButton name="btnAdd" image="ui_plus" />
    </Row>
  );
}
