import { countText, levelText } from '../../app/amounts';
import { Label, Node, Sprite, tween } from '../../engine';
import type { GDHomeResource, GDHomeWorkerGroup } from '../../generated/records';
import { countdown } from '../../ui/helpers/countdown';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { isUntouched } from './homeRules';
import { ROPE, ropePosition } from './rope';
import { UIHomeResourceSecondNew } from './UIHomeResourceSecondNew';

/** From the owner's end of the small rope to the intruder's. */
const ROPE_WIDTH = 190;
const MINE = 'ui_badge_green';
const THEIRS = 'ui_badge_red';
/** The picture of chests. */
const CHESTS = 'home_box';

/** A field as it lies in the home: what is on it, who pulls, and how far the load is. */
export class HomeResourceItem extends UIItemTemplate.with({
  objPanel: Node,
  itemIcon: Sprite,
  labItemLevel: Label,
  labCount: Label,
  rope: Node,
  objTime: Node,
  labNeedTime: Label,
  objOwner: Node,
  ownerPlayerIcon: UIPlayerIcon,
  ownerPlate: Sprite,
  labOwnerWorkerCount: Label,
  objOwnerArrow: Node,
  /** Hired workers and helpers pull there too. */
  ownerHelp: Node,
  objEnemy: Node,
  enemyPlayerIcon: UIPlayerIcon,
  enemyPlate: Sprite,
  labEnemyWorkerCount: Label,
  objEnemyArrow: Node,
  enemyHelp: Node,
  /** The intruder's morale is low. */
  objBuff: Node,
}) {
  /** Null: nothing lies here now. */
  declare data: GDHomeResource | null;

  override dataChanged() {
    const { data: field, game, scope } = this;
    const { homeManager, timerManager } = game;
    const row = field && homeManager.getRow(field);
    this.objPanel.active = field !== null;
    // The tutorial's hand finds it by its name as long as the player can still begin there.
    const name = row?.icon === CHESTS ? 'chests' : 'load';
    scope.bind(this.node, 'name', () => (field && isUntouched(field) ? name : ''));
    if (!field) return;
    this.itemIcon.image = row?.icon ?? '';
    this.labItemLevel.string = levelText(row?.level ?? 0, 'LV');
    // Lost goods hold several things.
    this.labCount.string = row?.itemCount.length === 1 ? countText(row.itemCount[0]) : '';

    this.showSide(() => homeManager.getOwnerGroup(field), this.objOwner, this.ownerPlayerIcon, this.ownerPlate);
    this.showSide(() => homeManager.getEnemyGroup(field), this.objEnemy, this.enemyPlayerIcon, this.enemyPlate);
    scope.bind(this.labOwnerWorkerCount, 'string', () => String(homeManager.countOwners(field)));
    scope.bind(this.labEnemyWorkerCount, 'string', () => String(homeManager.countEnemies(field)));
    scope.bind(this.objOwnerArrow, 'active', () => field.speed < 0);
    scope.bind(this.objEnemyArrow, 'active', () => field.speed > 0);
    scope.bind(this.ownerHelp, 'active', () => field.ownerCasualWorker > 0);
    scope.bind(this.enemyHelp, 'active', () => field.enemyCasualWorker > 0);
    scope.bind(this.objBuff, 'active', () => homeManager.enemyIsHaveBuff(field) > 0);

    const isPulled = () => field.finishAt !== 0;
    scope.bind(this.rope, 'active', isPulled);
    scope.bind(this.objTime, 'active', isPulled);
    scope.bind(this.labCount.node, 'active', () => !isPulled());
    countdown(game, scope, this.labNeedTime, () => field.finishAt);
    scope.follow(
      () => ropePosition(field, field.speed ? timerManager.timestamps.slow : 0),
      (position) => {
        this.itemIcon.node.x = (position / ROPE - 0.5) * ROPE_WIDTH;
      },
    );
  }

  private showSide(group: () => GDHomeWorkerGroup | null, side: Node, face: UIPlayerIcon, plate: Sprite) {
    const { game, scope } = this;
    scope.bind(side, 'active', () => group() !== null);
    scope.bind(plate, 'image', () => (group()?.playerId === game.rootModel.player?.id ? MINE : THEIRS));
    // His profile may arrive after his workers.
    scope.follow(
      () => game.tesselManager.getEntity(group()?.userInfo)?.avatar,
      (avatar) => avatar !== undefined && face.setIcon(game, avatar),
    );
  }

  /** It has just turned up. */
  arrive() {
    this.objPanel.setScale(0.4);
    tween(this.objPanel).to(0.35, { scale: 1 }, 'backOut').start();
  }

  onBtnItemClick() {
    const { guiManager } = this.game;
    if (!this.data) return;
    // Two fingers can tap two fields at once, and the player chooses workers for one at a time.
    guiManager.closePanels('UIHomeResourceSecondNew');
    guiManager.pushPanelFrom(this, UIHomeResourceSecondNew, this.data);
  }
}
