import { Button, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../../ui/UITools';

interface Explained {
  game: GameApplication;
  explain(): { name: string; desc: string } | undefined;
}

const rows = new WeakMap<Node, Explained>();

function tell(this: Node) {
  const { explain, game } = rows.get(this)!;
  const words = explain();
  const { x, y, width, height } = this.worldBox();
  const top = { x: x + width / 2, y: y + height };
  if (words) game.showItemTipsManager.showItemTips2(words.name, words.desc, top);
}

/** A tap on a row tells what it means. Rows may be explained again with every new data. */
export function explainRow(game: GameApplication, row: Node, explain: Explained['explain']) {
  rows.set(row, { game, explain });
  UITools.AddButtonEvent(row.getComponent(Button) ?? row.addComponent(Button), tell, row, true);
}

/** A tap on the row of an attribute tells what it does. */
export function explainAttribute(game: GameApplication, row: Node, getId: () => number) {
  explainRow(game, row, () => game.staticConfig.getAttributeConfigById(getId()));
}
