import type { Ref } from '@vue/reactivity';
import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import { PopListItemData } from '../../ui/lists/PopListItemData';
import { EMEquipSellOrFenJieType } from '../equipment/EMEquipSellOrFenJieType';
import { DEFAULT_ENTRUST, type EntrustData } from './EntrustData';

/** What a piece can have. */
const ATTACKS = [Type.Suck, Type.Back, Type.Dodge, Type.Combo, Type.Stun, Type.Crit];
const DEFENCES = [
  ...[Type.NeglectSuck, Type.NeglectBack, Type.NeglectCombo, Type.NeglectDodge, Type.NeglectCrit, Type.NeglectStun],
  ...[Type.Kindness, Type.Muddy, Type.Violence, Type.Bancure, Type.ReduceEffect, Type.Behead, Type.Rob, Type.Gladiator],
];

/** Texts of the qualities that can be chosen. */
const QUALITY_TEXTS: Readonly<Record<number, keyof typeof UIText>> = {
  2: 'UIEntrust_quality_youXiu',
  3: 'UIEntrust_quality_jingLiang',
  4: 'UIEntrust_quality_xiYou',
  5: 'UIEntrust_quality_shiShi',
  6: 'UIEntrust_quality_chuanQi',
  7: 'UIEntrust_quality_tianCi',
  8: 'UIEntrust_quality_shenZhu',
  9: 'UIEntrust_quality_qiYuan',
};

/** The settings of automatic opening: stored with the player, and as the panel shows them. */
export class EntrustManager {
  readonly quality = ofPlayer(() => 0);
  readonly pro1 = ofPlayer(() => 0);
  readonly pro2 = ofPlayer(() => 0);
  readonly pro3 = ofPlayer(() => 0);
  readonly pro4 = ofPlayer(() => 0);
  readonly boxNum = ofPlayer(() => 1);
  /** Stored as `type`. */
  readonly sellorfenjie = ofPlayer(() => EMEquipSellOrFenJieType.Sell);
  readonly isFightItemIsFullToStop = ofPlayer(() => true);
  readonly usedPro1AndPro2 = ofPlayer(() => false);
  readonly usedPro3AndPro4 = ofPlayer(() => false);
  readonly usedPro5 = ofPlayer(() => false);
  readonly entrustIng = ofPlayer(() => false);
  /** In the order in which they are stored. */
  private readonly refs: { [K in keyof EntrustData]: Ref<EntrustData[K]> } = {
    type: this.sellorfenjie,
    quality: this.quality,
    pro1: this.pro1,
    pro2: this.pro2,
    pro3: this.pro3,
    pro4: this.pro4,
    boxNum: this.boxNum,
    isFightItemIsFullToStop: this.isFightItemIsFullToStop,
    usedPro1AndPro2: this.usedPro1AndPro2,
    usedPro3AndPro4: this.usedPro3AndPro4,
    usedPro5: this.usedPro5,
    entrustIng: this.entrustIng,
  };
  private readonly stored = remembered(StringDefine.localStorageKey_BoxEntrus, DEFAULT_ENTRUST);

  constructor(private readonly game: GameApplication) {}

  /** Shows what is stored. */
  initData() {
    const stored = this.getEntrustData();
    for (const [key, target] of Object.entries(this.refs)) (target as Ref).value = stored[key as keyof EntrustData];
    this.boxNum.value ||= 1;
  }

  getEntrustData(): EntrustData {
    return this.stored.value;
  }

  onSaveEntrustData() {
    const settings = Object.entries(this.refs).map(([key, { value }]) => [key, value]);
    this.stored.value = Object.fromEntries(settings);
  }

  /** He has all the arena tickets that he can hold, and wants to spend some first. */
  stopsForTickets() {
    const { functionManager, rootModel } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.ModuleArena) || !this.stored.value.isFightItemIsFullToStop) return false;
    return rootModel.getItemCount(EMValueItemId.Ticket) >= rootModel.getMaxTicketCount();
  }

  onEntrustStart() {
    this.entrustIng.value = true;
    this.onSaveEntrustData();
  }

  onEntrustStop() {
    this.entrustIng.value = false;
    this.onSaveEntrustData();
  }

  // ---- Texts

  getQualityPopBtnName(quality: number) {
    return UIText[QUALITY_TEXTS[quality] ?? 'UIEntrust_quality_all'];
  }

  getProPopBtnName(proId: number) {
    const row = this.game.staticConfig.getAttributeConfigById(proId);
    return row?.name ?? UIText.UIEntrust_anyAttribute;
  }

  getPro1PopList() {
    return this.makeList(ATTACKS);
  }

  getPro2PopList() {
    return this.makeList(DEFENCES);
  }

  private makeList(attributes: number[]) {
    return [0, ...attributes].map((id) => new PopListItemData(id, this.getProPopBtnName(id)));
  }
}
