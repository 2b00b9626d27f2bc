import {
  Button,
  Column,
  Countdown,
  Dialog,
  IconButton,
  Image,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
  Tab,
  Tabs,
} from '../../ui/kit';

/** Pays, between the arrows to the packages beside this one. */
const Pay = () => (
  <Row gap={32}>
    <IconButton name="btnLift" image="ui_arrow_left" onClick="onBtnLiftClick" hidden />
    <PrimaryButton name="btnMoney" label="labBtnMoney" sample="128" width={300} onClick="onBtnMoneyClick" />
    <IconButton name="btnRight" image="ui_arrow_right" onClick="onBtnRightClick" hidden />
  </Row>
);

/** Two lists of rewards over one another: one for a few, one for more. */
const RewardRows = ({ few, many }: { few: string; many: string }) => (
  <Stack width={600} height={136}>
    <Items name={few} row={<RewardSlot size={128} />} direction="row" gap={24} samples={3} />
    <Items
      name={many}
      row={<RewardSlot size={112} />}
      direction="row"
      gap={12}
      scrolls
      width={600}
      height={136}
      samples={5}
      hidden
    />
  </Stack>
);

/** A package: its picture, name, worth and rewards, for `showPackage`. */
const PackageOffer = () => (
  <>
    <Stack width={600} height={260}>
      <Image name="bg" sampleImage="package_offer" fill />
      <Skeleton skeleton="effect/offer_light" animation="stand" size={2} x={0} y={0} />
      <Skeleton skeleton="effect/offer_stars" animation="stand" size={2} x={0} y={0} />
      <Stack image="ui_badge_red" height={56} padding={[0, 24]} right={-4} top={-16}>
        <Row gap={8}>
          <Outlined text="UIPackagePopUp_value" size={24} />
          <Outlined name="labValue" sample="380%" size={30} color="gold" />
        </Row>
      </Stack>
    </Stack>
    <Label name="labName" sample={['羽翼礼包', 'Wing Offer']} size={36} color="title" bold width={560} align="center" />
    <RewardRows few="rewardItems3" many="rewardItems" />
  </>
);

export default [
  prefab(
    'prefabs/panels/UIPackagePopUp',
    <Dialog view="UIPackagePopUp" title="function_PackagePopUp" gap={16}>
      <PackageOffer />
      <Stack height={40} self="stretch">
        <Stack name="objCD" fill>
          <Countdown name="labCD" sample={['120:59 后礼包消失', '120:59  until the offer ends']} color="bad" />
        </Stack>
      </Stack>
      <Pay />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIPackagePopUpHomeNew',
    <Dialog view="UIPackagePopUpHomeNew" title="UIPackagePopUpHomeNew_title" ribbon="green" gap={16}>
      <Tabs>
        <Tab name="btn1" text="supplies_timber" chosen />
        <Tab name="btn2" text="supplies_stone" />
        <Tab name="btn3" text="supplies_food" />
      </Tabs>
      <PackageOffer />
      <Pay />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFristRechargeGiftBag',
    <Dialog view="UIFristRechargeGiftBag" title="UIFristRechargeGiftBag_title" ribbon="gold" gap={16}>
      <Stack width={600} height={260}>
        <Image name="bg" sampleImage="uipackage_tex_firstCharge1" fill />
        <Stack image="ui_label_plate" height={48} width={460} bottom={-12}>
          <Outlined text="xinrenlibao_desc" size={26} color="gold" width={430} align="center" />
        </Stack>
      </Stack>
      <Stack width={600} height={300}>
        <Column name="objOther" fill gap={12} justify="center">
          <Row gap={16}>
            <Button name="equipIconButton" size={140} onClick="onBtnEquipButtonClick">
              <Image image="ui_glow" size={210} color="#ffd45a" />
              <Image name="equipIcon" sampleImage="icon_chest" size={130} />
              <Outlined name="equipNum" sample="x1" size={28} align="right" bottom={0} left={8} right={8} />
            </Button>
            <Label
              name="equipName"
              sample={['烈焰长弓', 'Emberforged Longbow']}
              size={32}
              color="title"
              bold
              width={340}
              wrap
              align="left"
            />
          </Row>
          <Items name="rewardItems" row={<RewardSlot size={112} />} direction="row" gap={16} samples={3} />
        </Column>
        <Column name="objHorse" fill justify="center" hidden>
          <RewardRows few="horseRewardItems3" many="horseRewardItems" />
        </Column>
      </Stack>
      <Pay />
    </Dialog>,
  ),
];
