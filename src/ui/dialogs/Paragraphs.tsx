import { Column, Items, Label } from '../kit';

/** What a `UIHelpSpecial` explains. */
export const Paragraphs = () => (
  <Items
    name="UIItemsEx"
    width={624}
    height={700}
    scrolls
    fits
    gap={16}
    row={
      <Column view="UIHelpSpecialItem" width={620} live gap={8} align="start">
        <Label name="labTitle" sample="出航" size={32} color="title" bold width={620} align="left" />
        <Label name="labDesc" sample="消耗体力出航，寻找宝藏。" size={28} width={620} wrap align="left" />
      </Column>
    }
  />
);
