import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import type { GDGrowthGiftItem } from '../../generated/records';
import { EMShopType } from '../shops/EMShopType';
import { EMPackageFundState } from './EMPackageFundState';
import { EMPackageFundType } from './EMPackageFundType';
import { FUNDS } from './funds';

/** The fish card is offered from so many casts on, or to those who know a second water. */
const CASTS_FOR_CARD = 20;

/** Knows which gift packages and cards are offered, and which of them have something to take. */
export class PackageManager {
  /** The page of a growth fund while it is open. */
  uiPackageFund: { onBtnMoneyClick(): unknown } | null = null;
  /** The fund that this page shows. */
  readonly curPackageFundType = ofPlayer<EMPackageFundType>(() => EMPackageFundType.Old);
  /** Offers the fish card among the other packages too. */
  readonly fishCardInUIMainPackage: boolean = false;
  /** What the player has seen pop up is kept with him under these keys. */
  readonly PopUpUIMouthCardKey = 'PopUpUIMouthCard';
  readonly PopUpUIRechageKey = 'PopUpUIRechage';
  private readonly storedCasts = remembered('goFishNum', 0);
  /** Null until he casts for the first time since the login. */
  private readonly casts = ofPlayer<number | null>(() => null);
  /** When the month card ended that he has been told about, and when the recharge bag last popped up. */
  private readonly shownCard = remembered(this.PopUpUIMouthCardKey, { monthCardEndAt: 0 });
  /** How many chests he had opened when he last saw that bag. */
  readonly rechargeSeenAt = ofPlayer(() => 0);
  private readonly shownRecharge = remembered(this.PopUpUIRechageKey, { lastTimeAt: 0 });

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

  isFundShown(type: EMPackageFundType): boolean {
    return this.showBtnJiJin() === (type !== EMPackageFundType.Old || this.isFundBought(type));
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
    return this.casts.value ?? this.storedCasts.value;
  }

  set goFishNum(count: number) {
    this.casts.value = count;
  }

  onSaveGoFishtData() {
    this.storedCasts.value = this.goFishNum;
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
    const gift = shopManager.getShoopGoods(shopType).find((entry) => !shopManager.getPriceHere(entry));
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
    if (this.showBtnJiJin() && this.hasFundRed()) return true;
    if (this.showCardMouthRed() || this.showCardLifeRed()) return true;
    return this.fishCardInUIMainPackage && this.showFishCardRed();
  }

  /** The old fund counts once it is bought. */
  private hasFundRed() {
    const { Old, PlayerLevel, BoxLevel } = EMPackageFundType;
    const types = this.isFundBought(Old) ? [Old, PlayerLevel, BoxLevel] : [PlayerLevel, BoxLevel];
    return types.some((type) => this.showPackageFundRed(type));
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
    return endAt > 0 && this.isOver(endAt) && this.shownCard.value.monthCardEndAt !== endAt;
  }

  toSavePopUpUIMouthCardData() {
    this.shownCard.value = { monthCardEndAt: this.getCardMouthEndAt() };
  }

  /** The bag of the first recharge, after a defeat: for beginners, and not too often. */
  isPopUpUIRechage(): boolean {
    const { playerManager, shopManager, staticConfig, timerManager } = this.game;
    const { firstChargePopUpLevel, initialPackageCoolDownTime } = staticConfig.SettingConfig;
    if (playerManager.level > firstChargePopUpLevel || !shopManager.getUIRechargeShowData()) return false;
    return timerManager.hasCome(this.shownRecharge.value.lastTimeAt + 1000 * initialPackageCoolDownTime);
  }

  toSavePopUpUIRechageData() {
    this.shownRecharge.value = { lastTimeAt: this.game.timerManager.timestamps.second };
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
