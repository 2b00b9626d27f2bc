import {
  Box,
  Button,
  Column,
  Cost,
  Dialog,
  IconButton,
  Image,
  Inset,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  ProgressBar,
  prefab,
  RedButton,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { FramedAvatar } from '../profile/pieces';

const WIDTH = 690;
/** From the scene's middle: where everybody stands. */
const GROUND = -150;

const Post = ({ image, x }: { image: string; x: number }) => <Image image={image} x={x} y={GROUND + 84} />;

/** The rope with all who pull at it (`TugOfWar`). Its parts lie where they are before the first heave. */
const Tug = () => (
  <Stack name="tug" view="TugOfWar" size={2} x={0} y={0}>
    <Box name="line" size={2} x={0} y={0}>
      <Box name="owners" size={2} scale={[-1, 1]} x={0} y={GROUND + 14} />
      <Box name="enemies" size={2} x={0} y={GROUND + 14} />
      <Image name="cord" image="home_cord" width={300} height={11} x={0} y={GROUND + 55} />
      <Image image="home_sled" x={0} y={GROUND + 14} />
      <Image name="load" sampleImage="home_gold" size={104} x={0} y={GROUND + 66} />
    </Box>
    <Skeleton name="worker" skeleton="spine/home_owner" animation="stand" scale={1.08} x={0} y={0} hidden />
    <Image name="dust" image="home_dust" x={0} y={GROUND + 10} hidden />
  </Stack>
);

const Side = ({ name, left, right }: { name: string; left?: number; right?: number }) => (
  <Stack name={name} view="HomeSide" width={176} height={150} top={12} left={left} right={right}>
    <Column name="objHave" fill gap={0}>
      <FramedAvatar name="UIHomePlayerIcon" size={88} />
      <Outlined name="labPlayerName" sample="风起长林.." size={24} width={176} align="center" />
      <Outlined name="LabWorkerCount" sample="x3" size={30} color="gold" width={100} align="center" />
    </Column>
    <Image
      name="objArrow"
      image="ui_arrow_right"
      size={30}
      scale={name === 'owner' ? [-1, 1] : 1}
      x={name === 'owner' ? -48 : 48}
      bottom={2}
    />
    <Stack name="objNoHave" image="ui_label_plate" width={150} height={48} top={20} hidden>
      <Outlined text="UIHomeField_nobody" size={24} width={140} align="center" />
    </Stack>
  </Stack>
);

const LowMorale = () => (
  <Button
    name="HomeResourceItemEnemyBuff"
    view="HomeResourceItemEnemyBuff"
    width={160}
    height={80}
    onClick="showBuffTips"
  >
    <Row name="objBuff" image="ui_label_plate" width={160} height={64} gap={4} justify="center">
      <Image image="home_lowMorale" size={44} />
      <Column gap={0}>
        <Outlined name="labBuffValue" sample="-40%" size={24} color="gold" width={90} align="center" />
        <Outlined name="labBuffCD" sample="09:59" size={22} width={90} align="center" />
      </Column>
    </Row>
  </Button>
);

const Scene = () => (
  <Stack width={WIDTH} height={400}>
    <Mask shape="rounded" radius={26} fill>
      <Image image="home_arena" fill />
      <Post image="home_post_owner" x={-96} />
      <Post image="home_post_enemy" x={96} />
      <Tug />
    </Mask>
    <Side name="owner" left={4} />
    <Side name="enemy" right={4} />
    <Row name="objTime" image="ui_label_plate" width={230} height={60} justify="center" gap={8} top={14} x={0}>
      <Image image="ui_clock_light" size={40} />
      <Outlined name="labNeedTime_true" sample="00:01:15" size={34} width={160} align="center" />
    </Row>
    <Column top={82} x={0} gap={0}>
      <LowMorale />
      <Stack name="HomeResourceItemEnemyFight" view="HomeResourceItemEnemyFight" width={150} height={64}>
        <RedButton small name="btnFight" text="UIHomeField_fight" width={150} onClick="onBtnFightClick" />
      </Stack>
    </Column>
  </Stack>
);

/** Blue is the owner's, red the intruder's: the knot stands where the load is. */
const Balance = () => (
  <Stack width={WIDTH} height={52}>
    <ProgressBar image="home_balance" color="blue" width={648} height={34} progress={0.5} />
    <Image name="knot" image="home_knot" size={52} x={0} />
  </Stack>
);

const Select = ({ view, name, text, children }: { view: string; name: string; text: string; children?: object }) => (
  <Row name={name} view={view} width={WIDTH - 48} height={84} gap={8}>
    <Column grow align="start" gap={0}>
      <Label text={text} size={28} color="title" bold width={280} align="left" />
      {children as never}
    </Column>
    <IconButton name="btnSub" image="ui_minus" onClick="onBtnSubClick" />
    <Label name="labSelectNum" sample="2/3" size={34} bold width={110} align="center" />
    <IconButton name="btnAdd" image="ui_plus" onClick="onBtnAddClick" />
  </Row>
);

const Choose = () => (
  <Column name="objCanCaiJiPanel" fill gap={12}>
    <Inset width={WIDTH} padding={[8, 24]} gap={4}>
      <Select view="UIHomeSelectPanel" name="selectPanel" text="UIHomeField_workers" />
      <Image image="ui_line" width={WIDTH - 48} height={4} />
      <Stack width={WIDTH - 48} height={92}>
        <Select view="UIHomeSelectLinShiPanel" name="selectLinShiPanel" text="UIHomeField_hired">
          <Cost name="cost" sampleIcon="icon_diamond" sample="10" />
        </Select>
        <Label
          name="selectLinShiPanelGray"
          text="UIHomeField_noHired"
          size={26}
          color="soft"
          fill
          align="center"
          hidden
        />
      </Stack>
    </Inset>
    <Row gap={12} height={40} justify="center" live>
      <Label name="labNeedTime" sample="00:01:15" size={30} bold />
      <Label name="labOutcome" sample={['后被对方抢走', 'until it is theirs']} size={26} bold />
    </Row>
    <PrimaryButton name="btnCaiJi" label="labCaiJi" sample="派出工人" width={340} onClick="onBtnCaiJiClick" />
  </Column>
);

const Hint = ({ name, image, text }: { name: string; image: string; text: string }) => (
  <Column name={name} fill justify="center" gap={16} hidden>
    <Image image={image} size={110} />
    <Label text={text} size={28} width={580} height={80} align="center" wrap />
  </Column>
);

export default [
  prefab(
    'prefabs/panels/UIHomeResourceSecondNew',
    <Dialog
      view="UIHomeResourceSecondNew"
      titleName="labTitle"
      sampleTitle="3级遗失货物"
      width={734}
      padding={[64, 16, 24, 16]}
      gap={12}
    >
      <Scene />
      <Balance />
      <Stack width={WIDTH} height={356}>
        <Choose />
        <Hint name="objNoCanCaiJiOtherPlayerIsBusy" image="home_tile_rob" text="UIHomeField_taken" />
        <Hint name="objNoCanCaiJiOtherResoureIsBusy" image="home_tile_workers" text="UIHomeField_busyHere" />
        <Hint name="objNoCanCaiJiBoxIsMax" image="home_box" text="UIHomeField_boxFull" />
        <Hint name="objNoCanCaiJiNoUsedHomeWorker" image="home_lowMorale" text="UIHomeField_noWorker" />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIHomeAddWorkerConfrim',
    <Dialog view="UIHomeAddWorkerConfrim" title="UIHomeAddWorker_title" width={600} gap={24}>
      <Row gap={12}>
        <Stack width={130} height={140}>
          <Skeleton skeleton="spine/home_hired" animation="stand" scale={1.2} x={0} y={-60} />
        </Stack>
        <Label name="labCount" sample="x3" size={48} bold width={110} align="left" />
      </Row>
      <Label text="UIHomeAddWorker_text" size={26} width={500} height={80} align="center" wrap />
      <Cost name="cost" sampleIcon="icon_diamond" sample="30" />
      <PrimaryButton name="btnConfirm" text="UIHomeAddWorker_hire" onClick="onBtnConfirmClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIHomeFightPlayerConfirm',
    <Dialog view="UIHomeFightPlayerConfirm" title="UIHomeFight_title" width={600} gap={16}>
      <FramedAvatar name="UIHomePlayerIcon" size={128} />
      <Label name="labPlayerName" sample="风起长林.." size={30} color="title" bold width={400} align="center" />
      <Label text="UIHomeFight_text" size={26} width={500} height={116} align="center" wrap />
      <PrimaryButton name="btnFight" text="fight" onClick="onBtnFightClick" />
    </Dialog>,
  ),
];
