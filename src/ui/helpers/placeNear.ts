import { Component, type Node, stage } from '../../engine';

/** Units between a popup and what it belongs to, and between it and the screen's edge. */
const GAP = 12;

/** Puts a popup above what was tapped, or below it where there is no room, and wholly onto the screen. It stays there. */
export function placeNear(popup: Node, target: Node) {
  const place = popup.getComponent(PlaceNear) ?? popup.addComponent(PlaceNear);
  place.target = target;
  place.place();
}

/** What was tapped moves when a window or a folding phone takes another size. */
class PlaceNear extends Component {
  target!: Node;

  override onEnable() {
    stage.on('resize', this.place, this);
  }

  override onDisable() {
    stage.offCtx(this);
  }

  place() {
    const { node: popup, target } = this;
    if (!target.isValid) return;
    const { safeArea, visibleSize } = stage;
    const around = target.worldBox();
    const { x, y, width, height } = popup.worldBox();
    const highest = visibleSize.height - safeArea.top - GAP - height;
    const above = around.y + around.height + GAP;
    const bottom = above <= highest ? above : Math.max(safeArea.bottom + GAP, around.y - GAP - height);
    const middle = around.x + around.width / 2 - width / 2;
    const left = Math.min(Math.max(middle, GAP), visibleSize.width - GAP - width);
    const anchor = popup.toWorld();
    const { x: toX, y: toY } = popup.parent!.toLocal(anchor.x + left - x, anchor.y + bottom - y);
    popup.setPosition(toX, toY);
  }
}
