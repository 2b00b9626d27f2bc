import {
  Attribute,
  BlueButton,
  Button,
  Column,
  Dialog,
  Empty,
  GreenButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  Row,
  Stack,
  Title,
} from '../../../../ui/kit';
import { CrystalHeader, Crystals, LIST_WIDTH } from '../pieces';

const INSIDE = LIST_WIDTH - 48;

/** Says what a tap does. */
const Lock = () => (
  <Button name="btn_lock" width={112} height={112}>
    <Column name="lock" gap={4} x={0} y={0}>
      <Image image="ui_lock" size={52} />
      <Label text="UIWingCrystalBag_lock" size={22} bold color="title" width={104} align="center" />
    </Column>
    <Column name="unlock" gap={4} x={0} y={0} hidden>
      <Image image="crystal_unlock" size={52} />
      <Label text="UIWingCrystalBag_unlock" size={22} bold color="title" width={104} align="center" />
    </Column>
  </Button>
);

const Info = () => (
  <Inset name="itemInfo" view="UIWingCrystalBagItemInfo" width={LIST_WIDTH} height={292} gap={16} align="stretch">
    <Row gap={8} justify="between">
      <CrystalHeader width={312}>
        <Label name="lab_lv" sample="lv.12" size={26} bold />
      </CrystalHeader>
      <Lock />
    </Row>
    <Stack width={INSIDE} height={112}>
      <Items
        name="proItems"
        row={<Attribute width={INSIDE} height={34} sampleName={['暴击伤害:', 'Crit Resist:']} sampleValue="14.5%" />}
        samples={3}
        width={INSIDE}
        height={112}
        top={0}
      />
      <Label name="addPro" sample="" size={26} wrap width={INSIDE} align="left" top={0} hidden />
    </Stack>
  </Inset>
);

const Count = ({ align }: { align?: 'center' }) => (
  <Label name="lab_count" sample={['背包容量：137/200', 'Bag: 137/200']} size={28} bold color="title" align={align} />
);

const feed = { text: 'UIWingCrystalBag_feed', onClick: 'onBtnToLevelUpClick' };

export default prefab(
  'prefabs/panels/UIWingCrystalBag',
  <Dialog
    view="UIWingCrystalBag"
    height={1120}
    padding={[64, 32, 32, 32]}
    close="btn_closed"
    over={[
      <Title name="obj_title1_red" title="UIWingInlayCrystal_bag" ribbon="blue" top={-30} />,
      <Title name="obj_title3" titleName="lab_shuijing_title" sampleTitle="中型水晶" ribbon="blue" top={-30} hidden />,
    ]}
  >
    <Stack grow width={LIST_WIDTH}>
      <Column name="obj_havepanel" fill gap={16}>
        <Info />
        <Stack width={LIST_WIDTH} height={92}>
          <Row name="obj_bag" fill justify="between">
            <Count />
            <PrimaryButton name="btn_toLevelUp" {...feed} />
          </Row>
          <Row name="obj_wearOrOff" fill justify="center" gap={24} hidden>
            <BlueButton name="btn_levelUp" {...feed} />
            <Stack width={240} height={92}>
              <PrimaryButton name="btn_wear" text="UIWingCrystalBag_wear" onClick="onBtnWearClick" />
              <RedButton name="btn_off" text="UIWingCrystalBag_off" onClick="onBtnOffClick" hidden />
              <Stack name="btn_wearSucc" image="ui_label_plate" width={240} height={64} hidden>
                <Outlined text="UIWingCrystalBag_elsewhere" size={26} color="gold" width={210} align="center" />
              </Stack>
            </Stack>
          </Row>
        </Stack>
        <Crystals name="UIListView" type={1} grow />
      </Column>
      <Column name="obj_nohavePanel" gap={32} x={0} y={0} hidden>
        <Empty text="UIWingCrystalBag_none" />
        <Count align="center" />
        <GreenButton name="btn_get" text="UIWingInlayCrystal_get" onClick="onBtnGetClick" />
      </Column>
    </Stack>
  </Dialog>,
);
