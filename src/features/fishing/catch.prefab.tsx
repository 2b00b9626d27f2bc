import {
  Attribute,
  BlueButton,
  CloseButton,
  Column,
  Dialog,
  GreyButton,
  Image,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RichText,
  Row,
  Screen,
  Skeleton,
  Stack,
  Tag,
} from '../../ui/kit';

const price = (
  <Row view="UIFishPriceItem" image="ui_label_plate" height={56} padding={[0, 16, 0, 8]} gap={8}>
    <Image name="icon" sampleImage="item_silver" size={48} />
    <Outlined name="labCnt" sample="128" size={28} />
  </Row>
);

const Prices = ({ name = 'priceList' }: { name?: string }) => (
  <Items
    name={name}
    row={price}
    direction="row"
    gap={12}
    height={60}
    samples={2}
    empty={<Label text="wu" color="soft" />}
  />
);

export default [
  prefab(
    'prefabs/panels/UIFishGet',
    <Screen name="UIFishGet" view="UIFishGet" align="center" justify="center">
      <Column width={690} gap={0} y={30}>
        <Stack width={690} height={360}>
          <Skeleton name="bgEffect" skeleton="spine/fish_light" x={0} y={0} scale={1.5} hidden />
          <Skeleton name="titleEffect" skeleton="spine/fish_light" x={0} y={0} />
          <Stack name="fishResultContent" add={{ ContentSwitch: {} }} size={2} x={0} y={0} scale={1.7}>
            <Stack name="db" size={2}>
              <Skeleton name="effectFinsh" skeleton="spine/fish_80300003" animation="idle" x={0} y={0} />
            </Stack>
            <Stack name="img" size={2} hidden>
              <Image name="fishImg" sampleImage="fish_80500001" width={120} height={120} x={0} y={0} />
            </Stack>
          </Stack>
          <Tag name="newFish" text="UIFishGet_first_get" color="red" left={40} top={40} hidden />
          <Tag name="newRecord" text="UIFishGet_new_record" color="gold" left={40} top={96} hidden />
        </Stack>
        <Column image="ui_dialog" width={690} padding={[32, 32]} gap={12} live>
          <Outlined name="labName" sample="锦鲤" size={40} width={560} align="center" />
          <Row gap={24} live>
            <Label name="labType" sample="中型鱼" size={26} color="soft" />
            <Label name="labLength" sample="长度: 57.50厘米" size={26} bold />
          </Row>
          <Label
            name="labDesc"
            sample="摸一摸，今天会有好运。"
            size={24}
            color="soft"
            width={600}
            align="center"
            wrap
          />
          <Column name="specialCon" add={{ ContentSwitch: {} }} width={600} live>
            <Column name="list" image="ui_inset" width={600} height={108} padding={[8, 32]} gap={0} justify="center">
              <Label text="UIFishGet_inBox" size={22} color="soft" />
              <Items name="proList" row={<Attribute width={520} />} width={520} samples={1} />
            </Column>
            <Column name="attribute" image="ui_round" color="shade" width={600} padding={[16, 24]} live hidden>
              <RichText name="specialDesc" sample="【鱼群之友】" width={552} size={26} align="center" />
            </Column>
          </Column>
          <Row name="priceNode" gap={16} live>
            <Label name="priceDesc" text="UIFishGet_price" size={26} bold />
            <Prices />
          </Row>
          <Row gap={24} height={100} live>
            <BlueButton name="btnAddBox" text="UIFishGet_box" onClick="onBtnEquipClick" />
            <PrimaryButton name="btnSell" text="chuShou" onClick="onBtnSellClick" />
            <PrimaryButton name="btnOrder" text="UIFishGet_order" onClick="onBtnOrderClick" hidden />
            <PrimaryButton
              name="btnDeliver"
              text="UIActivityHolidayIsland_btn_deliver"
              onClick="onBtnSellClick"
              hidden
            />
          </Row>
        </Column>
        <CloseButton right={0} top={60} />
      </Column>
    </Screen>,
  ),

  prefab(
    'prefabs/panels/UIFishSellConfirm',
    <Dialog view="UIFishSellConfirm" close="btnClose" gap={24} width={600} live>
      <RichText name="richTextContent" sample="出售 锦鲤？" width={520} size={30} align="center" />
      <Prices />
      <Label name="desc" text="UIFishSellConfirm_noScore" size={24} color="soft" width={520} align="center" hidden />
      <Row gap={24}>
        <GreyButton name="btnCancel" text="cancel" onClick="onBtnCancelClick" />
        <PrimaryButton name="btnConfirm" text="comfirml" onClick="onBtnConfirmClick" />
      </Row>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishDetailsSecond',
    <Dialog view="UIFishDetailsSecond" close="btnClose" width={560} gap={12} live>
      <Stack size={160}>
        <Image name="iconBg" sampleImage="icon_quality_04" fill />
        <Image name="icon" sampleImage="fish_80300003" size={128} />
      </Stack>
      <Outlined name="fishName" sample="锦鲤" size={36} width={480} align="center" />
      <Label name="fishType" sample="大型鱼" size={24} color="soft" width={480} align="center" />
      <Label name="recordDesc" sample="最长记录: 57.5cm" size={28} bold width={480} align="center" />
      <Label name="desc" sample="摸一摸，今天会有好运。" size={24} color="soft" width={480} align="center" wrap />
    </Dialog>,
  ),
];
