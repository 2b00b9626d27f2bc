import { Box, Image, prefab, Skeleton } from '../../ui/kit';

/** A pet's figure, on the place where it stands. */
export const PetFigure = ({ name, x = 0, y = 0 }: { name?: string; x?: number; y?: number }) => (
  <Box name={name} view="UIPetAni" size={2} x={x} y={y}>
    <Image name="shadow" image="ui_shadow" width={120} height={34} x={0} y={0} />
    <Skeleton name="dbQuality" skeleton="effect/pet_quality" size={2} x={0} y={0} hidden />
    <Skeleton name="effect" size={2} x={0} y={0} />
  </Box>
);

export default prefab('prefabs/item/UIPetAni', <PetFigure />);
