import { Button } from '../../engine';
import type { GDHomeResource } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIHomeFightPlayerConfirm } from './UIHomeFightPlayerConfirm';

/** Lets the player fight whoever pulls at a field of his home. */
export class HomeResourceItemEnemyFight extends UIItemTemplate.with({ btnFight: Button }) {
  declare data: GDHomeResource;

  override dataChanged() {
    const { data: field, game, scope } = this;
    const { homeManager } = game;
    // Once is enough: they have lost heart already.
    scope.bind(
      this.btnFight.node,
      'active',
      () => homeManager.isMine(field) && !!homeManager.getEnemyGroup(field) && !homeManager.enemyIsHaveBuff(field),
    );
  }

  onBtnFightClick() {
    const { game } = this;
    const enemy = game.homeManager.getEnemyGroup(this.data);
    if (enemy) game.guiManager.pushPanelFrom(this, UIHomeFightPlayerConfirm, { gdHomeResource: this.data, enemy });
  }
}
