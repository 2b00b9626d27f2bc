import { reactive } from '@vue/reactivity';
import type { GameApplication } from '../src/game/GameApplication';
import { ShowItemTipsManager } from '../src/items/description/ShowItemTipsManager';
import { EMGemItemSubType, EMItemType, EMResourceItemSubType } from '../src/items/enums';
import { ItemIconTemplateManager } from '../src/items/icons/ItemIconTemplateManager';
import { PropInit } from '../src/items/rewards/PropInit';
import { ShowRewardManager } from '../src/items/rewards/ShowRewardManager';
import { openScreen, seen } from './screen';

/** Items besides the real ones, by what tests call them. */
export const items = {
  bait: row(30400091, EMItemType.Resource, EMResourceItemSubType.Bait, 3, '鱼饵'),
  dust: row(30100091, EMItemType.Resource, EMResourceItemSubType.Enchant, 3, '粉尘'),
  gem: row(40100091, EMItemType.Gem, EMGemItemSubType.Gem, 7, '宝石'),
  crystal: row(40200091, EMItemType.Gem, EMGemItemSubType.Crystal, 10, '水晶'),
  helmet: row(20100091, EMItemType.Equip, 1, 6, '头盔'),
  sword: row(60000091, EMItemType.CustomEquip, 0, 4, '新手剑'),
  wing: row(21500091, EMItemType.Equip, 15, 6, '翅膀'),
  title: row(21600091, EMItemType.Equip, 16, 5, '称号'),
  pet: row(90000091, EMItemType.Pet, 0, 0, '宠物'),
};

function row(id: number, type: number, subtype: number, quality: number, name: string) {
  return { id, type, subtype, quality, name, desc: `${name}的说明`, icon: 'icon_gift', resBundle: '' };
}

/** A screen on which items can be shown, and what the player holds of them. */
export async function openItemScreen() {
  const game = await openScreen();
  const held = reactive(new Map<number, number>());
  const rows = Object.values(items);
  const { staticConfig } = game;
  const getItemConfigById = (id: number) => rows.find((one) => one.id === id) ?? staticConfig.getItemConfigById(id);
  Object.assign(game, {
    staticConfig: Object.assign(Object.create(staticConfig), { getItemConfigById }),
    rootModel: { player: {}, getItemCount: (id: number) => held.get(id) ?? 0 },
    playerManager: { itemsMap: new Map(), tempEquipId: '' },
    itemIconTemplateManager: new ItemIconTemplateManager(game),
    propInit: new PropInit(game, seen('objEffectContainer')),
    showItemTipsManager: new ShowItemTipsManager(game, seen('itemTipsPrefab')),
    showRewardManager: new ShowRewardManager(game),
  });
  return { game: game as GameApplication, held };
}
