import { type Text, table } from '../../app/data';
import { EMEquipSlot } from '../../generated/records';
import { EMItemType, EMPropertyType, EMQuality } from '../../items/enums';
import { gearId } from '../equipment/gear';

declare global {
  interface GameTables {
    /** Titles, by their items' ids. */
    Title: {
      id: number;
      desc: string;
      /** Seconds that it lasts; -1: for good. */
      titleEquipTime: number;
      /** Attributes ({@link EMPropertyType}) and their values: for having it, and for wearing it. */
      titleCollectAttributeType: number[];
      titleCollectAttributeValue: number[];
      TitleAttribute: number[];
      TitleAttributeValue: number[];
    };
  }
}

const { Atk, Hp, Def } = EMPropertyType;

/** The first one, which comes with the card for good. */
export const PATRON_TITLE = gearId(EMEquipSlot.Title, 1);
const patronDesc: Text = ['终身卡持有者的尊贵称号。', 'Worn by those who hold the lifetime card.'];

export default [
  table('Item', { type: EMItemType.Equip, subtype: EMEquipSlot.Title, resBundle: '' }, [
    {
      id: PATRON_TITLE,
      quality: EMQuality.Orange_6,
      name: ['尊享骑士', 'Patron'],
      desc: patronDesc,
      icon: 'item_title',
    },
  ]),
  table('Title', { titleEquipTime: -1 }, [
    {
      id: PATRON_TITLE,
      desc: patronDesc,
      titleCollectAttributeType: [Atk],
      titleCollectAttributeValue: [100],
      TitleAttribute: [Atk, Hp, Def],
      TitleAttributeValue: [300, 2000, 150],
    },
  ]),
];
