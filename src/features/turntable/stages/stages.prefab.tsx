import { EMValueItemId } from '../../../items/enums';
import {
  Attribute,
  BlueButton,
  Box,
  Button,
  Card,
  Column,
  Cost,
  CountdownBar,
  Dialog,
  Empty,
  GreenButton,
  IconButton,
  Image,
  Inset,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RankRow,
  RedButton,
  RedDot,
  Resource,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
  VirtualList,
} from '../../../ui/kit';

/** Of what lies on a page. */
const WIDTH = 686;
/** Of what lies in a dialog. */
const INSIDE = 626;

// ---- The map

const star = (
  <Stack view="UITurntableGameItemStar" size={28}>
    <Image name="obj_star1" image="hunt_starGold" size={28} />
    <Image name="obj_star2" image="hunt_starRed" size={28} hidden />
  </Stack>
);

/** At the right of a stage. */
const FIGHT = { width: 172, small: true } as const;

const stage = (
  <Stack view="UITurntableGameItem" width={WIDTH} height={248}>
    <Image name="place" image="hunt_place1" width={WIDTH} height={224} top={0} x={0} />
    <Image image="hunt_footsteps" bottom={0} x={-60} />

    <Button name="btn_find" onClick="onBtnFindClick" width={124} height={160} left={16} top={40}>
      <Image image="hunt_frame" size={120} top={8} x={0} />
      <Image name="monster" sampleImage="mon_frog" size={96} top={20} x={0} />
      <Image image="ui_badge_blue" width={56} height={44} bottom={8} x={0}>
        <Image image="ui_search" size={30} />
      </Image>
    </Button>

    <Column left={152} top={14} width={344} align="start" gap={8}>
      <Outlined
        name="lab_name"
        sample={['夜幕沉睡神庙-19', 'Sleeping Temple by Night-19']}
        size={30}
        width={344}
        align="left"
      />
      <Items name="star" row={star} direction="row" gap={4} width={344} height={28} justify="start" samples={10} />
      <Items
        name="reward"
        row={<RewardSlot size={80} />}
        direction="row"
        gap={8}
        width={344}
        height={80}
        justify="start"
        samples={4}
      />
    </Column>

    <Stack name="btns" width={172} height={200} right={14} top={12}>
      <Column live fill justify="center" gap={8}>
        <GreenButton
          {...FIGHT}
          height={80}
          name="btn_battle"
          text="UITurntableGame_attack"
          onClick="onBtnBattleClick"
        />
        <Cost name="btn_battle_cost" sampleIcon="item_expeditionCoin" sample="110" />
        <BlueButton
          {...FIGHT}
          name="btn_win"
          text="UITurntableGame_won"
          icon="ui_play"
          fontSize={24}
          onClick="onBtnWinClick"
          hidden
        />
        <RedButton
          {...FIGHT}
          name="btn_lose"
          text="UITurntableGame_lost"
          icon="ui_play"
          fontSize={24}
          onClick="onBtnLoseClick"
          hidden
        />
      </Column>
    </Stack>
    <Skeleton name="effect" skeleton="spine/hunt_clash" size={2} right={100} top={112} hidden />

    <Stack name="obj_closed" image="ui_card_off" blocks width={184} height={196} right={8} top={14} hidden>
      <Column fill justify="center" gap={8}>
        <Image image="ui_lock" size={64} />
        <Outlined text="UITurntableGame_closed" size={22} width={160} align="center" />
      </Column>
    </Stack>
  </Stack>
);

const map = (
  <Page
    view="UITurntableGame"
    title="UITurntableGame_title"
    padding={[64, 24, 16, 24]}
    background="turntable_sea"
    resources={<Resource name="money" item={EMValueItemId.TurntableBossCoin} />}
  >
    <Row justify="between">
      <CountdownBar name="lab_time" sample="活动剩余时间：00:04:59" />
      <BlueButton
        small
        name="btn_log"
        icon="hunt_log"
        text="UITurntableGame_log"
        width={190}
        height={80}
        onClick="onBtnLogClick"
      >
        <RedDot name="dot" add={{ RgRedPoint: { checkKey: 'TurntableBtnLog' } }} hidden={false} />
      </BlueButton>
    </Row>
    <VirtualList name="UIListView" row={stage} gap={0} grow samples={5} />
  </Page>
);

// ---- Who meets there

const lineUp = (
  <Dialog view="UITurntableGameLookCustoms" titleName="lab_customs" sampleTitle="沉睡神庙" width={742} padding={12}>
    <Image image="hunt_field" width={718} height={760}>
      <Box name="box_roleParent" size={2} x={0} y={-30} />
    </Image>
  </Dialog>
);

const foe = (name: string, hidden = false) => (
  <Column name={name} view="UITurntableGameMonsterTips" width={298} gap={8} hidden={hidden}>
    <Stack image="hunt_frame" size={132}>
      <Image name="icon" sampleImage="mon_frog" size={104} />
    </Stack>
    <Label
      name="lab_name"
      sample={['野猪莽汉', 'Monkey Trickster']}
      size={28}
      color="title"
      bold
      width={290}
      align="center"
    />
    <Inset padding={[16, 12]}>
      <Items
        name="rewardItems"
        row={<Attribute width={282} sampleName={['暴击伤害:', 'Combo Resist:']} />}
        gap={8}
        scrolls
        width={282}
        height={230}
        samples={6}
      />
    </Inset>
  </Column>
);

const foes = (
  <Dialog view="UITurntableGameLevelTips" title="UITurntableGameLevelTips_title" width={700}>
    <Row gap={16} align="start">
      {foe('UITurntableGameMonsterTips')}
      <Stack name="UITurntableGamePetTips" view="UITurntableGamePetTips" width={298}>
        {foe('partner')}
        <Empty name="objAlone" text="UITurntableGameLevelTips_alone" hidden />
      </Stack>
    </Row>
  </Dialog>
);

// ---- The log

const fight = (
  <Card view="UITurntableGameLogItem" width={INSIDE} height={180} gap={12}>
    <Stack width={130} height={130}>
      <Mask radius={20} shape="rounded" width={130} height={130}>
        <Image name="place" sampleImage="hunt_place3" width={398} height={130} right={0} />
      </Mask>
      <Image name="obj_win" image="hunt_victory" size={84} x={0} y={0} />
      <Image name="obj_lose" image="hunt_defeat" size={76} x={0} y={0} hidden />
    </Stack>
    <Column grow gap={8} align="stretch">
      <Label name="lab_name" sample={['夜幕沉睡神庙', 'Sleeping Temple by Night']} size={24} bold align="left" />
      <Items
        name="rewardItems"
        row={<RewardSlot size={80} />}
        direction="row"
        gap={8}
        width={264}
        self="start"
        height={80}
        justify="start"
        samples={3}
      />
      <Label name="lab_time" sample="12分钟前" size={22} color="soft" align="left" />
    </Column>
    <Stack width={130} height={80}>
      <GreenButton small name="btn_getReward" text="get" width={130} height={80} onClick="onBtnGetRewardClick" />
      <BlueButton
        small
        name="btn_huifang"
        text="UITurntableGameLog_replay"
        width={130}
        height={80}
        onClick="onBtnHuiFangClick"
        hidden
      />
    </Stack>
  </Card>
);

const log = (
  <Dialog view="UITurntableGameLog" title="UITurntableGameLog_title" ribbon="blue" height={1080} align="stretch">
    <List
      name="UIListView"
      row={fight}
      grow
      empty={
        <Column name="objNullPanel" gap={16} hidden>
          <Image image="ui_empty" />
          <Label
            name="labNull"
            sample={['暂无记录', 'No battles yet']}
            size={26}
            color="soft"
            width={400}
            align="center"
          />
        </Column>
      }
    />
    <Stack height={92}>
      <PrimaryButton
        name="obj_ShowGetAllReward"
        text="UITurntableGameLog_all"
        width={320}
        onClick="onBtnGetAllRewardClick"
      />
      <Label name="obj_NoShowGetAllReward" text="UITurntableGameLog_nothing" size={26} color="soft" hidden />
    </Stack>
  </Dialog>
);

// ---- The ranking

const RANKED = { width: WIDTH, height: 132, icon: 'item_treasureScore', sampleScore: '1280' } as const;

const Server = () => (
  <Label name="labServerName" sample={['12服', 'Server 12']} size={24} color="info" bold width={140} align="left" />
);

const ranked = (
  <Stack view="UITurntableGameRankItem" width={WIDTH} height={RANKED.height}>
    <RankRow name="objItem" {...RANKED} samplePlace={4}>
      <Server />
    </RankRow>
    <Button name="objNull" onClick="onBtnMoreClick" image="ui_card" fill hidden>
      <Label text="clickToLookMoreRank" size={28} color="title" bold />
    </Button>
  </Stack>
);

const ranking = (
  <Page view="UITurntableGameRank" title="UITurntableGameRank_title" ribbon="gold" gap={12}>
    <CountdownBar name="labTime" sample="本期结束：6天12小时" />
    <Image image="hunt_place10" width={WIDTH} height={224}>
      <Column align="start" gap={12} left={24} top={24}>
        <Outlined text="UITurntableGameRank_mine" size={30} />
        <Stack width={340} height={96}>
          <Items
            name="rewards"
            row={<RewardSlot size={96} />}
            direction="row"
            gap={12}
            width={340}
            height={96}
            justify="start"
            samples={2}
          />
          <Outlined name="objUnranked" text="UITurntableGameRank_unranked" size={24} width={340} align="left" hidden />
        </Stack>
      </Column>
      <IconButton name="btnPreview" image="ui_info" onClick="onBtnPreviewClick" right={8} top={8} />
      <GreenButton
        name="btnClaim"
        text="UITurntableGameRank_claim"
        fontSize={28}
        width={220}
        right={20}
        bottom={20}
        onClick="onBtnClaimClick"
        hidden
      >
        <RedDot name="dot" hidden={false} />
      </GreenButton>
    </Image>
    <List name="UIListView" row={ranked} grow empty={<Empty name="objNullPanel" text="noRanking" hidden />} />
    <RankRow
      name="MyItem"
      view="UITurntableGameRankItem"
      props={{ isSelfRank: true }}
      image="ui_card_on"
      {...RANKED}
      samplePlace={37}
    >
      <Server />
    </RankRow>
  </Page>
);

export default [
  prefab('prefabs/panels/UITurntableGame', map),
  prefab('prefabs/panels/UITurntableGameLookCustoms', lineUp),
  prefab('prefabs/panels/UITurntableGameLevelTips', foes),
  prefab('prefabs/panels/UITurntableGameLog', log),
  prefab('prefabs/panels/UITurntableGameRank', ranking),
];
