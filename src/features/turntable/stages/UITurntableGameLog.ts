import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDTurntableBossRecord, RespListRecord } from '../../../generated/records';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { EMUITurntableGameLogItemType } from '../EMUITurntableGameLogItemType';

/** The fights of the player's team, their awards and their replays. */
export class UITurntableGameLog extends Panel.with({
  UIListView: UIListView<GDTurntableBossRecord>,
  objNullPanel: Node,
  labNull: Label,
  obj_ShowGetAllReward: Node,
  obj_NoShowGetAllReward: Node,
}) {
  override closesOutside = true;
  // What claims everything also claims what a row shows.
  override isAboutOne = true;
  private list: GDTurntableBossRecord[] = [];

  override onShow(game: GameApplication, records: RespListRecord | null) {
    const { staticConfig, turntableGameManager: manager } = game;
    // What this client doesn't know can't be shown, but claimed all the same.
    const isKnown = ({ progress }: GDTurntableBossRecord) => staticConfig.getTreasureHunterLevelConfigById(progress);
    this.list = manager.getLogList(records);
    this.UIListView.setData(game, this.list.filter(isKnown));
    this.objNullPanel.active = this.list.length === 0;
    const { UITurntableGameLog_none, UITurntableGameLog_noTeam } = UIText;
    this.labNull.string = manager.isHaveTeam() ? UITurntableGameLog_none : UITurntableGameLog_noTeam;
    const hasAwards = () => this.getClaimable().length > 0;
    this.scope.bind(this.obj_ShowGetAllReward, 'active', hasAwards);
    this.scope.bind(this.obj_NoShowGetAllReward, 'active', () => !hasAwards());
  }

  private getClaimable() {
    const { turntableGameManager: manager } = this.game;
    const { ShowBtnGetReward } = EMUITurntableGameLogItemType;
    if (!manager.isStageOpen()) return [];
    return this.list.filter(
      ({ awards, id }) => manager.showBtnGetRewardOrBtnLuXiangInLogItem(awards.size, id) === ShowBtnGetReward,
    );
  }

  async onBtnGetAllRewardClick() {
    const keys = new Map(this.getClaimable().map(({ id }) => [id, false]));
    if (keys.size === 0) return;
    const { showRewardManager, turntableGameManager: manager } = this.game;
    const { awards } = await manager.getInfo().requestBossAwardMulti(keys);
    showRewardManager.showUIShowGetItems(awards);
  }
}
