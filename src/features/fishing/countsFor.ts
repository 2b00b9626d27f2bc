import { EMFishType, EMTaskType, type GDFishData, type GDFishTask } from '../../generated/records';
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
      return fish.type !== EMFishType.Rubbish && fish.length >= needValue;
    case EMTaskType.FishingQuality:
      return fish.type !== EMFishType.Rubbish && (config.getFishConfigById(fish.templateId)?.quality ?? 0) >= needValue;
    default:
      return false;
  }
}
