import { addressOf, make, on, type Player, refuse, serve, veteran } from '../../../../server';
import type { Timer } from '../../../../server/Clock';
import {
  EMBounsType,
  EMFishType,
  GDFishAtlas,
  GDFishBoxData,
  GDFishData,
  GDPlayer,
  GDPlayerBaseInfo,
} from '../../../generated/records';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../../items/enums';
import { give, pay, shorten } from '../../../items/items.server';
import { updateProperties } from '../../../net/player.server';
import { equipPropertiesOf } from '../fishing.server';
import { amountOf, aquariumProperties, atlasProperties, type Properties, sellAwards } from '../fishRules';

declare global {
  interface FishingStart {
    /** Fish in the aquarium, by their rows. */
    kept?: number[];
    aquariumLevel?: number;
    /** Kinds of fish that he has caught before. */
    known?: number[];
  }
}

/** The next level's timer. */
class Growth {
  timer: Timer | undefined;
}

export default [
  on('begun', (player, { fishing = player.account ? {} : usualFishing(player) }) => {
    const { config, world } = player.server;
    const { kept = [], aquariumLevel, known = [] } = fishing;
    const box = player.get(GDFishBoxData);
    if (aquariumLevel) box.fishBoxLevel = aquariumLevel;
    for (const templateId of kept) {
      const { type, minLen, maxLen } = config.getFishConfigById(templateId)!;
      const fish = make(GDFishData, {
        id: `kept${box.showFishes.size}`,
        templateId,
        type,
        length: (minLen + maxLen) / 2,
      });
      box.showFishes.set(fish.id, fish);
    }
    for (const templateId of [...known, ...kept]) {
      const { fishAtlases } = player.get(GDPlayer);
      if (fishAtlases.has(templateId)) continue;
      const maxLen = config.getFishConfigById(templateId)!.maxLen;
      fishAtlases.set(templateId, addressOf(world.create(GDFishAtlas, { templateId, maxLen })));
    }
    updateProperties(player);
  }),

  on('properties', (player, add) => {
    const { aquarium, atlas } = bonusesOf(player);
    for (const { type, value } of [...aquarium.values(), ...atlas.values()]) add(type, value);
  }),

  on('lookedAt', (player, shown) => {
    const { aquarium, atlas } = bonusesOf(player);
    const valuesOf = (properties: Properties) => new Map([...properties].map(([type, { value }]) => [type, value]));
    shown.fishBoxLevel = player.get(GDFishBoxData).fishBoxLevel;
    shown.fishBoxProperties = valuesOf(aquarium);
    shown.fishProperties = valuesOf(atlas);
    shown.fishFinalProperties = valuesOf(equipPropertiesOf(player));
  }),

  serve(GDFishBoxData, {
    FishCommitFishBoxUpgradeOrder(player, _request, _response, box) {
      if (box.fishBoxUpgrading) refuse('FISH_BOX_GROWING');
      const price = nextLevel(player).orderSilverCost[box.fishBoxUpgradeUpgradeOrder] ?? refuse('NOT_READY');
      pay(player, [[Value.Silver, price]]);
      box.fishBoxUpgradeUpgradeOrder++;
      give(player, [[Value.FishBoxOrder, 1]]);
    },

    FishUpgradeFishBoxLevel(player, _request, _response, box) {
      if (box.fishBoxUpgrading) refuse('FISH_BOX_GROWING');
      const { orderSilverCost, timeCost } = nextLevel(player);
      pay(player, [[Value.FishBoxOrder, orderSilverCost.length]]);
      box.fishBoxUpgrading = true;
      finishAt(player, player.server.clock.now() + 1000 * timeCost);
    },

    FishReduceFishBoxUpgradeTime(player, request, _response, box) {
      const { clock, config } = player.server;
      const { adCdFishBoxLevelup, fishBoxUpgradeAdVideoReduceTime } = config.SettingConfig;
      if (!box.fishBoxUpgrading) refuse('NOT_READY');
      if (request.bonusType === EMBounsType.Video) {
        const last = box.lastReduceFishBoxUpgradeTimeByAd;
        if (last > 0 && last + 1000 * adCdFishBoxLevelup > clock.now()) refuse('TOO_OFTEN');
        box.lastReduceFishBoxUpgradeTimeByAd = clock.now();
      }
      finishAt(player, shorten(player, box.fishBoxUpgradeFinishAt, request, fishBoxUpgradeAdVideoReduceTime));
    },

    FishBoxSell(player, { fishId }, response, box) {
      const fish = box.showFishes.get(fishId) ?? refuse('UNKNOWN_ENTITY');
      box.showFishes.delete(fishId);
      const awards = sellAwards(player.server.config, fish.templateId, fish.length, equipPropertiesOf(player));
      response.awards = give(
        player,
        awards.map(({ itemId, price }) => [itemId, price]),
      );
      updateProperties(player);
    },
  }),

  veteran({ fishing: { aquariumLevel: 3, kept: [] } }),
];

/** What those have whom nobody plays: the further they are, the more fish. */
function usualFishing(player: Player): FishingStart {
  const { config } = player.server;
  const { level } = player.get(GDPlayerBaseInfo);
  const aquariumLevel = 1 + Math.floor(level / 10);
  const { fishes } = config.getFishSceneConfigById(1 + Math.floor(level / 20))!;
  const known = fishes.filter((id) => config.getFishConfigById(id)!.type !== EMFishType.Rubbish);
  const kept = config
    .getFishBoxConfigById(aquariumLevel)!
    .fishTypeLimit.flatMap((room, index) =>
      known.filter((id) => config.getFishConfigById(id)!.type === index + 1).slice(0, room),
    );
  return { aquariumLevel, known, kept };
}

/** What a player's hunter gains by his fish. */
function bonusesOf(player: Player) {
  const { config } = player.server;
  const feeder = amountOf(equipPropertiesOf(player), Type.Feeder);
  const { fishAtlases } = player.get(GDPlayer);
  return {
    aquarium: aquariumProperties(config, player.get(GDFishBoxData).showFishes.values(), feeder),
    atlas: atlasProperties(config, (fishId) => fishAtlases.has(fishId)),
  };
}

/** What the next level takes. */
function nextLevel(player: Player) {
  const { FishBoxConfigList } = player.server.config;
  const { fishBoxLevel } = player.get(GDFishBoxData);
  return fishBoxLevel < FishBoxConfigList.length ? FishBoxConfigList[fishBoxLevel - 1] : refuse('NOT_READY');
}

function finishAt(player: Player, time: number) {
  const { clock } = player.server;
  const growth = player.get(Growth);
  clock.cancel(growth.timer);
  const box = player.get(GDFishBoxData);
  box.fishBoxUpgradeFinishAt = time;
  growth.timer = clock.at(time, () => {
    box.fishBoxLevel++;
    Object.assign(box, { fishBoxUpgrading: false, fishBoxUpgradeFinishAt: 0, fishBoxUpgradeUpgradeOrder: 0 });
  });
}
