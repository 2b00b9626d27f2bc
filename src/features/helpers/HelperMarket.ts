import { ofPlayer } from '../../app/PlayerScope';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GDAcctAideWorker } from '../../generated/records';
import { HelperSkills } from './HelperSkills';
import {
  EMHelperSellItemStateType,
  EMHelperStateType,
  EMHelperTradeBuyPanelPopListType,
  EMHelperTradeDownType,
  EMUIHelperTradeSellItemStateType,
  HelperSellItemData,
} from './helperStates';

/** Knows the market for helpers: how the player looks through it, and what he sells there. */
export class HelperMarket extends HelperSkills {
  /** How the market is ordered, and by which skill or attribute. */
  readonly buyDownPopType = ofPlayer<number>(() => EMHelperTradeDownType.Unkonw);
  readonly buyDownPopTypeValue = ofPlayer(() => 0);
  /** From 0. */
  readonly curPage = ofPlayer(() => 0);

  // ---- The player's sales

  /** Helpers on the market, who leaves first at the front; then what others have brought. */
  getSellList(): HelperSellItemData[] {
    const info = this.getInfo();
    if (!info) return [];
    const onSale = [...info.worker]
      .filter(([id, link]) => !link.isBind && link.auctionEndTime !== 0 && this.getHelperInfoById(id)?.isNpc === false)
      .map(([, link]) => link)
      .sort((a, b) => a.auctionEndTime - b.auctionEndTime);
    return [
      ...onSale.map((link) => new HelperSellItemData(link)),
      ...[...info.auctionIncomeLogs].map(([id, income]) => new HelperSellItemData(null, income, id)),
    ];
  }

  getSellHelperInfoState(entry: HelperSellItemData | null): EMUIHelperTradeSellItemStateType {
    if (!entry) return EMUIHelperTradeSellItemStateType.Null;
    if (entry.type === EMHelperSellItemStateType.SellSucc) return EMUIHelperTradeSellItemStateType.SellSucc;
    return this.game.timerManager.hasCome(entry.data!.auctionEndTime)
      ? EMUIHelperTradeSellItemStateType.SellEndCd
      : EMUIHelperTradeSellItemStateType.Sell;
  }

  /** The rows of the sales: all of them, and an empty one for the next. */
  getSellIndexList(): number[] {
    return Array.from({ length: this.getSellList().length + 1 }, (_, index) => index);
  }

  getSellDataBySellIndex(index: number): HelperSellItemData | null {
    return this.getSellList()[index] ?? null;
  }

  /** "true", or what has to come first: to unbind somebody, or to invite a friend. */
  canAddSellHelper(): 'true' | 'show_jiebang' | 'show_yaoqing' {
    const friends = this.getHelperAllList().filter(({ isNpc }) => !isNpc);
    const states = friends.map(({ accountId }) => this.getStateByAccountId(accountId));
    if (states.includes(EMHelperStateType.JieBangLe)) return 'true';
    return states.includes(EMHelperStateType.Unkonw) ? 'show_jiebang' : 'show_yaoqing';
  }

  // ---- What the market shows of a helper

  /** Empty for the usual order. */
  getDownTypeName(type: number, value: number): string {
    const { staticConfig } = this.game;
    if (type === EMHelperTradeBuyPanelPopListType.Pro)
      return staticConfig.getAideAttributeConfigById(value)?.name ?? '';
    if (type === EMHelperTradeBuyPanelPopListType.Skill) return staticConfig.getAideSkillConfigById(value)?.name ?? '';
    return '';
  }

  /** The attribute that the market is ordered by, else their sum. */
  getBuyItemProDesc(helper: GDAcctAideWorker, showDetault = false): string {
    const all = this.getProListByGDAcctAideWorker(helper);
    const isOrdered = !showDetault && this.buyDownPopType.value === EMHelperTradeDownType.Attribute;
    const chosen = isOrdered && all.find(({ attributeId }) => attributeId === this.buyDownPopTypeValue.value);
    if (chosen) return this.line(this.getDownTypeName(EMHelperTradeDownType.Attribute, chosen.attributeId), chosen.num);
    return this.line(
      UIText.attributeZongJi,
      all.reduce((sum, { num }) => sum + num, 0),
    );
  }

  /** His skills, the one that the market is ordered by at the front; else how many there are. */
  getBuyItemSkillDesc(helper: GDAcctAideWorker, showDetault = false): string {
    const skills = this.getSkillListByGDAcctAideWorker(helper);
    if (showDetault || this.buyDownPopType.value !== EMHelperTradeDownType.Skill) {
      return this.line(UIText.skillCount, skills.length);
    }
    const chosen = this.buyDownPopTypeValue.value;
    const names = skills
      .sort((a, b) => Number(b === chosen) - Number(a === chosen))
      .map((id) => StringUtil.stringFormat('【{0}】', this.getDownTypeName(EMHelperTradeDownType.Skill, id)));
    return this.line(UIText.skill, names.join(' '));
  }

  private line(name: string, value: string | number) {
    return `${name}${UIText.colon}${value}`;
  }
}
