import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { suitBonus } from './suits';

/** What a mythic does at a level; at 0 without a number, and without the sign before it. */
export function mythicEffect(game: GameApplication, templateId: number, level: number): string {
  const group = game.staticConfig.getMythicsGroupConfigById(templateId);
  const step = game.mythicsManager.getStep(templateId, level);
  if (!group || !step) return '';
  const value = level > 0 ? ClientUtil.formatPropertyValueById(step.attribute, step.value) : '';
  return StringUtil.stringFormat(group.desc, value).replace(/ [+-]$/, '');
}

/** A part such as 0.15 as a percentage, without what calculating with fractions leaves behind. */
export const percent = (part: number) => Math.round(10_000 * part) / 100;

/** What the suit of this number (from 0) gives with so many levels. */
export function suitEffect({ staticConfig }: GameApplication, index: number, levels: number): string {
  if (levels <= 0) return UIText.noJiHuo;
  const { SettingConfig } = staticConfig;
  const attribute = staticConfig.getAttributeConfigById(SettingConfig.mythicsStageLevelAttributeType[index]);
  const bonus = percent(suitBonus(SettingConfig, index, levels));
  return StringUtil.stringFormat(UIText.UIMythic_suitBonus, bonus, attribute?.name ?? '');
}
