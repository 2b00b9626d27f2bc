import { Button, Image, type LayoutElement, Outlined, Stack } from '../../ui/kit';
import { MountSlot } from './pieces';

/** A mount to choose, with what it is busy with (`MountChoice`). */
export const mountChoice = (view: string): LayoutElement => (
  <Stack view={view} size={124}>
    <Button fill onClick="onBtnClick">
      <MountSlot size={124}>
        <Outlined name="labLevel" sample="lv.12" size={22} bottom={6} right={10} left={6} align="right" />
        <Stack name="objTanSuo" image="ui_label_plate" width={118} height={40} top={4} hidden>
          <Outlined text="UIMount_exploring" size={22} width={110} align="center" />
        </Stack>
        <Stack name="objUsed" image="ui_label_plate" width={118} height={40} top={46} hidden>
          <Outlined text="UIMount_riding" size={22} color="gold" width={110} align="center" />
        </Stack>
      </MountSlot>
      <Image name="objSelect" image="ui_slot_on" fill hidden />
    </Button>
  </Stack>
);
