import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { EMUITurntableGameMyTeamType } from './EMUITurntableGameMyTeamType';

const { ShowEndCD, ShowLengQueCD } = EMUITurntableGameMyTeamType;

/** Tells the leader how long his team still rests, and goes when it has. */
export class UITurntableGameLengQueCD extends Panel.with({ labContent: Label }) {
  override depth = IPanelDepth.PanelFour;

  override onShow({ guiManager, turntableGameManager }: GameApplication) {
    this.scope.follow(
      () => turntableGameManager.shoEMUITurntableGameMyTeamType(),
      ([type, seconds = 0]) => {
        if (type === ShowLengQueCD && seconds > 0) {
          const time = TimeUtil.formatTimeFenAndMiao(seconds);
          this.labContent.string = StringUtil.stringFormat(UIText.UITurntable_rests, StringDefine.NewLine, time);
        } else if (type !== ShowEndCD) guiManager.closePanel(this);
      },
    );
  }
}
