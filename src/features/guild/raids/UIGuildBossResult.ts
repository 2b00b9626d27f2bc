import { levelText, numberText } from '../../../app/amounts';
import { Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import type { GuildBossResult } from '../../battles/openBattleResult';

/** What a training fight has brought, and how far it is to the next level. */
export class UIGuildBossResult extends Panel.with({
  objWin: Node,
  UIItemsEx,
  lab_level: Label,
  lab_accacknum: Label,
  img_accackUp: ProgressBar,
}) {
  override depth = IPanelDepth.PanelThree;
  private isFilled = false;

  override onShow(game: GameApplication, { accackDamage, award, guildBossData }: GuildBossResult) {
    game.soundManager.palySound('win');
    const counts = new Map<number, number>();
    for (const { count, templateId } of award.values()) counts.set(templateId, (counts.get(templateId) ?? 0) + count);
    this.UIItemsEx.setData(
      game,
      [...counts].map(([id, count]) => new RewardItemData(id, count)),
    );
    const goal = guildBossData?.damage ?? 0;
    this.lab_accacknum.string = `${numberText(accackDamage)}/${numberText(goal)}`;
    this.lab_level.string = levelText(guildBossData?.id ?? 1);
    this.img_accackUp.progress = goal > 0 ? Math.min(accackDamage / goal, 1) : 1;
    this.isFilled = true;
  }

  override onBtnClosedClick() {
    if (!this.isFilled) return;
    super.onBtnClosedClick();
    this.game.battleManager.closedUIBattlePanel();
  }
}
