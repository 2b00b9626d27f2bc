import { Button, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../../ui/UITools';

/** A tap on the row of an attribute tells what it does. */
export function explainAttribute(game: GameApplication, row: Node, getId: () => number) {
  const tell = () => {
    const attribute = game.staticConfig.getAttributeConfigById(getId());
    const { x, y, width, height } = row.worldBox();
    const top = { x: x + width / 2, y: y + height };
    if (attribute) game.showItemTipsManager.showItemTips2(attribute.name, attribute.desc, top);
  };
  UITools.AddButtonEvent(row.getComponent(Button) ?? row.addComponent(Button), tell, row, true);
}
