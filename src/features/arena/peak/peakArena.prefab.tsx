import {
  BlueButton,
  BuyDialog,
  Column,
  CountdownBar,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  Image,
  Items,
  Label,
  List,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  Stack,
} from '../../../ui/kit';
import { Attack, Detail, GROUND, Opponent, PeakTickets, Ranked, RankedOrMore, ServerName, Summit } from '../pieces';

/** The own tickets, before the summit. */
const Entrance = () => (
  <Summit>
    <Stack bottom={12} left={32} width={210} height={52}>
      <PeakTickets />
    </Stack>
  </Summit>
);

const ranked = (
  <RankedOrMore view="UIPeakArenaItem">
    <ServerName />
  </RankedOrMore>
);

export default [
  prefab(
    'prefabs/panels/UIPeakArena',
    <Page
      view="UIPeakArena"
      title="UIPeakArena_title"
      ribbon="purple"
      padding={GROUND}
      gap={12}
      footer={
        <>
          <BlueButton name="btnLog" icon="arena_log" text="UIFightList_log" width={280} onClick="onBtnLogClick">
            <RedDot name="red_btnlog" />
          </BlueButton>
          <PrimaryButton name="btnFight" text="fight" width={360} onClick="onBtnFightClick">
            <Image image="arena_swords" left={20} />
          </PrimaryButton>
        </>
      }
    >
      <Summit>
        <Outlined
          name="labSeason"
          sample="第1赛季"
          size={32}
          color="gold"
          top={62}
          left={24}
          width={180}
          align="left"
        />
        <Stack top={58} right={32} width={210} height={52}>
          <PeakTickets />
        </Stack>
        {/* The countdown stands on the awards while some wait. */}
        <Column live x={0} bottom={2} anchor={[0.5, 0]}>
          <CountdownBar name="labSeasonEnd" sample="活动结束倒计时：4天12小时30分12秒" />
          <Row name="objAwards" image="ui_card_on" width={640} height={80} padding={[0, 24]} gap={16} hidden>
            <Image image="icon_chest" size={72} />
            <Label text="rankReward" size={28} color="title" bold grow align="left" />
            <GreenButton small name="btnDayReward" text="dayReward" onClick="onBtnDayRewardClick" width={150} />
            <GreenButton small name="btnWeekReward" text="weekReward" onClick="onBtnWeekRewardClick" width={150} />
          </Row>
        </Column>
      </Summit>
      <List name="UIListView" row={ranked} grow empty={<Empty name="objNullPanel" text="noRanking" hidden />} />
      <Ranked name="MyItem" view="UIPeakArenaItem" image="ui_card_on" samplePlace={37}>
        <ServerName />
      </Ranked>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIPeakArenaFightList',
    <Page
      view="UIPeakArenaFightList"
      title="UIFightList_title"
      ribbon="purple"
      padding={GROUND}
      gap={12}
      footer={
        <Stack width={372} height={92}>
          <GreenButton
            name="btnUpdate"
            icon="ui_refresh"
            text="UIFightList_refresh"
            width={372}
            onClick="onBtnChagngedClick"
          />
          <GreyButton name="btnUpdateGray" literal="" width={372} disabled grayWhenDisabled={false} hidden>
            <Outlined
              name="labCD"
              sample="00:00:25 后可刷新"
              size={26}
              outline="outlineGrey"
              width={340}
              align="center"
              y={4}
            />
          </GreyButton>
        </Stack>
      }
    >
      <Entrance />
      <Items
        name="UIItemsEx"
        row={
          <Opponent view="UIPeakArenaFightItem">
            <ServerName />
            <Detail icon="icon_rank" name="labScore" sample="1280" />
          </Opponent>
        }
        gap={12}
        grow
        scrolls
        samples={5}
      />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIPeakArenaLog',
    <Page view="UIPeakArenaLog" title="UIEnemy_title" ribbon="purple" padding={GROUND} gap={12}>
      <Entrance />
      <List
        name="UIListView"
        row={
          <Attack view="UIPeakArenaLogItem">
            <ServerName />
          </Attack>
        }
        grow
        empty={<Empty name="objNullPanel" text="UIEnemy_none" hidden />}
      />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIPeakArenaBuyTimes',
    <BuyDialog view="UIPeakArenaBuyTimes" title="UIPeakArenaBuyTimes_title" />,
  ),

  prefab(
    'prefabs/panels/UIPeakArenaJieSuanIng',
    <Dialog view="UIPeakArenaJieSuanIng" title="isSettling" ribbon="purple" width={620} gap={24}>
      <Image image="arena_hourglass" />
      <Label name="labCD" sample="结算时间：00:09:59" size={30} color="title" bold width={520} align="center" />
      <PrimaryButton name="btnConfrim" text="determine" onClick="onBtnClosedClick" />
    </Dialog>,
  ),
];
