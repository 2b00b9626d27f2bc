import { mountAlone } from '../../../tools/art';
import { Box, prefab, Skeleton } from '../../ui/kit';
import { picturesOn } from './figure';

/** A mount without a rider. */
export default prefab(
  'prefabs/item/chr_horse',
  <Box view="UIMountIcon" size={2}>
    <Skeleton add={{ MountIcon: {} }} skeleton="spine/horse_bones" animation="idel" size={2} x={0} y={0}>
      {picturesOn(mountAlone())}
    </Skeleton>
  </Box>,
);
