import { prefab } from '../../ui/kit';
import { Figure } from './figure';

export default prefab('prefabs/item/chr_single', <Figure view="RoleIcon" size={2} />);
