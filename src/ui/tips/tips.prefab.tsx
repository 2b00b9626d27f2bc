import { Image, Outlined, prefab, Stack } from '../kit';

/** The code gives the backdrop the size of the text. */
export default prefab(
  'prefabs/panels/tipsItem',
  <Stack name="tipsItem" view="TipsItem" width={600} height={60}>
    <Image name="bg" image="ui_round_small" color="shade" opacity={215} width={320} height={60} />
    <Outlined name="titlelabel" size={30} color="cream" />
  </Stack>,
);
