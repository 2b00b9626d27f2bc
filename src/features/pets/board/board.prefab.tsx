import { EMValueItemId } from '../../../items/enums';
import {
  Attribute,
  Box,
  Button,
  Column,
  Cost,
  Dialog,
  Empty,
  GreyButton,
  IconButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  Resource,
  RichText,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  TileButton,
  Title,
  template,
} from '../../../ui/kit';
import { PetFigure } from '../figure.prefab';

// ---- What stands at a place of the board

const ground = (
  <Stack view="UIPetFuseGridBg" size={140}>
    <Image name="ground" sampleImage="pet_nest" />
    <Column name="closed" fill gap={0} justify="center" hidden>
      <Image image="ui_lock" size={44} />
      <Outlined name="labOpenLevel" sample="Lv.50" size={24} align="center" />
    </Column>
  </Stack>
);

/** The finger takes it anywhere in its cell. */
const figure = (
  <Box view="UIPetFuseGridCenter" size={140}>
    <Box name="aniNode" size={2} x={0} y={-42}>
      <PetFigure name="petAni" />
    </Box>
    <Image name="lockNode" image="ui_lock" size={44} x={40} y={40} hidden />
  </Box>
);

const badge = (
  <Box view="UIPetFuseGridTop" size={2}>
    <Box name="info" size={2} x={0} y={0}>
      <Stack name="petLv" image="ui_label_plate" width={46} height={36} x={42} y={-50}>
        <Outlined name="labLv" sample="60" size={22} width={42} align="center" />
      </Stack>
    </Box>
  </Box>
);

const holder = (
  <Box
    view="UIPetFuseSlot"
    size={2}
    props={{ bgNode: template(ground), centerNode: template(figure), topNode: template(badge) }}
  />
);

const feeding = (
  <Box view="UIPetFuseEffectItem" size={2}>
    <Skeleton name="spine" skeleton="effect/pet_growth" size={2} x={0} y={0} />
    <Stack name="pbNode" image="ui_bar_thin" width={128} height={20} x={0} y={-58}>
      <Image name="pbNew" image="ui_bar_thin_gold" width={124} height={16} left={2} anchor={[0, 0.5]} />
      <Image name="pbOld" image="ui_bar_thin_green" width={60} height={16} left={2} anchor={[0, 0.5]} />
    </Stack>
    <Outlined name="labExp" sample="1250" size={28} color="gold" width={140} align="center" x={0} y={-30} />
  </Box>
);

const Layer = () => <Box name="layers" fill anchor={[0, 1]} />;
const GRID = { width: 561.5, height: 562.4 };

/** All that is drawn on the board counts from the grid's upper left corner. */
const board = (
  <Box
    name="fuseNode"
    view="UIPetFuse"
    {...GRID}
    left={94}
    top={292}
    props={{ gridPrefab: template(holder), effectPrefab: template(feeding) }}
  >
    <Box name="petNode" fill anchor={[0, 1]}>
      <Box name="fightNode" width={220} height={230} left={-44} top={-262} />
      {[263, 385, 507].map((left) => (
        <Box name="helpListPosNode" width={122} height={200} left={left} top={-228} />
      ))}
      <Layer />
      <Layer />
      <Image name="aimNode" image="ui_slot_on" size={140} hidden />
      <Layer />
      <Layer />
      <Layer />
    </Box>
  </Box>
);

// ---- The help list above the board

const avatar = (
  <Stack view="UIPetHelpAvatarItem" image="ui_btn_round" size={64}>
    <Stack name="content" size={64} add={{ ContentSwitch: {} }}>
      <Stack name="info" fill>
        <Image name="imgPetIcon" sampleImage="pet_owl" size={52} />
      </Stack>
      <Stack name="empty" fill hidden>
        <Image image="pet_cushion" size={44} opacity={150} />
      </Stack>
    </Stack>
  </Stack>
);

const helpers = (
  <Box name="helpBgTransfrom" image="ui_dialog" width={120} height={262} right={12} top={18} anchor={[1, 0.5]}>
    <Label
      text="UIPetMain_help"
      size={22}
      bold
      color="title"
      width={92}
      align="center"
      x={0}
      y={104}
      add={{ Alignment: { horizontalCenter: 0 } }}
    />
    <Items name="helpAvatarList" row={avatar} gap={4} samples={3} x={0} y={-18} add={{ Alignment: { right: 28 } }} />
    <Button
      name="btnHelpFold"
      onClick="onBtnHelpFold"
      width={80}
      height={104}
      left={-66}
      top={16}
      add={{ Alignment: { left: -66 } }}
    >
      <Image name="helpArrowNode" image="ui_arrow_left" size={64} />
    </Button>
    <IconButton
      name="btnHelpPro"
      image="ui_info"
      size={56}
      onClick="onBtnHelpPro"
      left={-70}
      bottom={12}
      add={{ Alignment: { left: -70 } }}
    />
  </Box>
);

// ---- Eggs

const egg = (
  <Button name="egg" view="UIPetEggItem" width={172} height={204}>
    <Image image="ui_shadow" width={110} height={28} x={0} y={-42} />
    <Skeleton name="dbEgg" skeleton="effect/pet_eggs" animation="stand1" size={2} x={0} y={-40} />
    <Stack name="content" width={172} height={64} bottom={0} add={{ ContentSwitch: {} }}>
      <Column name="free" fill gap={0}>
        <Row name="cntNode" image="ui_label_plate" height={36} padding={[0, 12]} gap={8}>
          <Outlined text="UIPetEggItem_free" size={22} />
          <Outlined name="labEggCnt" sample="10" size={24} color="gold" align="left" />
        </Row>
        <Outlined name="labTime" sample={['00:09:59后+1', '+1 in 00:09:59']} size={22} width={172} align="center" />
      </Column>
      <Stack name="cost" fill hidden>
        <Cost name="labCost" sampleIcon="item_petTicket" sample="140" size={40} />
      </Stack>
    </Stack>
  </Button>
);

/** What merging leaves behind flies to where it is exchanged. */
const DEBRIS = [30_500_001, 30_500_002, 30_500_003, 30_500_004];
const STAGE = { width: 750, height: 880 };

const screen = (
  <Screen view="UIPetMain" blocks>
    <Image image="pet_garden" width={980} height={1797} x={0} y={0} />
    <SafeArea>
      <Row top={12} height={64} gap={16} besideMenu>
        <IconButton name="btnHelp" image="ui_help" onClick="onBtnHelp" />
        <Title title="UIPetMain_title" width={250} padding={[0, 48, 12, 48]} />
        <Resource name="ticketCostItem" item={EMValueItemId.PetTicket} width={170} />
        <Resource name="daimondCostItem" item={EMValueItemId.Diamond} width={176} />
      </Row>
      <Box top={84} bottom={330} left={0} right={0}>
        <Box {...STAGE} x={0} y={0}>
          <Image image="pet_podium" left={30} top={140} />
          {helpers}
          <Box image="pet_tray" width={596} height={596} left={77} top={276} />
          {board}
        </Box>
      </Box>
      <Items
        name="eggList"
        row={egg}
        direction="row"
        gap={8}
        padding={[0, 16]}
        samples={4}
        width={750}
        height={204}
        bottom={130}
        scrolls
      />
      <Row bottom={12} width={718} gap={12} justify="between" height={118}>
        <IconButton name="btnBack" image="ui_back" onClick="onBtnBack" />
        <TileButton
          name="btnAtlas"
          icon="icon_scroll"
          text="UIPetMain_atlas"
          onClick="onBtnAtlas"
          add={{ RgRedPoint: { checkKey: 'PetAtlas' } }}
        />
        <Stack>
          <TileButton
            name="btnFragments"
            icon="item_petDebris1"
            text="UIPetMain_exchange"
            onClick="onBtnFragments"
            add={{ RgRedPoint: { checkKey: 'PetPuzzleExchange' } }}
          />
          {DEBRIS.map((itemId) => (
            <Box size={2} x={0} y={14} add={{ TokenGoal: { itemId } }} />
          ))}
        </Stack>
        <Stack width={330} height={100}>
          <PrimaryButton name="btnEntrust" text="UIPetMain_entrust" onClick="onBtnEntrust" width={330} />
          <Stack name="entrustNode" fill hidden>
            <RedButton
              name="btnStop"
              text="UIPetMain_stop"
              onClick="onBtnStopEntrust"
              width={330}
              padding={[32, 24, 8, 24]}
              fontSize={28}
            />
            <Outlined
              name="labEntrustDesc"
              sample="自动合成中..."
              size={24}
              width={300}
              align="center"
              top={10}
              add={{ TweenLabWait: {} }}
            />
          </Stack>
        </Stack>
      </Row>
    </SafeArea>
  </Screen>
);

// ---- Dialogs

const entrust = (
  <Dialog view="UIPetFuseEntrust" title="UIPetFuseEntrust_title" width={620} gap={24}>
    <Label text="UIPetFuseEntrust_desc" size={26} width={540} wrap align="center" />
    <Inset direction="row" align="center" gap={24} width={540}>
      <Box width={110} height={130}>
        <Skeleton name="dbEgg" skeleton="effect/pet_eggs" animation="stand2" size={2} x={0} y={-58} />
      </Box>
      <Column grow gap={12} align="start">
        <Label name="labEggName" sample="斑点蛋" size={30} bold color="title" align="left" width={340} />
        <Cost name="costTicket" sampleIcon="item_petTicket" sample="1" />
        <Row name="objDiamond" gap={12}>
          <Label text="UIPetFuseEntrust_diamond" size={24} color="soft" width={210} align="left" />
          <Cost name="costDiamond" sampleIcon="icon_diamond" sample="30" />
        </Row>
      </Column>
    </Inset>
    <RichText name="labKeep" sample="A级及以上的宠物会保留" size={28} width={540} align="center" />
    <PrimaryButton name="btnStart" text="UIPetFuseEntrust_start" onClick="onBtnStartClick" />
  </Dialog>
);

const bonus = (
  <Dialog view="UIPetHelpAttribute" title="UIPetHelpAttribute_title" width={600} live>
    <Items
      name="proList"
      image="ui_inset"
      padding={16}
      row={<Attribute view="UIExplainedAttribute" width={496} height={44} />}
      width={536}
      height={620}
      scrolls
      fits
      gap={4}
      samples={6}
    />
    <Empty name="objNone" text="UIPetHelpAttribute_none" hidden />
    <Image name="objUp" image="ui_chevron_up" size={32} hidden />
    <Image name="objDown" image="ui_chevron_down" size={32} hidden />
  </Dialog>
);

const Shown = ({ name }: { name: string }) => (
  <Box width={200} height={200}>
    <Box size={2} x={0} y={-64} scale={1.3}>
      <PetFigure name={name} />
    </Box>
  </Box>
);

const mystery = (
  <Dialog view="UIPetMysteryUseConfirm" title="UIPetMysteryUseConfirm_title" close="btnClose" width={620} gap={24}>
    <Inset direction="row" align="center" justify="center" gap={16} width={540}>
      <Shown name="lostAni" />
      <Image image="ui_arrow_right" size={56} />
      <Shown name="newAni" />
    </Inset>
    <RichText
      name="labDesc"
      sample={['夜猫子将变为12级的小青龙', 'Night Owl turns into Little Dragon with level 12']}
      size={28}
      width={540}
      align="center"
    />
    <Button name="btnMyConfirm" direction="row" gap={8} height={80} onClick="onBtnMyConfirmClick">
      <Image image="ui_checkbox">
        <Image name="toggle" image="ui_checkbox_on" />
      </Image>
      <Label text="UIPetMysteryUseConfirm_sure" size={28} />
    </Button>
    <Row gap={24}>
      <GreyButton name="btnCancel" text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton name="btnSure" text="determine" onClick="onBtnSureClick" />
    </Row>
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIPetMain', screen),
  prefab('prefabs/panels/UIPetFuseEntrust', entrust),
  prefab('prefabs/panels/UIPetHelpAttribute', bonus),
  prefab('prefabs/panels/UIPetMysteryUseConfirm', mystery),
];
