import { StringUtil } from '../../../app/StringUtil';
import { REMOTE_SERVER_ROOT } from '../../../app/settings';
import { UIText } from '../../../app/UIText';
import { EMGuildPost } from '../../../generated/records';
import type { Panel } from '../../../ui/Panel';

/** The card's picture in the conversation. */
const SHARE_PICTURE = 'share/guild.png';

/** The way into the members' group outside of the game: its leader publishes the code, the others get it. */
export function openGroupChat(panel: Panel) {
  const { guildManager, guiManager, guiTipsManager, platform, playerManager, rootModel, staticConfig } = panel.game;
  const { guildQRUploadingLevelRequest } = staticConfig.SettingConfig;
  if (playerManager.level < guildQRUploadingLevelRequest) {
    guiManager.showConfirm({
      strContent: StringUtil.stringFormat(UIText.UIGuildWXGroup_level, guildQRUploadingLevelRequest),
    });
  } else if (guildManager.getMyPost() === EMGuildPost.Leader) guiManager.pushPanelFrom(panel, 'UIGuildWXGroup');
  else if (!guildManager.hasGroupCode()) guiTipsManager.showTips('UIGuildWXGroup_none');
  else {
    const path = ['guild', guildManager.getMyGuildInfo()!.id, rootModel.player!.uid].join('|');
    platform.jumpCustomerService(
      'joinguild',
      true,
      UIText.UIGuildWXGroup_card,
      path,
      REMOTE_SERVER_ROOT + SHARE_PICTURE,
    );
  }
}
