import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GDHunterLog } from '../../generated/records';
import { UIListItem } from '../../ui/lists/UIListItem';

/** One entry of the group's log. */
export class UIHuntingLogItem extends UIListItem.with({ labTime: Label, labText: Label }) {
  declare data: GDHunterLog;

  override dataChanged() {
    const { data, game, scope } = this;
    const { huntingManager, playerManager, tesselManager, timerManager } = game;
    const member = huntingManager.getHuntMembers().find(({ playerId }) => playerId === data.playerId);
    const name = playerManager.getPlayerName(tesselManager.getEntity(member?.userInfo));
    this.labText.string = StringUtil.stringFormat(UIText.UIHuntingLog_line, name, data.stage);
    scope.bind(this.labTime, 'string', () =>
      ClientUtil.timeToText(Math.max(0, -timerManager.secondsLeft(data.createdAt))),
    );
  }
}
