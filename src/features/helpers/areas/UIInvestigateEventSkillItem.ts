import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, RichText } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

export class UIInvestigateEventSkillItemData {
  constructor(
    /** The option's place, from 0. */
    readonly id: number,
    readonly eventId: number,
    readonly areaId: number,
    readonly optionsDescs: readonly string[],
    readonly callback: (id: number) => void,
  ) {}
}

/** Something that the helpers can do about it. It is grey as long as they lack the skill, or the friends, for it. */
export class UIInvestigateEventSkillItem extends UIItemTemplate.with({
  btn_bg: Button,
  lab_skillName: RichText,
  btn_bgGrey: Button,
  lab_skillNameGrey: Label,
}) {
  declare data: UIInvestigateEventSkillItemData;
  /** What the player reads who wants it all the same. */
  greyTips = '';

  override dataChanged() {
    const { data, game, scope } = this;
    const { id, eventId, optionsDescs } = data;
    const event = game.staticConfig.getAideEventConfigById(eventId);
    const skill = game.staticConfig.getAideSkillConfigById(event?.optionSkill[id] ?? 0);
    const friends = event?.optionHelp[id] ?? 0;
    if (skill) this.greyTips = StringUtil.stringFormat(UIText.UIInvestigateEvent_needSkill, skill.name);
    else if (friends) this.greyTips = StringUtil.stringFormat(UIText.UIInvestigateEvent_needFriends, friends);

    const isOpen = () => (!skill || this.hasSkill(skill.id)) && this.helpCnt >= friends;
    scope.bind(this.btn_bg.node, 'active', isOpen);
    scope.bind(this.btn_bgGrey.node, 'active', () => !isOpen());
    const condition = () => {
      if (skill) return StringUtil.stringFormat(UIText.UIInvestigateEvent_skill, skill.name);
      const came = Math.min(this.helpCnt, friends);
      return friends ? StringUtil.stringFormat(UIText.UIInvestigateEvent_friends, came, friends) : '';
    };
    scope.bind(this.lab_skillName, 'string', () => `${optionsDescs[id]}<color=#ffe28a>${condition()}</color>`);
    scope.bind(this.lab_skillNameGrey, 'string', () => optionsDescs[id] + condition());
  }

  /** Friends who have helped. */
  private get helpCnt() {
    return this.game.helperManager.getGDAideArea(this.data.areaId)?.helpCnt ?? 0;
  }

  private hasSkill(id: number) {
    return this.game.helperManager.getGDAcctAideWorker(this.data.areaId).some(({ skill }) => skill.has(id));
  }

  onBtnClick() {
    return this.data.callback(this.data.id);
  }

  onBtnGreyClick() {
    this.game.guiManager.showTips(this.greyTips);
  }
}
