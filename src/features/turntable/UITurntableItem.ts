import { getGDTurntableTileDesc, getGDTurntableTileName } from '../../app/configTexts';
import { Label, Sprite, tween } from '../../engine';
import { EMTurntableTileType, type GDTurntableTile } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../ui/NodeUtil';

const { Item, Boss } = EMTurntableTileType;

/** Seconds in which a tile turns over. */
const TURN = 0.24;
/** When all of them do, each waits so many seconds longer than the one before. */
const RIPPLE = 0.025;

/** A tile of the board. */
export class UITurntableItem extends UIItemTemplate.with({ bg: Sprite, icon: Sprite, img_num: Label }) {
  declare data: GDTurntableTile;
  /** The look that it has, or is about to have. */
  private look: ReturnType<typeof UITurntableItem.lookOf> | null = null;

  /** Everything of a tile that can be seen. */
  static lookOf({ bg, icon, type, multiple, itemRewards }: GDTurntableTile) {
    const count = type === Item || type === Boss ? itemRewards.get(0)?.count : undefined;
    return { bg, icon, number: count === undefined ? '' : String(count * multiple) };
  }

  /** Turns over when there is something else on it now. */
  override dataChanged() {
    const { look: before } = this;
    const look = UITurntableItem.lookOf(this.data);
    this.look = look;
    if (!before) this.updataData();
    else if (look.bg !== before.bg || look.icon !== before.icon) this.turnOver(RIPPLE * this.data.position);
    else if (look.number !== before.number) this.turnOver(0);
  }

  private turnOver(wait: number) {
    tween(this.node)
      .delay(wait)
      .to(TURN / 2, { scaleX: 0 }, 'quadIn')
      .call(() => {
        this.game.soundManager.palySound('turntable_flip');
        this.updataData();
      })
      .to(TURN / 2, { scaleX: 1 }, 'backOut')
      .start();
  }

  private updataData() {
    const { atlasManager } = this.game;
    const { bg, icon, number } = this.look!;
    atlasManager.AttachImage(this.bg, bg);
    atlasManager.AttachImage(this.icon, icon);
    this.img_num.string = number;
  }

  /** Somebody lands on it. */
  press() {
    tween(this.node).to(0.08, { scaleY: 0.86 }, 'quadOut').to(0.26, { scaleY: 1 }, 'backOut').start();
  }

  onBtnLianClick() {
    const { game, data } = this;
    const name = getGDTurntableTileName(game, data);
    game.showItemTipsManager.showItemTips2(name, getGDTurntableTileDesc(game, data), getWorldPositionTop(this.node));
  }
}
