import { ItemSlot, prefab } from '../../ui/kit';

export default prefab('prefabs/item/UIItemIconEx', <ItemSlot />);
