import {
  Badge,
  BlueButton,
  Button,
  Card,
  Column,
  Cost,
  GreenButton,
  Image,
  Inset,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PriceButton,
  ProgressBar,
  prefab,
  RedButton,
  RedDot,
  Resource,
  Row,
  Skeleton,
  Stack,
} from '../../../ui/kit';
import { colors } from '../../../ui/kit/theme';
import { EMHomeItemId } from '../EMHomeItemId';
import { Field } from '../pieces';

const WIDTH = 686;

/** The house in its yard; beside it what the next level brings and costs. */
const House = () => (
  <Stack name="UIHomeWorkerLevel" view="UIHomeWorkerLevel" width={WIDTH} height={266}>
    <Mask shape="rounded" radius={26} fill>
      <Image image="home_yard" width={690} height={270} x={0} y={0} />
    </Mask>
    <Image name="house" sampleImage="home_house_5" width={300} height={210} left={20} bottom={44} />
    <Skeleton name="worker" skeleton="spine/home_owner" animation="stand" size={2} left={322} bottom={24} />
    <Badge label="labHomeLevel" sample="LV.10" color="purple" fontSize={26} width={110} left={16} top={14} />
    <Column right={16} top={12} gap={8} width={312}>
      <Row image="ui_label_plate" width={312} height={52} padding={[0, 16]} gap={8} justify="center">
        <Outlined text="UIHomeWorker_room" size={24} />
        <Outlined name="labRoom" sample="10" size={28} width={36} align="center" />
        <Row name="objNextRoom" gap={4}>
          <Image image="ui_arrow_right" size={26} />
          <Outlined name="labNextRoom" sample="11" size={28} color="gold" width={36} align="center" />
        </Row>
      </Row>
      <Stack width={312} height={100}>
        <Stack name="objLevelUp" width={312} height={100}>
          <PriceButton
            text="UIHomeWorker_levelUp"
            cost="btnLevelUpCost"
            sampleIcon="home_timber"
            sample="300"
            width={312}
            onClick="onBtnLevelUpClick"
            x={0}
            y={0}
          >
            <RedDot name="btnLevelUpRed" top={-28} right={-16} />
          </PriceButton>
        </Stack>
        <Stack name="objMaxLevel" image="ui_label_plate" width={312} height={60} hidden>
          <Outlined text="UIHomeWorker_maxLevel" size={28} color="gold" />
        </Stack>
      </Stack>
    </Column>
    <Row right={16} bottom={12} gap={8}>
      <Resource name="money1" item={EMHomeItemId.Food} width={152} />
      <Resource name="money2" item={EMHomeItemId.Timber} width={152} />
    </Row>
  </Stack>
);

const Hiring = () => (
  <Card name="UIHomeWorkerBuyWorker" view="UIHomeWorkerBuyWorker" width={WIDTH} height={124} padding={[8, 16]} gap={12}>
    <Stack width={120} height={108}>
      <Skeleton name="worker" skeleton="spine/home_owner" animation="stand" scale={0.9} size={2} x={-10} y={-48} />
      <Outlined name="labHomeWorkerAllCount2" sample="x11" size={30} color="gold" right={0} bottom={0} width={60} />
    </Stack>
    <Column grow align="start" gap={4}>
      <Label text="UIHomeWorker_free" size={26} color="soft" bold />
      <Row gap={0}>
        <Label name="labHomeWorkerFreeCount" sample="11" size={36} color="good" bold width={48} align="right" />
        <Label name="labHomeWorkerAllCount" sample="/11" size={30} color="title" bold width={64} align="left" />
      </Row>
    </Column>
    <Stack width={280} height={92}>
      <Stack name="objBuyHomeWorkerPanel" fill>
        <GreenButton name="btnBuyHomeWorker" literal="" width={280} height={92}>
          <Row gap={12} x={0} y={4}>
            <Outlined text="UIHomeWorker_buy" size={34} outline="outlineGreen" />
            <Cost name="btnBuyHomeWorkerCostData" sampleIcon="home_food" sample="200" />
          </Row>
          <RedDot name="btnBuyHomeWorkerRed" />
        </GreenButton>
      </Stack>
      <Stack name="objNoCanBuyHomeWorkerPanel" fill hidden>
        <Label text="UIHomeWorker_full" size={30} color="good" bold />
      </Stack>
    </Stack>
  </Card>
);

const State = ({ index }: { index: number }) => (
  <Stack name={`homeWorkerState${index}`} view="HomeWorkerState" size={60}>
    <Image name="light" image="ui_glow" color="#ffc93c" size={92} hidden={index !== 1} />
    <Image name="face" image={`home_state_${index}`} size={48} />
  </Stack>
);

const Tiredness = () => (
  <Inset width={WIDTH} height={130} padding={[8, 24]} gap={4} align="stretch">
    <Row justify="between" height={60}>
      {[0, 1, 2, 3].map((index) => (
        <State index={index} />
      ))}
    </Row>
    <Row gap={12}>
      <Label text="UIHomeWorker_collected" size={24} color="soft" bold />
      <ProgressBar name="slider" label="labSliderValue" sample="18/30" progress={0.6} color="gold" grow />
      <Label name="labStrength" sample="力气100%" size={24} color="title" bold align="right" />
    </Row>
  </Inset>
);

const group = (
  <Card
    view="UIHomeWorkerItem"
    props={{ colorOwner: colors.good, colorEnemy: colors.bad }}
    width={WIDTH}
    height={220}
    padding={[8, 16, 8, 8]}
    gap={8}
  >
    <Field name="UIHomeResourceItem" view="UIHomeWorkerItemResItem" />
    <Column grow gap={12} live>
      <Label
        name="labPlayerName"
        sample={['风起长林..的领地', 'Windrun..’s home']}
        size={26}
        bold
        width={284}
        align="center"
      />
      <Button
        name="HomeResourceItemEnemyBuff"
        view="HomeResourceItemEnemyBuff"
        width={190}
        height={60}
        onClick="showBuffTips"
        hidden
      >
        <Row name="objBuff" image="ui_label_plate" width={190} height={48} gap={4} justify="center">
          <Image image="home_lowMorale" size={36} />
          <Outlined name="labBuffValue" sample="-40%" size={22} color="gold" width={64} align="center" />
          <Outlined name="labBuffCD" sample="09:59" size={22} width={64} align="center" />
        </Row>
      </Button>
      <Row gap={12} live>
        <RedButton small name="btnZhaoHui" text="UIHomeWorker_back" width={134} onClick="onBtnZhaoHuiClickEd" />
        <BlueButton small name="btnGo" text="UIHomeRob_go" width={134} onClick="onBtnGoClick" />
      </Row>
    </Column>
  </Card>
);

/** While nobody is out. */
const Resting = () => (
  <Column gap={16} x={0} y={0}>
    <Stack width={340} height={170}>
      <Image image="home_patch" bottom={0} />
      {[-84, 0, 84].map((x) => (
        <Skeleton skeleton="spine/home_owner" animation="stand" size={2} x={x} y={x === 0 ? -54 : -40} />
      ))}
    </Stack>
    <Outlined text="UIHomeWorker_none" size={28} align="center" />
  </Column>
);

export default prefab(
  'prefabs/panels/UIHomeWorker',
  <Page view="UIHomeWorker" title="UIHomeWorker_title" ribbon="blue" gap={12}>
    <House />
    <Hiring />
    <Tiredness />
    <Stack grow width={WIDTH}>
      <Mask shape="rounded" radius={26} fill>
        <Image image="bg_main" width={900} height={1650} x={0} y={-60} />
      </Mask>
      <Items name="UIItemsEx" row={group} scrolls gap={12} samples={2} fill empty={<Resting />} />
    </Stack>
  </Page>,
);
