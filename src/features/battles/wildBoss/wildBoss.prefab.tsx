import {
  Card,
  Column,
  Dialog,
  GreenButton,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  List,
  Outlined,
  PrimaryButton,
  prefab,
  RedDot,
  RewardSlot,
  Row,
  Stack,
} from '../../../ui/kit';

const SLOT = 86;
const STATE = { width: 150, height: 124 };

/** What the player can do with a boss; the code shows one of these. */
const States = () => (
  <Stack {...STATE}>
    <PrimaryButton name="btn_PK" text="fight" onClick="onBtnPKClick" small width={150} height={76} x={0} y={0} />
    <GreenButton name="btn_Mopping" text="saoDang" onClick="onBtnMoppingClick" small width={150} height={76} hidden>
      <RedDot name="obj_moppingRad" />
    </GreenButton>
    <GreyButton name="btn_lock" literal="" onClick="onBtnLockClick" small width={150} height={76} hidden>
      <Image image="ui_lock" width={36} height={42} x={0} y={3} />
    </GreyButton>
    <Column name="obj_level" gap={4} hidden width={150}>
      <Image image="ui_lock" width={36} height={42} />
      <Label name="lab_level" sample="解锁等级:20" size={24} color="bad" bold width={150} align="center" />
    </Column>
    <Column name="obj_defeat" gap={4} hidden width={150}>
      <Image image="ui_check" size={48} />
      <Label text="UIHomeMap_Defeated" size={26} color="good" bold />
    </Column>
  </Stack>
);

const boss = (
  <Card view="UIBoosItem" width={626} height={156} gap={16} padding={[12, 16]}>
    <Stack image="ui_slot" size={120}>
      <Image name="monsterIcon" sampleImage="boss_1" size={92} />
    </Stack>
    <Column grow align="start" gap={4}>
      <Label name="monsterName" sample="大盗灰尾" size={30} color="title" bold align="left" self="stretch" />
      <Items
        name="rewardItems"
        row={<RewardSlot size={SLOT} />}
        wrap
        gap={8}
        samples={3}
        width={3 * SLOT + 24}
        height={SLOT}
      />
    </Column>
    <States />
  </Card>
);

const SWEEP_BUTTON = { width: 340, height: 96 };

export default [
  prefab(
    'prefabs/panels/UIBoos',
    <Dialog view="UIBoos" title="UIBoos_title" height={1080} padding={[64, 32, 24, 32]}>
      <List name="UIItemsEx" row={boss} grow self="stretch" gap={12} />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIBoosMopping',
    <Dialog view="UIBoosMopping" title="UIBoosMopping_title" close="btnClose">
      <Stack width={626} height={420}>
        <Column name="box_haveGet" fill gap={16}>
          <Inset self="stretch" align="center" gap={8} padding={[16, 24]}>
            <Label text="UIBoosMopping_times_desc" size={28} bold color="title" />
            <Row gap={16} height={110}>
              <Image name="spReward" sampleImage="icon_chest" size={104} />
              <Label name="lab_moppingNum" sample="36" size={60} bold color="title" width={170} align="left" />
            </Row>
          </Inset>
          <Stack width={626} height={150}>
            <Column fill gap={8} justify="center">
              <GreenButton name="btn_free" text="todayFirstTimeFree" onClick="onBtnFreeClick" {...SWEEP_BUTTON} />
              <Label name="lab_freeNum" sample="今日剩余1次" color="soft" width={400} align="center" />
            </Column>
            <Column fill gap={8} justify="center">
              <PrimaryButton name="btnMopping" onClick="onBtnMoppingClick" {...SWEEP_BUTTON} literal="">
                <Row gap={8} x={0} y={4}>
                  <Outlined text="saoDang" size={34} />
                  <Image image="icon_diamond" size={44} />
                  <Outlined name="lab_sweepCost" sample="50" size={32} width={70} align="left" />
                </Row>
              </PrimaryButton>
              <Label name="lab_surplus" sample="今日剩余4次" color="soft" width={400} align="center" />
            </Column>
          </Stack>
          <Label text="UIBoosMopping_times_desc2" size={24} color="soft" />
        </Column>
        <Column name="box_noGet" fill gap={32} justify="center" hidden>
          <Image image="ui_empty" />
          <Label text="UIBoosMopping_noTimes_todayNoHaveTimes" size={30} color="title" bold />
          <PrimaryButton name="btn_noGet" text="determine" onClick="onBtnClosedClick" />
        </Column>
      </Stack>
    </Dialog>,
  ),
];
