import { prefab } from '../../ui/kit';
import { Figure } from './figure';

export default prefab('resources-dynamic', 'prefabs/item/chr_single', <Figure view="RoleIcon" size={2} />);
