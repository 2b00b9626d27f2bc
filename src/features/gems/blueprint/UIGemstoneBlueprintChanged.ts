import { shallowRef } from '@vue/reactivity';
import { Button, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UIGemstoneBlueprintPanel } from './UIGemstoneBlueprintPanel';

/** The player's blueprints, and which of them he uses. */
export class UIGemstoneBlueprintChanged extends Panel.with({
  blueprints: UIItemsEx,
  UIGemstoneBlueprintPanel,
  btnChange: Button,
  objUsed: Node,
}) {
  private readonly chosen = shallowRef<GDItem | null>(null);

  override onShow(game: GameApplication) {
    const { gemstoneManager } = game;
    const { chosen, scope } = this;
    const owned = gemstoneManager.getBlueprintDatas();
    chosen.value = owned[0] ?? null;
    this.blueprints.setData(
      game,
      owned.map((data) => ({ data, chosen })),
    );
    const isUsed = () => !!chosen.value && gemstoneManager.isUsedBlueprint(chosen.value);
    scope.follow(
      () => chosen.value,
      (blueprint) => blueprint && this.UIGemstoneBlueprintPanel.updateItem(game, blueprint.templateId),
    );
    scope.bind(this.objUsed, 'active', isUsed);
    scope.bind(this.btnChange.node, 'active', () => !!chosen.value && !isUsed());
  }

  async onBtnChangeClick() {
    const { id } = this.chosen.value!;
    await this.game.rootModel.player!.requestWearEquip(id);
    if (this.isValid) this.onBtnClosedClick();
  }
}
