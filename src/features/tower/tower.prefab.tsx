/*
 * Lays out the panels of the tower: the one before a climb, its ranking, rewards and shop, the
 * choice of cards, the purchases and the monster. Each is a fixed tree of kit elements, which the
 * default export registers under a path. The trees hold no logic: they give handlers and the parts
 * to be filled by name, so a renamed part must be renamed in the panel's code too. Where a panel
 * has several states, these lie on top of each other in one Stack, and those not shown at first
 * are hidden.
 */
import { EMValueItemId } from '../../items/enums';
import {
  Attribute,
  Badge,
  BlueButton,
  Button,
  Card,
  Column,
  Cost,
  Countdown,
  Dialog,
  Empty,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  List,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  Resource,
  RewardSlot,
  Row,
  Screen,
  Stack,
  TileButton,
  Use,
} from '../../ui/kit';
import { Band, Ranked } from '../arena/pieces';
import rider from '../mounts/chr_ride.prefab';
import { GoodsShelf } from '../shops/goods';
import { CardLight, CardPicture, Slots } from './pieces';

/**
 * The width of parts that span a panel. The row of eight slots doesn't fit into it: with its seven
 * gaps of 4 it takes 668. The two dialogs with slots are therefore 734 wide and hold the row in an
 * inset of 686, which leaves room for its padding of 8 on both sides (684).
 */
const INSIDE = 626;
/**
 * Shared by the enter button, both join buttons and the Stack around them, so that one replaces
 * another without a shift. Enter starts hidden and join visible, with its grey twin hidden on top
 * of it. The area around them is 168 high: this height and the gap of 12 leave 52 for the line
 * about the runs left. The countdown to the next round fills the same area while the tower is
 * closed.
 */
const JOIN = { width: 380, height: 104 };

// ---- Before the tower

const tower = (
  <Dialog view="UITower" title="function_Tower" ribbon="purple" help="btnHelp" onHelp="onBtnHelpClick">
    <Stack width={INSIDE} height={440}>
      <Image image="tower_far" />
      <Stack size={2} x={-116} y={-152}>
        <Image name="flag" image="tower_flag" x={0} y={0} />
      </Stack>
      <Column
        image="ui_label_plate"
        width={196}
        height={104}
        left={16}
        top={16}
        padding={[8, 12]}
        gap={0}
        justify="center"
      >
        <Outlined text="UITower_best" size={24} width={172} align="center" />
        <Outlined name="labLayer" sample="第12层" size={36} color="gold" width={172} align="center" />
      </Column>
      <Column right={16} top={20} gap={12}>
        <TileButton name="btnRank" icon="icon_rank" text="UITower_rank" onClick="onBtnRankClick" />
        <TileButton
          name="btnRankRewardPeiw"
          icon="tower_rewards"
          text="rewardPreview"
          onClick="onBtnRankRewardPeiwClick"
        />
        <TileButton name="btnShop" icon="icon_shop" text="UITower_shop" onClick="onBtnShopClick" />
      </Column>
    </Stack>
    <Label
      name="labOpenTimeDesc"
      sample={['活动时间：周一5:00至周日22:00', 'Open: Monday 5:00 to Sunday 22:00']}
      size={24}
      color="soft"
      width={INSIDE}
      align="center"
    />
    <Stack width={INSIDE} height={168}>
      <Column name="objActiveOpen" fill gap={12} justify="center">
        <Label name="labPlayTime" sample="剩余进入次数 3" size={26} width={400} align="center" />
        <Stack {...JOIN}>
          <PrimaryButton name="btnEnter" text="UITower_enter" onClick="onBtnEnterClick" {...JOIN} hidden>
            <RedDot name="btnEnterRed" />
          </PrimaryButton>
          <Stack name="objBtnJoin" fill>
            <PrimaryButton name="btnJoin" text="UITower_join" onClick="onBtnJoinClick" {...JOIN}>
              <RedDot name="btnJoinRed" />
            </PrimaryButton>
            <GreyButton name="btnJoinGray" text="UITower_join" onClick="onBtnJoinGrayClick" {...JOIN} hidden />
          </Stack>
        </Stack>
      </Column>
      <Column name="objActiveNoOpen" fill gap={12} justify="center" hidden>
        <Label text="UITower_opensIn" size={28} color="title" bold />
        <Countdown name="labCD" fontSize={40} sample="31:00:00" />
      </Column>
    </Stack>
  </Dialog>
);

/**
 * The player's own place stands below the list, not in it: the list grows into the free height, so
 * MyItem stays in sight while the others scroll. Both use the view UITowerRankItem, so one piece
 * of code has to fill either, and a part that it needs must be in both. MyItem differs by its
 * background.
 */
const ranking = (
  <Page view="UITowerRank" title="UITower_rank" ribbon="purple" gap={12}>
    <List
      name="UIListView"
      row={<Ranked view="UITowerRankItem" icon="tower_flag" sampleScore="12 层" />}
      grow
      empty={<Empty name="objNullPanel" text="noRanking" hidden />}
    />
    <Ranked
      name="MyItem"
      view="UITowerRankItem"
      image="ui_card_on"
      icon="tower_flag"
      sampleScore="3 层"
      samplePlace={37}
    />
  </Page>
);

/**
 * The headings stand outside the scrolling Items and so stay in place. Of the width of 626, the
 * padding takes 48, the gap 16 and the rank 150, which leaves 412 for the reward. Those columns
 * have to match the ones in Band, which comes from the arena's pieces: a change there may need one
 * here.
 */
const preview = (
  <Dialog view="UIRankRewardPreviewTower" title="UITower_rank_awards" ribbon="purple" gap={12}>
    <Label text="UITower_rewardDesc" size={24} color="soft" wrap width={INSIDE} align="center" />
    <Row width={INSIDE} padding={[0, 24]} gap={16}>
      <Label text="rank" size={26} color="soft" bold width={150} align="center" />
      <Label text="reward" size={26} color="soft" bold grow align="center" />
    </Row>
    <Items name="UIItemsEx" row={<Band />} gap={8} width={INSIDE} height={660} scrolls samples={6} />
    <Label name="labMyRank" sample="当前我的排名：12" size={28} color="title" bold width={INSIDE} align="center" />
  </Dialog>
);

/**
 * The title is a named part to be filled, unlike the fixed text keys of the other purple dialogs
 * around it; sampleTitle only stands in for it. The balance on top is in tower coins because the
 * shop's goods are priced in them; goods with another price would need their own Resource.
 */
const shop = (
  <Dialog
    view="UITowerShop"
    titleName="Label"
    sampleTitle="试炼商店"
    ribbon="purple"
    height={820}
    padding={[64, 16, 24, 16]}
  >
    <Resource item={EMValueItemId.RogueTowerCoin} />
    <GoodsShelf />
  </Dialog>
);

// ---- Cards

const CARD = { width: 196, height: 232 };

/**
 * One card of the offer. The contents fit closely: inside the fill of 12 and 8 there are 180 by
 * 208, for a name of 176 and a height of 124 + 8 + 72 = 204, so a larger picture or name needs a
 * larger CARD. The light lies beside obj and not in it, so that it can shine while obj is hidden.
 * The badge sticks out by 14 at the top.
 */
const offered = (
  <Button view="UITowerPendingCardItem" onClick="onBtnClick" {...CARD}>
    <Stack name="obj" {...CARD}>
      <Image image="ui_card" fill />
      <Image name="select" image="ui_card_on" fill hidden />
      <Column fill={[12, 8]} gap={8} justify="center">
        <CardPicture size={124} />
        <Label
          name="labName"
          sample={['铁木圆盾', 'Ironwood Shield']}
          size={26}
          color="title"
          bold
          width={176}
          height={72}
          align="center"
        />
      </Column>
      <Badge name="held" color="green" label="labHeld" sample="Lv.2" top={-14} right={-4} hidden />
    </Stack>
    <CardLight />
  </Button>
);

/**
 * Three cards and two gaps make 3 * 196 + 2 * 16 = 620, just within INSIDE; a fourth would not
 * fit. The 32 added to their height leave room for the badge that sticks out. Below,
 * objSelectPanel and objSelectSuccPanel share one area, so the dialog keeps its size when a card
 * has been taken. Inside the first, the question gives way to the name and description of the
 * chosen card, while labFull stands apart from both and can show with either. The three buttons
 * and their gaps take 622, so a wider one must take its width from another.
 */
const selection = (
  <Dialog view="UITowerSelectReward" title="UITowerSelectReward_title" ribbon="gold" close="btnClose" width={734}>
    <Resource name="money" item={EMValueItemId.RogueTowerCoin} />
    <Items
      name="UIItemsEx"
      row={offered}
      direction="row"
      gap={16}
      samples={3}
      width={INSIDE}
      height={CARD.height + 32}
    />
    <Stack width={INSIDE} height={312}>
      <Column name="objSelectPanel" fill gap={16}>
        <Inset width={INSIDE} height={188} gap={8} padding={[16, 24]} align="center" justify="center">
          <Stack width={570} height={96}>
            <Label name="objSelectNoItem" text="UITowerSelectReward_none" size={28} color="soft" />
            <Column name="objSelectItem" fill gap={8} justify="center" hidden>
              <Label
                name="labSelectItemName"
                sample={['铁木圆盾', 'Ironwood Shield']}
                size={30}
                color="title"
                bold
                width={570}
                align="center"
              />
              <Label
                name="labSelectItemDesc"
                sample={['攻守兼备，攻击+6，防御+4', 'Attack +6, defence +4']}
                size={26}
                width={570}
                align="center"
              />
            </Column>
          </Stack>
          <Label
            name="labFull"
            sample={['战利品已满，需要放弃一张', 'Your slots are full: one card has to go']}
            size={24}
            color="info"
            bold
            width={570}
            align="center"
          />
        </Inset>
        <Row gap={16}>
          <GreyButton name="btnGiveup" text="UITowerSelectReward_giveUp" width={206} onClick="onBtnGiveupClick" />
          <BlueButton name="btnUpdate" text="UITowerSelectReward_refresh" width={190} onClick="onBtnUpdateClick" />
          <PrimaryButton name="btnConfirm" text="comfirml" width={194} onClick="onBtnConfirmClick" />
        </Row>
      </Column>
      <Stack name="objSelectSuccPanel" fill hidden>
        <Image image="ui_rays" color="gold" size={300} opacity={150} />
        <Label text="tips_UITowerSelectReward_getNewOne" size={34} color="title" bold />
      </Stack>
    </Stack>
    <Inset width={686} padding={[12, 8]} align="center">
      <Slots />
    </Inset>
  </Dialog>
);

/**
 * Read from top to bottom: the new card, the one that goes, and the slots to choose that one from.
 * Until a slot is chosen, objWhich asks the question in the place where objOld then appears. The
 * new card fills labName and labDesc, the old one labOldName and labOldDesc. Only the new one has
 * a picture here, so the dialog itself has a single itemIcon and itemQuality; those in the slots
 * belong to the view of their row.
 */
const replacing = (
  <Dialog view="UITowerSelectRewardReplace" title="UITowerSelectRewardReplace_title" ribbon="gold" width={734}>
    <Resource name="money" item={EMValueItemId.RogueTowerCoin} />
    <Card width={INSIDE} height={140} gap={16}>
      <CardPicture size={104} />
      <Column grow gap={8} align="stretch">
        <Label name="labName" sample={['铁木圆盾', 'Ironwood Shield']} size={30} color="title" bold align="left" />
        <Label name="labDesc" sample={['攻守兼备，攻击+6，防御+4', 'Attack +6, defence +4']} size={26} align="left" />
      </Column>
    </Card>
    <Image image="ui_down" size={48} />
    <Stack width={INSIDE} height={104}>
      <Label name="objWhich" text="UITowerSelectRewardReplace_which" size={30} color="soft" bold />
      <Column name="objOld" fill gap={8} justify="center" hidden>
        <Label
          name="labOldName"
          sample={['铁木圆盾 Lv.2', 'Ironwood Shield Lv.2']}
          size={30}
          color="bad"
          bold
          width={INSIDE}
          align="center"
        />
        <Label
          name="labOldDesc"
          sample={['攻守兼备，攻击+6，防御+4', 'Attack +6, defence +4']}
          size={26}
          width={INSIDE}
          align="center"
        />
      </Column>
    </Stack>
    <Inset width={686} padding={[12, 8]} align="center">
      <Slots />
    </Inset>
    <PrimaryButton name="btnReplace" text="UITowerSelectRewardReplace_replace" onClick="onBtnReplaceClick" />
  </Dialog>
);

/** Stands above a card that was tapped. */
const cardTips = (
  <Screen view="UITowerRewardTips">
    <Row name="tips" image="ui_bubble" width={520} height={148} padding={[16, 24]} gap={16} blocks>
      <CardPicture size={96} />
      <Column grow gap={8} align="stretch">
        <Label
          name="labName"
          sample={['铁木圆盾 Lv.2', 'Ironwood Shield Lv.2']}
          size={28}
          color="title"
          bold
          align="left"
        />
        <Label
          name="labDesc"
          sample={['攻守兼备，攻击+6，防御+4', 'Attack +6, defence +4']}
          size={24}
          wrap
          align="left"
        />
      </Column>
    </Row>
  </Screen>
);

// ---- Purchases

const Purchase = ({
  view,
  image,
  title,
  desc,
  button,
}: Record<'view' | 'image' | 'title' | 'desc' | 'button', string>) => (
  <Dialog view={view} title={title} ribbon="purple" width={560} gap={24}>
    <Resource item={EMValueItemId.RogueTowerCoin} />
    <Image image={image} size={112} />
    <Label text={desc} size={26} wrap width={480} align="center" />
    <Row gap={24}>
      <Cost name="cost" sampleIcon="item_towerCoin" sample="40" />
      <PrimaryButton name="btnBuy" text={button} onClick="onBtnBuyClick" />
    </Row>
  </Dialog>
);

/**
 * Kept apart from Purchase, which shows a balance in tower coins and a fixed picture: retry coins
 * cost diamonds, come in a number and have a limit for the round. The picture is 0.7 of its frame,
 * 98 of 140, as in CardPicture, but its parts are called icon and quality, so cardParts doesn't
 * fit them. The price is btnBuyUICostIdNum here and cost in Purchase.
 */
const retryCoins = (
  <Dialog view="UITowerBuyItem" title="UITowerBuyItem_title" ribbon="purple" width={560} gap={24}>
    <Resource item={EMValueItemId.Diamond} />
    <Stack size={140}>
      <Image name="quality" sampleImage="icon_quality_04" fill />
      <Image name="icon" sampleImage="item_towerToken" size={98} />
      <Outlined name="labNum" sample="x1" size={28} width={120} align="right" bottom={6} x={0} />
    </Stack>
    <Label name="labXianGou" sample="本轮限购：1/3" size={26} color="soft" width={400} align="center" />
    <Row gap={24}>
      <Cost name="btnBuyUICostIdNum" sampleIcon="icon_diamond" sample="50" />
      <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
    </Row>
  </Dialog>
);

// ---- The monster

const monster = (
  <Dialog view="UITowerMonsterTips" titleName="labFloor" sampleTitle="第12层" ribbon="purple" width={560} gap={16}>
    <Stack width={480} height={270}>
      <Image image="ui_glow" size={300} />
      <Image image="ui_shadow" width={200} height={50} x={0} bottom={0} />
      <Use of={rider} name="figure" scale={1.5} x={0} bottom={24} />
    </Stack>
    <Label name="labName" sample="青龙将军" size={32} color="title" bold width={480} align="center" />
    <Inset width={496} padding={[12, 24]}>
      <Items name="attributes" row={<Attribute width={440} />} gap={8} width={440} samples={4} />
    </Inset>
    <Label text="UITowerMonsterTips_reward" size={26} color="soft" bold />
    <Items name="rewards" row={<RewardSlot size={96} />} direction="row" gap={16} samples={2} height={96} />
  </Dialog>
);

/**
 * Each path ends in the name of the panel's view, and tower.entries opens the first by that name,
 * UITower. Rows such as offered have no path, as they are part of the panel that lists them.
 * Purchase serves two panels that differ in picture and texts; the texts are keys from tower.data,
 * so a new panel of this kind needs its title, description and button there.
 */
export default [
  prefab('prefabs/panels/UITower', tower),
  prefab('prefabs/panels/UITowerRank', ranking),
  prefab('prefabs/panels/UIRankRewardPreviewTower', preview),
  prefab('prefabs/panels/UITowerShop', shop),
  prefab('prefabs/panels/UITowerSelectReward', selection),
  prefab('prefabs/panels/UITowerSelectRewardReplace', replacing),
  prefab('prefabs/panels/UITowerRewardTips', cardTips),
  prefab(
    'prefabs/panels/UITowerBuyGrid',
    <Purchase
      view="UITowerBuyGrid"
      image="ui_slot_plus"
      title="UITowerBuyGrid_title"
      desc="UITowerBuyGrid_desc"
      button="UITowerBuyGrid_open"
    />,
  ),
  prefab(
    'prefabs/panels/UITowerRefreshReward',
    <Purchase
      view="UITowerRefreshReward"
      image="tower_cards"
      title="UITowerRefreshReward_title"
      desc="UITowerRefreshReward_desc"
      button="UITowerRefreshReward_refresh"
    />,
  ),
  prefab('prefabs/panels/UITowerBuyItem', retryCoins),
  prefab('prefabs/panels/UITowerMonsterTips', monster),
];
