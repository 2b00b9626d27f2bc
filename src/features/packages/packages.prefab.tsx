import {
  Button,
  Column,
  Countdown,
  Dialog,
  Empty,
  Image,
  Input,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RedDot,
  RewardSlot,
  Row,
  ScrollView,
  Stack,
  Tab,
  Tabs,
} from '../../ui/kit';

const WIDE = 630;

interface WayProps {
  name: string;
  icon: string;
  text: string;
  color: 'gold' | 'green' | 'blue' | 'purple' | 'red';
  /** Name of its red dot. */
  dot: string;
  onClick: string;
}

/** The way to one kind of package. */
const Way = ({ icon, text, color, dot, ...props }: WayProps) => (
  <Button image={`package_tile_${color}`} width={WIDE} height={118} {...props}>
    <Row fill={[8, 32]} gap={24}>
      <Stack size={100}>
        <Image image="ui_glow" size={126} color="#fff6c8" />
        <Image image={icon} size={92} />
      </Stack>
      <Outlined text={text} size={40} grow align="left" />
      <Image image="ui_chevron_right" size={48} color="cream" />
    </Row>
    <RedDot name={dot} top={8} right={8} />
  </Button>
);

const pack = (
  <Stack view="UIPackageDailyItem" width={630} height={196}>
    <Image name="bg" sampleImage="package_ground_day" fill />
    <Column fill={[12, 24]} gap={8} align="start" justify="center">
      <Label name="labName" sample="冒险补给" size={30} color="title" bold align="left" width={380} />
      <Items name="UIItemsEx" row={<RewardSlot size={104} />} direction="row" gap={12} anchor={[0, 0.5]} samples={3} />
    </Column>
    <Stack width={188} height={120} right={20}>
      <Button name="objCanBuy" image="ui_btn_green" width={188} height={108} onClick="onBtnMoneyClick">
        <Stack name="labs" view="ContentSwitch" fill={[4, 8, 12, 8]}>
          <Column name="buy" fill gap={0} justify="center">
            <Outlined text="UIPackageDaily_btn_buy" size={26} outline="outlineGreen" />
            <Row gap={0} live>
              <Outlined literal="¥" size={36} outline="outlineGreen" />
              <Outlined name="labMoney" sample="128" size={36} outline="outlineGreen" />
            </Row>
          </Column>
          <Stack name="get" fill hidden>
            <Outlined text="lijiget" size={32} outline="outlineGreen" />
          </Stack>
        </Stack>
        <RedDot name="objDailyFreeRed" />
      </Button>
      <Column name="objShouQing" fill gap={4} justify="center" hidden>
        <Image image="ui_stamp_done" size={80} />
        <Label text="sellOut" size={24} color="soft" bold />
      </Column>
    </Stack>
  </Stack>
);

export default [
  prefab(
    'prefabs/panels/UIPackage',
    <Dialog view="UIPackage" title="UIPackage_title" live>
      <ScrollView width={WIDE} height={1130} fits gap={12} live>
        <Image image="package_centre" width={WIDE} height={216} />
        <Way
          name="btnDay"
          icon="package_daily"
          text="dailyPackage"
          color="red"
          dot="objPackageDailyRed"
          onClick="onBtnDayClick"
        />
        <Way
          name="btnJiJin_ZhengChang"
          icon="fund_old"
          text="fund_old"
          color="green"
          dot="objJiJinChengZhangRed"
          onClick="onBtnFundOldClick"
        />
        <Way
          name="btnJiJin_PlayerLevel"
          icon="fund_level"
          text="fund_level"
          color="gold"
          dot="objJiJinPlayerRed"
          onClick="onBtnFundPlayerLevelClick"
        />
        <Way
          name="btnJiJin_BoxLevel"
          icon="fund_box"
          text="fund_box"
          color="purple"
          dot="objJiJinBoxLevelRed"
          onClick="onBtnFundBoxLevelClick"
        />
        <Way
          name="btnCardMonth"
          icon="package_month"
          text="UIPackageCardMounth_title"
          color="blue"
          dot="btnCardMonthRed"
          onClick="onBtnCardMonthClick"
        />
        <Way
          name="btnCardLife"
          icon="package_life"
          text="UIPackageCardLife_title"
          color="gold"
          dot="btnCardLifeRed"
          onClick="onBtnCardLifeClick"
        />
        <Way
          name="btnCardFish"
          icon="package_fish"
          text="UIPackageFishCard_title"
          color="green"
          dot="btnCardFishRed"
          onClick="onBtnCardFishClick"
        />
      </ScrollView>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIPackageDaily',
    <Dialog view="UIPackageDaily" title="dailyPackage" live>
      <Tabs width={630}>
        <Tab name="btn1Day" text="UIPackageDaily_btn1" chosen />
        <Tab name="btn2Week" text="UIPackageDaily_btn2" />
        <Tab name="btn3Month" text="UIPackageDaily_btn3" />
      </Tabs>
      <Stack width={630} height={40}>
        <Stack name="objCD" fill>
          <Countdown name="labCD" sample={['23:59:59后刷新', '23:59:59 until refresh']} />
        </Stack>
      </Stack>
      <Items
        name="UIItemsEx"
        row={pack}
        gap={12}
        width={630}
        height={880}
        scrolls
        fits
        steady
        samples={4}
        empty={<Empty text="UIPackageDaily_none" />}
      />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels_new/UIConvertibility',
    <Dialog view="UIConvertibility" title="exchangeCode" width={620} gap={24}>
      <Image image="package_daily" size={140} />
      <Label text="UIConvertibility_desc" size={26} color="soft" align="center" />
      <Input
        name="editBoxConvertibility"
        hint="UIConvertibility_input"
        width={500}
        align="center"
        onChange="onChange"
      />
      <PrimaryButton name="btnConvert" text="exchange" onClick="onBtnConvertClick" />
    </Dialog>,
  ),
];
