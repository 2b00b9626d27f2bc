import { ItemSlot, prefab } from '../../ui/kit';

export default prefab('resources-dynamic', 'prefabs/item/UIItemIconEx', <ItemSlot />);
