import { rider } from '../../../tools/art';
import { Box, prefab, Skeleton } from '../../ui/kit';
import { picturesOn } from './figure';

/** A rider and his mount, moved by one skeleton. */
export default prefab(
  'prefabs/item/chr_ride',
  <Box view="RoleMountIcon" size={2}>
    <Skeleton add={{ RoleIcon: {}, MountIcon: {} }} skeleton="spine/rider_bones" animation="stand" size={2} x={0} y={0}>
      {picturesOn(rider())}
    </Skeleton>
  </Box>,
);
