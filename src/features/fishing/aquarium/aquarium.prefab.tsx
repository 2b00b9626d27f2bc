import { EMValueItemId } from '../../../items/enums';
import { SpeedUpDialog } from '../../../items/speedUp/SpeedUpDialog';
import {
  Attributes,
  BlueButton,
  Button,
  Column,
  Cost,
  Countdown,
  Dialog,
  GreenButton,
  GreyButton,
  Heading,
  Image,
  ItemSlot,
  Items,
  Label,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedButton,
  RedDot,
  Resource,
  Row,
  Skeleton,
  Stack,
  VirtualList,
} from '../../../ui/kit';
import { PAGE, Room, Tank } from './tank';

const attribute = (
  <Stack view="UIAttributeItem" width={206} height={40}>
    <Label name="labProNameAndPro" sample="小鱼积分:+12%" size={22} width={206} align="left" />
  </Stack>
);

const line = (
  <Stack view="UIFishAquariumInfoItem" width={PAGE - 12} height={132} props={{ adaptiveSize: true }}>
    <Stack name="content" add={{ ContentSwitch: {} }} size={2}>
      <Row name="title" image="ui_band" width={420} height={56} justify="center" x={0} y={0} hidden>
        <Outlined name="labTitle" sample="水中生物:  3/12" size={28} color="light" width={340} align="center" />
      </Row>
      <Row name="info" image="ui_card" width={PAGE - 12} height={124} padding={12} gap={12} x={0} y={0}>
        <Stack size={96}>
          <Image name="imgQuality" sampleImage="icon_quality_04" fill />
          <Image name="imgIcon" sampleImage="fish_80300003" size={76} />
        </Stack>
        <Column width={180} align="start" gap={8}>
          <Label name="labName" sample="月光水母" size={28} bold width={180} align="left" />
          <Label name="labLen" sample="128.35cm" size={24} color="soft" width={180} align="left" />
        </Column>
        <Stack width={206} height={100}>
          <Items name="proList" row={attribute} gap={4} x={0} y={0} samples={2} anchor={[0.5, 0.5]} />
          <Label
            name="labSpecial"
            sample="【鱼群好友】"
            size={24}
            bold
            width={206}
            align="center"
            wrap
            x={0}
            y={0}
            hidden
          />
        </Stack>
        <Stack width={124} height={80}>
          <RedButton
            small
            name="btnSell"
            label="labSell"
            sample={['出售', 'Deliver']}
            width={124}
            onClick="onClickSell"
          />
        </Stack>
      </Row>
      <Stack name="place" add={{ ContentSwitch: {} }} width={PAGE - 12} height={124} x={0} y={0} hidden>
        <Stack name="none" fill image="ui_inset">
          <Label text="UIFishAquariumInfo_empty" color="soft" />
        </Stack>
        <Stack name="putIn" fill image="ui_inset" hidden>
          <GreenButton name="btnPutIn" text="UIFishAquariumInfo_putIn" onClick="onPutIn" />
        </Stack>
      </Stack>
    </Stack>
  </Stack>
);

/** Cells share the width of their bar, however many there are. */
const STRETCHED = { Alignment: { left: 2, right: 2 } };

const Orders = () => (
  <Row name="dingdanItemScript" view="UIFishAquariumGreadeCostItem" gap={16} self="stretch" height={112}>
    <ItemSlot name="UIItemIconEx" sampleIcon="item_fishBoxOrder" size={92} />
    <Column grow align="start" gap={8}>
      <Label text="UIFishAquariumGreade_orders" size={26} bold />
      <Row name="objfreeProgreessItemParent" width={270} height={32} live>
        <Stack name="objfreeProgreessItem" view="UIBoxLevelUpFreeProgressItem" width={90} height={32} hidden>
          <Image name="objNoOpen" image="ui_bar" fill={[0, 2]} add={STRETCHED} />
          <Image name="objOpen" image="ui_bar_green" fill={[0, 2]} add={STRETCHED} />
        </Stack>
      </Row>
    </Column>
    <Stack width={190} height={112}>
      <GreenButton
        name="btnBuy"
        text="buy"
        fontSize={24}
        direction="column"
        width={190}
        height={106}
        padding={[8, 8, 16, 8]}
        onClick="onBtnBuyClick"
      >
        <Cost name="cost" sampleIcon="item_silver" sample="1200" height={40} size={32} />
        <RedDot name="objRedBtn" />
      </GreenButton>
    </Stack>
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIFishAquariumEnter',
    <Dialog view="UIFishAquariumEnter" title="UIFishAquarium_title" width={620}>
      <Stack width={556} height={230}>
        <Tank width={556} height={230} sunk={90} />
        <Outlined name="labLevel" sample="Lv.12" size={48} width={300} align="center" x={0} y={60} />
      </Stack>
      <Label text="UIFishAquarium_bonus" size={28} color="title" bold />
      <Attributes name="proList" width={556} height={230} empty="UIFishAquarium_noAttr" />
      <PrimaryButton name="btn" text="UIFishAquarium_enter" onClick="onBtnClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishAquariumMain',
    <Page
      view="UIFishAquariumMain"
      titleName="labTitle"
      sampleTitle="水族箱"
      help="btnHelp"
      onHelp="onClickHelp"
      padding={[48, 24, 24, 24]}
      footer={
        <>
          <BlueButton name="btnInfo" text="UIFishAquarium_detail" onClick="onClickInfo" />
          <PrimaryButton name="btnGrade" text="levelUp" onClick="onClickGrade">
            <RedDot name="redPoint" />
          </PrimaryButton>
        </>
      }
    >
      <Stack grow width={PAGE}>
        <Tank fill />
        <Skeleton skeleton="spine/aquarium_air" animation="play" size={2} x={-210} y={0} />
        <Stack name="area" fill={[90, 100]}>
          <Stack name="objItem" view="UIFishItemAni" size={2} hidden>
            <Skeleton name="figure" size={2} x={0} y={0} />
          </Stack>
        </Stack>
        <Row name="objEmpty" image="ui_label_plate" height={64} padding={[0, 32]} x={0} y={60} hidden>
          <Outlined text="UIFishAquarium_empty" size={26} width={520} align="center" />
        </Row>
      </Stack>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIFishAquariumInfo',
    <Page view="UIFishAquariumInfo" title="UIFishAquariumInfo_detail">
      <Row image="ui_inset" height={84} self="stretch" padding={[0, 24]} gap={12} live>
        <Image name="imgCatch" sampleImage="fish_80300003" size={72} />
        <Label name="labCatch" sample="月光水母 128.35cm" size={28} bold color="title" />
      </Row>
      <VirtualList name="list" row={line} grow gap={8} samples={7} />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIFishAquariumGreade',
    <Page
      view="UIFishAquariumGreade"
      title="UIFishAquariumGreade_title"
      align="center"
      resources={
        <>
          <Resource name="Silver" item={EMValueItemId.Silver} />
          <Resource name="money_Juan" item={EMValueItemId.BoostTicket} />
        </>
      }
    >
      <Stack grow width={PAGE} minHeight={180}>
        <Tank fill sunk={60} />
        <Row image="ui_label_plate" height={72} padding={[0, 32]} gap={16} live x={0} y={0}>
          <Outlined name="labCurLevel" sample="当前等级：12" size={32} />
          <Row name="objNext" gap={16}>
            <Image image="ui_arrow_right" size={30} />
            <Outlined name="labMaxLevel" sample="下一级：13" size={32} color="gold" />
          </Row>
        </Row>
      </Stack>
      <Heading text="UIFishAquariumGreade_room" />
      <Items name="itemsEx" row={<Room />} gap={8} samples={4} />
      <Stack width={PAGE} height={320} image="ui_inset">
        <Stack name="contentStatu" add={{ ContentSwitch: {} }} fill={[16, 24]}>
          <Column name="free" fill gap={12} justify="center">
            <Orders />
            <Stack width={300} height={92}>
              <PrimaryButton name="btnLevelup" text="levelUp" width={300} onClick="onBtnBoxUpLevelClick" />
              <GreyButton
                name="btnUpLevelGray"
                text="levelUp"
                width={300}
                onClick="onBtnBoxUpLevelClick"
                x={0}
                y={0}
                hidden
              />
            </Stack>
            <Label name="freeLabNeedTime" sample="升级时间:00:30:00" color="soft" />
          </Column>
          <Column name="busy" fill gap={16} justify="center" hidden>
            <Label text="UIFishAquariumGreade_uping" size={30} color="title" bold />
            <Countdown name="busyLabTimeCD" sample="23:59:59" fontSize={40} color="text" />
            <Row gap={24}>
              <PrimaryButton name="btnJiaSu" text="addSpeed" onClick="onBtnJiaSuClick">
                <RedDot name="red_btnjiasu" />
              </PrimaryButton>
              <Stack width={240} height={92}>
                <Button
                  name="btnAD"
                  image="ui_btn_green"
                  direction="column"
                  width={240}
                  height={92}
                  padding={[8, 24, 16, 24]}
                  onClick="onBtnADClick"
                >
                  <Outlined name="labADs" sample={['减少时间', 'Use Diamonds']} size={26} outline="outlineGreen" />
                  <Outlined name="busyLabBtnAD" sample="00:30:00" size={24} outline="outlineGreen" />
                </Button>
                <Column
                  name="btnADGray"
                  image="ui_btn_grey"
                  width={240}
                  height={92}
                  padding={[8, 24, 16, 24]}
                  x={0}
                  y={0}
                  hidden
                >
                  <Outlined name="labADs" sample={['减少时间', 'Use Diamonds']} size={26} outline="outlineGrey" />
                  <Outlined name="labBtnADGray" sample="00:30:00" size={24} outline="outlineGrey" />
                </Column>
              </Stack>
            </Row>
          </Column>
          <Stack name="finish" fill hidden>
            <Label text="levelUpSucc" size={48} color="good" bold />
          </Stack>
          <Stack name="full" fill hidden>
            <Label text="UIFishAquariumGreade_max" size={32} color="title" bold />
          </Stack>
        </Stack>
      </Stack>
    </Page>,
  ),

  prefab('prefabs/panels/UIFishAquariumGreadeSecond', <SpeedUpDialog view="UIFishAquariumGreadeSecond" />),
];
