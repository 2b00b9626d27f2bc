import { Box, type BoxProps, Column, type ElementProps, Image, Row, Stack } from './Box';
import { Label, Outlined, type TextProps } from './Label';
import type { Color, TextSize } from './theme';

/** Something waits here. At the upper right corner of its parent unless placed; hidden until the code shows it. */
export function RedDot({ name = 'RedPoint', hidden = true, ...props }: ElementProps) {
  const place = { top: -6, right: -6 };
  return <Image image="ui_dot" name={name} hidden={hidden} {...place} {...props} />;
}

export type MarkColor = 'red' | 'green' | 'blue' | 'purple' | 'gold' | 'grey';

export interface MarkProps extends Omit<BoxProps, 'color'>, TextProps {
  color?: MarkColor;
  /** Name of its label. */
  label?: string;
  fontSize?: TextSize;
}

/** A pill with a few signs: a level, a count. */
export function Badge({ color = 'red', label, text, literal, sample, fontSize = 22, ...props }: MarkProps) {
  return (
    <Stack image={`ui_badge_${color}`} height={44} minWidth={56} padding={[0, 16]} {...props}>
      <Outlined name={label} text={text} literal={literal} sample={sample} size={fontSize} />
    </Stack>
  );
}

/** A flag that hangs at the left edge of a card, or `mirrored` at the right one: "new", a discount. */
export function Tag({
  color = 'red',
  label,
  text,
  literal,
  sample,
  fontSize = 22,
  mirrored,
  ...props
}: MarkProps & { mirrored?: boolean }) {
  const scale = mirrored ? ([-1, 1] as const) : undefined;
  return (
    <Stack image={`ui_tag_${color}`} height={40} minWidth={72} padding={[0, 24, 0, 12]} scale={scale} {...props}>
      <Outlined name={label} text={text} literal={literal} sample={sample} size={fontSize} scale={scale} />
    </Stack>
  );
}

/** Names what follows inside a page. */
export function Heading({ text, literal, sample, name, ...props }: BoxProps & TextProps) {
  return (
    <Row gap={12} self="stretch" {...props}>
      <Image image="ui_line" grow height={4} />
      <Label name={name} text={text} literal={literal} sample={sample} size={28} color="title" bold align="center" />
      <Image image="ui_line" grow height={4} />
    </Row>
  );
}

/** Colours of text on dark ground, where a dark clock would be lost. */
const LIGHT = new Set<Color>(['white', 'cream', 'gold', 'light']);

/** Time that is left: a clock and a label of the given name. */
export function Countdown({
  name,
  sample = '23:59:59',
  color = 'soft',
  fontSize = 24,
  ...props
}: Omit<BoxProps, 'color'> & TextProps & { color?: Color; fontSize?: TextSize }) {
  return (
    <Row gap={4} {...props}>
      <Image image={LIGHT.has(color) ? 'ui_clock_light' : 'ui_clock'} size={32} />
      <Label name={name} text={props.text} sample={sample} size={fontSize} color={color} bold />
    </Row>
  );
}

/** Says at the top of a page until when it is there: a label of the given name, on a band. */
export function CountdownBar({ name, sample = '活动结束倒计时：23:59:59', ...props }: BoxProps & TextProps) {
  return (
    <Row image="ui_band" height={56} self="center" padding={[0, 32, 0, 24]} gap={8} {...props}>
      <Image image="ui_clock_light" size={32} />
      <Outlined name={name} sample={sample} size={26} color="light" align="center" />
    </Row>
  );
}

/** How to close what lies above it. On a strip of its own it reads on whatever is behind. */
export const CloseHint = ({ name, text, sample, ...props }: BoxProps & TextProps) => (
  <Stack image="ui_toast" width={600} height={64} x={0} {...props}>
    <Outlined name={name} text={text} sample={sample} size={28} color="cream" width={500} align="center" />
  </Stack>
);

/** The same for screens that a tap anywhere closes. */
export const TapToClose = () => <CloseHint text="clickAnyPosClosedUI" bottom={48} />;

/** What stands where a list has no rows. */
export function Empty({
  text,
  literal,
  name,
  picture = 'ui_empty',
  ...props
}: BoxProps & TextProps & { /** What could be there. */ picture?: string }) {
  return (
    <Column name={name} gap={16} {...props}>
      <Image image={picture} />
      <Label text={text} literal={literal} size={26} color="soft" align="center" />
    </Column>
  );
}

/** A tan field that groups what belongs together. */
export function Inset(props: BoxProps) {
  return <Box image="ui_inset" padding={24} gap={12} {...props} />;
}

/** A light card: a row of a list. */
export function Card(props: BoxProps) {
  return <Row image="ui_card" padding={16} gap={16} {...props} />;
}
