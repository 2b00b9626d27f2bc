import { Column, Dialog, Empty, Inset, Items, Label, PrimaryButton, prefab, Stack } from '../../ui/kit';
import { attributeOrLine, MountHeader, Stand } from './pieces';

const WIDTH = 480;

const Mount = () => (
  <>
    <Stand name="stand" size={240} />
    <MountHeader width={300} />
    <Inset width={WIDTH} padding={16}>
      <Items
        name="proUIItemsEx"
        row={attributeOrLine(WIDTH - 48)}
        samples={5}
        scrolls
        arrows
        width={WIDTH - 48}
        height={364}
      />
    </Inset>
  </>
);

export default [
  prefab(
    'prefabs/panels/UIMountTips',
    <Dialog view="UIMountTips" title="UIMount_title" width={560}>
      <Stack width={WIDTH} height={740}>
        <Column name="objHave" fill gap={16}>
          <Mount />
        </Column>
        <Empty name="objNoHave" text="UIMountTips_none" picture="mount_donkey" hidden />
      </Stack>
      <Stack width={WIDTH} height={92}>
        <PrimaryButton name="btnEnter" text="UIMountTips_enter" width={300} onClick="onBtnEnterClick" />
        <Stack name="btn_otherplayer" hidden>
          <Label text="UIMountTips_other" color="soft" width={WIDTH} align="center" />
        </Stack>
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountTips2',
    <Dialog view="UIMountTips2" title="UIMount_title" width={560}>
      <Mount />
    </Dialog>,
  ),
];
