import {
  BlueButton,
  Button,
  Card,
  type Children,
  Column,
  Cost,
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
  RewardSlot,
  Row,
  Stack,
} from '../../ui/kit';
import {
  Attack,
  Band,
  Detail,
  GROUND,
  Opponent,
  Protection,
  Ranked,
  RankedOrMore,
  Stands,
  Tickets,
  WIDTH,
} from './pieces';

/** What the own place brings in a day or a week. */
const Award = ({ view, text }: { view: string; text: string }) => (
  <Column name={view} view={view} image="ui_card" width={337} height={156} padding={[8, 12]} gap={4}>
    <Row self="stretch" height={44}>
      <Label text={text} size={28} color="title" bold grow align="left" />
    </Row>
    <Button name="btnRankRewardPrew" onClick="onBtnRankRewardPrewClick" width={80} height={80} right={-4} top={-14}>
      <Image image="ui_info" size={44} />
    </Button>
    <Stack width={300} height={88}>
      <Stack name="objCanGetReward" fill hidden>
        <Image image="icon_chest" size={80} left={24} />
        <GreenButton small name="btnGetReward" text="get" onClick="onBtnGetRewardClick" width={160} right={16}>
          <RedDot hidden={false} />
        </GreenButton>
      </Stack>
      <Stack name="objNoCanGetReward" fill>
        <Items name="UIItemsEx" row={<RewardSlot size={84} />} direction="row" gap={8} samples={3} />
      </Stack>
    </Stack>
  </Column>
);

/** In place of a refresh: when it can be had again. */
const Waiting = ({ name }: { name: string }) => (
  <GreyButton name={name} literal="" width={372} disabled grayWhenDisabled={false} hidden>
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
);

/** The own tickets and protection, before the stands. */
const Entrance = ({ children }: { children?: Children }) => (
  <Stands>
    <Row width={WIDTH} padding={[0, 32]} justify="between" bottom={8}>
      <Tickets icon="moneyTicket" />
      {children}
      <Protection />
    </Row>
  </Stands>
);

const compared = (
  <Card view="UIComparisonItem" width={626} height={64} padding={[8, 16]} gap={8}>
    <Label name="labMine" sample="128.4万" size={26} bold width={170} align="center" />
    <Label name="labProName" sample="忽视暴击" size={24} color="soft" grow align="center" />
    <Label name="labTheirs" sample="128.4万" size={26} bold width={170} align="center" />
  </Card>
);

export default [
  prefab(
    'prefabs/panels/UIRank',
    <Page
      view="UIRank"
      title="UIAdapter_btnPvp"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      padding={GROUND}
      gap={12}
      footer={
        <PrimaryButton name="btnFight" text="fight" width={360} onClick="onBtnFightClick">
          <Image image="arena_swords" left={20} />
          <RedDot name="btnFightRed" />
        </PrimaryButton>
      }
    >
      <Stands height={350}>
        <Row gap={12} bottom={0}>
          <Award view="UIRankRewardDay" text="dayReward" />
          <Award view="UIRankRewardWeek" text="weekReward" />
        </Row>
      </Stands>
      <List
        name="UIListView"
        row={<RankedOrMore view="UIPvpRankItem" />}
        grow
        empty={<Empty name="objNullPanel" text="noRanking" hidden />}
      />
      <Ranked name="MyItem" view="UIPvpRankItem" image="ui_card_on" samplePlace={37} />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIFightList',
    <Page
      view="UIFightList"
      title="UIFightList_title"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      padding={GROUND}
      gap={12}
      footer={
        <>
          <BlueButton name="btnLog" icon="arena_log" text="UIFightList_log" width={280} onClick="onBtnLogClick">
            <RedDot name="red_btnlog" />
          </BlueButton>
          <Stack width={372} height={92}>
            <GreenButton
              name="btnUpdate"
              icon="ui_refresh"
              text="UIFightList_refresh"
              width={372}
              onClick="onBtnChagngedClick"
            >
              <Cost name="btnUpdateUICostIdNum" sample="1000" />
            </GreenButton>
            <Waiting name="btnUpdateGray" />
          </Stack>
        </>
      }
    >
      <Entrance>
        <Row gap={4} height={52}>
          <Image image="icon_gold" size={36} />
          <Column gap={0} align="start">
            <Outlined name="labGold" sample="每胜 1600" size={26} width={200} align="left" />
            <Outlined text="UIFightList_worthMore" size={22} width={200} align="left" />
          </Column>
        </Row>
      </Entrance>
      <Items
        name="UIItemsEx"
        row={
          <Opponent view="UIFightTargetItem">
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
    'prefabs/panels/UIFightListSecondConfrim',
    <Dialog view="UIFightListSecondConfrim" title="UIFightListSecondConfrim_title" width={620} gap={24}>
      <Image image="arena_brokenShield" />
      <Label text="UIFightListSecondConfrim_desc" size={28} wrap width={520} align="center" />
      <Row gap={24}>
        <GreyButton text="cancel" onClick="onBtnClosedClick" />
        <PrimaryButton name="btnConfrim" text="UIFightListSecondConfrim_attack" onClick="onBtnConfrimClick" />
      </Row>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIEnemy',
    <Page view="UIEnemy" title="UIEnemy_title" help="btnHelp" onHelp="onBtnHelpClick" padding={GROUND} gap={12}>
      <Entrance />
      <List
        name="UIListView"
        row={<Attack view="UIEnemyItem" />}
        grow
        empty={<Empty name="objNullPanel" text="UIEnemy_none" hidden />}
      />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIRankRewardPreview',
    <Dialog view="UIRankRewardPreview" title="rewardPreview" live gap={12}>
      <Row name="objCDParent" height={40} width={626} justify="center">
        <Label name="labTime" sample="1天1小时1分1秒" size={26} color="soft" bold width={400} align="center" />
        <Label name="objNoTime" text="jiesuabzhong" size={26} color="soft" bold hidden x={0} y={0} />
      </Row>
      <Row width={626} padding={[0, 24]} gap={16}>
        <Label text="rank" size={26} color="soft" bold width={150} align="center" />
        <Label text="reward" size={26} color="soft" bold grow align="center" />
      </Row>
      <Items name="UIItemsEx" row={<Band />} gap={8} width={626} height={660} scrolls samples={6} />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIPlayerAttributeComparison',
    <Dialog view="UIPlayerAttributeComparison" title="UIPlayerAttributeComparison_title" height={900}>
      <Row width={626} height={48} padding={[0, 16]}>
        <Label text="UIPlayerAttributeComparison_me" size={28} color="title" bold width={170} align="center" />
        <Stack grow>
          <Image image="arena_swords" size={48} />
        </Stack>
        <Label text="UIPlayerAttributeComparison_other" size={28} color="title" bold width={170} align="center" />
      </Row>
      <List name="UIListView" row={compared} grow self="stretch" gap={8} />
    </Dialog>,
  ),
];
