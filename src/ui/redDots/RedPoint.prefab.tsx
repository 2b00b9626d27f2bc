import { Image, prefab, Stack } from '../kit';

export default prefab(
  'prefabs/item/RedPoint',
  <Stack view="RedPoint" size={28}>
    <Image name="img" image="ui_dot" hidden />
  </Stack>,
);
