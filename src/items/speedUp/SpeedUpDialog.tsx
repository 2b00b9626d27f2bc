import { Countdown, Dialog, IconButton, ItemSlot, Label, PrimaryButton, Resource, Row, Stack } from '../../ui/kit';
import { EMValueItemId } from '../enums';

/** The layout of `UIAddSpeed`, and of panels that extend it. */
export const SpeedUpDialog = ({ view }: { view: string }) => (
  <Dialog view={view} title="UIAddSpeed_title">
    <Resource name="money" item={EMValueItemId.BoostTicket} />
    <ItemSlot name="UIItemIconEx" sampleIcon="item_boostTicket" size={128} />
    <Row gap={12}>
      <Label text="UIAddSpeed_desc" color="soft" align="right" />
      <Countdown name="labDesc" sample="01:30:00" color="good" fontSize={30} />
    </Row>
    <Row gap={24}>
      <IconButton name="btnSub" image="ui_minus" size={64} onClick="onBtnSubClick" />
      <Stack image="ui_input" width={200} height={72}>
        <Label name="labNum" sample="12/24" size={34} bold width={170} align="center" />
      </Stack>
      <IconButton name="btnAdd" image="ui_plus" size={64} onClick="onBtnAddClick" />
    </Row>
    <PrimaryButton name="btn" text="determine" onClick="onBtnClick" />
  </Dialog>
);
