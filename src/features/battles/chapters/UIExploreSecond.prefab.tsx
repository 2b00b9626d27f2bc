import {
  Box,
  type BoxProps,
  Column,
  GreenButton,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  ProgressBar,
  prefab,
  RewardSlot,
  Row,
  Stack,
  Use,
} from '../../../ui/kit';
import rider from '../../mounts/chr_ride.prefab';
import { Mounted } from '../../mounts/pieces';
import { Figure } from '../../profile/figure';
import { Landscape, LandscapeThings } from './landscape';

const SLOT = 88;
/** The row below the landscape, with the gap above it. */
const SPOILS = { height: 148, gap: 16 };
/** Where everybody stands, from the landscape's lower edge. */
const GROUND = 84;
/** The land reaches down as far as any screen shows. */
const LAND = 400;

/** Sky above the middle, land below it. */
const Place = () => (
  <Mask name="landscape" view="LandscapeView" fill={[0, 0, SPOILS.height + SPOILS.gap, 0]} shape="rounded" radius={30}>
    <Landscape land={LAND} />
    <Image name="near" image="land_field" color="#a9dc70" x={0} y={-528} />
    <LandscapeThings />
  </Mask>
);

const Shadow = (props: BoxProps) => <Image image="ui_shadow" width={170} height={48} x={0} y={0} {...props} />;

const Enemy = () => (
  <Box view="StageEnemy" width={190} height={2}>
    <Shadow name="objShadow" hidden />
    <Use of={rider} name="figure" scale={1.25} x={0} y={0} />
  </Box>
);

/** The player before those who wait on the stage, what they are worth, and the way to them. */
const Stage = () => (
  <Column name="objCanPlay" fill align="stretch">
    <Stack grow>
      <Box size={2} x={-240} bottom={GROUND}>
        <Shadow />
        <Figure name="me" size={2} scale={[-1.5, 1.5]} x={0} y={0} />
        <Mounted name="mounted" figure="me" scale={[-1.15, 1.15]} x={26} y={0} />
      </Box>
      <Items
        name="enemies"
        row={<Enemy />}
        direction="row"
        samples={2}
        width={400}
        height={2}
        x={140}
        bottom={GROUND}
      />
    </Stack>
    <Row height={SPOILS.height} gap={16} margin={[SPOILS.gap, 0, 0, 0]}>
      <Inset grow height={SPOILS.height} gap={4} padding={[12, 16]}>
        <Label text="tongGuanReward" size={24} color="soft" bold />
        <Items
          name="rewardItems"
          row={<RewardSlot size={SLOT} />}
          wrap
          gap={12}
          samples={3}
          self="stretch"
          height={SLOT}
        />
      </Inset>
      <PrimaryButton name="btn" text="attack" onClick="onBtnClick" fontSize={40} width={270} height={124} />
    </Row>
  </Column>
);

const AllCleared = () => (
  <Column name="objTongGuan" fill hidden align="stretch">
    <Stack grow>
      <Image image="ui_rays" color="gold" size={460} x={0} y={0} opacity={190} />
      <Image image="result_trophy" x={0} y={0} />
    </Stack>
    <Inset height={SPOILS.height} align="center" justify="center" margin={[SPOILS.gap, 0, 0, 0]}>
      <Label text="congratulationsTongguan" size={34} color="title" bold />
    </Inset>
  </Column>
);

const ChapterReward = () => (
  <Inset align="center" gap={12} padding={[16, 24]}>
    <Heading text="chapterReward" />
    <ProgressBar name="stages" label="labStages" sample="3/10" progress={0.3} color="gold" />
    <Items
      name="UIItemsEx"
      row={<RewardSlot size={104} />}
      direction="row"
      gap={16}
      samples={3}
      self="stretch"
      height={104}
      empty={<Label text="noReward" color="soft" />}
    />
    <Stack self="stretch" height={72}>
      <Label name="labDesc" sample="通关第1章全部10关后可领取" color="soft" fill align="center" />
      <GreenButton name="btnGet" text="get" onClick="onBtnGetClick" small width={220} height={72} x={0} y={0} hidden />
      <Label name="objTongGuan_YiGet" text="UIExploreSecond_allTaken" color="good" bold fill align="center" hidden />
    </Stack>
  </Inset>
);

export default prefab(
  'prefabs/panels/UIExploreSecond',
  <Page view="UIExploreSecond" title="maoxian" close="btnClose">
    <Stack grow self="stretch">
      <Place />
      <Stage />
      <AllCleared />
      <Stack image="ui_label_plate" width={320} height={56} top={16} x={0}>
        <Outlined name="labTitle" sample="第12章 第10关" size={32} color="gold" width={300} align="center" />
      </Stack>
      <Outlined name="labPlace" sample="晨雾草甸" size={28} color="cream" width={300} align="center" top={76} x={0} />
    </Stack>
    <ChapterReward />
  </Page>,
);
