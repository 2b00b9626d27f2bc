import { BuyDialog, Column, Dialog, Image, ItemSlot, Items, Label, prefab, Row, Stack } from '../../ui/kit';

const prize = (
  <Column view="UIActivityRewardListItem" width={112} height={140} gap={4}>
    <Stack size={104}>
      <ItemSlot name="icon" size={104} />
      <Stack name="objMask" fill hidden>
        <Image image="ui_card_off" fill opacity={190} />
        <Image image="ui_stamp_done" size={72} />
      </Stack>
    </Stack>
    <Label name="lab_limit" sample="限量3/3" size={22} color="soft" width={112} align="center" />
  </Column>
);

/** The prizes of one quality under their name and their chance. */
const group = (
  <Column
    view="UIActivityRewardListNewItem"
    image="ui_inset"
    width={618}
    padding={[12, 16]}
    gap={12}
    align="stretch"
    live
  >
    <Row justify="between">
      <Label name="lab_qualityname" sample="红色品质道具" size={28} color="title" bold align="left" />
      <Label name="lab_gailv" sample="获得概率：2%" size={24} color="soft" align="right" />
    </Row>
    <Items name="UIItemsEx" row={prize} direction="row" wrap gap={4} width={586} align="start" samples={5} />
  </Column>
);

const prizes = (view: string) =>
  prefab(
    `prefabs/panels/${view}`,
    <Dialog view={view} title="UIActivityRewardList_title" padding={[64, 32, 24, 32]} live>
      <Items name="UIItemsEx" row={group} gap={12} width={626} height={1032} scrolls fits samples={4} />
    </Dialog>,
  );

export default [
  prizes('UIActivityRewardListNew'),
  prizes('UIActivityRewardList'),
  prefab('prefabs/panels/UIActivityBlackMallSecond', <BuyDialog view="UIActivityBlackMallSecond" />),
];
