import { Button, Column, Image, Items, Label, Outlined, RedDot, Row, Stack } from '../../../ui/kit';

/** A friend's face in its frame, with his level. */
export const FriendFace = ({ size = 96 }: { size?: number }) => (
  <Stack size={size}>
    <Image image="ui_head_frame" fill />
    <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={size - 18} />
    <Stack image="ui_badge_purple" height={40} minWidth={56} padding={[0, 8]} bottom={-10}>
      <Outlined name="labPlayerLevel" sample="Lv.38" size={22} />
    </Stack>
  </Stack>
);

const FACE = 84;

const friend = (
  <Stack view="UITradeHelpPlayerItem" size={FACE}>
    <Stack name="objHavePlayer" fill>
      <FriendFace size={FACE} />
    </Stack>
    <Stack name="objNoHavePlayer" image="ui_slot" fill hidden>
      <Image image="ui_plus" size={44} />
    </Stack>
  </Stack>
);

/** Who helps in the next rounds; a tap leads to all friends (`UITradeHelpPlayerItems`). */
export const HelperStrip = ({ name, width }: { name: string; width: number }) => (
  <Button name={name} view="UITradeHelpPlayerItems" image="trade_crate" width={width} height={116} onClick="onBtnClick">
    <Row fill={[12, 24]} gap={16}>
      <Column grow gap={4} align="start">
        <Label text="UITradeHelp_title" size={30} color="title" bold align="left" />
        <Label text="UITradeHelp_strip" size={22} color="soft" align="left" />
      </Column>
      <Items name="UIItemsEx" row={friend} direction="row" gap={16} width={2 * FACE + 16} height={FACE} samples={2} />
      <Image image="ui_chevron_right" size={32} />
    </Row>
    <RedDot name="btnRed" />
  </Button>
);
