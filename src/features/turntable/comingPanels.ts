import type { GameApplication } from '../../game/GameApplication';
import type {
  GDTurntableTeam,
  RespGetRank,
  RespListApprove,
  RespListRecord,
  RespListTeamMatch,
} from '../../generated/records';
import type { Panel } from '../../ui/Panel';

interface Shows<D> extends Panel {
  onShow(game: GameApplication, data: D): void;
}

declare module '../../generated/panels' {
  /** Panels of the hunt that are still to come: each one's line goes when it is there. */
  interface PanelViews {
    UITurntableGame: Panel;
    UITurntableGameLog: Shows<RespListRecord | null>;
    UITurntableGameLookCustoms: Panel;
    UITurntableGameMenu: Panel;
    UITurntableGameMyTeam: Panel;
    UITurntableGameMyTeamAppList: Shows<RespListApprove>;
    UITurntableGameRank: Shows<RespGetRank>;
    UITurntableGameTeamList: Shows<RespListTeamMatch>;
    UITurntableGameTeamSearch: Shows<GDTurntableTeam>;
    UITurntableGameTeamSet: Panel;
  }
}
