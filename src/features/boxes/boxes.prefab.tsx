import { EMValueItemId } from '../../items/enums';
import { SpeedUpDialog } from '../../items/speedUp/SpeedUpDialog';
import {
  BlueButton,
  Button,
  Card,
  Column,
  Cost,
  Countdown,
  Dialog,
  GreenButton,
  GreyButton,
  Heading,
  Image,
  Inset,
  ItemSlot,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  Resource,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { VideoIcon } from '../platform/VideoIcon';

const INSIDE = 626;
const PAGE = 686;

/** The chance of one quality, now and at the next level. */
const chance = (
  <Stack view="UIBoxLevelUpProItem" width={335} height={64}>
    <Image name="curLevelBg" sampleImage="box_quality_05" fill />
    <Row fill={[0, 8]} gap={4}>
      <Outlined name="labQuality" sample="神铸的" size={22} width={118} align="left" />
      <Outlined name="curLevelProValue" sample="12.34%" size={22} grow align="right" />
      <Row name="nextLevelBg" gap={4}>
        <Image image="ui_chevron_right" size={14} />
        <Outlined name="nextLevelProValue" sample="12.34%" size={22} width={80} align="right" />
      </Row>
    </Row>
  </Stack>
);

const Chances = ({ name }: { name: string }) => (
  <>
    <Heading text="UIBoxLevelUp_chances" />
    <Items name={name} row={chance} direction="row" wrap gap={8} width={PAGE - 8} samples={10} />
  </>
);

/** Cells share the width of their bar, however many there are. */
const STRETCHED = { Alignment: { left: 2, right: 2 } };

const orderCell = (
  <Stack name="obj_slider_item" view="UIBoxLevelUpFreeProgressItem" width={90} height={32} hidden>
    <Image name="objNoOpen" image="ui_bar" fill={[0, 2]} add={STRETCHED} />
    <Image name="objOpen" image="ui_bar_green" fill={[0, 2]} add={STRETCHED} />
  </Stack>
);

const Orders = () => (
  <Row name="free_costItem" view="UIBoxLevelUpCostItem" gap={16} self="stretch" height={112}>
    <ItemSlot name="UIItemIconEx" sampleIcon="item_boxOrder" size={92} />
    <Column grow align="start" gap={8}>
      <Label text="UIBoxLevelUp_orders" size={26} bold />
      <Row name="obj_slider_itemParent" width={270} height={32} live>
        {orderCell}
      </Row>
    </Column>
    <Stack width={190} height={112}>
      <GreenButton
        name="btn_buy"
        text="UIBoxLevelUp_buyOrder"
        fontSize={24}
        direction="column"
        width={190}
        height={106}
        padding={[8, 8, 16, 8]}
      >
        <Cost name="btn_buy_UICostIdNum" height={40} size={32} />
        <RedDot name="btn_buy_red" />
      </GreenButton>
    </Stack>
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIBoxLevelUp',
    <Page
      view="UIBoxLevelUp"
      title="UIBoxLevelUp_levelUpBox"
      close="btnClosed"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      align="center"
      resources={
        <>
          <Resource name="Gold" item={EMValueItemId.Gold} />
          <Resource name="BoostTicket" item={EMValueItemId.BoostTicket} />
          <Resource name="BoxLevelStone" item={EMValueItemId.BoxLevelStone} />
        </>
      }
    >
      <Stack grow width={PAGE} minHeight={230}>
        <Mask shape="rounded" radius={28} fill>
          <Image image="box_smithy" x={0} bottom={0} />
        </Mask>
        <Skeleton skeleton="spine/box" animation="dong" size={2} scale={1.25} bottom={56} />
      </Stack>
      <Stack width={PAGE}>
        <Column name="level_panel" gap={16}>
          <Row gap={16} height={52} live>
            <Label name="level_labCurLevel" sample="当前等级：12" size={30} color="title" bold />
            <Image image="ui_chevron_right" />
            <Label name="level_labMaxLevel" sample="下一级等级：13" size={30} color="good" bold />
          </Row>
          <Chances name="level_UIItemsEx" />
          <Inset width={PAGE} height={320}>
            <Column name="obj_free" fill={[16, 24]} gap={12} justify="center">
              <Orders />
              <Stack width={300} height={92}>
                <PrimaryButton name="free_btnLevelup" text="levelUp" width={300} onClick="onBtnBoxUpLevelClick" />
                <GreyButton
                  name="free_btnUpLevelGray"
                  text="levelUp"
                  width={300}
                  onClick="onBtnBoxUpLevelClick"
                  x={0}
                  y={0}
                />
              </Stack>
              <Label name="free_labNeedTime" sample="时间:00:30:00" color="soft" />
            </Column>
            <Column name="obj_busy" fill={[16, 16]} gap={16} justify="center">
              <Label text="UIBoxLevelUp_levelUpBox_doing" size={30} color="title" bold />
              <Countdown name="busy_labTimeCD" sample="23:59:59" fontSize={40} color="text" />
              <Row gap={12}>
                <Stack width={204} height={92}>
                  <BlueButton name="busy_btnGuildHelp" text="assist" width={204} onClick="boxGuildHelp" />
                  <GreyButton
                    name="busy_btnGuildHelpGray"
                    text="assist"
                    width={204}
                    onClick="boxGuildHelpGray"
                    x={0}
                    y={0}
                  />
                </Stack>
                <PrimaryButton
                  name="busy_btnAddSpeed"
                  text="UIAddSpeed_useTickets"
                  width={204}
                  onClick="onBtnJiaSuClick"
                >
                  <RedDot name="busy_btnAddSpeed_Red" />
                </PrimaryButton>
                <Button name="busy_btnAD" image="ui_btn_green" width={204} height={92} onClick="onBtnADClick">
                  <Column gap={0} x={0} y={4}>
                    <Outlined
                      name="busy_labAD"
                      sample={['减少时间', 'Use Diamonds']}
                      size={26}
                      outline="outlineGreen"
                      width={180}
                      align="center"
                    />
                    <Outlined name="busy_btnAD_labDefaultTime" sample="−00:30:00" size={24} outline="outlineGreen" />
                  </Column>
                  <VideoIcon name="platformADIcons" view="PlatformADIcon" size={44} left={-8} top={-16} />
                </Button>
              </Row>
            </Column>
            <Label name="obj_finished" text="UIBoxLevelUp_finished" size={48} color="good" bold x={0} y={0} />
          </Inset>
        </Column>
        <Column name="maxlevel_panel" gap={16} fill hidden>
          <Stack height={52}>
            <Label name="maxlevel_labLevel" sample="当前等级：30" size={30} color="title" bold />
          </Stack>
          <Chances name="maxlevel_UIItemsEx" />
          <Inset width={PAGE} height={320} align="center" justify="center">
            <Label text="boxLevelIsMax" size={32} color="title" bold />
          </Inset>
        </Column>
      </Stack>
    </Page>,
  ),

  prefab('prefabs/panels/UIBoxLevelUpSecond', <SpeedUpDialog view="UIBoxLevelUpSecond" />),

  prefab(
    'prefabs/panels/UIBuyBox',
    <Dialog view="UIBuyBox" title="UIBuyBox_title" close="btnClosed">
      <Image image="icon_chest" size={140} />
      <Stack width={INSIDE} height={44}>
        <Label name="labDesc" sample="获取 宝箱 x 20" size={32} bold width={500} align="center" />
        <Label name="labNoTimeDesc" text="UIBuyBox_noTimes" size={32} color="soft" bold />
      </Stack>
      <Label name="labTime" sample="剩余5次" color="soft" width={400} align="center" />
      <Stack width={300} height={108}>
        <Button
          name="btnBuy"
          image="ui_btn_gold"
          direction="column"
          padding={[8, 24, 16, 24]}
          width={300}
          height={108}
          onClick="onBtnDiamondBuyClick"
        >
          <Outlined text="UIBuyBox_buy" size={30} outline="outlineGold" />
          <Cost name="btnBuyUICostIdNum" sampleIcon="icon_diamond" sample="60" height={40} size={36} />
        </Button>
        <GreyButton name="btnBuyGray" text="UIBuyBox_buy" width={300} disabled x={0} y={0} />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIGetBoxGuide',
    <Dialog view="UIGetBoxGuide" title="UIGetBoxGuide_title" live>
      <Label text="UIGetBoxGuide_getBoxDes" color="soft" />
      {(
        [
          ['objHome', 'fn_home', 'UIGetBoxGuide_homeGetBox', 'onBtnHomeClick'],
          ['objBoss', 'fn_boss', 'UIGetBoxGuide_boosGetBox', 'onBtnBossClick'],
          ['objRest', 'icon_diamond', 'UIGetBoxGuide_restsGetBox', 'onBtnBuyClick'],
        ] as const
      ).map(([name, icon, text, onClick]) => (
        <Card name={name} width={INSIDE} height={120}>
          <Image image={icon} size={80} />
          <Label text={text} size={28} wrap grow align="left" />
          <GreenButton small text="goto" onClick={onClick} />
        </Card>
      ))}
    </Dialog>,
  ),
];
