import { Obtained } from '../../../items/rewards/Obtained';
import {
  BlueButton,
  Box,
  Column,
  CountdownBar,
  GreenButton,
  Image,
  Inset,
  ItemSlot,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  ProgressBar,
  prefab,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
} from '../../../ui/kit';
import { FestivalPage } from '../../activities/festivalPages';

// ---- The workbench

const Fact = ({ name, sample, text }: { name: string; sample: string; text: string }) => (
  <Row gap={4}>
    <Outlined text={text} size={24} color="light" />
    <Outlined name={name} sample={sample} size={26} color="gold" />
  </Row>
);

const bench = (
  <Stack width={686} height={270}>
    <Image image="fireworks_bench" fill />
    <Skeleton name="bench" skeleton="spine/fireworks_maker" animation="stand" size={2} x={0} y={-62} />
    <Row bottom={10} left={24} right={24} justify="between">
      <Fact text="fireworksProficiency_:" name="labSkill" sample="1280" />
      <Fact text="fireworksHighProbabilityOfSuccess_:" name="labChance" sample="37.50%" />
    </Row>
    <ProgressBar name="mixing" color="gold" thin width={240} y={-82} />
  </Stack>
);

// ---- A recipe

const Material = () => (
  <Column gap={0}>
    <ItemSlot name="materials" size={88} sampleIcon="item_powderRed" sampleCount="" />
    <Label name="labNames" sample={['红色火药', 'Coloured Tube']} size={22} width={152} align="center" />
    <Label name="labCounts" sample="128/2" size={24} bold width={152} align="center" />
  </Column>
);

const recipe = (
  <Row view="UIActFireworksMakeItem" image="ui_card" width={686} height={164} padding={[8, 12]} gap={4}>
    <Material />
    <Label literal="+" size={40} bold color="soft" />
    <Material />
    <Image image="ui_chevron_right" size={36} />
    <Column gap={4}>
      <ItemSlot name="output" size={96} sampleIcon="item_firecracker" sampleCount="x2" />
      <Label name="labOutput" sample={['烟花', 'Fireworks']} size={24} bold width={120} align="center" />
    </Column>
    <Box grow />
    <PrimaryButton name="btnMake" text="fireworksMake" width={150} height={84} onClick="onBtnMakeClick" />
  </Row>
);

// ---- Who helps

const helper = (
  <Inset height={124} padding={12}>
    <Row name="boxHelper" fill={12} gap={16} hidden>
      <Stack size={96}>
        <Image image="ui_head_frame" fill />
        <Image name="helperIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={80} />
      </Stack>
      <Column gap={4} align="start" grow>
        <Label name="labHelper" sample={['小麦', 'Wheat']} size={28} bold width={300} align="left" />
        <Row gap={4}>
          <Label text="fireworksProficiency_:" size={24} color="soft" />
          <Label name="labHelperSkill" sample="1280" size={24} bold />
        </Row>
      </Column>
      <Label text="fireworksCo-production" size={28} bold color="good" />
    </Row>
    <Row name="boxNoHelper" fill={12} gap={16}>
      <Image image="fireworks_friend" size={80} />
      <Label name="labNoHelper" text="fireworksIncreaseProbability" size={24} wrap grow align="left" />
      <BlueButton name="btnInvite" text="fireworksInvite" width={170} height={84} onClick="onBtnInviteClick" />
    </Row>
  </Inset>
);

// ---- What is missing

const purchase = (
  <Inset height={124} padding={12}>
    <Row fill={12} gap={16}>
      <Label text="fireworksProductionIsMissing" size={26} wrap width={166} align="left" />
      <Stack grow height={96}>
        <Items name="missing" row={<RewardSlot size={96} />} direction="row" gap={12} samples={2} height={96} />
        <Label name="labNothing" text="fireworksNothingMissing" size={24} color="soft" hidden />
      </Stack>
      <GreenButton
        name="btnPurchase"
        text="fireworksOne-clickPurchase"
        width={190}
        height={84}
        onClick="onBtnPurchaseClick"
      />
    </Row>
  </Inset>
);

export default [
  prefab(
    'prefabs/panels/UIActFireworksMake',
    <FestivalPage
      view="UIActFireworksMake"
      title="UIBloomFireworksWorkshop"
      ribbon="gold"
      height={undefined}
      help="btnHelp"
      onHelp="onBtnHelpClick"
      gap={12}
      over={<Box name="cover" fill blocks hidden />}
    >
      <CountdownBar name="labActTime" sample="活动已结束，23时59分后关闭" />
      {bench}
      <Items name="recipes" row={recipe} gap={12} samples={2} />
      {helper}
      {purchase}
    </FestivalPage>,
  ),
  prefab(
    'prefabs/panels/UIFireworksMakeAward',
    <Obtained
      view="UIFireworksMakeAward"
      title="fireworksMadeSuccessfully"
      stage={<Skeleton name="burst" skeleton="effect/fireworks_made" animation="stand" loop size={2} x={0} y={0} />}
      crown={
        <Row name="perfect" gap={12} height={100}>
          <Image image="fireworks_perfect" size={72} />
          <Outlined text="fireworksGreatSuccess" size={48} color="gold" align="center" />
          <Image image="fireworks_perfect" size={72} />
        </Row>
      }
    />,
  ),
];
