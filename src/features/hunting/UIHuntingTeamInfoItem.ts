import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GDHunterGroupMember } from '../../generated/records';
import { placeParts, showPlace } from '../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';

/** One of the group. */
export class UIHuntingTeamInfoItem extends UIItemTemplate.with({
  ...placeParts,
  UIPlayerIcon,
  labPlayerName: Label,
  labHuntLevel: Label,
  /** Cards that he has turned over. */
  labKa: Label,
  labScore: Label,
  labMap: Label,
  /** Targets that he has reached as the first, the second, the third. */
  lab1: Label,
  lab2: Label,
  lab3: Label,
}) {
  declare data: { index: number; data: GDHunterGroupMember };

  override dataChanged() {
    const { game, scope } = this;
    const { huntingManager } = game;
    const { index, data: member } = this.data;
    showPlace(this, index);
    this.UIPlayerIcon.isCache = true;
    showPlayer(this, () => member.userInfo, { icon: this.UIPlayerIcon, name: this.labPlayerName });
    scope.bind(this.labHuntLevel, 'string', () => String(member.level));
    scope.bind(this.labKa, 'string', () => String(member.openCardCount));
    scope.bind(this.labMap, 'string', () =>
      StringUtil.stringFormat(UIText.UIHuntingTeamInfo_text_itemdesc, member.stage, member.scoreSpeed),
    );
    scope.bind(
      this.labScore,
      'string',
      () => `${UIText.UIHuntingTeamInfo_text_teamscore}${UIText.colon}${huntingManager.scoreOf(member)}`,
    );
    scope.bind(this.lab1, 'string', () => String(member.targetTop1));
    scope.bind(this.lab2, 'string', () => String(member.targetTop2));
    scope.bind(this.lab3, 'string', () => String(member.targetTop3));
  }
}
