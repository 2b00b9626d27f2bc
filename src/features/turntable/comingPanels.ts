import type { GameApplication } from '../../game/GameApplication';
import type { GDTurntableTeam, RespListApprove, RespListTeamMatch } from '../../generated/records';
import type { Panel } from '../../ui/Panel';

interface Shows<D> extends Panel {
  onShow(game: GameApplication, data: D): void;
}

declare module '../../generated/panels' {
  /** Panels of the hunt that are still to come: each one's line goes when it is there. */
  interface PanelViews {
    UITurntableGameMenu: Panel;
    UITurntableGameMyTeam: Panel;
    UITurntableGameMyTeamAppList: Shows<RespListApprove>;
    UITurntableGameTeamList: Shows<RespListTeamMatch>;
    UITurntableGameTeamSearch: Shows<GDTurntableTeam>;
    UITurntableGameTeamSet: Panel;
  }
}
