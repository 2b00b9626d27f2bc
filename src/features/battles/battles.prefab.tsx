import {
  Badge,
  Box,
  Button,
  Column,
  Image,
  Label,
  Outlined,
  prefab,
  RichText,
  Row,
  Screen,
  Skeleton,
  Stack,
  template,
} from '../../ui/kit';

const BAR = 84;
const BOSS_BAR = 400;

/** A place for effects, drawn from its middle. */
const Effect = ({ name, ...props }: { name: string; x?: number; y?: number; hidden?: boolean }) => (
  <Box name={name} view="EffectItem" size={2} x={0} y={0} {...props}>
    <Skeleton name="spine" size={2} x={0} y={0} />
  </Box>
);

const Monster = ({ skeleton }: { skeleton: string }) => (
  <Box size={2}>
    <Image image="battle_shadow" x={0} y={0} />
    <Skeleton skeleton={skeleton} bundle="resources-atlas" animation="stand" size={2} x={0} y={0} />
  </Box>
);

const Bullet = () => (
  <Box view="UIBattleBulletItem" size={60}>
    <Image name="picture" image="ui_spark" size={60} x={0} y={0} />
    <Effect name="effect" />
  </Box>
);

const BuffIcon = () => (
  <Stack view="BuffIconItem" size={36} image="ui_label_plate">
    <Image name="img_buffIcon" size={30} sampleImage="ui_star" />
    <Outlined name="lab_bout" size={22} x={10} y={-9} width={30} sample="2" />
  </Stack>
);

/** A number that pops up; those of heavy hits lie on their mark. */
const Amount = ({
  isHeavy,
  ...props
}: {
  name: string;
  color: `#${string}`;
  outline: `#${string}`;
  isHeavy?: boolean;
}) => (
  <Label
    {...props}
    size={80}
    bold
    width={420}
    align="center"
    x={0}
    y={isHeavy ? -26 : 0}
    scale={isHeavy ? 1.2 : 1}
    sample=""
  />
);

/** One fighter: it stands on the middle of its node and looks to the left. */
const Fighter = () => (
  <Box
    view="UIBattleRoleItem"
    size={2}
    props={{
      bulletTime: 260,
      bulltePrefab: template(<Bullet />),
      monster01: template(<Monster skeleton="spine/monster01" />),
      monster02: template(<Monster skeleton="spine/monster02" />),
      buffItem: template(<Effect name="buff" />),
      buffIconItem: template(<BuffIcon />),
    }}
  >
    <Image image="battle_shadow" width={170} height={44} x={0} y={2} />
    <Image name="playerIcon" image="ui_ring" color="#ffe27a" width={190} height={64} x={0} y={4} hidden />
    <Box name="box_player" size={2} x={0} y={0} />
    <Box name="box_buff" size={2} x={0} y={0} />
    <Skeleton name="se_battleAll" skeleton="spine/battle_all" bundle="resources-atlas" size={2} x={0} y={20} hidden />
    <Skeleton name="se_levelUp" skeleton="spine/battle_levelUp" bundle="resources-atlas" size={2} x={0} y={0} hidden />
    <Effect name="se_buff" y={40} />
    <Effect name="se_effect" y={40} />
    <Box name="box_hp" size={2} x={0} y={120}>
      <Image image="ui_bar_thin" width={BAR + 8} height={18} x={0} y={0} />
      <Image name="hpLost" image="ui_white" color="#ffd27a" width={BAR} height={10} anchor={[0, 0.5]} x={0} y={0} />
      <Image name="hpGreen" image="ui_white" color="#5fd34a" width={BAR} height={10} anchor={[0, 0.5]} x={0} y={0} />
      <Row name="box_buffIcon" live gap={4} x={0} y={30} />
    </Box>
    <Image name="img_des" size={2} scale={0.5} x={0} y={50} opacity={0}>
      <Amount isHeavy name="lab_critical" color="#fff3a0" outline="#8c1410" />
      <Amount isHeavy name="lab_violence" color="#ffd0ff" outline="#6a1470" />
      <Amount name="lab_bloodreturn" color="#a8ff8a" outline="#1d5a18" />
      <Amount name="lab_loseblood" color="#ffffff" outline="#a3241a" />
    </Image>
    <Box name="box_data" size={2} x={33} y={110} hidden>
      <Row
        name="box_data_player"
        gap={8}
        x={0}
        y={0}
        width={190}
        height={48}
        image="ui_label_plate"
        padding={[0, 8, 0, 4]}
      >
        <Image name="img_data_playerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={40} />
        <Outlined name="lab_data_player" size={22} grow sample="风起长林" />
      </Row>
      <Row
        name="box_data_monster"
        justify="center"
        x={0}
        y={0}
        width={190}
        height={48}
        image="ui_label_plate"
        padding={8}
      >
        <Outlined name="lab_data_monster" size={22} grow align="center" sample="灰狼游骑" />
      </Row>
      <Button name="btn_data" width={190} height={80} x={0} y={0} />
    </Box>
  </Box>
);

const BossBar = () => (
  <Column name="box_boss" view="GuildBossBar" top={170} gap={8} hidden>
    <Row gap={12}>
      <Badge color="purple" label="lab_level" sample="lv.1" />
      <Stack width={BOSS_BAR + 12} height={36} image="ui_bar">
        <Image name="img_accackDown" image="ui_bar_gold" width={BOSS_BAR} height={24} anchor={[0, 0.5]} x={0} y={0} />
        <Image name="img_accackUp" image="ui_bar_red" width={BOSS_BAR} height={24} anchor={[0, 0.5]} x={0} y={0} />
        <Outlined name="lab_accacknum" size={22} x={0} y={0} width={BOSS_BAR} sample="999/999" />
      </Stack>
    </Row>
  </Column>
);

/** The field lies in the middle of the screen, whatever its size. */
const Battlefield = ({ view }: { view: string }) => (
  <Screen view={view} blocks>
    <Box name="box_field" size={2} x={0} y={0}>
      <Image image="bg_battle" x={0} y={0} scale={1.02} />
      <Box name="box_roleParent" size={2} x={0} y={0} />
      <Box name="box_attackRoleePerson" size={2} x={0} y={0} />
      <Effect name="se_screenEffect" />
    </Box>
    <Stack image="ui_title_gold" width={300} height={84} top={64} x={0} padding={[0, 48, 12, 48]}>
      <Outlined name="lab_bout" size={34} color="light" sample="第1回合" />
    </Stack>
    <Stack name="img_playback" top={70} left={24} hidden>
      <Badge color="red" text="UIBattle_replay" fontSize={26} />
    </Stack>
    <BossBar />
    <Button name="btn_jump" bottom={120} x={0} image="ui_label_plate" width={340} height={80} hidden>
      <Outlined text="clickJumpBattle" size={30} width={300} />
    </Button>
  </Screen>
);

export default [
  prefab('resources-dynamic', 'prefabs/item/UIBattleRole', <Fighter />),
  prefab('resources-dynamic', 'prefabs/panels/UIBattlePanel', <Battlefield view="UIBattlePanel" />),
  prefab('resources-dynamic', 'prefabs/panels/UIBattleNewPanel', <Battlefield view="UIBattleNewPanel" />),
  prefab(
    'resources-dynamic',
    'prefabs/item/UIBattleItem',
    <Column view="UIBattleItem" width={640} live gap={4}>
      <Box name="box_bg" image="ui_inset" fill />
      <Column gap={4} self="stretch" padding={8}>
        <Label name="lab_winText" size={24} color="title" bold sample="第 1 回合" />
        <RichText name="rich_item" size={24} width={600} sample="小麦 攻击 蛙兵" />
      </Column>
    </Column>,
  ),
];
