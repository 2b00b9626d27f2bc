import { Box, type BoxProps, Column, Image, Mask, Outlined, Stack } from '../../ui/kit';
import { ClickableAvatar } from '../profile/pieces';

/** A face in a pin: a player's piece on the board, and wherever the hunt shows who is where. Its tip is its place. */
export const PlayerPin = ({ isMe = false, ...props }: BoxProps & { isMe?: boolean }) => (
  <Stack width={88} height={108} anchor={[0.5, 0]} {...props}>
    <Image image={isMe ? 'turntable_pinMe' : 'turntable_pin'} fill />
    <Mask shape="ellipse" size={62} y={12}>
      <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={66} x={0} y={0} />
    </Mask>
  </Stack>
);

/**
 * A member of a team: his face, which opens him, with his name below it. The code fills it with
 * `UIPlayerIcon.setIcon`, `UIPlayerIconEx.setData` and the label `name`.
 */
export const MemberFace = ({ label, size = 96, ...props }: BoxProps & { label?: string; size?: number }) => (
  <Column gap={4} width={size + 40} {...props}>
    <ClickableAvatar size={size} />
    {label && <Outlined name={label} sample={['风起长林..', 'Barley..']} size={22} width={size + 40} align="center" />}
  </Column>
);

/** The ground of the hunt's panels: the sea round the island. */
export const Sea = () => (
  <Box fill>
    <Image image="turntable_sea" width={980} height={1797} x={0} y={0} />
  </Box>
);
