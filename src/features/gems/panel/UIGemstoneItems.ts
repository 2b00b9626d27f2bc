import { type Ref, ref } from '@vue/reactivity';
import { Label } from '../../../engine';
import type { EMGemColor, GDItem } from '../../../generated/records';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPopListCtr } from '../../../ui/lists/UIPopListCtr';
import { UIGemPaneGemColorPopListItem } from './UIGemPaneGemColorPopListItem';

/** The colour that comes first; 0: none. */
export type GemColorChoice = Ref<EMGemColor | 0>;

interface GemItemsData {
  color: GemColorChoice;
  /** What a row of this list gets. */
  toRow(gem: GDItem): unknown;
  /** The list stays as it is. */
  isFrozen?(): boolean;
}

const PAGE = 18;
const ALL = -1;
const QUALITIES = [ALL, 1, 2, 3, 4, 5, 6];

/** The player's gems, page by page: of one quality or all, and among equals those with most of a colour first. */
export class UIGemstoneItems extends UIItemTemplate.with({
  UIPopListCtr_Gem: UIPopListCtr,
  colors: [UIGemPaneGemColorPopListItem],
  labPageGem: Label,
  gems: UIItemsEx,
}) {
  declare data: GemItemsData;
  private readonly quality = ref(ALL);
  /** From 1 on. */
  private readonly page = ref(1);
  private maxPage = 0;

  override dataChanged() {
    const { data, game, page, quality, scope } = this;
    const { gemstoneManager } = game;
    const names = new Map(QUALITIES.map((one) => [one, gemstoneManager.getGeGemstonePop1Name(one)]));
    this.UIPopListCtr_Gem.setData(game, names, ALL, (one) => {
      quality.value = one;
    });
    for (const color of this.colors) color.updateItem(game, data.color);
    scope.watch(
      () => [quality.value, data.color.value, gemstoneManager.curUIGemPanelType.value],
      () => {
        page.value = 1;
      },
    );
    scope.follow(
      () =>
        data.isFrozen?.() ? null : { gems: gemstoneManager.getList(quality.value, data.color.value), at: page.value },
      (list) => list && this.setPage(list.gems, list.at),
    );
  }

  /** The last page, where there are no longer so many. */
  private setPage(gems: readonly GDItem[], wanted: number) {
    this.maxPage = Math.ceil(gems.length / PAGE);
    const page = Math.min(wanted, this.maxPage);
    this.page.value = Math.max(1, page);
    this.labPageGem.string = `${page}/${this.maxPage}`;
    const shown = gems.slice(PAGE * Math.max(0, page - 1), PAGE * page);
    this.gems.setDataNoDestoryItems(this.game, shown.map(this.data.toRow));
  }

  onBtnGemLeftPageClick() {
    this.page.value = Math.max(1, this.page.value - 1);
  }

  onBtnGemRightClick() {
    this.page.value = Math.min(Math.max(1, this.maxPage), this.page.value + 1);
  }
}
