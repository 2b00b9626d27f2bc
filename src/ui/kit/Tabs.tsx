import { type BoxProps, Image, Row, Stack } from './Box';
import { Button, type ButtonProps } from './Button';
import { Label, Outlined, type TextProps } from './Label';
import { RedDot } from './marks';

/** The trough that tabs lie in, side by side. */
export function Tabs(props: BoxProps) {
  return <Row image="ui_tab_bar" height={76} padding={[0, 8]} gap={8} self="stretch" {...props} />;
}

export interface PageTabProps extends Omit<ButtonProps, 'children'>, TextProps {
  icon: string;
  /** For previews and first looks. */
  chosen?: boolean;
  /** Name of its red dot. */
  dot?: string;
}

/** One of the pages of a `Page`, for its `tabs`: a tab with a picture that hangs at the page's lower edge. */
export function PageTab({ icon, text, literal, sample, chosen, dot, view = 'UITabEx', ...props }: PageTabProps) {
  const look = (isOn: boolean) => (
    <Stack name={isOn ? 'objPress' : 'objCommom'} fill hidden={isOn !== !!chosen}>
      <Image image={isOn ? 'ui_tab_on' : 'ui_tab'} fill scale={[1, -1]} />
      <Image image={icon} size={isOn ? 64 : 56} top={isOn ? -6 : 2} />
      <Outlined {...{ text, literal, sample }} size={24} bottom={14} left={8} right={8} align="center" />
    </Stack>
  );
  return (
    <Button height={104} grow view={view} {...props}>
      {look(false)}
      {look(true)}
      {dot && <RedDot name={dot} top={0} right={0} />}
    </Button>
  );
}

/**
 * One of several pages: `objCommom` is its usual look, `objPress` the chosen one (`UITabEx`, or `view` for another class).
 * `chosen` is for previews and first looks.
 */
export function Tab({
  text,
  literal,
  sample,
  chosen,
  dot,
  view = 'UITabEx',
  ...props
}: Omit<ButtonProps, 'children'> & TextProps & { chosen?: boolean /** Name of its red dot. */; dot?: string }) {
  const caption = { text, literal, sample, size: 28 } as const;
  return (
    <Button height={80} grow view={view} {...props}>
      <Stack name="objCommom" fill={[4, 0]} hidden={chosen} image="ui_tab_pill">
        <Label {...caption} color="soft" bold align="center" />
      </Stack>
      <Stack name="objPress" fill={[4, 0]} hidden={!chosen} image="ui_tab_pill_on">
        <Outlined {...caption} outline="outlineGold" />
      </Stack>
      {dot && <RedDot name={dot} top={2} right={2} />}
    </Button>
  );
}
