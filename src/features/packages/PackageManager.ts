import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import type { GDGrowthGiftItem } from '../../generated/records';
import { EMShopType } from '../shops/EMShopType';
import { EMPackageFundState } from './EMPackageFundState';
import { EMPackageFundType } from './EMPackageFundType';
import { FUNDS } from './funds';

/** Where the casts are kept that count towards the fish card. */
const CASTS_KEY = 'goFishNum';
/** The fish card is offered from so many casts on, or to those who know a second water. */
const CASTS_FOR_CARD = 20;

/** Knows which gift packages and cards are offered, and which of them have something to take. */
export class PackageManager {
  /** The page of a growth fund while it is open. */
  uiPackageFund: { onBtnMoneyClick(): void } | null = null;
  /** The fund that this page shows. */
  curPackageFundType: EMPackageFundType = EMPackageFundType.Old;
  /** Offers the fish card among the other packages too. */
  fishCardInUIMainPackage = false;
  /** What the player has seen pop up is kept with him under these keys. */
  readonly PopUpUIMouthCardKey = 'PopUpUIMouthCard';
  readonly PopUpUIRechageKey = 'PopUpUIRechage';
  /** Null until he casts for the first time since the login. */
  private readonly casts = ofPlayer<number | null>(() => null);

  constructor(private readonly game: GameApplication) {}

  private get isOpen() {
    return this.game.functionManager.IsOpen(EMFunctionType.Package);
  }

  // ---- What is offered

  showBtnMeiRi(): boolean {
    return this.game.shopManager.getShoopGoods(EMShopType.PackageDaily).length > 0;
  }

  /** The two newer funds: instead of the old one, or beside one that he has bought. */
  showBtnJiJin(): boolean {
    return (
      Object.values(FUNDS).some((fund) => this.funds && fund.isBought(this.funds)) ||
      this.game.shopManager.isSellOutByShopType(EMShopType.PackageFund)
    );
  }

  /** Supplies, for homes with two to five workers. */
  showBtnHome(): boolean {
    const workers = this.game.homeManager.homeWorkerAllCount;
    if (!this.isOpen || workers < 2 || workers > 5) return false;
    return !this.game.shopManager.isSellOutByShopType(EMShopType.PackagePopUpHome);
  }

  showBtnFishCard(): boolean {
    const waters = this.game.fishManager?.getFishSceneOpenCount() ?? 0;
    return this.isOpen && (waters >= 2 || this.goFishNum >= CASTS_FOR_CARD);
  }

  showBtnFishDay(): boolean {
    return this.game.shopManager.getShoopGoods(EMShopType.FishPackageDaily).length > 0;
  }

  /** The way to both from the water. */
  showBtnFishPackage(): boolean {
    return this.showBtnFishDay() || this.showBtnFishCard();
  }

  /** Casts that count towards the fish card. */
  get goFishNum(): number {
    return this.casts.value ?? this.game.localStorageManager.readServerData(CASTS_KEY, 0);
  }

  set goFishNum(count: number) {
    this.casts.value = count;
  }

  onSaveGoFishtData() {
    this.game.localStorageManager.saveServerData(CASTS_KEY, this.goFishNum);
  }

  // ---- Red dots

  showPackageDailyRed(): boolean {
    return this.hasGift(EMShopType.PackageDaily);
  }

  showFishPackagDailyRed(): boolean {
    return this.hasGift(EMShopType.FishPackageDaily);
  }

  /** The first free package there can be taken; others don't count. */
  private hasGift(shopType: EMShopType) {
    const { shopManager } = this.game;
    const gift = shopManager.getShoopGoods(shopType).find(({ info }) => info.price.size === 0);
    return gift !== undefined && !shopManager.isSellOut(gift);
  }

  showCardMouthRed(): boolean {
    return this.usedMonthCard() && !this.isToday(this.getCardMouthLastGetAt());
  }

  showCardLifeRed(): boolean {
    return this.isBuyCardLife() && !this.isToday(this.getCardLifeLastGetAt());
  }

  showFishCardRed(): boolean {
    if (!this.showBtnFishCard()) return false;
    return this.game.functionManager.fristOpenFishCard.value || this.canGetFishCard();
  }

  /** The fish card has something for today. */
  canGetFishCard(): boolean {
    return this.isAhead(this.getFishCardEndAt()) && !this.isToday(this.cards?.fishCardGotAt ?? 0);
  }

  /** Of the main screen's button: what lies behind it. */
  showBtnPackageRedInUIMain(): boolean {
    if (!this.isOpen) return false;
    if (this.showBtnMeiRi() && this.showPackageDailyRed()) return true;
    if (this.showBtnJiJin()) {
      const { PlayerLevel, BoxLevel, Old } = EMPackageFundType;
      if (this.showPackageFundRed(PlayerLevel) || this.showPackageFundRed(BoxLevel)) return true;
      if (this.isFundBought(Old) && this.showPackageFundRed(Old)) return true;
    }
    if (this.showCardMouthRed() || this.showCardLifeRed()) return true;
    return this.fishCardInUIMainPackage && this.showFishCardRed();
  }

  // ---- Cards; times are 0 until there is one

  /** Null until they have arrived. */
  get cards() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.monthCards);
  }

  getCardMouthEndAt(): number {
    return this.cards?.monthCardEndAt ?? 0;
  }

  getCardMouthLastGetAt(): number {
    return this.cards?.monthCardGotAt ?? 0;
  }

  isBuyCardLife(): boolean {
    return this.cards?.lifetimeCardBought ?? false;
  }

  getCardLifeLastGetAt(): number {
    return this.cards?.lifetimeCardGotAt ?? 0;
  }

  getFishCardEndAt(): number {
    return this.cards?.fishCardEndAt ?? 0;
  }

  getFishCardLastGetAt(): number {
    return this.cards?.fishCardGotAt ?? 0;
  }

  usedMonthCard(): boolean {
    return this.isAhead(this.getCardMouthEndAt());
  }

  /** It still counts in its last instant. */
  isUseingFishCard(): boolean {
    const endAt = this.getFishCardEndAt();
    return this.showBtnFishCard() && endAt !== 0 && !this.isOver(endAt);
  }

  private isAhead(time: number) {
    return !this.game.timerManager.hasCome(time);
  }

  private isOver(time: number) {
    return this.game.timerManager.hasCome(time + 1);
  }

  private isToday(time: number) {
    return this.game.timerManager.isToday(time);
  }

  // ---- What pops up by itself

  /** Once for each month card that has run out. */
  isPopUpUIMouthCard(): boolean {
    const endAt = this.getCardMouthEndAt();
    return endAt > 0 && this.isOver(endAt) && this.savedTime(this.PopUpUIMouthCardKey, 'monthCardEndAt') !== endAt;
  }

  toSavePopUpUIMouthCardData() {
    this.saveTime(this.PopUpUIMouthCardKey, 'monthCardEndAt', this.getCardMouthEndAt());
  }

  /** The bag of the first recharge, after a defeat: for beginners, and not too often. */
  isPopUpUIRechage(): boolean {
    const { playerManager, shopManager, staticConfig, timerManager } = this.game;
    const { firstChargePopUpLevel, initialPackageCoolDownTime } = staticConfig.SettingConfig;
    if (playerManager.level > firstChargePopUpLevel || !shopManager.getUIRechargeShowData()) return false;
    const lastTimeAt = this.savedTime(this.PopUpUIRechageKey, 'lastTimeAt');
    return lastTimeAt === undefined || timerManager.hasCome(lastTimeAt + 1000 * initialPackageCoolDownTime);
  }

  toSavePopUpUIRechageData() {
    this.saveTime(this.PopUpUIRechageKey, 'lastTimeAt', this.game.timerManager.timestamps.second);
  }

  /** A damaged record counts as never saved. */
  private savedTime(key: string, member: string): number | undefined {
    try {
      const time = JSON.parse(this.game.clientSaveManager.readServerData(key, ''))?.[member];
      return typeof time === 'number' ? time : undefined;
    } catch {
      return undefined;
    }
  }

  private saveTime(key: string, member: string, time: number) {
    this.game.clientSaveManager.saveServerData(key, JSON.stringify({ [member]: time }));
  }

  // ---- Growth funds

  /** Null until they have arrived. */
  get funds() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.growthGiftInfo);
  }

  isFundBought(type: EMPackageFundType): boolean {
    return this.funds !== null && FUNDS[type].isBought(this.funds);
  }

  /** From the lowest level up. */
  getPackageFundList(type: EMPackageFundType): GDGrowthGiftItem[] {
    const steps = this.funds && FUNDS[type]?.steps(this.funds);
    return [...(steps?.values() ?? [])].sort((a, b) => a.level - b.level);
  }

  getPackageFundState(type: EMPackageFundType, step: GDGrowthGiftItem): EMPackageFundState {
    if (FUNDS[type].level(this.game) < step.level) return EMPackageFundState.noComplete;
    if (step.freeAwards.size > 0 && !step.freeAwardGot) return EMPackageFundState.mashangGet;
    if (step.purchasedAwardGot) return EMPackageFundState.yiget;
    return this.isFundBought(type) ? EMPackageFundState.mashangGet : EMPackageFundState.continueGet;
  }

  showPackageFundRed(type: EMPackageFundType): boolean {
    return this.getPackageFundList(type).some(
      (step) => this.getPackageFundState(type, step) === EMPackageFundState.mashangGet,
    );
  }
}
