import { Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHome, GDHomeResource } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { HomeResourceItem } from './HomeResourceItem';
import { MOST_FIELDS } from './homeRules';
import { UIHomeLog } from './UIHomeLog';
import { UIHomeRob } from './UIHomeRob';
import { housePicture } from './workers/houses';

/** A home with its fields, the player's own or another's. It shows the same home as long as it is open. */
export abstract class HomePanel extends Panel.with({
  house: Sprite,
  homeResourceItems: UIItemsEx,
  btnHomeLogRedPoint: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  protected home!: GDHome;
  /** What lies where: a load stays at its place while others come and go. */
  private readonly places: (GDHomeResource | null)[] = Array.from({ length: MOST_FIELDS }, () => null);

  override onShow(game: GameApplication, home: GDHome) {
    this.home = home;
    const { homeManager, redPointManager, rootModel, tesselManager } = game;
    this.scope.bind(this.house, 'image', () => housePicture(home.centerLv));
    this.scope.follow(
      () => homeManager.getResources(home),
      (fields, before) => this.showFields(fields, before !== undefined),
    );
    this.scope.bind(this.btnHomeLogRedPoint, 'active', () => redPointManager.homeLogRedPoint);
    const claim = () => homeManager.claimFinished();
    // What he has won may arrive after its address.
    const won = () => tesselManager.getEntities(homeManager.getPlayerHome()?.finishedResources.values());
    this.scope.follow(won, claim);
    this.scope.listen(rootModel, 'reconnect', claim);
  }

  private showFields(fields: GDHomeResource[], isLater: boolean) {
    const { places } = this;
    for (const [index, field] of places.entries()) if (field && !fields.includes(field)) places[index] = null;
    const added = fields.filter((field) => !places.includes(field));
    for (const field of added) {
      const free = places.indexOf(null);
      places[free < 0 ? places.length : free] = field;
    }
    this.homeResourceItems.setDataNoDestoryItems(this.game, places);
    if (!isLater) return;
    for (const field of added)
      this.homeResourceItems.items[places.indexOf(field)].getComponent(HomeResourceItem)!.arrive();
  }

  onBtnHomeLogClick() {
    this.game.guiManager.pushPanelFrom(this, UIHomeLog);
  }

  onBtnHomeRobClick() {
    this.game.guiManager.pushPanelFrom(this, UIHomeRob);
  }
}
