import {
  BlueButton,
  Card,
  Column,
  Dialog,
  Empty,
  GreenButton,
  Image,
  Label,
  type LayoutElement,
  List,
  prefab,
  Stack,
} from '../../../ui/kit';

const ROW = { width: 624, height: 116 };

const received = (
  <Card view="UIHelperTradeXinWuRecvLogItem" {...ROW}>
    <Image image="item_keepsake" size={76} />
    <Column grow gap={8} align="start">
      <Label name="lab1" sample="2026-01-05 12:00:00 收到 10 信物" size={26} width={490} align="left" />
      <Label name="lab2" sample="由 风起长林 赠送" size={26} color="title" bold width={490} align="left" />
    </Column>
  </Card>
);

const sent = (
  <Card view="UIHelperTradeXinWuSendLogItem" {...ROW} height={148} gap={12}>
    <Image image="keepsake_card" size={76} />
    <Column grow gap={4} align="start">
      <Label name="labTime" sample="2026-01-05 12:00:00" size={22} color="soft" width={350} align="left" />
      <Label name="lab1" sample={['送出 10 信物', 'Sent 10 × Keepsake']} size={26} width={350} align="left" />
      <Label name="lab2" text="UIHelperTradeXinWu_waits" size={26} color="title" bold width={350} align="left" />
    </Column>
    <Stack width={140} height={80}>
      <BlueButton small name="btnShare" text="UIHelperTradeXinWu_share" onClick="onBtnShareClick" />
      <GreenButton small name="btnTakeBack" text="UIHelperTradeXinWu_takeBack" onClick="onBtnTakeBackClick" hidden />
    </Stack>
  </Card>
);

const log = (view: string, title: string, none: string, row: LayoutElement) =>
  prefab(
    `prefabs/panels/${view}`,
    <Dialog view={view} title={title} height={900} align="stretch">
      <Stack grow>
        <Stack name="objHaveItems" fill>
          <List name="UIListView" row={row} fill />
        </Stack>
        <Empty name="objNullPanel" text={none} hidden />
      </Stack>
    </Dialog>,
  );

export default [
  log('UIHelperTradeXinWuRecvLog', 'UIHelperTradeXinWu_received', 'UIHelperTradeXinWu_noneReceived', received),
  log('UIHelperTradeXinWuSendLog', 'UIHelperTradeXinWu_sentOnes', 'UIHelperTradeXinWu_noneSent', sent),
];
