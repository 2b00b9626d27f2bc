/*
 * Lays out the two battle panels and the row of the text log. Both panels are the same Battlefield
 * and differ only in the view attached to it, so a change to the field shows in both. Inside the
 * field the order of the elements matters: background, landscape, fighters, then the effect over
 * the whole screen. The landscape, the replay badge, the boss's bar and the skip button start
 * hidden, and code has to turn them on.
 */
import { Badge, Box, Button, Column, Image, Label, Outlined, prefab, RichText, Row, Screen, Stack } from '../../ui/kit';
import { Landscape, LandscapeThings } from './chapters/landscape';
import { Effect } from './figures/effect';

/**
 * Full length of both bars and width of the number on them; the trough around them is 12 wider,
 * 412 in all.
 */
const BOSS_BAR = 400;

/**
 * Gold and red have the same size and place, and red comes later, so gold shows only where red has
 * become shorter. Both are anchored at their left end, which stays put when the width changes.
 */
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

/** In place of the arena: where the player has gone to fight. The hills lie behind the fighters. */
const Ground = () => (
  <Box name="landscape" view="LandscapeView" width={690} height={1500} scale={1.44} x={0} y={270} hidden>
    <Landscape land={700} hidden={400} />
    <Image name="near" image="land_field" color="#a9dc70" x={0} y={-528} />
    <LandscapeThings />
    <Image name="things" image="land_tree" color="#8fae9a" scale={1.7} left={40} bottom={40} />
    <Image name="things" image="land_tree" color="#8fae9a" scale={[-1.9, 1.9]} right={30} bottom={20} />
  </Box>
);

/** The field lies in the middle of the screen, whatever its size. */
const Battlefield = ({ view }: { view: string }) => (
  <Screen view={view} blocks>
    <Box name="box_field" size={2} x={0} y={0}>
      <Image image="bg_battle" x={0} y={0} width={984} />
      <Ground />
      <Box name="box_roleParent" size={2} x={0} y={0} />
      <Box name="box_attackRoleePerson" size={2} x={0} y={0} />
      <Effect name="se_screenEffect" view="ScreenEffect" />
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

/**
 * In the log's row, box_bg has to stay the first child and the column with the texts the second,
 * because UIBattleItem picks them by place when it hides and shows them.
 */
export default [
  prefab('prefabs/panels/UIBattlePanel', <Battlefield view="UIBattlePanel" />),
  prefab('prefabs/panels/UIBattleNewPanel', <Battlefield view="UIBattleNewPanel" />),
  prefab(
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
