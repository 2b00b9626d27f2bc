import { UIText } from '../../../app/UIText';
import { Button, Label, Sprite } from '../../../engine';
import { explainRow } from '../../../items/attributes/explainAttribute';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { PetQualification } from '../PetRules';
import { QualificationsComposeTab } from '../QualificationsComposeTab';
import { showPetPicture } from '../showPet';

const NAMES = {
  [QualificationsComposeTab.speed]: 'UIPetAttributeItem_ts_sd',
  [QualificationsComposeTab.hp]: 'UIPetAttributeItem_ts_sm',
  [QualificationsComposeTab.attack]: 'UIPetAttributeItem_ts_gj',
  [QualificationsComposeTab.defense]: 'UIPetAttributeItem_ts_fy',
  [QualificationsComposeTab.ingore]: 'UIPetQualifications_all',
} as const;

/** One aptitude of a pet. */
export class UIPetQualificationsItem extends UIItemTemplate.with({ icon: Sprite, count: Label, labName: Label }) {
  declare data: PetQualification;

  /** Where nothing lies behind them, a tap says what they are. */
  override addListener() {
    if (this.node.getComponentInParents(Button)) return;
    explainRow(this.game, this.node, () => {
      const resists = this.data.type === QualificationsComposeTab.ingore;
      const { UIPetQualifications_growth, UIPetQualifications_resists } = UIText;
      return { name: this.labName.string, desc: resists ? UIPetQualifications_resists : UIPetQualifications_growth };
    });
  }

  override dataChanged() {
    const { type, count } = this.data;
    showPetPicture(this.game, this.icon, this.game.petManager.getPetQualificationsIcon(type));
    this.labName.string = UIText[NAMES[type]];
    this.count.string = type === QualificationsComposeTab.ingore ? `${count}%` : `${count}`;
  }
}
