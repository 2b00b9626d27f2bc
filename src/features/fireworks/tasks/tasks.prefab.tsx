import {
  Card,
  Column,
  CountdownBar,
  Dialog,
  GreenButton,
  GreyButton,
  Heading,
  IconButton,
  Image,
  Items,
  Label,
  PrimaryButton,
  prefab,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
} from '../../../ui/kit';
import { FestivalPage } from '../../activities/festivalPages';

const WIDTH = 686;
const FUSE = 236;
const BUTTON = 164;

const rewards = (size: number) => <RewardSlot size={size} view="UIActFireWorksSetOffAwardItem" />;

const task = (
  <Column view="UIActFireworksTaskItem" image="ui_card" width={WIDTH} height={196} padding={16} gap={4} align="stretch">
    <Row gap={8} height={72}>
      <Column grow gap={4} align="start">
        <Label
          name="taskName"
          sample={['平安符', 'Charm of Fortune']}
          size={30}
          color="title"
          bold
          align="left"
          width={560}
        />
        <Label
          name="taskDesc"
          sample={['任务一:在年货小店花费烟火币 120/200', 'Stage 1:Spend fire coins in the shop: 120/200']}
          size={24}
          color="soft"
          align="left"
          width={560}
        />
      </Column>
      <IconButton name="detailBtn" image="ui_info" onClick="detailClick" />
    </Row>
    <Row gap={12} height={88}>
      <Stack width={FUSE} height={88} margin={[0, 0, 0, 24]}>
        <Image image="fireworks_ash" />
        <Image name="rope" image="fireworks_rope" scale={[-1, 1]} />
        <Image name="lock" image="ui_lock" size={48} hidden />
        <Skeleton name="spark" skeleton="effect/fireworks_fuse" animation="play" loop size={2} />
      </Stack>
      <Items name="list" row={rewards(88)} direction="row" gap={8} width={188} height={88} scrolls samples={2} />
      <Stack width={BUTTON} height={80}>
        <Stack name="award" width={BUTTON} height={80}>
          <GreenButton small name="btnGetReward" text="getReward" width={BUTTON} onClick="awardClick" />
          <GreyButton
            small
            name="btnGetRewardGray"
            text="noComplete"
            width={BUTTON}
            disabled
            grayWhenDisabled={false}
            hidden
          />
          <Image name="objGetRewardSucc" image="ui_stamp_done" size={80} hidden />
        </Stack>
        <GreenButton
          small
          name="openTaskBtn"
          label="openCount"
          sample="128元"
          width={BUTTON}
          onClick="openTaskClick"
          hidden
        />
      </Stack>
    </Row>
  </Column>
);

const stage = (
  <Card view="UIActFireworksTaskAwardDetailItem" width={626} height={148}>
    <Column grow gap={8} align="start">
      <Label name="tittle" sample="任务一" size={28} color="title" bold align="left" width={480} />
      <Label
        name="desc"
        sample={['在年货小店花费烟火币 200 (120/200)', 'Spend fire coins in the shop: 200 (120/200)']}
        size={22}
        color="soft"
        align="left"
        width={480}
      />
      <Label name="awardDesc" sample="奖励：钻石 x120, 宠物券 x3" size={24} bold align="left" width={480} />
    </Column>
    <Stack size={80}>
      <Image name="received" image="ui_stamp_done" size={80} hidden />
    </Stack>
  </Card>
);

export default [
  prefab(
    'prefabs/panels/UIActFireworksTask',
    <FestivalPage view="UIActFireworksTask" title="UIBloomNewYearsTalisman">
      <Stack width={WIDTH} height={200}>
        <Image image="fireworks_charms" fill />
        <CountdownBar name="time" sample="活动已结束，26时05分后关闭" bottom={-12} />
      </Stack>
      <Heading text="fireworksCumulativeRewards" margin={[4, 0, -8, 0]} />
      <Items name="list" row={task} gap={8} grow scrolls samples={4} />
    </FestivalPage>,
  ),

  prefab(
    'prefabs/panels/UIActFireworksTaskAwardDetail',
    <Dialog view="UIActFireworksTaskAwardDetail" titleName="taskName" sampleTitle="平安符" gap={16}>
      <Items name="list" row={stage} gap={12} width={626} samples={4} />
      <PrimaryButton name="determineBtn" text="comfirml" onClick="onBtnClosedClick" />
    </Dialog>,
  ),
];
