import { levelText } from '../../../app/amounts';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../../ui/NodeUtil';
import type { PetSkillData } from '../PetRules';
import { showPetPicture } from '../showPet';

/**
 * A place for a skill: what the pet has learnt there, or the lock with the level that opens it. A tap explains it.
 * A place where this kind of pet never learns anything is empty.
 */
export class UIPetSkillItem extends UIItemTemplate.with({
  skillIcon: Sprite,
  labLv: Label,
  nodeLv: Node,
  nodeLock: Node,
}) {
  declare data: PetSkillData;

  override dataChanged() {
    const { unlockLv } = this.data;
    const { steps, reached } = this;
    const isLocked = steps.length > 0 && reached === 0;
    showPetPicture(this.game, this.skillIcon, steps[Math.max(0, reached - 1)]?.icon);
    this.skillIcon.node.opacity = isLocked ? 110 : 255;
    this.nodeLock.active = isLocked;
    this.nodeLv.active = steps.length > 0;
    this.labLv.string = isLocked ? levelText(unlockLv ?? 0) : `${reached}`;
  }

  private get group() {
    return this.game.staticConfig.getPetSkillGroupConfigById(this.data.groupId ?? 0);
  }

  /** The skill at each of its steps. */
  private get steps() {
    const { getPetSkillConfigById } = this.game.staticConfig;
    return (this.group?.skillGroup ?? []).map((id) => getPetSkillConfigById(id)!);
  }

  /** How far the pet has come, from 1 on; 0: it hasn't learnt it yet. */
  private get reached() {
    const { game, group, data } = this;
    if (!group) return 0;
    const skillId = game.petManager.getPetSkillByLevel(data.lv, group.skillGroup, group.skillLevel);
    return group.skillGroup.indexOf(skillId) + 1;
  }

  onBtnClick() {
    const { game, steps, reached, data } = this;
    const skill = steps[Math.max(0, reached - 1)];
    if (!skill) return;
    const desc = game.petManager.getPetSkillDesc(skill);
    const lock = reached ? '' : `\n${StringUtil.stringFormat(UIText.UIPetSkillItem_lock, data.unlockLv)}`;
    game.showItemTipsManager.showItemTips2(skill.hint, desc + lock, getWorldPositionTop(this.node));
  }
}
