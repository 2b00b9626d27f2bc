import { Column, Dialog, Empty, Items, Label, prefab } from '../../ui/kit';

const paragraph = (
  <Column view="UINoticeNewItemLabItem" width={560} align="start" live>
    <Label name="Label" sample="勇士们，旅途从一只宝箱开始。" size={26} width={560} wrap />
  </Column>
);

const notice = (
  <Column view="UINoticeNewItem" image="ui_card" width={620} padding={[24, 24]} gap={12} live>
    <Label name="labTitle" sample="欢迎来到维尔多恩" size={30} color="title" bold width={560} align="center" />
    <Items name="UIItemsEx" row={paragraph} gap={16} samples={2} />
  </Column>
);

export default prefab(
  'prefabs/panels_new/UINoticeNew',
  <Dialog view="UINoticeNew" title="UINoticeNew_title" height={880}>
    <Items
      name="UIItemsEx"
      row={notice}
      scrolls
      grow
      self="stretch"
      gap={16}
      empty={<Empty text="UINoticeNew_none" />}
    />
  </Dialog>,
);
