import {
  Attribute,
  Button,
  Column,
  GreenButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Page,
  PriceButton,
  prefab,
  Row,
  Stack,
} from '../../../ui/kit';
import { Figure } from '../../profile/figure';
import { Sky, WIDTH, WingHeader } from '../pieces';

const CELL = 124;

const wing = (
  <Stack view="UIWingChangedItem" size={CELL}>
    <Button fill onClick="onBtnClick">
      <Image name="quality" sampleImage="icon_quality_wing" fill />
      <Image name="icon" sampleImage="wing_butterfly" size={104} />
      <Image name="objLock" image="ui_lock" size={36} bottom={4} right={4} hidden />
      <Image name="objUsed" image="ui_check" size={44} top={-4} right={-4} hidden />
      <Image name="objSelect" image="ui_slot_on" fill hidden />
    </Button>
  </Stack>
);

const attribute = (
  <Column view="UIWingChangedProItem" width={WIDTH - 48} gap={4}>
    <Attribute
      name="curPro"
      width={WIDTH - 48}
      height={40}
      sampleName={['暴击伤害:', 'Crit Damage:']}
      sampleValue="5%"
    />
    <Row width={WIDTH - 48} height={36}>
      <Label name="addName" sample={['每阶增加:', 'Each stage adds:']} size={24} color="soft" grow align="left" />
      <Label name="addValue" sample="0.6%" size={24} bold color="good" width={120} align="right" />
    </Row>
  </Column>
);

export default prefab(
  'prefabs/panels/UIWingChanged',
  <Page view="UIWingChanged" title="UIWingChanged_title" ribbon="blue" close="btnClsoed" align="center">
    <Sky height={430} grow>
      <Image image="wing_cloud" x={0} y={-150} />
      <Figure name="playerIcon" view="UIEquipAppearancePlayerIcon" size={2} scale={2.6} x={0} y={-130} />
      <WingHeader x={0} top={16}>
        <Outlined name="labLevel" sample="Lv.27" size={28} color="gold" width={90} align="right" />
      </WingHeader>
    </Sky>
    <Inset width={WIDTH} padding={[12, 24]}>
      <Items name="UIEquipProItems" row={attribute} samples={1} width={WIDTH - 48} height={80} />
    </Inset>
    <Stack width={WIDTH} height={100}>
      <GreenButton name="btnChanged" text="UIWingChanged_wear" width={280} onClick="onBtnChangedClick" />
      <PriceButton
        name="btnBuyWing"
        text="UIWingChanged_buy"
        cost="btnBuyWingCostData"
        sampleIcon="icon_diamond"
        sample="12800"
        width={360}
        hidden
        onClick="onBtnBuyWingClick"
      />
      <Label name="labNoHaveTips" sample="开启翅膀时获得" size={28} color="soft" width={WIDTH} align="center" hidden />
    </Stack>
    <Items
      name="UIItemsEx"
      row={wing}
      wrap
      scrolls
      height={2 * CELL + 12}
      width={5 * CELL + 4 * 12}
      gap={12}
      samples={10}
    />
  </Page>,
);
