import { Button, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../../ui/UITools';

/** A tap on a row tells what it means. */
export function explainRow(
  game: GameApplication,
  row: Node,
  explain: () => { name: string; desc: string } | undefined,
) {
  const tell = () => {
    const words = explain();
    const { x, y, width, height } = row.worldBox();
    const top = { x: x + width / 2, y: y + height };
    if (words) game.showItemTipsManager.showItemTips2(words.name, words.desc, top);
  };
  UITools.AddButtonEvent(row.getComponent(Button) ?? row.addComponent(Button), tell, row, true);
}

/** A tap on the row of an attribute tells what it does. */
export function explainAttribute(game: GameApplication, row: Node, getId: () => number) {
  explainRow(game, row, () => game.staticConfig.getAttributeConfigById(getId()));
}
