import type { EMEquipSlot } from '../../generated/records';
import { Badge, Button, type ElementProps, Image, Outlined, RedDot, Stack } from '../../ui/kit';
import { RareLight } from './pieces';

/** A slot of the player's equipment. While it is empty a grey picture tells what belongs there. */
export function EquipSlot({ slot, size = 84, ...props }: ElementProps & { slot: EMEquipSlot; size?: number }) {
  return (
    <Stack view="UIMainEquipItem" props={{ data: slot }} size={size} {...props}>
      <Button name="btn" fill>
        <Stack name="objNoHave" image="ui_slot" fill>
          <Image image={`slot_${slot}`} size={52} gray opacity={110} />
        </Stack>
        <Stack name="objHave" fill hidden>
          <Image name="itemQuality" fill />
          <RareLight size={size} />
          <Image name="itemIcon" size={62} />
          <Stack name="itemGemIconParent" size={2} scale={0.7} x={0} y={0} />
          <Outlined name="itemLevel" sample="Lv.36" size={22} bottom={0} left={4} right={6} align="right" />
          <Image name="objFuMoIng" image="ui_spark" size={28} top={2} right={2} hidden />
          <Badge
            name="objFuMoLevelParent"
            label="labFuMoLevel"
            sample="12"
            color="purple"
            height={40}
            minWidth={44}
            padding={[0, 8]}
            top={-12}
            left={-12}
            hidden
          />
          <Stack name="objAppearancePanel" size={28} top={28} right={0} hidden>
            <Image name="objAppearanceYes" image="ui_appearance" size={28} />
            <Image name="objAppearanceNo" image="ui_appearance" size={28} gray />
          </Stack>
        </Stack>
        <RedDot name="objRed" />
      </Button>
    </Stack>
  );
}
