import { Button, Image, Label, type LayoutElement, Outlined, Stack } from '../../ui/kit';
import { MountSlot } from './pieces';

/** A mount to choose, with what it is busy with (`MountChoice`). */
export const mountChoice = (view: string): LayoutElement => (
  <Stack view={view} width={124} height={156}>
    <Button width={124} height={124} top={0} onClick="onBtnClick">
      <MountSlot size={124}>
        <Outlined name="labLevel" sample="lv.12" size={22} bottom={6} right={10} left={6} align="right" />
        <Image name="objUsed" image="ui_check" size={40} top={0} left={0} hidden />
      </MountSlot>
      <Image name="objSelect" image="ui_slot_on" fill hidden />
    </Button>
    <Label
      name="objTanSuo"
      text="UIMount_exploring"
      size={22}
      color="soft"
      bold
      width={124}
      align="center"
      bottom={0}
    />
  </Stack>
);
