import { levelText } from '../../../app/amounts';
import { Label, Node, Skeleton, Sprite, tween } from '../../../engine';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { playOnce } from '../../../ui/helpers/playOnce';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { cheer } from './cheer';
import { housePicture } from './houses';

/** The player's house, which grows with each level of his home, and what the next level takes. */
export class UIHomeWorkerLevel extends UIItemTemplate.with({
  house: Sprite,
  worker: Skeleton,
  labHomeLevel: Label,
  /** Workers whom the home has room for, now and with the next level. */
  labRoom: Label,
  labNextRoom: Label,
  objNextRoom: Node,
  objLevelUp: Node,
  btnLevelUpCost: UICostIdNumTemplate,
  btnLevelUpRed: Node,
  objMaxLevel: Node,
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { homeManager, staticConfig } = game;
    // The first worker has always been there.
    const roomAt = (level: number) => String(1 + (staticConfig.getHomeCenterLevelConfigById(level)?.workerCount ?? 0));
    scope.follow(
      () => homeManager.getHomeLevel(),
      (level) => {
        this.house.image = housePicture(level);
        this.labHomeLevel.string = levelText(level, 'LV.');
        this.labRoom.string = roomAt(level);
        this.labNextRoom.string = roomAt(level + 1);
        const cost = homeManager.getHomeLevelUpData();
        this.objLevelUp.active = this.objNextRoom.active = cost !== null;
        this.objMaxLevel.active = cost === null;
        if (cost) this.btnLevelUpCost.setData(game, cost.costId, cost.costNum, true);
      },
    );
    scope.bind(this.btnLevelUpRed, 'active', () => homeManager.showHomeCanLevelRed());
  }

  async onBtnLevelUpClick() {
    const { guiTipsManager, homeManager, rootModel } = this.game;
    const cost = homeManager.getHomeLevelUpData();
    if (!cost || !rootModel.IsEnough(cost.costId, cost.costNum, true)) return;
    const answer = await homeManager.getPlayerHome()?.requestCenterUpLv();
    if (!answer) return;
    guiTipsManager.showTips('levelUpSucc');
    if (this.isValid) this.celebrate();
  }

  private celebrate() {
    const { house, worker, game } = this;
    game.soundManager.palySound('home_built');
    house.node.setScale(0.7);
    tween(house.node).to(0.5, { scale: 1 }, 'backOut').start();
    playOnce(house.node, 'effect/home_glitter', { y: 90 });
    cheer(worker);
  }
}
