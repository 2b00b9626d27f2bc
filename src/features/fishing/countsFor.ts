import { EMTaskType, type GDFishData, type GDFishTask } from '../../generated/records';
import type { StaticConfig } from '../../net/StaticConfig';

/** Whether a catch brings a task forward; for the server. */
export function countsFor(config: StaticConfig, { taskType, needValue }: GDFishTask, fish: GDFishData): boolean {
  switch (taskType) {
    case EMTaskType.FishingType:
      return fish.type === needValue;
    case EMTaskType.FishingCustom:
    case EMTaskType.FishingItem:
      return fish.templateId === needValue;
    case EMTaskType.FishingLength:
      return fish.length >= needValue;
    case EMTaskType.FishingQuality:
      return (config.getFishConfigById(fish.templateId)?.quality ?? 0) >= needValue;
    default:
      return false;
  }
}
