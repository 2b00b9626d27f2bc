import { prefab } from '../../ui/kit';
import { Figure } from './figure';

export default prefab('resources-dynamic', 'prefabs/item/chr_single', <Figure width={120} height={130} />);
