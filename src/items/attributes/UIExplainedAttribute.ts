import { explainAttribute } from './explainAttribute';
import { UIAttributeItem } from './UIAttributeItem';

/** An attribute that tells what it does when it is tapped. */
export class UIExplainedAttribute extends UIAttributeItem {
  override addListener() {
    explainAttribute(this.game, this.node, () => this.data.attributeId);
  }
}
