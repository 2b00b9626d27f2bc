import type { GameApplication } from '../../game/GameApplication';
import type { Landscape } from './chapters/places';
import { EMBattleType } from './EMBattleType';
import { ScriptPlayback } from './ScriptPlayback';
import type { UIBattleNewPanelShowData } from './UIBattleNewPanelShowData';

export interface UIBattleNewPanelData {
  data: UIBattleNewPanelShowData;
  /** Dealt to the guild's boss. */
  damage?: number;
  /** Where they fight; else it is the arena. */
  landscape?: Landscape;
  /** Runs when the panel has closed. */
  closedFunc?: () => void;
}

/** Seconds after which the team game's replays can be skipped. */
const TURNTABLE_JUMP = 2;

/** The playback of nearly every battle. */
export class UIBattleNewPanel extends ScriptPlayback {
  uiBattleNewPanelData!: UIBattleNewPanelData;

  get showData() {
    return this.uiBattleNewPanelData.data;
  }

  protected get playback() {
    return this.showData;
  }

  override onShow(game: GameApplication, showData: UIBattleNewPanelData) {
    this.uiBattleNewPanelData = showData;
    this.landscape.node.active = showData.landscape !== undefined;
    if (showData.landscape) this.landscape.show(game, showData.landscape);
    this.allDamage = showData.damage ?? 0;
    const { isLookPlayback, type } = this.showData;
    this.btn_jump.node.active = this.img_playback.active = isLookPlayback;
    if (type === EMBattleType.Turntable) {
      this.scheduleOnce(() => {
        this.btn_jump.node.active = true;
      }, TURNTABLE_JUMP);
    }
    this.begin(2);
  }

  protected onClosed() {
    this.uiBattleNewPanelData.closedFunc?.();
  }

  battleOver() {
    const { awards, isLookPlayback } = this.showData;
    if (!awards || isLookPlayback) this.onBtnClosedClick();
    else this.openResult(awards, this.showData.type === EMBattleType.GuildBoos);
  }
}
