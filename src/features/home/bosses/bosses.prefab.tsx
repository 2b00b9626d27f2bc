import {
  Card,
  Column,
  GreyButton,
  Image,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RewardSlot,
  Stack,
  Use,
} from '../../../ui/kit';
import rider from '../../mounts/chr_ride.prefab';

const WIDTH = 686;
const LAIR = 338;
const SLOT = 80;
const BUTTON = { width: 150, height: 80, x: 0, y: 0 };

/** The boss whose turn it is, before the mouth of his cave. */
const Lair = () => (
  <Stack width={WIDTH} height={LAIR}>
    <Mask shape="rounded" radius={26} fill>
      <Image image="home_lair" width={690} height={340} x={0} y={0} />
      <Stack name="boss" size={2} x={0} y={-126}>
        <Image image="ui_shadow" width={230} height={64} x={0} y={0} />
        <Use of={rider} name="figure" scale={1.55} x={0} y={0} />
      </Stack>
      <Stack name="treasure" size={2} x={0} y={-90} hidden>
        <Image image="icon_chest" size={150} x={0} y={24} />
        <Image image="home_hoard_coin" size={44} x={-92} y={-20} />
        <Image image="home_hoard_coin" size={38} x={-62} y={-34} />
        <Image image="home_hoard_gem" size={46} x={88} y={-24} />
      </Stack>
    </Mask>
    <Stack image="ui_label_plate" height={48} padding={[0, 24]} top={12} x={0}>
      <Outlined name="labBoss" sample="巢穴已空，领地太平" size={30} color="gold" align="center" />
    </Stack>
    <Outlined name="labBeaten" sample="已击败 12/12" size={24} bottom={12} x={0} width={220} align="center" />
  </Stack>
);

const stage = (
  <Card view="UIHomeMapItem" width={WIDTH} height={148} padding={[8, 16]} gap={16}>
    <Stack image="home_den" size={120}>
      <Image name="monsterIcon" sampleImage="mon_ogre" size={82} y={-12} />
    </Stack>
    <Column grow align="stretch" gap={4}>
      <Label name="labName" sample="骷髅骑士" size={30} color="title" bold align="left" />
      <Items
        name="rewardItems"
        row={<RewardSlot size={SLOT} />}
        wrap
        gap={8}
        samples={3}
        width={3 * SLOT + 24}
        height={SLOT}
      />
    </Column>
    <Stack width={150} height={120}>
      <PrimaryButton small name="btnFight" text="fight" onClick="onBtnPk" {...BUTTON} />
      <GreyButton small name="btnLock" literal="" onClick="onBtnLock" {...BUTTON} hidden>
        <Image image="ui_lock" width={36} height={42} x={0} y={3} />
      </GreyButton>
      <Column name="btnLevel" gap={4} hidden width={150}>
        <Image image="ui_lock" width={36} height={42} />
        <Label
          name="btnLevelLab"
          sample={['解锁等级:20', 'Unlocks at level: 20']}
          size={24}
          color="bad"
          bold
          width={150}
          align="center"
          wrap
        />
      </Column>
      <Column name="objDefeat" gap={0} hidden width={150}>
        <Image image="ui_stamp_done" size={84} />
        <Label text="UIHomeMap_Defeated" size={24} color="good" bold />
      </Column>
    </Stack>
  </Card>
);

export default prefab(
  'prefabs/panels/UIHomeMap',
  <Page view="UIHomeMap" title="UIHomeMap_title" ribbon="purple">
    <Lair />
    <List name="UIItemsEx" row={stage} grow gap={12} />
  </Page>,
);
