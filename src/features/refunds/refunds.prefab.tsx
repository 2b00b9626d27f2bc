import {
  Card,
  Column,
  Dialog,
  GreenButton,
  IconButton,
  Image,
  Items,
  Label,
  prefab,
  RichText,
  Row,
  Stack,
} from '../../ui/kit';

const Time = ({ text, name }: { text: string; name: string }) => (
  <Row gap={8}>
    <Label text={text} size={22} color="soft" width={104} align="left" />
    <Label name={name} sample="2026-01-05 12:00:00" size={22} />
  </Row>
);

const order = (
  <Card view="UINoticeRefundItem" width={610} height={152}>
    <Column grow gap={4} align="stretch">
      <Label name="lab_name" sample="冒险补给" size={28} color="title" bold align="left" />
      <Time text="UINoticeRefund_paidAt" name="lab_timeChongZhi" />
      <Time text="UINoticeRefund_refundAt" name="lab_timeTuiKuan" />
    </Column>
    <GreenButton small name="btn" label="btn_lab" sample="128元" width={160} onClick="onBtnClick" />
  </Card>
);

export default prefab(
  'prefabs/panels/UINoticeRefund',
  <Dialog view="UINoticeRefund" title="UINoticeRefund_title" height={900} align="stretch">
    <Label text="UINoticeRefund_desc" size={26} wrap align="center" />
    <Stack grow>
      <Column name="node_content" fill gap={12} align="stretch">
        <Items name="UIItemsEx" row={order} gap={12} grow scrolls samples={3} />
        <Row justify="center" gap={24}>
          <IconButton name="btn_left" image="ui_arrow_left" onClick="onBtnLeftClick" />
          <Label name="lab_page" sample="3/5" size={28} bold width={80} align="center" />
          <IconButton name="btn_right" image="ui_arrow_right" onClick="onBtnRightClick" />
        </Row>
        <RichText name="lab_totalFee" sample="需要补缴金额 128元" size={30} width={600} align="center" />
      </Column>
      <Column name="node_loading" fill justify="center" gap={16} hidden>
        <Image image="ui_clock" size={80} />
        <Label text="UINoticeRefund_loading" size={28} color="soft" />
      </Column>
    </Stack>
  </Dialog>,
);
