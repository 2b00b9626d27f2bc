import { addressOf, make, on, onNewPlayer, type Player, refuse, serve } from '../../../server';
import {
  EVPopUpPackage,
  GDGrowthGiftInfo,
  GDGrowthGiftItem,
  GDMonthCardsInfo,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPopUpPackage,
  GDPopUpPackageItem,
} from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { give, type Items, listed, promised, toAwards } from '../../items/items.server';
import { EMShopGoodsId } from '../shops/EMShopGoodsId';
import { EMShopType } from '../shops/EMShopType';

const DAY = 86_400_000;
const CARD_TIME = 30 * DAY;

/** What cards bring at once, and what every day, by the position in their packages. */
const CARD_CONTENTS: Record<number, { atOnce: number[]; daily: number[] }> = {
  [EMShopGoodsId.CardMouth]: { atOnce: [0], daily: [1] },
  [EMShopGoodsId.LifeMouth]: { atOnce: [0, 1], daily: [2] },
  [EMShopGoodsId.FishCard]: { atOnce: [0], daily: [1, 2] },
};

export default [
  onNewPlayer((player) => {
    const entity = player.get(GDPlayer);
    const funds = player.get(GDGrowthGiftInfo);
    entity.monthCards = addressOf(player.get(GDMonthCardsInfo));
    entity.growthGiftInfo = addressOf(funds);
    entity.popupPackages = addressOf(player.get(GDPopUpPackage));
    funds.items = steps([2, 5, 8, 12, 16, 20, 25, 30, 40, 50], Value.Box, 20);
    funds.newLevelItems = steps([0, 3, 6, 10, 15, 20, 28, 36, 45, 55], Value.BoostTicket, 5);
    funds.boxLevelItems = steps([0, 2, 3, 4, 5, 6, 7, 8, 10, 12], Value.BoxLevelStone, 5);
  }),

  on('paid', (player, { id, shop }) => {
    const now = player.server.clock.now();
    const cards = player.get(GDMonthCardsInfo);
    const funds = player.get(GDGrowthGiftInfo);
    if (id === EMShopGoodsId.CardMouth) cards.monthCardEndAt = Math.max(now, cards.monthCardEndAt) + CARD_TIME;
    if (id === EMShopGoodsId.FishCard) cards.fishCardEndAt = Math.max(now, cards.fishCardEndAt) + CARD_TIME;
    if (id === EMShopGoodsId.LifeMouth) cards.lifetimeCardBought = true;
    if (shop === EMShopType.PackageFund) funds.purchased = true;
    if (shop === EMShopType.PackageFundPlayerLevel) funds.newLevelPurchased = true;
    if (shop === EMShopType.PackageFundBoxLevel) funds.boxLevelPurchased = true;
  }),

  on('buy', (player, purchase) => {
    const contents = CARD_CONTENTS[purchase.goods.id];
    if (contents) purchase.items = cardItems(player, purchase.goods.id, contents.atOnce);
  }),

  serve(GDMonthCardsInfo, {
    GetMonthCardAwards(player, _request, response, cards) {
      checkCard(player, cards.monthCardEndAt > player.server.clock.now(), cards.monthCardGotAt);
      cards.monthCardGotAt = player.server.clock.now();
      response.awards = giveDaily(player, EMShopGoodsId.CardMouth);
    },
    GetLifetimeCardAwards(player, _request, response, cards) {
      checkCard(player, cards.lifetimeCardBought, cards.lifetimeCardGotAt);
      cards.lifetimeCardGotAt = player.server.clock.now();
      response.awards = giveDaily(player, EMShopGoodsId.LifeMouth);
    },
    GetFishCardAwards(player, _request, response, cards) {
      checkCard(player, cards.fishCardEndAt > player.server.clock.now(), cards.fishCardGotAt);
      cards.fishCardGotAt = player.server.clock.now();
      response.awards = giveDaily(player, EMShopGoodsId.FishCard);
    },
  }),

  serve(GDGrowthGiftInfo, {
    GetAward(player, { id }, response, { items, purchased }) {
      response.awards = giveStep(player, items.get(id), player.get(GDPlayerBaseInfo).level, purchased);
    },
    GetAwardNewLevel(player, { id }, response, { newLevelItems, newLevelPurchased }) {
      response.awards = giveStep(player, newLevelItems.get(id), player.get(GDPlayerBaseInfo).level, newLevelPurchased);
    },
    GetAwardBoxLevel(player, { id }, response, { boxLevelItems, boxLevelPurchased }) {
      response.awards = giveStep(
        player,
        boxLevelItems.get(id),
        player.get(GDPlayerBaseInfo).boxLevel,
        boxLevelPurchased,
      );
    },
  }),
];

/** Offers the player a package for so many ms. */
export function offerPackage(player: Player, packageId: number, duration: number) {
  const now = player.server.clock.now();
  const offers = player.get(GDPopUpPackage);
  offers.packages.set(packageId, make(GDPopUpPackageItem, { packageId, createdAt: now, endAt: now + duration }));
  player.notify(offers, 'popup', make(EVPopUpPackage, { packageId }));
}

function checkCard({ server: { clock } }: Player, isOwned: boolean, gotAt: number) {
  if (!isOwned) refuse('NOT_READY');
  if (gotAt >= clock.dayStart()) refuse('ALREADY_RECEIVED');
}

function giveDaily(player: Player, card: EMShopGoodsId) {
  return give(player, cardItems(player, card, CARD_CONTENTS[card].daily));
}

function cardItems({ server }: Player, card: number, positions: number[]): Items {
  const { item, count } = server.config.getPackageConfigById(card)!;
  const items = [...listed(item, count)];
  return positions.map((position) => items[position]);
}

/** Every step gives some of an item, and diamonds to those who have bought the fund. */
function steps(levels: number[], freeItem: number, unit: number): Map<number, GDGrowthGiftItem> {
  const list = levels.map((level, index) => {
    const freeAwards = toAwards([[freeItem, unit * (index + 1)]]);
    const purchasedAwards = toAwards([[Value.Diamond, 200 + 100 * index]]);
    return make(GDGrowthGiftItem, { id: index + 1, level, freeAwards, purchasedAwards });
  });
  return new Map(list.map((step) => [step.id, step]));
}

/** Gives what he can have of a step. */
function giveStep(player: Player, step: GDGrowthGiftItem | undefined, level: number, isBought: boolean) {
  if (!step) refuse('UNKNOWN_ENTITY');
  if (level < step.level) refuse('LEVEL_NOT_ENOUGH');
  const takesFree = !step.freeAwardGot;
  const takesPaid = isBought && !step.purchasedAwardGot;
  if (!takesFree && !takesPaid) refuse('ALREADY_RECEIVED');
  step.freeAwardGot = true;
  step.purchasedAwardGot ||= takesPaid;
  return give(player, [
    ...(takesFree ? promised(step.freeAwards) : []),
    ...(takesPaid ? promised(step.purchasedAwards) : []),
  ]);
}
