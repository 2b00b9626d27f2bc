import { type BoxProps, Row, Stack } from './Box';
import { Button, type ButtonProps } from './Button';
import { Label, Outlined, type TextProps } from './Label';
import { RedDot } from './marks';

/** The trough that tabs lie in, side by side. */
export function Tabs(props: BoxProps) {
  return <Row image="ui_tab_bar" height={76} padding={[0, 8]} gap={8} self="stretch" {...props} />;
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
