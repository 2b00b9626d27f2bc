import { EMValueItemId } from '../../items/enums';
import {
  BlueButton,
  Box,
  Column,
  CountdownBar,
  Image,
  Inset,
  ItemSlot,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RedDot,
  Resource,
  Row,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { Goods, Packs, SignIn } from '../activities/activityPages';
import { Festival, FestivalPage } from '../activities/festivalPages';

const BANNER = 'harvest_banner';

// ---- The machine on the field

const Egg = () => (
  <Stack name="getGashponBall" size={2} x={0} y={-285}>
    <Image name="getGashponBallRed" image="harvest_egg_red" hidden />
    <Image name="getGashponBallOrange" image="harvest_egg_orange" hidden />
    <Image name="getGashponBallPurple" image="harvest_egg_purple" hidden />
  </Stack>
);

const machine = (
  <Festival
    view="UIActivityHarvestNew"
    ground="harvest_field"
    title="harvest_title"
    ribbon="gold"
    resources={
      <>
        <Resource item={EMValueItemId.HarvestTicket} />
        <Resource item={EMValueItemId.LuckRabbitFeet} />
      </>
    }
    stage={
      <Box size={2} x={0} y={60}>
        <Egg />
        <Skeleton
          name="sp_gashapon"
          skeleton="effect/se_eggfestivity_gacha"
          animation="stand"
          size={2}
          x={0}
          y={-350}
        />
      </Box>
    }
    left={
      <>
        <TileButton
          name="btnSignIn"
          icon="harvest_days"
          text="harvest_signIn"
          dot="btnSignInRed"
          onClick="onBtnSignInClick"
        />
        <TileButton name="btnGiftBag" icon="icon_gift" text="harvest_package" onClick="onBtnGiftBagClick" />
      </>
    }
    right={
      <>
        <TileButton
          name="btnHome"
          icon="item_eggVoucher"
          text="harvest_eggs"
          dot="btnHomeRed"
          onClick="onBtnHomeClick"
        />
        <TileButton name="btnBlackMall" icon="icon_shop" text="harvest_shop" onClick="onBtnBlackMallClick" />
        <TileButton name="btnGacha" icon="icon_chest" text="harvest_prizes" onClick="onBtnGachaClick" />
      </>
    }
    footer={
      <>
        <Row name="boxGetRed" image="ui_label_plate" height={48} padding={[0, 24]} gap={8} live hidden>
          <Outlined name="labGetRedNum" size={26} />
          <Outlined text="harvest_top" size={26} color="gold" />
        </Row>
        <PrimaryButton
          name="btnDial"
          label="lab_DialTime"
          sample="抽十次"
          width={300}
          height={104}
          onClick="onBtnDialClick"
        />
        <Outlined text="harvest_feet" size={22} color="cream" />
      </>
    }
    cover={<Box name="maskNoCanClick" fill blocks hidden />}
  />
);

// ---- Vouchers that are found at home

const Rule = ({ text }: { text: string }) => (
  <Row gap={12} align="start">
    <Image image="harvest_dot" size={28} />
    <Label text={text} size={24} width={550} align="left" />
  </Row>
);

const home = (
  <FestivalPage
    view="UIActivityHarvestNewHome"
    title="UIActivityHarvest_title_home"
    ribbon="gold"
    height={undefined}
    align="center"
    gap={16}
  >
    <Stack width={686} height={200}>
      <Image image="harvest_nest" fill />
      <CountdownBar name="labTime" sample="9天23:59:59 后结束" bottom={-12} />
    </Stack>
    <Inset width={686} margin={[16, 0, 0, 0]}>
      <Rule text="harvest_home_text1" />
      <Rule text="harvest_home_text2" />
      <Rule text="harvest_home_text3" />
      <Rule text="harvest_home_text4" />
      <Rule text="harvest_home_restTime" />
    </Inset>
    <Column name="boxPrice" gap={8}>
      <ItemSlot name="itemIcon" size={128} sampleIcon="item_eggVoucher" sampleCount="x10" />
      <Row gap={4}>
        <Label name="labhave" sample="128" size={30} bold width={120} align="right" />
        <Label literal="/" size={30} color="soft" bold />
        <Label name="labNeed" sample="10" size={30} bold width={120} align="left" />
      </Row>
    </Column>
    <Label name="labLimit" sample="今日已收获：32/50" size={26} color="soft" width={600} align="center" />
    <Row gap={24}>
      <BlueButton name="btnToHome" text="UIActivityHarvestHome_btnToHome" onClick="onBtnToHomeClick" />
      <PrimaryButton name="btnDuiHuan" text="harvest_exchange" onClick="onBtnDuiHuanClick">
        <RedDot name="btnDuiHuanRed" />
      </PrimaryButton>
    </Row>
  </FestivalPage>
);

export default [
  prefab('prefabs/panels/UIActivityHarvestNew', machine),
  prefab('prefabs/panels/UIActivityHarvestNewHome', home),
  prefab(
    'prefabs/panels/UIActivityHarvestNewSignIn',
    <FestivalPage view="UIActivityHarvestNewSignIn" title="UIActivityHarvest_title_sign" ribbon="gold">
      <SignIn banner={BANNER} promise="UIActivityHarvest_signItem7_desc" />
    </FestivalPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityHarvestNewGiftBag',
    <FestivalPage view="UIActivityHarvestNewGiftBag" live title="UIActivityHarvest_title_package" ribbon="gold">
      <Packs banner={BANNER} fits />
    </FestivalPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityHarvestNewShop',
    <FestivalPage view="UIActivityHarvestNewShop" title="UIActivityHarvest_title_shop" ribbon="gold" height={960}>
      <Goods banner={BANNER} item={EMValueItemId.LuckRabbitFeet} sample="新货倒计时：23:59:59" />
    </FestivalPage>,
  ),
];
