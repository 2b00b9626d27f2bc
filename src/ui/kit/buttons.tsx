import { Image } from './Box';
import { Button, type ButtonProps } from './Button';
import { Outlined, type TextProps } from './Label';
import { RedDot } from './marks';
import { type Color, text as measures, type TextSize, touch } from './theme';

export type ButtonColor = 'gold' | 'green' | 'blue' | 'red' | 'grey';

export interface TextButtonProps extends Omit<ButtonProps, 'color'>, TextProps {
  /** For rows and cards. */
  small?: boolean;
  /** Name of its label, where the code changes the text. */
  label?: string;
  /** A picture before the text. */
  icon?: string;
  fontSize?: TextSize;
}

const OUTLINES: Record<ButtonColor, Color> = {
  gold: 'outlineGold',
  green: 'outlineGreen',
  blue: 'outlineBlue',
  red: 'outlineRed',
  grey: 'outlineGrey',
};

function textButton(
  color: ButtonColor,
  { small, label, icon, fontSize, text, literal, sample, ...props }: TextButtonProps,
) {
  const size = fontSize ?? (small ? 28 : measures.button);
  const caption = (
    <Outlined name={label} text={text} literal={literal} sample={sample} size={size} outline={OUTLINES[color]} />
  );
  return (
    <Button
      image={`ui_btn_${small ? 'small_' : ''}${color}`}
      width={small ? 140 : 240}
      height={small ? 64 : 92}
      padding={[0, small ? 12 : 24, 8, small ? 12 : 24]}
      {...props}
      {...(icon && { direction: 'row' as const, gap: 8 as const, justify: 'center' as const })}
    >
      {icon && <Image image={icon} size={small ? 36 : 48} />}
      {caption}
      {props.children}
    </Button>
  );
}

/** The one thing to do on this screen. */
export const PrimaryButton = (props: TextButtonProps) => textButton('gold', props);
/** Goes on, takes, agrees. */
export const GreenButton = (props: TextButtonProps) => textButton('green', props);
/** Everything else that one can do. */
export const BlueButton = (props: TextButtonProps) => textButton('blue', props);
/** Takes something away. */
export const RedButton = (props: TextButtonProps) => textButton('red', props);
/** Steps back, cancels. */
export const GreyButton = (props: TextButtonProps) => textButton('grey', props);

/** A sign to tap, such as `ui_help`: the picture keeps its size, the finger gets more room. */
export function IconButton({ image, size, children, ...props }: ButtonProps & { image: string }) {
  return (
    <Button width={touch.smallest} height={touch.smallest} {...props}>
      <Image image={image} size={size} />
      {children}
    </Button>
  );
}

/** A tile with a picture and a name below it: the way into a feature. */
export function TileButton({
  icon,
  text,
  literal,
  sample,
  label,
  dot,
  ...props
}: ButtonProps & TextProps & { icon: string; label?: string /** Name of its red dot. */; dot?: string }) {
  return (
    <Button direction="column" width={104} {...props}>
      <Image image="ui_btn_tile" size={92}>
        <Image image={icon} size={64} />
        {dot && <RedDot name={dot} />}
      </Image>
      <Outlined name={label} text={text} literal={literal} sample={sample} size={24} margin={[-14, -8, 0, -8]} />
    </Button>
  );
}

/** The red cross. It closes the panel by itself. */
export function CloseButton({ name = 'btnClosed', ...props }: ButtonProps) {
  return <IconButton onClick="onBtnClosedClick" {...props} name={name} image="ui_close" />;
}
