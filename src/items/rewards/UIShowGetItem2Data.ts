import { getGDActivityWheelItemConfigName } from '../../app/configTexts';
import type { GameApplication } from '../../game/GameApplication';
import type { GDActivityWheelItemConfig, GDAward } from '../../generated/records';
import { ItemIconInfoEx } from '../icons/ItemIconInfoEx';

/** One prize of a draw. What its slot of the wheel doesn't say is the item's. */
export class UIShowGetItem2Data {
  templateId: number;
  count: number;
  name: string;
  /** Picture of the frame. */
  quality: string;
  icon: string;
  /** The icon's bundle, where it isn't a shared one. */
  resBundle?: string;

  constructor(game: GameApplication, config: GDActivityWheelItemConfig | null, award: GDAward) {
    const item = new ItemIconInfoEx(game, award.templateId, award.count);
    this.templateId = award.templateId;
    this.count = award.count;
    this.name = (config && getGDActivityWheelItemConfigName(game, config)) || item.name;
    this.quality = config?.bg || item.quality;
    this.icon = config?.icon || item.icon;
    if (!config?.icon) this.resBundle = item.resBundle;
  }
}
