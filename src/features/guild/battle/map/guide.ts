import type { RichText } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';

/** The buildings, the hall first and the watchtower last. */
export const BUILDINGS = [1010101, 1010601, 1010401, 1010501, 1010701, 1010201, 1010301];
/** What can be gathered: river, grove, vein, field. */
export const RESOURCES = [1011001, 1010801, 1010901, 1011101];
export const STRONGHOLD = 1011201;

export function resourceNames({ staticConfig }: GameApplication, ids: number[]) {
  return ids.map((id) => staticConfig.getGuildBattleResConfigById(id)?.name ?? '');
}

/** Puts a page's two texts into its fields. */
export function showGuideTexts(game: GameApplication, topic: string, ...fields: RichText[]) {
  const pages = game.helpManager.getHelpConfs(topic);
  fields.forEach((field, index) => {
    field.string = pages[index]?.desc ?? '';
  });
}
