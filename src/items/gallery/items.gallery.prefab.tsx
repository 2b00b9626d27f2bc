/*
 * Lays out the page that UIItemGallery fills: rewards, two costs, two attribute lists side by
 * side, the chest, and buttons for 1, 3, 7 and 100 rewards. Names tie it to the view: each name is
 * one of its fields, and each onClick one of its methods, so both sides must change together. The
 * name costs stands twice, and the view reaches the two as costs[0] and costs[1].
 */
import {
  Attribute,
  AttributeUp,
  BlueButton,
  Button,
  Cost,
  GreenButton,
  Image,
  Inset,
  Items,
  Page,
  PrimaryButton,
  prefab,
  Resource,
  Rewards,
  Row,
} from '../../ui/kit';
import { EMValueItemId } from '../enums';

export default prefab(
  'prefabs/dev/UIItemGallery',
  <Page
    view="UIItemGallery"
    literalTitle="奖励"
    resources={
      <>
        <Resource item={EMValueItemId.Gold} plus="btnPlus" />
        <Resource item={EMValueItemId.Diamond} />
        <Resource item={EMValueItemId.Ticket} />
      </>
    }
  >
    <Rewards name="awards" />
    <Row gap={16} justify="center">
      <Cost name="costs" />
      <Cost name="costs" />
    </Row>
    <Row gap={16} align="stretch">
      <Inset width={280}>
        <Items name="attributes" row={<Attribute />} gap={8} self="stretch" />
      </Inset>
      <Inset grow>
        <Items name="upgrades" row={<AttributeUp />} gap={8} self="stretch" />
      </Inset>
    </Row>
    <Button name="box" grow onClick="onBoxClick">
      <Image image="icon_chest" size={180} />
    </Button>
    <Row gap={12} justify="center">
      <GreenButton small literal="1" onClick="onOneClick" />
      <BlueButton small literal="3" onClick="onThreeClick" />
      <PrimaryButton small literal="7" onClick="onSevenClick" />
      <BlueButton small literal="100" onClick="onAllClick" />
    </Row>
  </Page>,
);
