import { computed } from '@vue/reactivity';
import { AttributeItemData } from '../../../app/AttributeItemData';
import { levelText } from '../../../app/amounts';
import { ClientUtil } from '../../../app/ClientUtil';
import type { Row } from '../../../app/data';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { ofPlayer } from '../../../app/PlayerScope';
import { remembered } from '../../../app/remembered';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import { type GDBattleTarget, GDWingCrystal } from '../../../generated/records';
import { listAttributes } from '../../../items/attributes/listAttributes';
import { getItemRow } from '../../../items/itemRows';
import { CrystalType } from './CrystalType';
import { CAPACITY, expAmount, expNeeded, stepsGained } from './growth';
import { SOCKETS } from './sockets/places';
import { UIWingCrystalLevelUpUpLevelItemData } from './UIWingCrystalLevelUpUpLevelItemData';
import { WingCrystalItemData } from './WingCrystalItemData';

/** Whose sockets are shown. */
export enum UIWingInlayCrystalType {
  Self,
  LookOtherPlayer,
}

type Conf = Row<'Crystal'>;
type Socket = Row<'CrystalSlot'>;
type Skill = Row<'CystalSkill'>;

/** `levelUpType` of a skill's numbers. */
const FIXED = 0;
const BY_CHANCE = 2;
/** Skills have so many numbers at most. */
const MOST_NUMBERS = 5;

/** Knows the player's wing crystals: what they do, where they fit, what they grow to. */
export class WingCrystalManager {
  /** The crystal that the bag shows, and what a tap on another one does. */
  readonly selectBagItemData = ofPlayer<WingCrystalItemData | null>(() => null);
  clickBagItemFunc: ((data: WingCrystalItemData) => void) | null = null;
  /** The crystals that shall be fed to another one, by their ids, in the order in which they were chosen. */
  readonly selectLevelUpBagItemData = ofPlayer<ReadonlyMap<string, WingCrystalItemData>>(() => new Map());
  clickLevelUpBagItemFunc: ((data: WingCrystalItemData) => void) | null = null;
  readonly key = 'WingCrystalLevelUpLevelHightQualityConfirm';

  readonly curUIWingInlayCrystalType = ofPlayer(() => UIWingInlayCrystalType.Self);
  /** Whose sockets are shown when they aren't the player's own. */
  readonly otherPlayerGDBattleTarget = ofPlayer<GDBattleTarget | null>(() => null);

  constructor(readonly game: GameApplication) {}

  // ---- The crystals that there are

  private readonly owned = computed(() => this.find(this.game.playerManager.wingCrystal));

  /** Those whose entity has arrived, and whose kind is known. */
  private find(addresses: ReadonlyMap<unknown, string>): WingCrystalItemData[] {
    const { staticConfig, tesselManager } = this.game;
    return [...addresses.values()].flatMap((address) => {
      const info = tesselManager.getEntity<GDWingCrystal>(address);
      const conf = info && staticConfig.getCrystalConfigById(info.templateId);
      return conf ? [new WingCrystalItemData(info, conf)] : [];
    });
  }

  /** With a socket only those of its size; the best first. */
  getBagDatas(slot?: Socket): WingCrystalItemData[] {
    const fits = slot ? this.ofSize(slot.crystalType) : [...this.owned.value];
    return fits.sort((a, b) => -inRising(a, b));
  }

  /** What can be fed to a crystal: free ones, then locked ones, then those in sockets; in each group the least first. */
  getCanLevelUpDatas(temp: WingCrystalItemData): WingCrystalItemData[] {
    const group = ({ info }: WingCrystalItemData) => (info.lock ? 1 : info.inlay > 0 ? 2 : 0);
    return this.ofSize(temp.conf.crystalType)
      .filter(({ info }) => info.id !== temp.info.id)
      .sort((a, b) => group(a) - group(b) || inRising(a, b));
  }

  private ofSize(crystalType: number) {
    return this.owned.value.filter(({ conf }) => conf.crystalType === crystalType);
  }

  getBagShowCount(): string {
    return `${this.game.playerManager.wingCrystal.size}/${CAPACITY}`;
  }

  canBuyInShop(): boolean {
    return this.game.playerManager.wingCrystal.size < CAPACITY;
  }

  isBigCrystal(templateId: number): boolean {
    return this.game.staticConfig.getCrystalConfigById(templateId)?.crystalType === CrystalType.big;
  }

  /** As its item is called in the player's language. */
  getName(conf: Conf): string {
    return this.game.languageManager.isOrigin ? conf.name : getItemRow(this.game, conf.id).name;
  }

  getCrystalTypeText(crystalType: number): string {
    const names: Readonly<Record<number, string>> = {
      [CrystalType.small]: UIText.wingCrystal_small,
      [CrystalType.zhong]: UIText.wingCrystal_middle,
      [CrystalType.big]: UIText.wingCrystal_big,
    };
    return names[crystalType] ?? '';
  }

  getCrystalTypeIconAndText({ crystalType }: Conf) {
    return { name: this.getCrystalTypeText(crystalType), icon: `crystal_size_${crystalType}` };
  }

  // ---- Sockets

  isOpenBySlot({ unlockWingsRank }: Socket): boolean {
    return this.game.playerManager.wingStage >= unlockWingsRank;
  }

  getDataBySlot(slotId: number): GDWingCrystal | null {
    return inSocket(this.owned.value, slotId);
  }

  /** The same for the player whose sockets are shown. */
  isOpenBySlot2({ unlockWingsRank }: Socket): boolean {
    return (this.otherPlayerGDBattleTarget.value?.wingStage ?? -1) >= unlockWingsRank;
  }

  getDataBySlot2(slotId: number): GDWingCrystal | null {
    return inSocket(this.find(this.otherPlayerGDBattleTarget.value?.wingCrystalInfo ?? new Map()), slotId);
  }

  isInlay({ info }: WingCrystalItemData): boolean {
    return info.inlay > 0;
  }

  haveThisTypeData({ crystalType }: Socket): boolean {
    return this.ofSize(crystalType).length > 0;
  }

  /** Of big crystals that exclude each other only one can be in use; `value` names the one in the way. */
  canWearCrystal({ conf }: WingCrystalItemData, slot: Socket): { bool: boolean; value?: string } {
    if (conf.crystalType !== CrystalType.big) return { bool: true };
    for (const { id } of this.game.staticConfig.CrystalSlotConfigList) {
      const other = id === slot.id ? null : this.getDataBySlot(id);
      const row = other && this.confOf(other);
      if (row?.uniqueness === conf.id)
        return { bool: false, value: ` ${this.getName(row)} ${levelText(other!.level, 'lv.')} ` };
    }
    return { bool: true };
  }

  private confOf({ templateId }: GDWingCrystal) {
    return this.game.staticConfig.getCrystalConfigById(templateId);
  }

  /** It is empty, and a crystal waits for it. */
  showRedBySlot(slot: Socket): boolean {
    if (!this.isOpenBySlot(slot) || this.getDataBySlot(slot.id)) return false;
    return this.ofSize(slot.crystalType).some((data) => !this.isInlay(data));
  }

  showRedInUIMain(): boolean {
    const { functionManager, staticConfig } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.WingCrystal)) return false;
    // Only those that the panel has a place for.
    return staticConfig.CrystalSlotConfigList.slice(0, SOCKETS.length).some((slot) => this.showRedBySlot(slot));
  }

  // ---- What they do

  /** Of a small or medium crystal. */
  getAttributeList(crystal: WingCrystalItemData | GDWingCrystal): AttributeItemData[] {
    return this.getAttributeListByInfo(crystal instanceof GDWingCrystal ? crystal : crystal.info);
  }

  getAttributeListByInfo({ props }: GDWingCrystal): AttributeItemData[] {
    return listAttributes(this.game, props);
  }

  /** What a big crystal's skill does, with its numbers. */
  getBigCrystalAttributeList({ templateId, skill }: GDWingCrystal, conf?: Conf): string {
    const row = this.skillOf(conf ?? this.game.staticConfig.getCrystalConfigById(templateId));
    if (!row) return '';
    const desc = this.textOf(row, 'desc');
    if (skill.size < 1 || skill.size > MOST_NUMBERS) return desc;
    const numbers = Array.from({ length: skill.size }, (_, index) =>
      ClientUtil.formatPropertyValueByValue(row.typeParameter[index], skill.get(index) ?? 0),
    );
    return StringUtil.stringFormatWithArray(desc, numbers);
  }

  private skillOf(conf?: Conf) {
    return this.game.staticConfig.getCystalSkillConfigById(conf?.skil ?? 0);
  }

  private textOf(row: Skill, column: 'desc' | `keyWord${1 | 2 | 3 | 4 | 5}`): string {
    const { languageManager } = this.game;
    const key = `CystalSkill_${column}_${row.id}`;
    return languageManager.isOrigin || !languageManager.hasText(key) ? row[column] : languageManager.getText(key);
  }

  /** What all crystals in sockets do together: the attributes, a gap (null), and the skills of the big ones. */
  getAllAttributeList(): (AttributeItemData | null)[] {
    const sums = new Map<number, number>();
    const skills: AttributeItemData[] = [];
    for (const { id, crystalType } of this.game.staticConfig.CrystalSlotConfigList) {
      const crystal = this.getDataBySlot(id);
      const conf = crystal && this.confOf(crystal);
      if (!conf) continue;
      if (crystalType === CrystalType.big) {
        const crystalBigDesc = `${this.getName(conf)}\n${this.getBigCrystalAttributeList(crystal, conf)}`;
        skills.push(Object.assign(new AttributeItemData(1, 1), { crystalBigDesc }));
        continue;
      }
      for (const { attributeId, num } of this.getAttributeList(crystal)) {
        sums.set(attributeId, (sums.get(attributeId) ?? 0) + num);
      }
    }
    const attributes = listAttributes(
      this.game,
      [...sums].map(([id, sum]) => [id, Math.max(0, sum)]),
    );
    return attributes.length && skills.length ? [...attributes, null, ...skills] : [...attributes, ...skills];
  }

  // ---- What they grow to

  /** Experience that takes such a crystal from a level to the next. */
  getNeedExp({ crystalType }: Conf, level: number): number {
    return expNeeded(this.game.staticConfig.getCrystalLevelConfigById(level), crystalType);
  }

  /** All experience that such a crystal has gathered. */
  getAllExp({ crystalType }: Conf, level: number, exp: number): number {
    const row = this.game.staticConfig.getCrystalLevelConfigById(level);
    return row && crystalType in CrystalType ? expAmount(row, crystalType) + exp : 0;
  }

  /** All that it can gather. */
  getLeftAllExp({ crystalType, maxLevel }: Conf): number {
    return expAmount(this.game.staticConfig.getCrystalLevelConfigById(maxLevel), crystalType);
  }

  /** What it has, and will have after so many more levels. */
  getNextLevelAttributeList(data: WingCrystalItemData, addLevel: number): UIWingCrystalLevelUpUpLevelItemData[] {
    const rows =
      data.conf.crystalType === CrystalType.big
        ? this.previewSkill(data, addLevel)
        : this.previewAttributes(data, addLevel);
    return rows.map((row, index) => Object.assign(row, { index }));
  }

  private previewSkill(data: WingCrystalItemData, addLevel: number) {
    const row = this.skillOf(data.conf);
    if (!row) return [];
    const preview = row.levelUpType.flatMap((type, index) => {
      if (type === FIXED) return [];
      const format = (value: number) => ClientUtil.formatPropertyValueByValue(row.typeParameter[index], value);
      const word = this.textOf(row, `keyWord${(index + 1) as 1 | 2 | 3 | 4 | 5}`);
      const item = new UIWingCrystalLevelUpUpLevelItemData(word, format(data.info.skill.get(index) ?? 0));
      if (addLevel > 0) {
        const { min, max } = this.jisuan(data, row, addLevel, index);
        item.nextLevelNum = type === BY_CHANCE ? `${format(min)}~${format(max)}` : format(min);
      }
      return [{ type, item }];
    });
    const isLast = ({ type }: { type: number }) => (type === BY_CHANCE ? 1 : 0);
    return preview.sort((a, b) => isLast(a) - isLast(b)).map(({ item }) => item);
  }

  /** The least and the most that a number of its skill can be after so many more levels. */
  jisuan({ info }: WingCrystalItemData, skillConf: Skill, addLevel: number, index: number) {
    const value = info.skill.get(index) ?? 0;
    const gathered = info.skillUpCalc.get(index) ?? 0;
    const after = (perLevel: number) =>
      value +
      skillConf.levelUpRandom[index] *
        Math.max(0, stepsGained(gathered, perLevel * addLevel, skillConf.levelUpRandomC[index]));
    return { min: after(skillConf.levelUpRandomA[index]), max: after(skillConf.levelUpRandomB[index]) };
  }

  private previewAttributes(data: WingCrystalItemData, addLevel: number) {
    const { levelUpAtribute, levelUpAtributeMinValue, levelUpAtributeMaxValue } = data.conf;
    return this.getAttributeList(data).map(({ attributeId, num }) => {
      const row = this.game.staticConfig.getAttributeConfigById(attributeId);
      const format = (value: number) => ClientUtil.formatPropertyValueById(attributeId, value);
      const item = new UIWingCrystalLevelUpUpLevelItemData(row?.name ?? '', format(num));
      const place = levelUpAtribute.indexOf(attributeId);
      if (addLevel > 0 && place >= 0) {
        const after = (growth: readonly number[]) => format(num + growth[place] * addLevel);
        item.nextLevelNum = `${after(levelUpAtributeMinValue)}~${after(levelUpAtributeMaxValue)}`;
      }
      return item;
    });
  }

  // ---- Questions that the player answers once a day

  /** When he last said that precious crystals may go without a question. */
  private readonly feedsPrecious = remembered(() => this.getKey(), 0, { isBare: true });
  /** The day on which he last wanted no more questions before a draw for diamonds; 0: none. */
  private readonly drawQuestion = remembered('wingCrystalDraw', 0);

  getKey(): string {
    return `${this.key}${this.game.rootModel.player?.id ?? ''}`;
  }

  todayYiSelect(): boolean {
    const time = this.feedsPrecious.value;
    return time > 0 && this.game.timerManager.isToday(time);
  }

  saveTodayYiSelect() {
    this.feedsPrecious.value = this.game.tesselManager.serverTime;
  }

  getCrystalBuyBuyTipsSaveTime(): number {
    return this.drawQuestion.value;
  }

  saveCrystalBuyShowTipTag(day: number) {
    this.drawQuestion.value = day;
  }

  // ---- What the panels share

  /** The sockets are the player's own, until somebody says otherwise. */
  clear() {
    this.curUIWingInlayCrystalType.value = UIWingInlayCrystalType.Self;
    this.otherPlayerGDBattleTarget.value = null;
  }

  clearBagData() {
    this.selectBagItemData.value = null;
  }

  clearLevelUpData() {
    this.selectLevelUpBagItemData.value = new Map();
  }
}

const inSocket = (crystals: readonly WingCrystalItemData[], slotId: number) =>
  crystals.find(({ info }) => info.inlay === slotId)?.info ?? null;

/** By level, quality and kind. */
const inRising = (a: WingCrystalItemData, b: WingCrystalItemData) =>
  a.info.level - b.info.level || a.conf.quality - b.conf.quality || a.conf.id - b.conf.id;
