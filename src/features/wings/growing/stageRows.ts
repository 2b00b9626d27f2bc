import { AttributeItemData } from '../../../app/AttributeItemData';
import { ClientUtil } from '../../../app/ClientUtil';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot } from '../../../generated/records';
import { attributesAt, ownAttributeAt } from '../wingRules';

/** What the worn wing gives now and at the next stage: what all wings give, and what only this one does. */
export function stageRows({ playerManager, rootModel, staticConfig, wingDataManager }: GameApplication) {
  const { templateId = 0 } = rootModel.getWearEquip(EMEquipSlot.Wing) ?? {};
  const row = staticConfig.getWingsConfigById(templateId);
  const stage = playerManager.wingStage;
  const rows = (at: typeof attributesAt) => {
    if (!row) return [];
    const next = at(row, stage + 1);
    return [...at(row, stage)].map(([type, value]) => {
      const nextLevelNum = wingDataManager.isMaxStage
        ? ''
        : `+${ClientUtil.formatPropertyValueById(type, next.get(type)!)}`;
      return Object.assign(new AttributeItemData(type, value, '+'), { nextLevelNum });
    });
  };
  return { base: rows(attributesAt), own: rows(ownAttributeAt) };
}
