import {
  BlueButton,
  Choice,
  Column,
  Dialog,
  Empty,
  Image,
  Inset,
  Items,
  Label,
  PrimaryButton,
  ProgressBar,
  prefab,
  Row,
  Skeleton,
  Stack,
} from '../../../../ui/kit';
import { CrystalHeader, Crystals, LIST_WIDTH } from '../pieces';

const INSIDE = LIST_WIDTH - 48;
const ROW = 36;

const attribute = (
  <Row view="UIWingCrystalLevelUpUpLevelItem" width={INSIDE} height={ROW} gap={8}>
    <Label name="labName" sample={['暴击伤害', 'Crit Resist']} size={26} color="soft" grow align="left" />
    <Label name="labValue" sample="1280.5%" size={26} bold width={110} align="right" />
    <Stack width={230} height={ROW}>
      <Row name="objNext" fill gap={8}>
        <Image image="ui_chevron_right" size={24} />
        <Label name="labNext" sample="14.5%~16.5%" size={26} bold color="good" grow align="right" />
      </Row>
    </Stack>
  </Row>
);

const Fed = () => (
  <Inset width={LIST_WIDTH} height={340} gap={12} align="stretch">
    <CrystalHeader name="itemInfo" view="UIWingCrystalBagItemInfo" width={370} />
    <Row gap={12} height={44}>
      <Label name="labLevel" sample="lv.12" size={30} bold width={86} align="left" />
      <Label name="labGain" sample="+12" size={30} bold color="good" width={64} align="left" />
      <ProgressBar name="barExp" label="labExp" sample="120/240" progress={0.5} color="purple" grow height={44} />
    </Row>
    <Items name="proItems" row={attribute} samples={3} width={INSIDE} height={3 * ROW} />
    <Skeleton name="effect" skeleton="effect/crystal_grow" size={2} x={0} y={-52} hidden />
  </Inset>
);

export default prefab(
  'prefabs/panels/UIWingCrystalLevelUp',
  <Dialog view="UIWingCrystalLevelUp" title="UIWingCrystalLevelUp_title" ribbon="blue" height={1160}>
    <Fed />
    <Row width={LIST_WIDTH} height={80} gap={16}>
      <Label
        name="labCount"
        sample={['选择升级消耗：\n10/10', 'Feed to it:\n10/10']}
        size={26}
        bold
        color="title"
        grow
        align="left"
      />
      <Choice name="filter" width={236} rows={3} sample="紫色及以下水晶" />
      <BlueButton
        name="btnSelectAll"
        text="UIWingCrystalLevelUp_all"
        small
        width={150}
        height={80}
        onClick="onBtnSelectAllClick"
      />
    </Row>
    <Stack grow width={LIST_WIDTH}>
      <Column name="objHave" fill>
        <Crystals name="list" type={2} grow />
      </Column>
      <Empty name="objNoHave" text="UIWingCrystalLevelUp_nothing" x={0} y={0} hidden />
    </Stack>
    <PrimaryButton name="btnLevelUp" text="UIWingCrystalLevelUp_feed" onClick="onBtnLevelUpClick" />
  </Dialog>,
);
