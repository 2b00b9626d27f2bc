import { Button, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';

/** A tap on the row of an attribute tells what it does. */
export function explainAttribute(game: GameApplication, row: Node, getId: () => number) {
  const tell = () => {
    const attribute = game.staticConfig.getAttributeConfigById(getId());
    if (attribute) game.showItemTipsManager.showItemTips2(attribute.name, attribute.desc, getWorldPositionTop(row));
  };
  UITools.AddButtonEvent(row.getComponent(Button) ?? row.addComponent(Button), tell, row, true);
}
