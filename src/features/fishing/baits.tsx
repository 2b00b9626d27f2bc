import { Button, Image, Inset, Items, Outlined, Stack } from '../../ui/kit';

const bait = (
  <Stack view="UIFishBaitItem" width={136} height={136}>
    <Stack name="content" add={{ ContentSwitch: {} }} size={128}>
      <Image name="empty" image="ui_slot" size={120} />
      <Button name="normal" size={128} onClick="onBtnDetail" hidden>
        <Image name="imgQuality" sampleImage="icon_quality_02" fill />
        <Image name="imgIcon" sampleImage="fish_bait_2" size={92} />
        <Outlined name="labCnt" sample="x12" size={24} bottom={6} width={112} align="right" />
        <Image name="selectNode" image="ui_check" size={44} right={-4} top={-4} hidden />
        <Image name="banNode" image="ui_cross" size={56} hidden />
      </Button>
    </Stack>
  </Stack>
);

/** What a `BaitPanel` shows. */
export const BaitBox = () => (
  <Inset padding={16}>
    <Items name="baits" row={bait} direction="row" wrap gap={8} width={568} samples={8} />
  </Inset>
);
