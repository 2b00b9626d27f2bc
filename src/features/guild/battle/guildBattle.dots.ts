import { remembered } from '../../../app/remembered';
import { SwitchKeys } from '../../../app/SwitchKeys';
import type { GameApplication } from '../../../game/GameApplication';
import { EMGuildPost } from '../../../generated/records';
import { dots, type Rule } from '../../../ui/redDots/dots';
import { EMGuildBattleShowBtnType as Type } from './EMGuildBattleShowBtnType';

/** The guild battle is there for the player. */
const isOpen = ({ gbManager, switchManager }: GameApplication) =>
  switchManager.get(SwitchKeys.GuildBattle) && gbManager.isOldGuildOrMember();

/** It is being fought. */
const isOn = (game: GameApplication) => {
  const { gbManager, gbMapManager } = game;
  return isOpen(game) && gbMapManager.isCurrentGround && !gbMapManager.gbGroundInfo!.isFinish && gbManager.battleIng();
};

const when =
  (isSo: Rule, rule: Rule): Rule =>
  (game) =>
    isSo(game) && rule(game);

export default dots({
  GuildBattle: {
    GuildBattleEnter: {
      GuildBattleSeasonAward: when(
        isOpen,
        ({ gbManager, switchManager }) =>
          gbManager.isCanGetJoinReward() ||
          (gbManager.isCanGetSeasonReward() && switchManager.get(SwitchKeys.GuildBattleSeasonAward)),
      ),
      GuildBattleJoinAward: when(isOpen, ({ gbManager }) => gbManager.isCanGetBattleReward()),
      /** Only the leader can sign up; the others see it while the server remembers so for them. */
      GuildBattleSignUp: when(
        isOpen,
        ({ gbManager, guildManager }) =>
          gbManager.showBtnType() === Type.BtnSignUp &&
          (guildManager.getMyPost() === EMGuildPost.Leader ||
            remembered(`Member${gbManager.getGuildBattleSelfData?.battleStartAt ?? 0}`, false).value),
      ),
      GuildBattleIng: isOn,
    },
    GuildBattleJournal: when(isOn, ({ gbMapManager }) => gbMapManager.getJournalRed()),
    GuildBattleAlarm: when(isOn, ({ gbMapManager }) => gbMapManager.getAlarmRed()),
    GuildBatlteApplyForTakeover: when(isOn, ({ gbMapManager }) => !!gbMapManager.getMyTakePointApplyMap()?.size),
    GuildBattleTransferGate: {
      GuildBattleUpgarde: when(isOpen, ({ gbMapManager }) => gbMapManager.getCanUpgardeArchIds().length > 0),
    },
  },
});
