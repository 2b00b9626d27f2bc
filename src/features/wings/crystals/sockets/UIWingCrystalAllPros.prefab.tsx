import { Attribute, Column, Dialog, Empty, Image, Items, Label, prefab } from '../../../../ui/kit';

const WIDTH = 540;

export default prefab(
  'prefabs/panels/UIWingCrystalAllPros',
  <Dialog view="UIWingCrystalAllPros" title="UIWingInlayCrystal_all" ribbon="blue" width={640} gap={24} live>
    <Column name="objNone" hidden>
      <Empty text="UIWingCrystalAllPros_none" />
    </Column>
    <Items
      name="attributes"
      row={<Attribute width={WIDTH} height={40} sampleName={['暴击伤害:', 'Crit Resist:']} sampleValue="14.5%" />}
      samples={6}
      width={WIDTH}
    />
    <Image name="objLine" image="ui_line" width={WIDTH} height={4} />
    <Label name="labSkills" sample="凤凰之心" size={26} width={WIDTH} wrap align="left" />
  </Dialog>,
);
