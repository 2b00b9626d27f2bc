import { make, on } from '../../../server';
import { EMEquipSlot, GDTitleItemInfo } from '../../generated/records';
import { EMItemType } from '../../items/enums';

export default [
  on('newItem', ({ server }, item, { id, type, subtype }) => {
    if (type !== EMItemType.Equip || subtype !== EMEquipSlot.Title) return;
    const { titleEquipTime = -1 } = server.config.getTitleConfigById(id) ?? {};
    const activateEndTime = titleEquipTime < 0 ? -1 : server.clock.now() + 1000 * titleEquipTime;
    item.titleInfo = make(GDTitleItemInfo, { activateEndTime });
  }),
];
