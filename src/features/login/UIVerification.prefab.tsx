import { Box, Button, Column, Countdown, Dialog, Image, Label, Mask, Outlined, prefab, Stack } from '../../ui/kit';

const PICTURE = 290;

export default prefab(
  'prefabs/panels/UIVerification',
  <Dialog view="UIVerification" title="UIVerification_title" close={false} width={620} gap={24}>
    <Label text="UIVerification_task" size={28} width={540} wrap align="center" />
    <Stack image="ui_btn_round" size={PICTURE + 40}>
      <Mask shape="ellipse" size={PICTURE}>
        <Image name="iconSprite1" size={PICTURE} />
      </Mask>
      <Mask shape="ellipse" size={PICTURE * 0.55}>
        <Image name="iconSprite2" size={PICTURE} x={0} y={0} />
      </Mask>
      <Image name="noImg" image="ui_cross" size={120} hidden />
      <Image name="yesImg" image="ui_check" size={120} hidden />
    </Stack>
    <Countdown name="labNeedTime" sample="00:48" />
    <Stack image="ui_bar" width={380} height={48}>
      <Button name="kuaiNode" size={96} x={-135}>
        <Image image="ui_btn_round" size={88}>
          <Image image="ui_chevron_right" size={40} />
        </Image>
      </Button>
    </Stack>
    <Label name="labAward" sample="每日前5次验证可获得奖励（0/5）" size={24} color="soft" />
    <Box name="box_mask" image="ui_round" color="shade" opacity={235} fill={12} blocks hidden>
      <Column grow justify="center">
        <Outlined name="labMask" sample="00:48后可重试" size={34} />
      </Column>
    </Box>
  </Dialog>,
);
