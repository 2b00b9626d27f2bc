import { Box, type BoxProps, Column, Image, Label, Outlined, prefab, Row, Screen, Stack } from '../../ui/kit';

/** The bubble. Its lower edge stands on the tapped thing's upper one. */
const Bubble = (props: BoxProps) => (
  <Column image="ui_tips" width={400} x={0} y={26} anchor={[0.5, 0]} gap={12} padding={24} live {...props} />
);

export default prefab(
  'prefabs/panels/UIDescribe',
  <Screen name="UIDescribe" view="UIDescribe">
    <Box name="btnMask" fill />
    <Box name="anchor" x={0} y={0} width={4} height={4}>
      <Bubble name="objItem">
        <Label name="labname" sample="金色之羽" size={32} color="gold" bold width={352} align="left" />
        <Label
          name="labdesc"
          sample="翅膀进阶时需要的闪光羽毛。每天可以在商店里换到三片。"
          color="cream"
          width={352}
          wrap
          align="left"
        />
      </Bubble>
      <Bubble name="UIDescribeEquip" view="UIDescribeEquip" hidden>
        <Row gap={16} width={352}>
          <Stack size={104}>
            <Image name="spQuality" sampleImage="icon_quality_06" fill />
            <Image name="spiIcon" sampleImage="item_shovel" size={76} />
          </Stack>
          <Column grow align="start" gap={4}>
            <Outlined name="labName" sample="勇者之盔" size={30} align="left" self="stretch" />
            <Outlined name="labQuality" sample="[传奇的]" size={26} align="left" self="stretch" />
            <Outlined name="labLevel" sample="Lv.38" size={24} align="left" color="cream" self="stretch" />
          </Column>
        </Row>
        <Column name="UIEqulipAttributeItemList" view="UIEqulipAttributeItemList" width={352} live>
          <Column name="objItemParent" width={352} gap={8} live>
            <Row name="objAddItem" view="UIAttributeItem" width={352} gap={16} hidden>
              <Label name="labProName" sample="攻击:" color="light" />
              <Label name="labProValue" sample="+1280" color="white" bold grow align="right" />
            </Row>
            <Image name="objLineItem" image="ui_line" width={352} height={4} />
          </Column>
        </Column>
      </Bubble>
      <Image name="tail" image="ui_tips_tail" x={0} y={31} anchor={[0.5, 1]} />
    </Box>
  </Screen>,
);
