import {
  BlueButton,
  type BoxProps,
  Column,
  Image,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  Row,
  Skeleton,
  Stack,
} from '../../../ui/kit';

/** Where keepsakes are sent from (`UIHelperTradeZsxwPanel`). */
export const KeepsakePage = (props: BoxProps) => (
  <Column view="UIHelperTradeZsxwPanel" gap={16} align="stretch" {...props}>
    <Stack grow>
      <Mask shape="rounded" radius={26} fill>
        <Image image="keepsake_evening" width={1080} height={1320} x={0} bottom={0} />
        <Skeleton name="balloon" skeleton="spine/keepsake_balloon" animation="stand" size={2} x={0} bottom={290} />
      </Mask>
      <Row image="ui_label_plate" height={52} padding={[0, 24]} top={20}>
        <Outlined name="labTimes" sample="今日已赠送：2/5" size={26} />
      </Row>
      <Stack image="ui_bubble" width={560} height={104} bottom={24}>
        <Label text="UIHelperTradeZsxw_explain" size={26} wrap width={500} align="center" />
      </Stack>
    </Stack>
    <Row gap={16} justify="center" height={100}>
      <BlueButton text="UIHelperTradeXinWu_received" width={200} fontSize={26} onClick="onBtnRecvLogClick" />
      <PrimaryButton name="btnSend" text="UIHelperTradeZsxw_send" onClick="onBtnSendClick" />
      <BlueButton text="UIHelperTradeXinWu_sentOnes" width={200} fontSize={26} onClick="onBtnSendLogClick" />
    </Row>
  </Column>
);
