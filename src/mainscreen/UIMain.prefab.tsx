import { EMFunctionType } from '../app/EMFunctionType';
import { BoxArea } from '../features/boxes/boxArea';
import { DroneArea } from '../features/drone/droneArea';
import { EquipSlot } from '../features/equipment/equipSlot';
import { Mounted } from '../features/mounts/pieces';
import { Figure } from '../features/profile/figure';
import { TitleBadge } from '../features/titles/badge';
import { EMEquipSlot as Slot } from '../generated/records';
import { EMValueItemId } from '../items/enums';
import { ActivityTile, FunctionTile } from '../ui/entries/tiles';
import {
  Box,
  Button,
  Column,
  Fill,
  GreenButton,
  Image,
  Label,
  Mask,
  Outlined,
  prefab,
  RedDot,
  Resource,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
} from '../ui/kit';
import { colors } from '../ui/kit/theme';

const WIDTH = 726;

/** Who plays, how far he is, what he holds. */
const TopBar = () => (
  <Box top={12} x={0} width={WIDTH} height={104}>
    <Button name="btnHead" size={100} left={0} top={0} onClick="onBtnHeadClick">
      <Image image="ui_head_frame" fill />
      <Image name="head" view="UIPlayerIcon" sampleImage="icon_defaultavatar" size={80} />
    </Button>
    <Stack image="ui_badge_purple" height={40} width={88} left={108} top={0}>
      <Outlined name="labLevel" sample="Lv.138" size={22} width={76} align="center" />
    </Stack>
    <Outlined name="labName" sample="风车骑士" size={28} left={204} top={2} width={130} align="left" />
    <Stack image="ui_bar" width={220} height={32} left={108} top={44}>
      <Box name="expFullSlider" width={212} height={24}>
        <Image name="expSlider" image="ui_bar_green" width={106} height={24} left={0} top={0} anchor={[0, 0.5]} />
      </Box>
      <Outlined
        name="labExp"
        sample="1280/2500"
        size={22}
        width={206}
        align="center"
        add={{ TokenGoal: { itemId: EMValueItemId.Exp } }}
      />
    </Stack>
    <Outlined name="hideUid" sample="100001" size={22} left={112} top={79} width={160} align="left" opacity={220} />
    {/* Two lines, beside a host's menu button, end above the activities. */}
    <Row wrap live gap={8} left={346} right={0} top={0} anchor={[0, 1]} besideMenu>
      <Resource item={EMValueItemId.Gold} width={170} />
      <Resource item={EMValueItemId.Diamond} plus="btnAdddDamonds" onPlus="onBtnAdddDamondsClick" width={170} />
    </Row>
  </Box>
);

/** What runs at the moment. Nothing of it shows on a quiet day. */
const Activities = () => (
  <Row wrap live gap={8} top={124} x={(616 - WIDTH) / 2} width={616} anchor={[0, 1]}>
    <ActivityTile name="btnRecharge" icon="fn_recharge" type={EMFunctionType.Recharge} />
    <ActivityTile name="btnPackage" icon="fn_package" type={EMFunctionType.Package} />
    <ActivityTile name="btnPackagePopUp" icon="fn_offer" type={EMFunctionType.PackagePopUp} />
    <ActivityTile name="btnActive" icon="fn_carnival" type={EMFunctionType.Active} />
    <ActivityTile name="btnActivityCombineServer" icon="fn_merger" type={EMFunctionType.ActivityCombineServer} />
    <ActivityTile name="btnActivityInviteFriends" icon="fn_invite" type={EMFunctionType.ActivityInviteFriends} />
    <ActivityTile name="btnActivityNewPlayer" icon="fn_welcome" type={EMFunctionType.NewPlayer} />
    <ActivityTile
      name="UIMainActivityWeeklyNew"
      view="UIMainActivityWeeklyNew"
      icon="fn_weekly"
      type={EMFunctionType.ActivityWeeklyNew}
    />
    <ActivityTile name="btnActivityHarvest" icon="fn_harvest" type={EMFunctionType.ActivityHarvest} />
    <Button name="btnRecord" width={96} height={96} hidden>
      <Image name="icon_btn_record1" image="fn_record" size={72} />
      <Image name="icon_btn_record" image="ui_pause" size={72} hidden />
      <Outlined name="time" sample="00:00" size={24} bottom={0} hidden />
    </Button>
    <ActivityTile name="btnActivityHolidayIsland" icon="fn_mayday" type={EMFunctionType.ActivityHoliday51} />
    <ActivityTile name="btn_activityHolidaySpring" icon="fn_spring" type={EMFunctionType.ActivityHolidaySpring} />
    <ActivityTile name="btnActivityFireworks" icon="fn_fireworks" type={EMFunctionType.FireWorks} />
  </Row>
);

/** At the right edge: the menu, and the activity whose turn it is. */
const Side = () => (
  <Column top={108} x={306} gap={4} belowMenu={4}>
    <Stack size={92}>
      <Menu name="btnMenu" dot="redMail" size={72} />
      <Menu name="btnMenuBig" dot="redBigMail" size={92} />
    </Stack>
    <Stack width={100} height={116}>
      <FunctionTile name="UIMainRotationActivityHuntingBtn" icon="fn_hunt" type={EMFunctionType.Hunting} hidden />
      <FunctionTile
        name="UIMainRotationActivityTradeBtn"
        view="UIMainRotationActivityTradeBtn"
        icon="fn_trade"
        moving="spine/fn_trade"
        type={EMFunctionType.Trade}
        hidden
      >
        <Outlined
          name="labCD"
          sample="12小时59分钟后结束"
          size={22}
          color="gold"
          width={210}
          align="right"
          right={-4}
          bottom={-28}
        />
      </FunctionTile>
      <FunctionTile name="btnRotationIsland" icon="fn_island" type={EMFunctionType.HolidayIsland} hidden />
    </Stack>
  </Column>
);

const Menu = ({ name, dot, size }: { name: string; dot: string; size: number }) => (
  <Button name={name} size={92} onClick="onBtnMenuClick" hidden>
    <Image image="ui_btn_tile" size={size}>
      <Image image="ui_menu" size={size * 0.6} />
    </Image>
    <RedDot name={dot} top={2} right={2} />
  </Button>
);

/** The attributes that everybody has. A tap shows all of them. */
const Strength = () => (
  <Button name="btn_point" image="ui_label_plate" width={368} height={60} x={0} bottom={0} onClick="onBtnPoint" hidden>
    <Stack name="UIPlayerProItems" view="UIPlayerProItems" fill>
      <Row name="objBaseProItemParent" live x={0}>
        <Column name="objProItem" view="UIProItem" width={90} height={56} hidden>
          <Outlined name="labName" sample="防御" size={22} color="cream" width={90} align="center" />
          <Outlined name="labValue" sample="12800" size={22} width={84} align="center" />
        </Column>
      </Row>
    </Stack>
  </Button>
);

const slots = (...slots: Slot[]) => slots.map((slot) => <EquipSlot name="equips" slot={slot} />);

/** The slots that lead into features. The tutorial's hand finds each by its name. */
const ways = (...slots: Slot[]) =>
  slots.map((slot) => (
    <Stack name={`slot${Slot[slot]}`} size={84}>
      <EquipSlot name="equips" slot={slot} />
    </Stack>
  ));

/** The player between what he wears. */
const Figures = () => (
  <Row width={WIDTH} height={290} justify="between" align="end">
    <Row width={180} wrap gap={8}>
      {slots(Slot.Helmet, Slot.Armor, Slot.Shoulders, Slot.Legs, Slot.Glove, Slot.Boot)}
    </Row>
    <Box grow height={290}>
      <Image image="ui_shadow" width={230} height={64} x={0} bottom={30} />
      <Figure name="PayerIcon" size={2} scale={1.7} x={6} bottom={64} />
      <Mounted name="mounted" figure="PayerIcon" scale={1.2} x={10} bottom={56} />
      <Button name="btnTitle" width={210} height={80} x={0} top={-14} onClick="onBtnTitle" hidden>
        <TitleBadge x={0} y={0} />
        <RedDot name="objTitleRed" top={6} right={0} />
      </Button>
      <Strength />
    </Box>
    <Row width={180} wrap gap={8}>
      {slots(Slot.Weapon, Slot.Shield, Slot.Necklace, Slot.Bracer, Slot.Belt, Slot.Artifact)}
    </Row>
  </Row>
);

/** Short names stand between the long ones. */
const Functions = () => (
  <Row name="functions" width={WIDTH} height={116} padding={[0, 8]} justify="between">
    <FunctionTile name="btnMap" icon="fn_map" type={EMFunctionType.Map} />
    <FunctionTile name="btnPvp" icon="fn_arena" type={EMFunctionType.ModuleArena} />
    <FunctionTile name="btnFuBtn" icon="fn_dungeon" type={EMFunctionType.FuBen} />
    <FunctionTile name="btnHomeEX" icon="fn_home" type={EMFunctionType.Home} />
    <FunctionTile name="btnFish" icon="fn_fish" type={EMFunctionType.Fish} />
    <FunctionTile name="btnGuild" icon="fn_guild" type={EMFunctionType.Guild} />
    <FunctionTile name="btnOther" icon="fn_other" type={EMFunctionType.Other} />
    <Stack name="effectBtns" view="UIMainEffectBtns" size={2} x={0}>
      <Skeleton name="effect" skeleton="spine/button_shine" size={2} />
    </Stack>
  </Row>
);

/** What to do next. */
const Task = () => (
  <Stack
    name="UITask"
    view="UITask"
    props={{ color_common: colors.good, color_red: colors.bad }}
    width={690}
    height={88}
  >
    <Mask fill>
      <Box name="obj_animNode" width={690} height={88} x={0} y={0}>
        <Row name="obj_taskbg" image="ui_inset" fill padding={[0, 12]} gap={12}>
          <Image name="obj_light" image="ui_card_on" fill hidden add={{ Beckoning: {} }} />
          <Stack size={80}>
            <Stack name="item" view="UIItemTipsTemplate" add={{ Button: {} }} size={80}>
              <Image name="quality" size={72} />
              <Image name="icon" size={56} />
            </Stack>
            <Outlined name="lab_itemCount" sample="20" size={22} bottom={2} right={8} left={4} align="right" />
          </Stack>
          <Button
            name="btnGuide"
            direction="column"
            grow
            height={80}
            gap={4}
            align="start"
            justify="center"
            onClick="onBtnGuideClick"
          >
            <Label name="lab_taskname" sample="开启宝箱20次" size={28} width={430} align="left" bold />
            <Fill name="obj_line" color="soft" width={160} height={4} margin={[-8, 0, 0, 0]} anchor={[0, 0.5]} />
            <Label name="lab_taskprogress" sample="(17/20)" size={24} width={430} align="left" bold />
          </Button>
          <GreenButton name="btn" small text="UITask_claim" width={132} onClick="onBtnClick" hidden />
        </Row>
        <Stack name="obj_activity" image="ui_inset" fill hidden>
          <Label text="UITask_allDone" size={28} />
        </Stack>
      </Box>
    </Mask>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIMain',
  <Screen view="UIMain" blocks>
    <Image image="bg_main" width={980} x={0} />
    <Skeleton skeleton="spine/clouds" animation="stand" size={2} top={170} x={0} />
    <SafeArea>
      <TopBar />
      <Activities />
      <Side />
      <Column bottom={8} x={0} width={WIDTH} gap={8}>
        <Figures />
        <Row width={WIDTH} justify="between" align="end">
          <FunctionTile name="btnFishGrid" icon="fn_tackle" type={EMFunctionType.FishGrid} beyond={10} />
          {ways(Slot.GemSlot, Slot.Mythic, Slot.Wing, Slot.Mounts, Slot.Pet)}
          <FunctionTile name="btnAtlas" icon="fn_atlas" type={EMFunctionType.Atlas} />
        </Row>
        <Functions />
        <Column image="ui_page" width={WIDTH} height={424} padding={[16, 12, 12, 12]} gap={8}>
          <Task />
          <BoxArea name="box" />
        </Column>
      </Column>
      <DroneArea name="drone" width={400} height={264} x={0} top={250} />
    </SafeArea>
    <Image name="blurry" image="bg_page" width={980} x={0} hidden blocks />
  </Screen>,
);
