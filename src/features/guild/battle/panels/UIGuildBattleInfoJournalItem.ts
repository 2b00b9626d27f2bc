import { levelText } from '../../../../app/amounts';
import { StringUtil } from '../../../../app/StringUtil';
import { TimeUtil } from '../../../../app/TimeUtil';
import { Label } from '../../../../engine';
import type { GDGuildBattleMemberLog } from '../../../../generated/records';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { UIPlayerIcon } from '../../../profile/UIPlayerIcon';
import { lookAtFighter } from '../lookAtFighter';
import { replayFight } from './replayFight';
import { NAME_WIDTH } from './UIGuildBattleInfoMemberItem';

/** A fight of a member, as the journal tells it. */
export class UIGuildBattleInfoJournalItem extends UIListItem.with({
  img: UIPlayerIcon,
  playerName: Label,
  lv: Label,
  journalDesc: Label,
  timeDesc: Label,
}) {
  declare data: GDGuildBattleMemberLog;

  override dataChanged() {
    const { data, game } = this;
    const { gbMapManager, tesselManager, timerManager } = game;
    const user = tesselManager.getEntity(gbMapManager.getGuildMemberData(...this.who)?.userInfo);
    this.img.setIcon(game, user?.avatar ?? '');
    this.playerName.string = StringUtil.subString(user?.name ?? '', NAME_WIDTH);
    this.lv.string = user ? levelText(user.level) : '';
    const place = gbMapManager.getMapResConf(data.slotId)?.name ?? '';
    this.journalDesc.string = StringUtil.stringFormat(gbMapManager.getMemberLogDesc(data.logType), place);
    this.scope.bind(this.timeDesc, 'string', () =>
      TimeUtil.getPassTimeDesc(game, timerManager.timestamps.second - data.createAt),
    );
  }

  /** His guild's id, and his own. */
  private get who() {
    const [guildId = '', playerId = ''] = this.data.logExt.split('_');
    return [guildId, playerId] as const;
  }

  lookOverClick() {
    return replayFight(this, this.who[1], this.data.reportId);
  }

  onBtnLookPlayer() {
    const [guildId, playerId] = this.who;
    return lookAtFighter(this, playerId, guildId);
  }
}
