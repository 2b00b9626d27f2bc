import { ClientUtil } from '../../app/ClientUtil';
import { Label, Node } from '../../engine';
import { optional, View } from '../../ui/View';

/** An attribute of a piece of equipment. */
export class UIMainProItem extends View.with({
  labName: Label,
  labValue: Label,
  /** Whether the piece is better or worse in it than another one; whoever compares them shows these. */
  up: optional(Node),
  down: optional(Node),
}) {
  /** Row of Attribute. */
  proId = 0;

  setData(attributeId: number, value: number) {
    const { game } = ClientUtil;
    this.proId = attributeId;
    const row = game.staticConfig.getAttributeConfigById(attributeId);
    this.labName.string = row?.name ?? '';
    this.labValue.string = ClientUtil.formatPropertyValueById(attributeId, value);
  }
}
