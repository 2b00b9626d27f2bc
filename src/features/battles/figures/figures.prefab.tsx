import { Box, Button, Image, Outlined, prefab, Row, Skeleton, Stack, template } from '../../../ui/kit';
import { Effect } from './effect';

/** Width of the full hit-point bar. */
const BAR = 92;

const Monster = ({ skeleton }: { skeleton: string }) => (
  <Box size={2}>
    <Image image="battle_shadow" x={0} y={0} />
    <Skeleton skeleton={skeleton} animation="stand" size={2} x={0} y={0} />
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
const Amount = ({ name, font, isHeavy }: { name: string; font: string; isHeavy?: boolean }) => (
  <Box name={name} view="PictureNumber" props={{ font }} size={2} x={0} y={isHeavy ? -26 : 0} />
);

/** The name lies so far above its place, clear of the head. */
const PLATE = 24;

const NamePlate = () => (
  <Box name="box_data" view="NamePlate" size={2} x={33} y={110}>
    <Row
      name="box_data_player"
      gap={8}
      x={0}
      y={PLATE}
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
      y={PLATE}
      width={190}
      height={48}
      image="ui_label_plate"
      padding={8}
    >
      <Outlined name="lab_data_monster" size={22} grow align="center" sample="灰狼游骑" />
    </Row>
    <Button name="btn_data" width={190} height={80} x={0} y={PLATE} />
  </Box>
);

const Shadow = () => <Image image="battle_shadow" width={170} height={44} x={0} y={2} />;

/** A figure stands on the middle of its node and looks to the left. */
const Figure = () => (
  <Box
    name="box_player"
    view="FighterFigure"
    props={{
      monster01: template(<Monster skeleton="spine/monster01" />),
      monster02: template(<Monster skeleton="spine/monster02" />),
    }}
    size={2}
    x={0}
    y={0}
  />
);

const BuffIcons = () => (
  // Towards the middle of the field, where there is room.
  <Row name="box_buffIcon" live gap={4} anchor={[1, 0.5]} x={-BAR / 2 - 8} y={0} />
);

const BUFFS = { buffItem: template(<Effect name="buff" />), buffIconItem: template(<BuffIcon />) };

/** One fighter; those of the second kind have buffs. */
const Fighter = ({ view, hasBuffs }: { view: string; hasBuffs?: boolean }) => (
  <Box view={view} size={2} props={{ bulletTime: 260, bulltePrefab: template(<Bullet />), ...(hasBuffs && BUFFS) }}>
    <Shadow />
    <Image name="playerIcon" image="ui_ring" color="#ffe27a" width={190} height={64} x={0} y={4} hidden />
    <Figure />
    {hasBuffs && <Box name="box_buff" size={2} x={0} y={0} />}
    <Skeleton name="se_battleAll" skeleton="spine/battle_all" size={2} x={0} y={20} hidden />
    <Skeleton name="se_levelUp" skeleton="spine/battle_levelUp" size={2} x={0} y={0} hidden />
    <Effect name="se_buff" y={40} />
    <Effect name="se_effect" y={40} />
    <Box name="box_hp" size={2} x={0} y={120}>
      <Image image="ui_bar_thin" width={BAR + 8} height={20} x={0} y={0} />
      <Image name="hpLost" image="ui_white" color="#ffd27a" width={BAR} height={12} anchor={[0, 0.5]} x={0} y={0} />
      <Image name="hpGreen" image="ui_white" color="#5fd34a" width={BAR} height={12} anchor={[0, 0.5]} x={0} y={0} />
      {hasBuffs && <BuffIcons />}
    </Box>
    <Image name="img_des" view="FloatingText" size={2} scale={0.5} x={0} y={50} opacity={0}>
      <Amount isHeavy name="lab_critical" font="font_criticalblood_value" />
      <Amount isHeavy name="lab_violence" font="font_battle_addHurt" />
      <Amount name="lab_bloodreturn" font="font_bloodreturn_value" />
      <Amount name="lab_loseblood" font="font_loseblood_value" />
    </Image>
  </Box>
);

export default [
  prefab('prefabs/item/FirstKindFighter', <Fighter view="FirstKindFighter" />),
  prefab('prefabs/item/SecondKindFighter', <Fighter view="SecondKindFighter" hasBuffs />),
  prefab(
    'prefabs/item/LineUpFigure',
    <Box view="LineUpFigure" size={2}>
      <Shadow />
      <Figure />
      <NamePlate />
    </Box>,
  ),
];
