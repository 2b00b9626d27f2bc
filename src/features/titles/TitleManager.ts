import { reactive } from '@vue/reactivity';
import type { AttributeItemData } from '../../app/AttributeItemData';
import type { Row } from '../../app/data';
import { EMTitleShengXiaoType } from '../../app/PlayerManager';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot, type GDItem } from '../../generated/records';
import { listAttributes } from '../../items/attributes/listAttributes';
import { EMItemType, EMPropertyType } from '../../items/enums';
import { ask } from '../../ui/helpers/ask';
import { EMTitleStatusType } from './EMTitleStatusType';
import { EMUITitleShowType } from './EMUITitleShowType';

type Title = Row<'Title'>;

/** A title in effect, as the player has last seen it. */
export interface TitleOneData {
  titleId: number;
  /** Epoch ms; -1: for good. */
  endTime: number;
}

/** What is stored of the titles that the player has seen. */
export interface TitleSaveData {
  chenghaoIds: TitleOneData[];
}

const BASE: readonly EMPropertyType[] = [
  EMPropertyType.Speed,
  EMPropertyType.Hp,
  EMPropertyType.Atk,
  EMPropertyType.Def,
];

/** In ms: the clocks of client and server differ by less. */
const MOMENT = 2000;

/** What the player's titles are worth, and which are new to him. They are named by their items' ids. */
export class TitleManager {
  /** What the titles panel shares with its rows: which titles it lists, the chosen one, and what counts as seen. */
  readonly showBtnType = ofPlayer(() => EMUITitleShowType.ShowAllTitle);
  readonly selectTitleConfigId = ofPlayer(() => 0);
  readonly clientSaveIdsMap = ofPlayer(() => reactive(new Map<number, TitleOneData>()));

  /** The titles in effect when he last closed the titles panel. */
  private readonly seen = remembered(() => this.getKey(), { chenghaoIds: [] as TitleOneData[] });

  /** A title is being put on. */
  private readonly isWearing = ofPlayer(() => false);

  constructor(private readonly game: GameApplication) {
    game.showRewardManager.addShow({
      type: EMItemType.Equip,
      subtype: EMEquipSlot.Title,
      present: (award, showEffect) => game.guiManager.pushPanel('UIShowGetTitle', { target: [award], showEffect }),
    });
  }

  // ---- Which titles he has

  /** The one that he wears. */
  wearTitleItem(): GDItem | null {
    return this.game.playerManager.getEquipByEMEquipSlot(EMEquipSlot.Title);
  }

  getStatus({ id }: Title): EMTitleStatusType {
    const item = this.game.rootModel.getGDItemByItemId(id);
    if (!item) return EMTitleStatusType.NoHave;
    if (this.wearTitleItem()?.id === item.id) return EMTitleStatusType.WearSucc;
    return this.isInEffect(id, item) ? EMTitleStatusType.CanWear : EMTitleStatusType.NoHave;
  }

  /** The clock is only followed for titles that end. */
  private isInEffect(titleId: number, { titleInfo }: GDItem): boolean {
    const { playerManager, timerManager } = this.game;
    const { type, value } = playerManager.getTitleShengXiaoType(titleId, titleInfo?.activateEndTime ?? 0);
    if (type === EMTitleShengXiaoType.ShengXiaoCDEnd) return !timerManager.hasCome(value + 1);
    return type === EMTitleShengXiaoType.YongJiuYouXiao;
  }

  /** The titles in effect, in the order of the table. */
  getShengXiaoTitleIds2(): TitleOneData[] {
    const { rootModel, staticConfig } = this.game;
    return staticConfig.TitleConfigList.flatMap(({ id }) => {
      const item = rootModel.getGDItemByItemId(id);
      return item && this.isInEffect(id, item) ? [{ titleId: id, endTime: item.titleInfo!.activateEndTime }] : [];
    });
  }

  getShengXiaoTitleIds(): number[] {
    return this.getShengXiaoTitleIds2().map(({ titleId }) => titleId);
  }

  /** Puts on the first title in effect while he wears none. He hasn't asked for it, so he needn't read of failures. */
  async wearFirst() {
    const { rootModel } = this.game;
    if (this.isWearing.value || !rootModel.isInGame) return;
    this.isWearing.value = true;
    let titleId = this.titleToWear;
    while (titleId) {
      const { id } = rootModel.getGDItemByItemId(titleId)!;
      await ask(() => rootModel.player!.requestWearEquip(id));
      // One that was refused isn't tried again, but another may have taken its place.
      const next = rootModel.isInGame ? this.titleToWear : 0;
      titleId = next === titleId ? 0 : next;
    }
    this.isWearing.value = false;
  }

  /** The first in effect; 0: he wears one, or has none. What ends in a moment may be over for the server already. */
  get titleToWear(): number {
    if (this.wearTitleItem()) return 0;
    const { timerManager } = this.game;
    const lasts = ({ endTime }: TitleOneData) => endTime === -1 || !timerManager.hasCome(endTime - MOMENT);
    return this.getShengXiaoTitleIds2().find(lasts)?.titleId ?? 0;
  }

  // ---- Attributes

  /** For having it. */
  calculationTitleJiHuoProperties(row?: Title | null): AttributeItemData[] {
    return row ? this.sorted(pairs(row.titleCollectAttributeType, row.titleCollectAttributeValue)) : [];
  }

  /** For having all of these that he has. */
  getAllJiHuoProListByIds(titleIds: readonly number[]): AttributeItemData[] {
    const rows = titleIds.map((id) => this.game.staticConfig.getTitleConfigById(id));
    return this.sumUp(rows.filter((row) => row && this.getStatus(row) !== EMTitleStatusType.NoHave));
  }

  getAllJiHuoProList(): AttributeItemData[] {
    return this.getAllJiHuoProListByIds(this.getShengXiaoTitleIds());
  }

  /** What these titles give together to whoever has them. */
  sumUp(rows: readonly (Title | undefined)[]): AttributeItemData[] {
    const totals = new Map<number, number>();
    for (const row of rows) {
      for (const { attributeId, num } of this.calculationTitleJiHuoProperties(row)) {
        totals.set(attributeId, (totals.get(attributeId) ?? 0) + num);
      }
    }
    return this.sorted([...totals]);
  }

  /** For wearing it: values by attribute. */
  calculationTitleWearProperties(row?: Title | null) {
    if (!row) return null;
    const base = new Map<number, number>();
    const special = new Map<number, number>();
    for (const { attributeId, num } of this.sorted(pairs(row.TitleAttribute, row.TitleAttributeValue))) {
      (BASE.includes(attributeId) ? base : special).set(attributeId, num);
    }
    return { base, special };
  }

  /** The same as rows; null stands between the two groups. */
  getWearProList(row?: Title | null): (AttributeItemData | null)[] {
    const properties = this.calculationTitleWearProperties(row);
    if (!properties) return [];
    const base = this.sorted([...properties.base]);
    const special = this.sorted([...properties.special]);
    return special.length > 0 ? [...base, null, ...special] : base;
  }

  private sorted(attributes: readonly (readonly [id: number, value: number])[]): AttributeItemData[] {
    return listAttributes(this.game, attributes, '+');
  }

  // ---- What he has seen

  /** Since he last closed the titles panel, a title came, went, or got another end. */
  showRed(): boolean {
    const titles = this.getShengXiaoTitleIds2();
    const seen = this.getSaveMap();
    return titles.length !== seen.size || titles.some(({ titleId, endTime }) => seen.get(titleId)?.endTime !== endTime);
  }

  getKey(): string {
    return `${this.game.rootModel.player?.id}_titleIds`;
  }

  getSaveData(): TitleSaveData {
    return this.seen.value;
  }

  getSaveMap(): Map<number, TitleOneData> {
    return new Map(this.getSaveData().chenghaoIds.map((one) => [one.titleId, one]));
  }

  /** What is in effect now counts as seen. */
  saveData() {
    this.seen.value = { chenghaoIds: this.getShengXiaoTitleIds2() };
  }
}

const pairs = (ids: readonly number[], values: readonly number[]) =>
  ids.map((id, index) => [id, values[index]] as const);
