import { countText } from '../../../app/amounts';
import { Button, Label, Node, Skeleton } from '../../../engine';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { cheer } from './cheer';

/** How many workers the player has, and what the next one costs. */
export class UIHomeWorkerBuyWorker extends UIItemTemplate.with({
  worker: Skeleton,
  labHomeWorkerFreeCount: Label,
  labHomeWorkerAllCount: Label,
  labHomeWorkerAllCount2: Label,
  objBuyHomeWorkerPanel: Node,
  btnBuyHomeWorkerCostData: UICostIdNumTemplate,
  /** The panel buys. */
  btnBuyHomeWorker: Button,
  btnBuyHomeWorkerRed: Node,
  /** The home never has room for more. */
  objNoCanBuyHomeWorkerPanel: Node,
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { homeManager } = game;
    scope.bind(this.labHomeWorkerFreeCount, 'string', () => String(homeManager.homeWorkerFreeCount));
    scope.bind(this.labHomeWorkerAllCount, 'string', () => `/${homeManager.homeWorkerAllCount}`);
    scope.bind(this.labHomeWorkerAllCount2, 'string', () => countText(homeManager.homeWorkerAllCount));
    scope.bind(this.btnBuyHomeWorkerRed, 'active', () => homeManager.showBuyHomeWorkerRed());
    scope.follow(
      () => homeManager.getBuyHomeWorkerCostData()?.costNum,
      () => {
        const cost = homeManager.getBuyHomeWorkerCostData();
        this.objBuyHomeWorkerPanel.active = cost !== null;
        this.objNoCanBuyHomeWorkerPanel.active = cost === null;
        if (cost) this.btnBuyHomeWorkerCostData.setData(game, cost.costId, cost.costNum, true);
      },
    );
  }

  /** Somebody new has come. */
  welcome() {
    this.game.soundManager.palySound('home_hired');
    cheer(this.worker);
  }
}
