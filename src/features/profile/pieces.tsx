import {
  Avatar,
  type BoxProps,
  Button,
  type Children,
  type ElementProps,
  Image,
  Label,
  Mask,
  Row,
  Stack,
} from '../../ui/kit';
import { Figure } from './figure';

/** Height of the meadow for its width, and where its path lies, from the middle upwards. */
const MEADOW = 1650 / 900;
const PATH = 0.06;

interface StageProps extends Omit<ElementProps, 'scale'> {
  width: number;
  height: number;
  /** Name of the figure. */
  figure: string;
  /** How wide the whole meadow is; less shows more of it. */
  meadow?: number;
  /** Of the figure. */
  scale?: number;
  children?: Children;
}

/** A player on his meadow (`PlayerIcon`). */
export function PlayerStage({ width, height, figure, meadow = width, scale = 1.5, children, ...props }: StageProps) {
  return (
    <Stack image="ui_slot" width={width} height={height} {...props}>
      <Mask shape="rounded" radius={18} width={width - 12} height={height - 12} x={0} y={0}>
        <Image image="bg_main" width={meadow} height={meadow * MEADOW} x={0} y={-meadow * MEADOW * PATH} />
      </Mask>
      <Image image="ui_shadow" width={110 * scale} height={32 * scale} bottom={14} />
      <Figure name={figure} size={2} scale={scale} bottom={14 + 15 * scale} />
      {children}
    </Stack>
  );
}

/** A face that opens its player (`UIPlayerIconWitchKuang`): `updateItem(game, userInfo)`. */
export function FramedAvatar({ size = 112, ...props }: BoxProps & { size?: number }) {
  return (
    <Stack view="UIPlayerIconWitchKuang" size={size} {...props}>
      <Button name="UIPlayerIconEx" fill add={{ UIPlayerIconEx: {} }}>
        <Image name="kuang_other" image="icon_quality_01" fill />
        <Image name="kuang_me" image="ui_head_frame" fill hidden />
        <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={size - 20} />
      </Button>
    </Stack>
  );
}

/** A face whose row calls `setData(game, userInfo)` on its `UIPlayerIconEx` and `setIcon` on its `UIPlayerIcon`. */
export function ClickableAvatar(props: Parameters<typeof Avatar>[0]) {
  return <Avatar name="UIPlayerIconEx" face="UIPlayerIcon" {...props} add={{ ...props.add, UIPlayerIconEx: {} }} />;
}

/** How long nobody can attack the player (`UIPlayerProtectEndAt`): `updateItem(game, null)`. */
export function ProtectionTime(props: BoxProps) {
  return (
    <Row view="UIPlayerProtectEndAt" width={140} height={40} {...props}>
      <Row name="objDunCd" gap={4} hidden>
        <Image image="slot_12" size={32} />
        <Label name="labDunCd" sample="62:05" size={24} color="good" bold />
      </Row>
    </Row>
  );
}
