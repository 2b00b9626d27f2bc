import { EMFunctionType } from '../../app/EMFunctionType';
import { Button, type Children, type ElementProps, Image, Outlined, RedDot, Skeleton, Stack } from '../kit';

interface TileProps extends ElementProps {
  type: EMFunctionType;
  icon: string;
  /** More about the function, over the tile. */
  children?: Children;
}

/** The function's name: the text that also announces it. */
const Name = ({ type, ...props }: ElementProps & { type: EMFunctionType }) => (
  <Outlined text={`function_${EMFunctionType[type]}`} size={22} bottom={0} align="center" {...props} />
);

const Shine = ({ name }: { name: string }) => (
  <Stack name={name} view="UIMainFunctionOpenListener" size={92}>
    <Image name="light" image="ui_glow" size={200} color="#fff2a8" hidden />
  </Stack>
);

interface FunctionTileProps extends TileProps {
  /** A skeleton for the picture (`iconMoving`). */
  moving?: string;
  /** How far the name reaches beyond the tile on either side. */
  beyond?: number;
}

/** The way into a function (`UIMainFunctionBtn`): grey with a lock until the player has unlocked it. */
export function FunctionTile({ type, icon, moving, beyond = 6, children, ...props }: FunctionTileProps) {
  return (
    <Stack view="UIMainFunctionBtn" props={{ data: type }} width={100} height={116} {...props}>
      <Shine name="UIMainFunctionOpenListener" />
      <Button name="btn" fill>
        <Stack name="objNoOpen" image="ui_btn_tile" color="#e2d2b4" size={92} top={0}>
          <Image image={icon} gray size={60} opacity={140} />
          <Image image="ui_lock" width={26} height={30} right={10} top={10} />
        </Stack>
        <Stack name="objOpen" image="ui_btn_tile" size={92} top={0} hidden>
          {moving ? <Skeleton name="iconMoving" skeleton={moving} size={66} /> : <Image image={icon} size={66} />}
        </Stack>
        <Name type={type} left={-beyond} right={-beyond} />
        <RedDot name="objRed" top={-4} right={0} />
      </Button>
      {children}
    </Stack>
  );
}

/** The way into an activity or an offer (`UIMainFunctionActiveBtn`): there only while it runs. */
export function ActivityTile({ type, icon, ...props }: TileProps) {
  return (
    <Stack view="UIMainFunctionActiveBtn" props={{ data: type }} width={96} height={96} hidden {...props}>
      <Shine name="listener" />
      <Button name="btn" fill>
        <Image name="icon" image={icon} size={72} top={0} />
        <Name name="labName" type={type} left={-6} right={-6} />
        <RedDot name="objRed" top={-4} right={4} />
      </Button>
    </Stack>
  );
}
