import { EMValueItemId } from '../../items/enums';
import {
  Attribute,
  Avatar,
  Badge,
  BlueButton,
  Button,
  Card,
  Claim,
  Column,
  Cost,
  Countdown,
  CountdownBar,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  List,
  Outlined,
  Place,
  PrimaryButton,
  ProgressBar,
  prefab,
  RedButton,
  RedDot,
  Resource,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { PieceCard } from '../equipment/pieces';
import { GoodsShelf } from '../shops/goods';

const INSIDE = 626;

// ---- The camp

const camp = (
  <Dialog view="UIHunting" title="UIHunting_title" ribbon="green" help="btnHelp" onHelp="onBtnHelpClick" gap={16}>
    <Image image="hunting_camp" width={INSIDE} height={236} />
    <Label
      name="labOpenTimeDesc"
      sample="活动时间：全天，每轮30分钟"
      size={24}
      color="soft"
      width={INSIDE}
      align="center"
    />

    <Inset direction="row" self="stretch" gap={16} align="center" padding={[12, 16]}>
      <Button name="btnLevel" size={88} onClick="onBtnLevelClick">
        <Image image="ui_badge_purple" width={88} height={72} />
        <Outlined name="labLevel" sample="12" size={34} width={72} align="center" />
      </Button>
      <Column grow gap={4} align="stretch">
        <Label text="UIHunting_hunterLevel" size={26} color="title" bold align="left" />
        <ProgressBar name="slider" progress={0.4} label="labExp" sample="40/60" color="purple" />
      </Column>
      <BlueButton small name="btnLevel2" text="UIHunting_levels" onClick="onBtnLevelClick" />
    </Inset>

    <Stack self="stretch" height={188}>
      <Column name="objActiveOpen" fill gap={12} justify="center">
        <Label name="labPlayTime" sample="剩余进入次数 3" size={26} color="text" width={400} align="center" />
        <Stack width={400} height={112}>
          <PrimaryButton
            name="btnActiveEnter"
            text="UIHunting_enter"
            width={380}
            height={104}
            onClick="onBtnActiveEnterClick"
          >
            <RedDot name="btnActiveEnterRed" />
          </PrimaryButton>
          <Stack name="objBtnJoin" fill hidden>
            <PrimaryButton
              name="btnActiveJoin"
              text="UIHunting_join"
              width={380}
              height={104}
              onClick="onBtnActiveJoinClick"
            />
            <GreyButton
              name="btnActiveJoinGray"
              text="UIHunting_join"
              width={380}
              height={104}
              x={0}
              y={0}
              disabled
              hidden
            />
          </Stack>
        </Stack>
      </Column>
      <Column name="objActiveNoOpen" fill gap={12} justify="center" hidden>
        <Label text="UIHunting_opensIn" size={28} color="title" bold />
        <Countdown name="labCD" fontSize={40} sample="00:01:59" />
      </Column>
    </Stack>

    <Row gap={24}>
      <BlueButton name="btnTeamInfo" text="UIHunting_members" width={220} onClick="onBtnTeamInfoClick" />
      <BlueButton name="btnShop" text="UIHunting_shop" width={220} onClick="onBtnShopClick" />
    </Row>

    <Stack name="objlevelupEffct" size={2} x={0} y={60} hidden>
      <Skeleton name="levelupEffct" skeleton="spine/battle_levelUp" scale={2} x={0} y={-80} />
      <Outlined
        name="lab_levelupEffct_level"
        sample="12"
        size={80}
        color="gold"
        width={200}
        align="center"
        x={0}
        y={0}
      />
    </Stack>
  </Dialog>
);

const conversion = (
  <Dialog
    view="UIHuntingAttributeConversion"
    title="UIHuntingAttributeConversion_title"
    ribbon="green"
    width={560}
    gap={24}
  >
    <Image image="fn_hunt" size={110} />
    <Inset self="stretch">
      <Items
        name="UIItemsEx"
        row={<Attribute width={440} sampleName={['暴击伤害:', 'Combo Resist:']} />}
        gap={8}
        scrolls
        height={340}
        width={440}
        samples={6}
      />
    </Inset>
    <PrimaryButton name="btnOK" text="UIHunting_enter" width={320} onClick="onBtnOKClick" />
  </Dialog>
);

const Figure = ({ text, name, sample }: { text: string; name: string; sample: string }) => (
  <Row self="stretch" gap={16}>
    <Label text={text} size={28} color="soft" grow align="left" />
    <Label name={name} sample={sample} size={40} color="title" bold align="right" width={160} />
  </Row>
);

const result = (
  <Dialog view="UIHuntingResult" title="UIHuntingResult_title" ribbon="gold" width={560} gap={24}>
    <Stack size={200}>
      <Image image="ui_rays" size={300} />
      <Image image="hunting_trophy" size={170} />
    </Stack>
    <Inset self="stretch">
      <Figure text="UIHuntingResult_stages" name="labJinDu" sample="12" />
      <Figure text="UIHuntingResult_exp" name="labExp" sample="128" />
    </Inset>
    <PrimaryButton name="btnOK" text="determine" onClick="onBtnClosedClick" />
  </Dialog>
);

// ---- The group

const ReachedAs = ({ name, medal }: { name: string; medal: string }) => (
  <Row gap={4}>
    <Image image={medal} size={36} />
    <Label name={name} sample="3" size={24} bold width={32} align="left" />
  </Row>
);

const member = (
  <Card view="UIHuntingTeamInfoItem" width={INSIDE} height={168} gap={12}>
    <Place />
    <Avatar size={92} level="labHuntLevel" face="UIPlayerIcon" />
    <Column grow gap={4} align="stretch">
      <Row gap={8}>
        <Label name="labPlayerName" sample="风起长林" size={28} bold grow align="left" />
        <Image image="item_hunterCard" size={32} />
        <Label name="labKa" sample="12" size={24} width={44} align="left" />
      </Row>
      <Label name="labScore" sample="狩猎积分：1280" size={26} color="title" bold align="left" />
      <Label name="labMap" sample="当前关卡：12（每5秒积分：120）" size={22} color="soft" align="left" />
      <Row gap={16}>
        <ReachedAs name="lab1" medal="uihunting_icon_1jin" />
        <ReachedAs name="lab2" medal="uihunting_icon_2yin" />
        <ReachedAs name="lab3" medal="uihunting_icon_3tong" />
      </Row>
    </Column>
  </Card>
);

const team = (
  <Dialog view="UIHuntingTeamInfo" title="UIHuntingTeamInfo_title" ribbon="green" live>
    <Items name="UIItemsEx" row={member} gap={12} scrolls fits width={INSIDE} height={956} samples={5} />
    <BlueButton name="btnLog" text="UIHuntingTeamInfo_log" onClick="onBtnLogClick" />
  </Dialog>
);

const logEntry = (
  <Card view="UIHuntingLogItem" width={INSIDE} height={72}>
    <Label name="labText" sample="风起长林到达第12关" size={26} grow align="left" />
    <Label name="labTime" sample="12分钟前" size={22} color="soft" width={150} align="right" />
  </Card>
);

const log = (
  <Dialog view="UIHuntingLog" title="UIHuntingTeamInfo_log" ribbon="green" height={900} align="stretch">
    <List name="entries" row={logEntry} grow empty={<Empty name="objEmpty" text="UIHuntingLog_none" hidden />} />
  </Dialog>
);

// ---- Targets

/** Icons come at 76 percent, and are as large as everywhere. */
const reward = (
  <Stack view="UIHuntingTargetItemReward" size={112}>
    <Stack name="UIRewardItem" view="UIRewardItem" size={112} scale={100 / 76} />
    <Badge
      name="objBei"
      color="gold"
      label="lab"
      sample={['5倍', '5×']}
      height={40}
      minWidth={48}
      padding={[0, 8]}
      top={-10}
      right={-8}
      hidden
    />
  </Stack>
);

const target = (
  <Card view="UIHuntingTargetItem" width={INSIDE} height={188}>
    <Column grow gap={8} align="stretch">
      <Row gap={8}>
        <Label name="labTitle" sample="个人积分达到12800" size={26} bold grow align="left" />
        <Row name="objBei" gap={4} hidden>
          <Image name="spMedal" sampleImage="uihunting_icon_1jin" size={36} />
          <Label
            name="labBei"
            sample={['5倍猎人券', '5× Hunter Ticket']}
            size={22}
            color="title"
            bold
            width={190}
            align="left"
          />
        </Row>
      </Row>
      <Items name="UIItemsEx" row={reward} wrap width={420} gap={12} samples={3} />
    </Column>
    <Claim />
  </Card>
);

const targets = (
  <Dialog view="UIHuntingTarget" title="UIHuntingTarget_title" ribbon="green" height={1150} align="stretch">
    <CountdownBar name="labCD" sample="活动结束倒计时：00:05:59" />
    <Inset direction="row" gap={16} padding={[12, 24]}>
      <Label name="labTeamScore" sample="个人积分：12800" size={26} color="title" bold grow align="left" />
      <Label name="labTeamTarget" sample="完成目标：3/15" size={26} color="title" bold width={240} align="right" />
    </Inset>
    <List name="targets" row={target} grow />
    <Stack height={96}>
      <Stack name="objCanGetReward" width={320} height={92}>
        <PrimaryButton name="btnGetReward" text="UIHuntingTarget_all" width={320} onClick="onBtnGetRewardClick" />
      </Stack>
      <Row name="objNoCanGetReward" image="ui_label_plate" height={64} width={440} justify="center" hidden>
        <Outlined name="labNoCanGetReward" sample="首领目标：12000积分" size={28} width={400} align="center" />
      </Row>
    </Stack>
  </Dialog>
);

// ---- Cards

const CARD = { width: 196, height: 240 };

const cardParts = (
  <>
    <Label
      name="labName"
      sample={['厚实的皮甲', 'Arrowheads']}
      size={24}
      color="title"
      bold
      width={CARD.width - 20}
      align="center"
    />
    <Image name="spCard" sampleImage="hunting_card_4" size={84} />
    <Label name="labSelf" sample="攻击 +12" size={24} bold width={CARD.width - 20} align="center" />
  </>
);

const card = (
  <Column view="UIHuntingCard" image="hunting_card" {...CARD} padding={[24, 8, 8, 8]} gap={4} justify="center">
    {cardParts}
    <Label
      name="labTeam"
      sample={['全队+12', 'Team +12']}
      size={22}
      color="soft"
      width={CARD.width - 20}
      align="center"
    />
    <Badge color="green" label="labCount" sample="12/36" height={40} top={-16} right={0} />
  </Column>
);

const cards = (
  <Dialog view="UIHuntingHelpCard" title="UIHuntingHelpCard_title" ribbon="green" height={1180}>
    <Row gap={24} height={72}>
      <Button name="btnMoney" width={200} height={80} onClick="onBtnMoneyClick">
        <Resource icon="item_hunterCard" label="labMoney" sample="3" />
      </Button>
      <Resource item={EMValueItemId.Diamond} />
    </Row>
    <Items
      name="UIItemsEx"
      row={card}
      wrap
      gap={12}
      scrolls
      grow
      width={3 * CARD.width + 24}
      align="start"
      samples={8}
      padding={[16, 0]}
    />
    <Label name="lab" sample="全队开卡数:128" size={26} color="title" bold width={INSIDE} align="center" />
    <Row gap={24} height={148} align="end">
      <Column gap={8}>
        <Cost name="btn1UICostIdNum" sampleIcon="icon_diamond" sample="30" />
        <GreenButton name="btn1" text="UIHuntingHelpCard_one" width={270} onClick="onBtn1Click">
          <RedDot name="btn1Red" />
        </GreenButton>
      </Column>
      <Column gap={8}>
        <Cost name="btn10UICostIdNum" sampleIcon="icon_diamond" sample="300" />
        <PrimaryButton name="btn10" text="UIHuntingHelpCard_ten" width={270} onClick="onBtn10Click" />
      </Column>
    </Row>
  </Dialog>
);

const openedCard = (
  <Column
    view="UIHuntingCard"
    image="hunting_card"
    width={CARD.width}
    height={212}
    padding={[16, 8]}
    gap={8}
    justify="center"
  >
    {cardParts}
  </Column>
);

const opened = (
  <Dialog view="UIHuntingOpenCard" title="UIHuntingOpenCard_title" ribbon="gold" live>
    <Items name="UIItemsEx" row={openedCard} wrap gap={12} width={3 * CARD.width + 24} samples={6} />
    <PrimaryButton text="determine" onClick="onBtnClosedClick" />
  </Dialog>
);

// ---- Gear

const equip = (
  <Dialog view="UIHuntingShowEquip" title="UIHuntingShowEquip_title" ribbon="green" live>
    <PieceCard name="oldItem" width={INSIDE} arrows>
      <Badge color="grey" text="UIShowEquip_title" height={40} width={112} padding={[0, 8]} top={-22} />
    </PieceCard>
    <PieceCard name="downItem" width={INSIDE} arrows>
      <Badge
        name="obDownTitle"
        color="green"
        text="UIShowEquip_new"
        height={40}
        width={112}
        padding={[0, 8]}
        top={-22}
      />
    </PieceCard>
    <Row name="objButtons" gap={24} height={96}>
      <RedButton name="btnDestroy" text="UIHuntingShowEquip_leave" onClick="onBtnDestroyClick" />
      <PrimaryButton name="btnWear" text="equipment" width={300} onClick="onBtnWearClick" />
    </Row>
  </Dialog>
);

// ---- Levels and the shop

const level = (
  <Card view="UIHuntingHunterLevelItem" width={INSIDE} height={84}>
    <Stack image="ui_badge_purple" width={72} height={52}>
      <Outlined name="labLevel" sample="12" size={28} width={60} align="center" />
    </Stack>
    <Label name="lab01" sample="猎人经验280" size={26} grow align="left" />
    <Label name="lab02" sample="队伍目标12" size={26} color="title" bold width={200} align="right" />
  </Card>
);

const levels = (
  <Dialog view="UIHuntingHunterLevel" title="UIHuntingHunterLevel_title" ribbon="green" height={1000}>
    <List name="levels" row={level} grow self="stretch" />
    <PrimaryButton name="btnOK" text="determine" onClick="onBtnClosedClick" />
  </Dialog>
);

const shop = (
  <Dialog
    view="UIHuntingShop"
    titleName="labTitle"
    sampleTitle="狩猎商店"
    ribbon="green"
    height={820}
    padding={[64, 16, 24, 16]}
  >
    <Resource item={EMValueItemId.HunterTicket} />
    <GoodsShelf />
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIHunting', camp),
  prefab('prefabs/panels/UIHuntingAttributeConversion', conversion),
  prefab('prefabs/panels/UIHuntingResult', result),
  prefab('prefabs/panels/UIHuntingTeamInfo', team),
  prefab('prefabs/panels/UIHuntingLog', log),
  prefab('prefabs/panels/UIHuntingTarget', targets),
  prefab('prefabs/panels/UIHuntingHelpCard', cards),
  prefab('prefabs/panels/UIHuntingOpenCard', opened),
  prefab('prefabs/panels/UIHuntingShowEquip', equip),
  prefab('prefabs/panels/UIHuntingHunterLevel', levels),
  prefab('prefabs/panels/UIHuntingShop', shop),
];
