import {
  BlueButton,
  Column,
  Countdown,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Page,
  prefab,
  Rewards,
  Row,
  Slider,
  Stack,
  Stepper,
  Tab,
  Tabs,
} from '../kit';

export default [
  prefab(
    'prefabs/dev/UIGalleryMenu',
    <Page view="UIGalleryMenu" literalTitle="UI" close={false}>
      <Items
        name="samples"
        grow
        scrolls
        wrap
        gap={12}
        samples={12}
        row={
          <BlueButton
            view="UIGalleryButton"
            label="labName"
            sample="UIConfirmWithTitle"
            width={330}
            onClick="onOpenClick"
          />
        }
      />
    </Page>,
  ),
  prefab(
    'prefabs/dev/UIWidgetGallery',
    <Page view="UIWidgetGallery" literalTitle="Widgets">
      <Tabs>
        <Tab name="tabs" literal="1" />
        <Tab name="tabs" literal="2" />
        <Tab name="tabs" literal="3" />
      </Tabs>
      <Stack name="pages" view="ContentSwitch" height={120}>
        {['icon_gold', 'icon_diamond', 'icon_gift'].map((icon) => (
          <Image image={icon} />
        ))}
      </Stack>
      <Heading literal="UIEditBox" />
      <Column gap={8}>
        <Stepper name="editBox" />
        <Slider name="slider" />
      </Column>
      <Heading literal="UIAnim…" />
      <Row justify="evenly">
        <Countdown name="labTime" />
        <Outlined name="labRoll" view="UIAnimLab" sample="12345" size={40} />
        <Image name="gear" view="UIAnimRotateImg" image="ui_setting" />
        <Image view="TweenRotate" image="ui_star" />
      </Row>
      <Row gap={12} justify="center">
        <BlueButton small literal="+1234" onClick="onRollClick" />
        <BlueButton small literal="playAni" onClick="onTurnClick" />
        <BlueButton small name="btnPopup" literal="placeNear" onClick="onPopupClick" />
        <BlueButton small literal="playOnce" onClick="onEffectClick" />
      </Row>
      <Rewards name="rewards" row={<Image image="icon_quality_05" size={112} />} />
      <Inset name="effects" grow />
      <Image name="popup" image="ui_tips" width={300} height={120} hidden y={0}>
        <Label literal="popup" color="cream" />
      </Image>
    </Page>,
  ),
];
