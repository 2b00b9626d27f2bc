import { CloseHint, Column, ItemSlot, prefab, Stack } from '../../ui/kit';
import { CELL, Name, Obtained } from './Obtained';

const named = (view: string) => (
  <Column name="objItem" view={view} {...CELL} gap={0}>
    <ItemSlot name="slot" view="" count="lab_num" />
    <Name name="lab_name" />
  </Column>
);

const gear = (
  <Stack name="objGear" fill>
    <CloseHint text="obtainedGear" />
  </Stack>
);

export default [
  prefab('prefabs/panels/UIShowGetItems', <Obtained view="UIShowGetItems" note={gear} />),
  prefab('prefabs/panels/UIShowGetItemExs', <Obtained view="UIShowGetItemExs" row={named('UIShowGetItemIconEx')} />),
  prefab('prefabs/panels/UIShowGetItems2', <Obtained view="UIShowGetItems2" row={named('UIShowGetItemsItem2')} />),
];
