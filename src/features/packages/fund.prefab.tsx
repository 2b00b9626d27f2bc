import {
  BlueButton,
  Button,
  Column,
  Dialog,
  GreenButton,
  GreyButton,
  Image,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  ScrollView,
  Stack,
} from '../../ui/kit';
import { FUND_GAP as GAP, FUND_ROW as ROW } from './fundRows';

const reward = () => (
  <Button view="UIPackageFundItemRewardItem" size={96} onClick="onBtnClick">
    <Image name="objEffect" image="ui_glow" size={150} color="#ffe27a" hidden />
    <Image name="quality" sampleImage="icon_quality_04" fill />
    <Image name="icon" sampleImage="icon_diamond" size={66} />
    <Outlined name="labNum" sample="x1000" size={22} align="right" bottom={4} left={8} right={8} />
    <Image name="objNoOpen" image="ui_lock" width={32} height={38} right={-4} top={-6} hidden />
    <Image name="objGetSucc" image="ui_stamp_done" size={72} hidden />
  </Button>
);

const step = (
  <Row view="UIPackageFundItem" image="ui_card" width={506} height={ROW} padding={[8, 16]} gap={12} live>
    <Items name="freeUIItemsEx" row={reward()} gap={8} width={112} samples={1} />
    <Items name="packageUIItemsEx" row={reward()} gap={8} width={112} samples={1} />
    <Stack grow height={80}>
      <GreenButton small name="btnGet" text="maShangGet" width={184} onClick="onBtnGetClick" />
      <BlueButton small name="btnGetJiXu" text="continueGet" width={184} onClick="onBtnGetJiXuClick" hidden />
      <GreyButton small name="objNoCanGet" text="noComplete" width={184} disabled grayWhenDisabled={false} hidden />
      <Column name="objGetSucc" fill justify="center" hidden>
        <Label text="yiget" size={28} color="good" bold />
      </Column>
    </Stack>
  </Row>
);

const level = (
  <Stack view="UIPackageFundItemLevel" width={116} height={ROW}>
    <Stack name="objSlider" fill>
      <Image
        name="sliderMax"
        image="ui_bar_thin"
        width={16}
        height={ROW + GAP}
        y={-(ROW + GAP) / 2}
        anchor={[0.5, 1]}
      />
      <Image name="slider" image="ui_bar_thin_gold" width={16} height={ROW / 2} y={-ROW / 4} anchor={[0.5, 1]} />
    </Stack>
    <Stack name="objLevel" image="ui_badge_gold" width={116} height={52}>
      <Outlined name="labLeve" sample={['等级30', 'Level30']} size={26} width={100} align="center" />
    </Stack>
    <Stack name="objLevelGray" image="ui_badge_grey" width={116} height={52} hidden>
      <Outlined name="labLeveGray" sample={['等级30', 'Level30']} size={26} width={100} align="center" />
    </Stack>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIPackageFund',
  <Dialog
    view="UIPackageFund"
    titleName="word"
    sampleTitle="成长基金"
    ribbon="gold"
    height={1160}
    align="stretch"
    gap={12}
  >
    <Row image="package_ground_day" padding={[16, 24]} gap={24} height={164}>
      <Stack size={130}>
        <Image image="ui_rays" size={170} color="#ffd45a" add={{ TweenRotate: {} }} />
        <Image name="tex" sampleImage="fund_old" size={120} />
      </Stack>
      <Stack grow height={100}>
        <PrimaryButton
          name="btnBuy"
          label="btnBuyLab"
          sample={['88元解锁基金', 'Unlock for 88元']}
          width={380}
          onClick="onBtnMoneyClick"
        />
        <Row name="objBuySucc" fill gap={8} justify="center" hidden>
          <Image image="ui_stamp_done" size={80} />
          <Label text="yiJiHuo" size={34} color="good" bold />
        </Row>
      </Stack>
    </Row>
    <Row gap={12} height={32} margin={[0, 0, 0, 128]}>
      <Label text="UIPackageFund_free" size={24} color="soft" bold width={128} align="center" />
      <Label text="UIPackageFund_paid" size={24} color="soft" bold width={112} align="center" />
    </Row>
    <ScrollView grow content="steps">
      <Row align="start" gap={4}>
        <Items name="levelUIItemsEx" row={level} gap={GAP} samples={5} />
        <Items name="UIItemsEx" row={step} gap={GAP} samples={5} />
      </Row>
    </ScrollView>
  </Dialog>,
);
