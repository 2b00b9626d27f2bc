import { Box, Dialog, Image, Label, Mask, node, prefab, Stack } from '../kit';
import { withComponent } from '../kit/Box';

/** Begins at the lower edge, unlike the lists of the kit. */
const view = (
  <Mask width={600} height={800} anchor={[0.5, 0]}>
    <Box name="objParent" bottom={0} width={600} height={800} anchor={[0.5, 0]} />
  </Mask>
);

export default prefab(
  'prefabs/panels/UIListPool',
  <Dialog view="UIListPool" props={{ objItemTypeArr: [1002] }} close="btn_close">
    {withComponent(view, 'ScrollView', { content: node('objParent') })}
    <Box name="poolParent" size={0} hidden y={0}>
      <Stack name="objItemArr" view="PoolItem" props={{ itemHeight: 100 }} width={580} height={100}>
        <Image image="ui_card" fill />
        <Label name="lab_text" sample="我是1002" size={28} />
      </Stack>
    </Box>
  </Dialog>,
);
