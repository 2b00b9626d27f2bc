import type { AttributeItemData } from '../../../app/AttributeItemData';
import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { summaryMountProperties } from '../../../items/attributes/attributeSummaries';
import { UIAttributeItem } from '../../../items/attributes/UIAttributeItem';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { headerParts, showMountHeader } from '../showMount';
import type { UIMountHeChengAttributeItem } from './UIMountHeChengAttributeItem';

/** One of the two mounts that are combined, and the attribute that the player has ticked. */
export class MountCard extends UIItemTemplate.with({
  ...headerParts,
  attributes: UIItemsEx,
  /** What is ticked; the other one shows while nothing is. */
  chosen: UIAttributeItem,
  objNoChosen: Node,
}) {
  declare data: GDItem | null;
  selectData: AttributeItemData | null = null;
  private selectedRow: UIMountHeChengAttributeItem | null = null;

  override updateItem(game: GameApplication, mount: GDItem | null) {
    super.updateItem(game, mount);
    this.choose();
  }

  override dataChanged() {
    const { data: mount, game, scope } = this;
    if (!mount) return;
    scope.follow(
      () => [mount.templateId, mount.mountsInfo?.level ?? 0] as const,
      ([templateId, level]) => showMountHeader(game, this, templateId, level),
    );
    const callback = (entry: AttributeItemData, row: UIMountHeChengAttributeItem) => this.choose(entry, row);
    scope.follow(
      () => summaryMountProperties(game, mount.mountsInfo?.mountsProperties ?? new Map()).special,
      (special) => {
        // The rows are others now.
        this.selectedRow = null;
        this.choose();
        this.attributes.setData(
          game,
          special.map((data) => ({ data, callback })),
        );
      },
    );
  }

  /** Ticks an attribute, or nothing. */
  protected choose(entry: AttributeItemData | null = null, row: UIMountHeChengAttributeItem | null = null) {
    this.selectData = entry;
    if (this.selectedRow?.isValid) this.selectedRow.showSelect(false);
    this.selectedRow = row;
    row?.showSelect(true);
    this.chosen.node.active = entry !== null;
    this.objNoChosen.active = entry === null;
    if (entry) this.chosen.updateItem(this.game, entry);
  }
}
