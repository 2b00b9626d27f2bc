import {
  Attribute,
  Box,
  Column,
  Dialog,
  Fill,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  ScrollView,
  Stack,
} from '../../../ui/kit';
import { Skills } from './parts';

const attribute = <Attribute view="UIExplainedAttribute" width={540} height={36} />;

export default prefab(
  'prefabs/panels/UIPetEnterTips',
  <Dialog view="UIPetEnterTips" title="UIPetEnterTips_title" width={650} height={1010} align="stretch">
    <Column name="objHave" grow align="stretch" gap={12}>
      <Row gap={24}>
        <Stack size={140}>
          <Image name="quality" sampleImage="icon_quality_05" fill />
          <Image name="icon" sampleImage="pet_dragon" size={112} />
          <Image name="qualityInfoIcon" sampleImage="cw_icon_pz_s" width={74} height={45} left={-8} top={-8} />
        </Stack>
        <Column grow gap={8} align="start">
          <Row gap={16} live>
            <Outlined name="labName" sample="小青龙" size={34} align="left" />
            <Label name="labLevel" sample="Lv.max" size={30} bold color="title" />
          </Row>
          <Box width={328} height={92}>
            <Skills name="skillConternt" isSmall />
          </Box>
        </Column>
      </Row>
      <Inset grow padding={0}>
        <ScrollView name="scroller" fill={12} live gap={8}>
          <Items name="aquariumOParent" row={attribute} samples={4} />
          <Fill name="objProLine" color="line" width={540} height={4} />
          <Items name="aquariumTParent" row={attribute} samples={8} />
        </ScrollView>
        <Image name="upNode" image="ui_chevron_up" size={32} x={0} top={-10} hidden />
        <Image name="downNode" image="ui_chevron_down" size={32} x={0} bottom={-10} hidden />
        <Label name="aquariumBlank" text="UIPetEnterTips_blank" color="soft" x={0} y={0} hidden />
      </Inset>
    </Column>
    <Column name="objNoHave" fill={[80, 32, 160, 32]} gap={24} justify="center" hidden>
      <Image image="item_freeEgg" size={220} />
      <Label text="UIPetEnterTips_none" size={30} wrap width={480} align="center" />
      <Label name="objAdvice" text="UIPetEnterTips_advice" size={30} wrap width={480} align="center" />
    </Column>
    <PrimaryButton name="btnEnter" text="UIPetEnterTips_enter" onClick="onBtnEnterClick" self="center" />
  </Dialog>,
);
