import {
  Attribute,
  BlueButton,
  Button,
  Column,
  Dialog,
  Heading,
  IconButton,
  Image,
  ItemSlot,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  RichText,
  Row,
  Skeleton,
  Stack,
  Switch,
  Toggle,
} from '../../ui/kit';
import { BaitBox } from './baits';

const task = (
  <Row view="UIFishGroundItem" width={606} height={72} gap={16} padding={[0, 16]}>
    <Image name="finshBg" image="ui_inset" fill />
    <Stack name="content" add={{ ContentSwitch: {} }} size={40}>
      <Image name="pre" image="ui_clock" size={36} />
      <Image name="succ" image="ui_check" size={40} hidden />
    </Stack>
    <RichText name="desc" sample="累计钓到3条小型鱼" size={24} width={440} />
    <Label name="press" sample="2/3" size={26} bold grow align="right" />
  </Row>
);

const resident = (
  <Button view="FishHere" size={88} onClick="onTap">
    <Image name="quality" sampleImage="icon_quality_02" fill />
    <Image name="icon" sampleImage="fish_80100001" size={70} />
  </Button>
);

const fish = (
  <Column view="UIFishEntrustmentFishItem" width={146} height={236} gap={4}>
    <Stack size={112}>
      <Image name="quality" sampleImage="icon_quality_04" fill />
      <Image name="icon" sampleImage="fish_80300003" size={88} />
      <RedDot name="red" />
    </Stack>
    <Label name="labName" sample="锦鲤" size={22} width={142} align="center" />
    <Stack width={142} height={80}>
      <Switch name="switchBtn" onToggle="onSwitch" />
      <Label
        name="labNone"
        text="UIPetAtlasSingleItem_noget"
        size={22}
        color="soft"
        width={142}
        align="center"
        hidden
      />
    </Stack>
  </Column>
);

const rarity = (
  <Column view="UIFishDesignatedEntrustmentItem" width={620} gap={12} live>
    <Heading name="qualityDesc" sample="传奇的" />
    <Items name="fishes" row={fish} direction="row" wrap gap={8} width={614} samples={4} />
  </Column>
);

const Rule = ({ name, text, onToggle }: { name: string; text: string; onToggle: string }) => (
  <Toggle name={name} onToggle={onToggle} image="ui_card" width={600} height={92} padding={[0, 16, 0, 24]}>
    <Label text={text} size={26} grow align="left" />
  </Toggle>
);

/** Between the arrows to the other grounds. */
const PICTURE = [0, 63] as const;

const Pack = ({
  name,
  red,
  icon,
  text,
  onClick,
}: {
  name: string;
  red: string;
  icon: string;
  text: string;
  onClick: string;
}) => (
  <Button name={name} image="ui_card" width={260} height={260} onClick={onClick}>
    <Column fill gap={12} justify="center">
      <Image image={icon} size={140} />
      <Label text={text} size={28} bold color="title" width={240} align="center" />
    </Column>
    <RedDot name={red} />
  </Button>
);

export default [
  prefab(
    'prefabs/panels/UIFishGround',
    <Page view="UIFishGround" title="UIFishGround_title" align="center" gap={16}>
      <Outlined name="titleStr" sample="村口池塘" size={40} width={520} align="center" />
      <Stack width={686} minHeight={400} grow>
        <Mask shape="rounded" radius={28} fill={PICTURE}>
          <Image name="groundBg" sampleImage="fish_bg_1" width={660} height={1210} x={0} y={-20} />
        </Mask>
        <Stack name="groundBgLock" fill={PICTURE} hidden>
          <Image image="ui_round" color="#2b1a10" fill opacity={120} />
          <Image image="fish_locked" size={130} x={0} y={30} />
          <Outlined text="zanweijiesuo" size={32} x={0} y={-70} />
        </Stack>
        <Stack name="unOpen" fill={PICTURE} hidden>
          <Image image="ui_round" color="#2b1a10" fill opacity={150} />
          <Outlined text="UIFishGround_lock" size={36} width={480} align="center" x={0} y={0} />
        </Stack>
        <Stack name="contentStatu" add={{ ContentSwitch: {} }} width={400} height={100} x={0} bottom={24}>
          <Row name="useing" image="ui_label_plate" height={72} padding={[0, 24]} gap={12} live hidden>
            <Image image="fish_tile_auto" size={56} />
            <Outlined text="UIFishGround_cur" size={28} />
          </Row>
          <Stack name="unLock" size={2} />
          <PrimaryButton name="canUse" text="UIFishGround_go" width={300} onClick="onClickUseIcon" hidden />
        </Stack>
        <Skeleton name="effect" skeleton="spine/fish_unlocking" x={0} y={0} hidden />
        <IconButton name="btnPre" image="ui_arrow_left" onClick="onClickPre" left={0} />
        <IconButton name="btnNext" image="ui_arrow_right" onClick="onClickNext" right={0} />
      </Stack>
      <Label name="labDesc" sample="一把旧椅子，一池好天气。" size={26} color="soft" width={600} align="center" />
      <Stack width={664} height={184}>
        <Items name="fishes" row={resident} direction="row" wrap gap={8} width={664} x={0} top={0} samples={12} />
      </Stack>
      <Stack name="showPanel" add={{ ContentSwitch: {} }} width={640} height={214} justify="start">
        <Column name="list" gap={12} top={0}>
          <Heading text="UIFishGround_unlock" width={606} />
          <Items
            name="UIItemsEx"
            row={task}
            gap={8}
            width={606}
            height={156}
            scrolls
            samples={2}
            empty={<Label text="UIFishGround_open" size={28} color="good" bold />}
          />
        </Column>
        <Column name="empty" top={40} hidden>
          <Label
            name="errorTips"
            text="UIFishGround_unlock_limit"
            size={28}
            color="soft"
            width={560}
            align="center"
            wrap
          />
        </Column>
      </Stack>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIFishBait',
    <Dialog view="UIFishBait" title="UIFishBait_title" gap={24}>
      <BaitBox />
      <BlueButton name="btnShop" text="UIFishMain_shop" onClick="onBtnShopClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishChangeBait',
    <Dialog view="UIFishChangeBait" title="UIFishBait_title" gap={16} width={560} live>
      <ItemSlot name="icon" size={128} />
      <Label name="labName" sample="蚯蚓" size={32} bold color="title" width={460} align="center" />
      <Label name="labDesc" sample="鱼儿上钩更快。" size={24} color="soft" width={460} align="center" wrap />
      <Items
        name="proList"
        row={<Attribute width={420} sampleName="钓鱼速度:" sampleValue="+30%" />}
        gap={4}
        width={420}
        samples={2}
      />
      <Label name="labTackle" text="UIFishBait_tackle" size={22} color="soft" />
      <Stack width={300} height={96}>
        <PrimaryButton name="btnChange" text="UIFishBait_change" onClick="onBtnChangeClick" />
        <Label name="objInUse" text="UIFishBait_inUse" size={30} color="good" bold width={300} align="center" hidden />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishEntrustment',
    <Dialog view="UIFishEntrustment" title="UIFishEntrust_title" gap={16}>
      <Label text="UIFishEntrust_desc" size={24} color="soft" width={600} align="center" wrap />
      <Heading text="UIFish_entrustment_sava_fish" width={600} />
      <Button name="designEntBtn" image="ui_card" width={600} height={92} onClick="openDesignEntrust">
        <Row fill padding={[0, 24]}>
          <Label text="UIFish_entrustment_select" size={26} grow align="left" />
          <Image image="ui_arrow_right" size={40} />
        </Row>
        <RedDot name="redNode" />
      </Button>
      <Rule name="altasTog" text="UIFishEntrust_atlas" onToggle="altasClick" />
      <Heading text="UIFish_entrustment_condition" width={600} />
      <Rule name="orderTog" text="UIFishEntrust_submit" onToggle="orderClick" />
      <PrimaryButton name="btnConfrim" text="start" onClick="onBtnConfrimClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishDesignatedEntrustment',
    <Dialog view="UIFishDesignatedEntrustment" title="UIFish_entrustment_select_fish" live>
      <Label text="UIFish_scene_fish" size={24} color="soft" width={600} align="center" />
      <Items name="list" row={rarity} gap={16} scrolls arrows fits width={626} height={760} samples={2} />
      <PrimaryButton name="determineBtn" text="determine" onClick="onBtnClosedClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishPacks',
    <Dialog view="UIFishPacks" title="UIFishMain_gift" width={640}>
      <Row gap={24} live>
        <Pack name="btnDaily" red="dailyRed" icon="icon_gift" text="UIFishPacks_daily" onClick="onBtnDailyClick" />
        <Pack name="btnCard" red="cardRed" icon="fish_card" text="UIPackageFishCard_title" onClick="onBtnCardClick" />
      </Row>
    </Dialog>,
  ),
];
