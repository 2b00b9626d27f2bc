import type { AttributeItemData } from '../../../../app/AttributeItemData';
import { Label, Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';

/** What all crystals on the player's wings do together. */
export class UIWingCrystalAllPros extends Panel.with({
  attributes: UIItemsEx,
  labSkills: Label,
  objLine: Node,
  objNone: Node,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const all = game.wingCrystalManager.getAllAttributeList();
    const given = all.filter((one): one is AttributeItemData => one !== null);
    const skills = given.filter(({ crystalBigDesc }) => crystalBigDesc);
    this.attributes.setData(
      game,
      given.filter(({ crystalBigDesc }) => !crystalBigDesc),
    );
    this.labSkills.string = skills.map(({ crystalBigDesc }) => crystalBigDesc).join('\n\n');
    this.objLine.active = all.includes(null);
    this.objNone.active = all.length === 0;
  }
}
