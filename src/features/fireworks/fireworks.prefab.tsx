import { EMValueItemId } from '../../items/enums';
import { Paragraphs } from '../../ui/dialogs/Paragraphs';
import {
  BlueButton,
  Box,
  type BoxProps,
  Button,
  Column,
  Dialog,
  GreenButton,
  IconButton,
  Image,
  Items,
  Label,
  type LayoutElement,
  Outlined,
  PrimaryButton,
  prefab,
  Resource,
  RewardSlot,
  Row,
  Stack,
  TileButton,
} from '../../ui/kit';
import { Festival } from '../activities/festivalPages';

// ---- The sky and the village

/** What `Light` and `Thing` name, in their order. */
const LIGHTS = ['fireworks_comet', 'fireworks_glow', 'fireworks_star', 'fireworks_lit'];
const THINGS = ['fireworks_cracker', 'fireworks_paper', 'fireworks_smoke'];

const Layer = ({ pictures, glows, ...props }: BoxProps & { pictures: string[]; glows: boolean }) => (
  <Box size={2} x={0} y={0} add={{ Particles: { pictures, glows } }} {...props} />
);

const sky = (
  <Box name="show" view="FireworksSky" size={2} x={0} y={0}>
    <Layer name="sky" pictures={LIGHTS} glows />
    <Image image="fireworks_village" width={980} height={980} x={0} y={-409} />
    <Layer name="street" pictures={THINGS} glows={false} />
    <Layer name="streetLight" pictures={LIGHTS} glows />
  </Box>
);

// ---- What is set off

interface KindProps {
  item: EMValueItemId;
  text: string;
  count: string;
  reward: string;
  onCount: string;
  onReward: string;
  button: LayoutElement;
}

const Kind = ({ button, count, item, onCount, onReward, reward, text }: KindProps) => (
  <Column image="ui_card" width={342} height={220} padding={16} gap={12}>
    <Row self="stretch" justify="between">
      <Button view="UIHeldItem" props={{ itemId: item, inFull: true }} width={216} height={92}>
        <Row fill gap={8} justify="start">
          <Image name="icon" sampleImage="item_fireworks" size={84} />
          <Column gap={4} align="start">
            <Label text={text} size={26} bold width={116} align="left" />
            <Label name="num" sample="128" size={30} bold color="title" width={116} align="left" />
          </Column>
        </Row>
      </Button>
      <IconButton image="icon_gift" size={60} name={reward} onClick={onReward} />
    </Row>
    <Row gap={12}>
      <BlueButton small label={count} sample="x100" width={108} height={80} onClick={onCount} />
      {button}
    </Row>
  </Column>
);

const Way = ({ dot, ...props }: { icon: string; text: string; onClick: string; dot?: string }) => (
  <TileButton {...props} add={dot ? { RgRedPoint: { checkKey: dot } } : undefined} />
);

const bloom = (
  <Festival
    view="UIActFireworksBloom"
    ground="fireworks_night"
    title="function_FireWorks"
    ribbon="gold"
    hasHelp
    resources={
      <>
        <Resource item={EMValueItemId.FireCoin} />
        <Resource item={EMValueItemId.FireBindCoin} />
      </>
    }
    stage={sky}
    left={
      <>
        <Way
          icon="fireworks_mortar"
          text="UIBloomFireworksWorkshop"
          dot="FireworksMake"
          onClick="onOpenMakeFireClick"
        />
        <Way
          icon="fireworks_scales"
          text="UIBloomFireworksBazaar"
          dot="FireWorksEntrust"
          onClick="onOpenTradeFireClick"
        />
        <Way
          icon="fireworks_makers"
          text="UIBloomMakeRank"
          dot="FireWorksMakeAward"
          onClick="onOpenMakeFireRankClick"
        />
        <Way icon="icon_rank" text="UIBloomDischargeRank" dot="FireWorksWatchAward" onClick="onOpenPlayFireRankClick" />
      </>
    }
    right={
      <>
        <Way
          icon="fireworks_charm"
          text="UIBloomNewYearsTalisman"
          dot="FireworksTaskAward"
          onClick="onOpenTaskFireClick"
        />
        <Way icon="icon_shop" text="UIBloomNewYearShop" onClick="onOpenShopFireClick" />
        <Way icon="icon_gift" text="fireworksNewYearBlessingBag" dot="FireWorksGift" onClick="onBtnGiftClick" />
      </>
    }
    footer={
      <>
        <Stack height={80}>
          <Button name="btnNode" image="ui_label_plate" height={56} padding={[0, 24]} hidden onClick="onBtnNodeClick">
            <Outlined text="fireworksSeeRewards" size={26} />
          </Button>
        </Stack>
        <Row gap={16}>
          <Kind
            item={EMValueItemId.Firecracker}
            text="UIBloomFirecrackers"
            count="firecrackersType"
            reward="btnFirecrackersReward"
            onCount="onFirecrackersMultipleClick"
            onReward="onBtnFirecrackersRewardClick"
            button={<GreenButton text="UIBloomDischarge" width={190} height={80} onClick="onFirecrackersBloomClick" />}
          />
          <Kind
            item={EMValueItemId.Fireworks}
            text="UIBloomFireworks"
            count="fireWorksType"
            reward="btnFireworksReward"
            onCount="onFireworksMultipleClick"
            onReward="onBtnFireworksRewardClick"
            button={<PrimaryButton text="UIBloomDischarge" width={190} height={80} onClick="onFireworksBloomClick" />}
          />
        </Row>
      </>
    }
  />
);

// ---- What it brings

const Brings = ({ name, text, samples }: { name: string; text: string; samples: number }) => (
  <Column gap={8} self="stretch">
    <Label text={text} size={24} color="soft" bold />
    <Items
      name={name}
      row={<RewardSlot size={96} />}
      direction="row"
      gap={12}
      samples={samples}
      justify="center"
      height={96}
      width={430}
    />
  </Column>
);

const rewards = (
  <Box view="UIActFireWorksSetOffAwardPro" fill>
    <Column name="panel" image="ui_dialog" blocks width={500} padding={24} gap={12} x={0} y={0}>
      <Label text="fireworksIncentivesForSettingOff" size={30} color="title" bold />
      <Row gap={8}>
        <Label text="fireworksViewingDegree" size={26} />
        <Label name="labShow" sample="+500" size={28} bold color="good" />
      </Row>
      <Brings name="fixed" text="fireworksFixedRewards" samples={2} />
      <Brings name="random" text="fireworksRandomRewards" samples={4} />
    </Column>
  </Box>
);

export default [
  prefab('prefabs/panels/UIActFireworksBloom', bloom),
  prefab('prefabs/panels/UIActFireWorksSetOffAwardPro', rewards),
  prefab(
    'prefabs/panels/UIActFireworksHelp',
    <Dialog view="UIActFireworksHelp" titleName="labTitle" sampleTitle="焰火庆典说明" live>
      <Paragraphs />
      <PrimaryButton text="comfirml" onClick="onBtnClosedClick" />
    </Dialog>,
  ),
];
