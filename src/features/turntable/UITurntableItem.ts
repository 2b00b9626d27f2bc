import { getGDTurntableTileDesc, getGDTurntableTileName } from '../../app/configTexts';
import { Label, Sprite, tween } from '../../engine';
import { EMTurntableTileType, type GDTurntableTile } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../ui/NodeUtil';

const { Item, Boss } = EMTurntableTileType;

/** Seconds in which a tile turns over. */
const TURN = 0.24;

/** A tile of the board. */
export class UITurntableItem extends UIItemTemplate.with({ bg: Sprite, icon: Sprite, img_num: Label }) {
  declare data: GDTurntableTile;
  private shown = '';

  /** Everything of a tile that can be seen. */
  static lookOf({ bg, icon, type, multiple, itemRewards }: GDTurntableTile) {
    const count = type === Item || type === Boss ? itemRewards.get(0)?.count : undefined;
    return { bg, icon, number: count === undefined ? '' : String(count * multiple) };
  }

  /** Turns over when there is something else on it now. */
  override async dataChanged() {
    const look = Object.values(UITurntableItem.lookOf(this.data)).join();
    if (look === this.shown) return;
    const isFirst = this.shown === '';
    this.shown = look;
    if (!isFirst)
      await tween(this.node)
        .to(TURN / 2, { scaleX: 0 }, 'quadIn')
        .start();
    if (!this.isValid) return;
    this.updataData();
    if (!isFirst)
      await tween(this.node)
        .to(TURN / 2, { scaleX: 1 }, 'backOut')
        .start();
  }

  /** Shows what lies there. */
  private updataData() {
    const { atlasManager } = this.game;
    const { bg, icon, number } = UITurntableItem.lookOf(this.data);
    atlasManager.AttachImage(this.bg, bg);
    atlasManager.AttachImage(this.icon, icon);
    this.img_num.string = number;
  }

  /** Somebody lands on it. */
  press() {
    return tween(this.node).to(0.08, { scale: 0.88 }, 'quadOut').to(0.26, { scale: 1 }, 'backOut').start();
  }

  onBtnLianClick() {
    const { game, data } = this;
    const name = getGDTurntableTileName(game, data);
    game.showItemTipsManager.showItemTips2(name, getGDTurntableTileDesc(game, data), getWorldPositionTop(this.node));
  }
}
