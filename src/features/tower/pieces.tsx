import { Button, Image, Items, Outlined, Skeleton, Stack } from '../../ui/kit';

/** A slot must not be smaller: it is tapped. */
const SLOT = 80;

/** A loot card's picture in the frame of its quality. */
export const CardPicture = ({ size }: { size: number }) => (
  <Stack size={size}>
    <Image name="itemQuality" sampleImage="icon_quality_04" fill />
    <Image name="itemIcon" sampleImage="tower_card_1" size={Math.round(size * 0.7)} />
  </Stack>
);

/** Light around a card on its way. */
export const CardLight = ({ scale = 1 }: { scale?: number }) => (
  <Skeleton name="effect" skeleton="spine/tower_card" size={2} scale={scale} x={0} y={0} hidden />
);

const slot = (
  <Button view="UITowerRewardItem" size={SLOT} onClick="onBtnClick">
    <Stack name="objOpen" fill>
      <Image name="objNoHave" image="ui_slot" fill hidden />
      <Stack name="objHave" fill>
        <CardPicture size={SLOT} />
        <Outlined name="labItemLevel" sample="Lv.2" size={22} width={SLOT - 8} align="center" bottom={0} x={0} />
      </Stack>
    </Stack>
    <Image name="objNoOpen" image="ui_slot_lock" fill hidden />
    <Image name="select" image="ui_slot_on" fill={-6} hidden />
    <CardLight scale={0.7} />
  </Button>
);

/** All slots for cards, in one row. */
export const Slots = () => (
  <Stack name="UITowerRewardItems" view="UITowerRewardItems" width={8 * SLOT + 28} height={SLOT}>
    <Items name="UIItemsEx" row={slot} direction="row" gap={4} samples={8} />
  </Stack>
);
