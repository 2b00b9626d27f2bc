import {
  BlueButton,
  Column,
  Countdown,
  CountdownBar,
  Dialog,
  Empty,
  Image,
  Inset,
  Items,
  Label,
  List,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RankRow,
  RedDot,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
  Tab,
  Tabs,
} from '../../../ui/kit';
import { Band } from '../../arena/pieces';
import { FramedAvatar } from '../../profile/pieces';

const WIDTH = 686;

/** Places 1 to 3: the middle of the pillar, and how high it is. */
const PILLARS: [x: number, height: number][] = [
  [0, 130],
  [-222, 104],
  [222, 84],
];

const podium = (
  <Stack image="fireworks_podium" width={WIDTH} height={350}>
    <Skeleton skeleton="effect/fireworks_podium" animation="play" loop size={2} x={0} y={46} />
    {PILLARS.map(([x, height], index) => (
      <Column
        name="heads"
        view="UIActFireWorksRankHeadItem"
        width={204}
        height={200}
        x={x}
        bottom={height - 96}
        gap={4}
      >
        <Stack size={100}>
          <FramedAvatar name="face" size={100} />
          <Image name="seat" image="fireworks_seat" size={80} hidden />
          <Image image={`ph_rank${index + 1}`} size={52} top={-14} left={-18} />
        </Stack>
        <Outlined name="labName" sample="风起长林" size={26} width={188} align="center" margin={[12, 0, 0, 0]} />
        <Outlined
          name="desc"
          sample={['熟练度 1280', 'Show value 1280']}
          size={22}
          color="gold"
          width={188}
          align="center"
        />
      </Column>
    ))}
    <CountdownBar name="labTime" sample="活动已结束，26时05分后关闭" top={8} />
  </Stack>
);

const ranked = (name?: string) => (
  <RankRow name={name} view="UIActFireWorksRankItem" width={WIDTH} icon="ui_star" sampleScore="1280">
    <Label name="noRank" text="noRanking" size={22} color="soft" hidden />
  </RankRow>
);

export default [
  prefab(
    'prefabs/panels/UIActFireworksRank',
    <Page view="UIActFireworksRank" titleName="labTitle" sampleTitle="火树银花" ribbon="gold" gap={12}>
      {podium}
      <Tabs>
        <Tab name="tabs" text="UIBloomDischargeRank" add={{ RgRedPoint: { checkKey: 'FireWorksWatchAward' } }} chosen />
        <Tab name="tabs" text="UIBloomMakeRank" add={{ RgRedPoint: { checkKey: 'FireWorksMakeAward' } }} />
      </Tabs>
      <List name="list" row={ranked()} grow gap={8} empty={<Empty name="empty" text="fireworksNoRanks" hidden />} />
      {ranked('own')}
      <Label name="labSettled" sample="每日结算，当日未获得熟练度无法领奖" size={22} color="soft" align="center" />
      <Row gap={24} justify="center">
        <BlueButton text="fireworksViewRewards" width={280} onClick="onAwardPreview" />
        <PrimaryButton text="getReward" width={280} onClick="onBtnRankRewardClick">
          <RedDot name="awardRed" />
        </PrimaryButton>
      </Row>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIActFireworksGetRankAward',
    <Dialog view="UIActFireworksGetRankAward" title="rankReward" ribbon="gold" width={620}>
      <Label name="awardDes" sample="焰火大会熟练度排行：" size={26} color="soft" width={556} align="center" />
      <Stack size={180}>
        <Image image="ui_rays" size={220} color="#ffc95c" add={{ TweenRotate: {} }} />
        <Image name="spMedal" image="ph_rank1" size={132} />
      </Stack>
      <Row gap={12} live height={52}>
        <Label name="labRank" sample="第12名" size={40} color="title" bold />
        <Label name="labRankRange" sample="(11-30)" size={26} color="soft" />
      </Row>
      <Stack self="stretch">
        <Inset self="stretch" align="center" gap={8} padding={12}>
          <Label text="getRewards" size={26} color="title" bold />
          <Items name="rewardItems" row={<RewardSlot />} direction="row" gap={12} height={112} samples={3} />
        </Inset>
        <Label name="noReward" text="noReward" size={26} color="soft" y={-20} hidden />
      </Stack>
      <Label
        name="labState"
        sample="每日结算，当日未获得熟练度无法领奖"
        size={22}
        color="soft"
        width={556}
        align="center"
      />
      <Stack width={300} height={92}>
        <PrimaryButton name="btnGet" text="getReward" width={300} onClick="clickGetAward" />
        <PrimaryButton name="btnConfirm" text="comfirml" onClick="onBtnClosedClick" hidden />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIActFireWorksSetOffAwardPreview',
    <Dialog
      view="UIActFireWorksSetOffAwardPreview"
      titleName="labTitle"
      sampleTitle="烟花燃放排行奖励"
      ribbon="gold"
      live
      gap={12}
    >
      <Label name="selfRank" sample="我的排名 128" size={28} color="title" bold width={626} align="center" />
      <Row name="objCDParent" height={40} width={626} justify="center">
        <Countdown name="labTime" sample="1天1小时1分1秒" />
        <Label name="objNoTime" text="jiesuabzhong" size={26} color="soft" bold hidden x={0} y={0} />
      </Row>
      <Items name="UIItemsEx" row={<Band />} gap={8} width={626} height={660} scrolls samples={6} />
    </Dialog>,
  ),
];
