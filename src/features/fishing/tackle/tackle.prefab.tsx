import { EMValueItemId } from '../../../items/enums';
import {
  Attributes,
  AttributeUp,
  Button,
  Card,
  Column,
  Cost,
  Dialog,
  GreenButton,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Resource,
  RichText,
  Row,
  Stack,
  Tab,
  Tabs,
} from '../../../ui/kit';

const INSIDE = 626;
const PAGE = 556;

const Piece = ({ size }: { size: number }) => (
  <Stack size={size}>
    <Image name="imgQuality" sampleImage="icon_quality_03" fill />
    <Image name="imgIcon" sampleImage="fish_rod_3" size={Math.round(size * 0.74)} />
  </Stack>
);

const task = (
  <Row view="UIFishEquipBreakTaskItem" width={INSIDE - 48} height={46} gap={16}>
    <RichText name="labTaskName" sample="钓到2条15厘米以上的鱼" size={26} grow />
    <Stack width={80} height={46}>
      <Label name="labTaskProgress" sample="1/2" bold align="right" width={80} />
      <Image name="finishNode" image="ui_check" size={40} right={0} hidden />
    </Stack>
  </Row>
);

const rolled = (
  <Stack view="UIFishEquipRebirthProItem" width={274} height={72}>
    <Stack name="contentSwitch" add={{ ContentSwitch: {} }} fill>
      <Row name="normal" fill gap={8}>
        <Label name="labProName" sample="钓鱼速度" size={24} color="soft" width={150} align="left" />
        <Label name="labProValue" sample="+12%" size={26} bold grow align="right" />
      </Row>
      <Column name="sp" fill gap={4} align="start" justify="center" hidden>
        <Row width={266} gap={8}>
          <Label name="labSpProName" sample="[清道夫]" size={24} color="bad" bold grow align="left" />
          <Label text="UIFishEquipRebirth_only" size={22} color="soft" align="right" />
        </Row>
        <Label name="labSpProValue" sample="钓上来的垃圾卖得更贵。" size={22} width={266} align="left" />
      </Column>
    </Stack>
  </Stack>
);

/** What a piece is good at, and that its level is the last one. */
const levelled = (
  <AttributeUp view="UIFishEquipLvProItem" width={INSIDE - 48}>
    {/* Where the present value stands before there is none to come. */}
    <Label
      name="labMax"
      text="UIFishEquipTrain_lv_max"
      size={22}
      color="soft"
      margin={[0, -150, 0, 0]}
      width={170}
      align="right"
      hidden
    />
  </AttributeUp>
);

const Rolled = ({ name, title, empty }: { name: string; title: string; empty: string }) => (
  <Inset width={304} height={376} padding={12} gap={8} align="stretch">
    <Label text={title} size={28} color="title" bold align="center" />
    <Items
      name={name}
      row={rolled}
      gap={4}
      grow
      samples={4}
      empty={<Label text={empty} size={24} color="soft" width={270} align="center" wrap y={40} />}
    />
  </Inset>
);

const LevelPage = () => (
  <Column name="lvUpView" view="UIFishEquipLvUp" fill gap={16}>
    <Inset self="stretch" height={376}>
      <Heading text="UIFishEquipTrain_lv_title" />
      <Items name="list" row={levelled} gap={12} samples={2} />
    </Inset>
    <Stack name="btnContent" add={{ ContentSwitch: {} }} width={INSIDE} height={100}>
      <Row name="normal" gap={24} fill justify="center">
        <Cost name="labCost" sampleIcon="item_pearl" sample="120" />
        <PrimaryButton name="btnLvUp" text="UIFishEquipTrain_lvUp" onClick="onBtnLvUpClick" />
      </Row>
      <Stack name="break" fill hidden>
        <PrimaryButton name="btnGoBreak" text="UIFishEquipTrain_go_break" width={300} onClick="onBtnGoBreakClick" />
      </Stack>
      <Stack name="max" fill hidden>
        <Label text="UIFishEquipTrain_lv_up_max" size={32} color="good" bold />
      </Stack>
    </Stack>
  </Column>
);

const BreakPage = () => (
  <Column name="breakView" view="UIFishEquipBreakUp" fill gap={16} hidden>
    <Inset self="stretch" height={180} padding={[12, 16]} gap={4}>
      <Heading text="UIFishEquipTrain_break_task" />
      <Items name="list" row={task} gap={4} samples={2} />
    </Inset>
    <Inset self="stretch" height={180} padding={[12, 16]} gap={4}>
      <Label text="UIFishEquipTrain_break_attr" size={28} color="title" bold />
      <Items name="proList" row={<AttributeUp width={INSIDE - 48} />} gap={12} samples={2} />
      <Label name="labNextTitle" text="UIFishEquipBreak_next" size={22} color="good" right={24} top={18} />
    </Inset>
    <Stack name="btnContent" add={{ ContentSwitch: {} }} width={INSIDE} height={100}>
      <Stack name="normal" fill>
        <PrimaryButton name="btnBreakUp" text="UIFishEquipBreak_do" width={300} onClick="onBtnBreakUpClick" />
      </Stack>
      <Stack name="lock" fill hidden>
        <Label
          name="labDesc"
          sample="10级可突破，提升等级上限"
          size={28}
          color="soft"
          bold
          width={560}
          align="center"
        />
      </Stack>
    </Stack>
  </Column>
);

const RollPage = () => (
  <Column name="rebirthView" view="UIFishEquipRebirth" fill gap={16} hidden>
    <Row gap={16}>
      <Rolled name="oldList" title="UIFishEquipRebirth_old" empty="UIFishEquipTrain_no_attr" />
      <Rolled name="newList" title="UIFishEquipRebirth_new" empty="UIFishEquipTrain_new_attr" />
    </Row>
    <Row gap={16} height={100} justify="center">
      <Column gap={0} align="start">
        <Cost name="labCost" sampleIcon="item_pearl" sample="120" />
        <Button name="btnSelectUse" height={80} width={220} direction="row" gap={8} onClick="onBtnSelectUseClick">
          <Image image="ui_checkbox" size={40}>
            <Image name="selectNode" image="ui_checkbox_on" size={40} />
          </Image>
          <Label text="UIFishEquipTrain_rebirth_cost" size={22} width={172} align="left" />
        </Button>
      </Column>
      <PrimaryButton name="btnRebirth" text="xilian" width={184} onClick="onBtnRebirthClick" />
      {/* Its place is kept: a second press on the other one must not take what was rolled. */}
      <Stack width={184} height={100}>
        <GreenButton name="btnReplace" text="UIFishEquipRebirth_replace" width={184} onClick="onBtnReplaceClick" />
      </Stack>
    </Row>
  </Column>
);

export default [
  prefab(
    'prefabs/panels/UIFishEquip',
    <Dialog view="UIFishEquip" title="UIFishEquip_title" width={620}>
      <Card self="stretch" height={180} padding={24} gap={24}>
        <Piece size={132} />
        <Column grow align="start" gap={8}>
          <Outlined name="labName" sample="鱼竿" size={36} width={340} align="left" />
          <Label name="labLevel" sample="Lv.12" size={30} bold width={200} align="left" />
        </Column>
      </Card>
      <Label text="UIFishEquip_props" size={28} color="title" bold />
      <Attributes name="proItemsEx" width={PAGE} height={250} empty="UIFishAquarium_noAttr" />
      <PrimaryButton name="btnEnter" text="UIFishAquarium_enter" onClick="onBtnEnterClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishEquipProperty',
    <Dialog view="UIFishEquipProperty" title="UIFishEquip_props" width={620} help="btnHelp" onHelp="onBtnHelpClick">
      <Attributes name="proList" width={PAGE} height={600} empty="UIFishAquarium_noAttr" described />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishEquipTrain',
    <Dialog view="UIFishEquipTrain" title="UIFishEquipTrain_title">
      <Row gap={32}>
        <Resource item={EMValueItemId.Diamond} />
        <Resource item={EMValueItemId.Pearl} />
      </Row>
      <Stack image="tackle_shed" width={INSIDE} height={230}>
        <Column y={6} gap={8}>
          <Piece size={124} />
          <Row image="ui_label_plate" height={56} padding={[0, 24]} gap={16}>
            <Outlined name="labName" sample="鱼竿" size={28} width={90} align="center" />
            <Outlined name="labLv" sample="品质3  Lv.12" size={24} width={190} align="center" />
          </Row>
        </Column>
      </Stack>
      <Tabs>
        <Tab name="btnLvUp" text="UIFishEquipTrain_lvUp" chosen />
        <Tab name="btnBreak" text="UIFishEquipTrain_break" dot="redPoint" />
        <Tab name="btnRebirth" text="UIFishEquipTrain_rebirth" />
      </Tabs>
      <Stack name="content" add={{ ContentSwitch: {} }} width={INSIDE} height={492}>
        <LevelPage />
        <BreakPage />
        <RollPage />
      </Stack>
    </Dialog>,
  ),
];
