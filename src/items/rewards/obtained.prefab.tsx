import { Column, ItemSlot, prefab } from '../../ui/kit';
import { CELL, Name, Obtained } from './Obtained';

const named = (view: string) => (
  <Column name="objItem" view={view} {...CELL} gap={0}>
    <ItemSlot name="slot" view="" count="lab_num" />
    <Name name="lab_name" />
  </Column>
);

export default [
  prefab('prefabs/panels/UIShowGetItems', <Obtained view="UIShowGetItems" />),
  prefab('prefabs/panels/UIShowGetItemExs', <Obtained view="UIShowGetItemExs" row={named('UIShowGetItemIconEx')} />),
  prefab('prefabs/panels/UIShowGetItems2', <Obtained view="UIShowGetItems2" row={named('UIShowGetItemsItem2')} />),
];
