import { Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { UIListView } from '../../../../ui/lists/UIListView';
import { Panel } from '../../../../ui/Panel';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';

/** What has happened to the guild in this battle, the newest first. */
export class UIGuildBattleNews extends Panel.with({ list: UIListView, empty: Node }) {
  override closesOutside = true;

  /** `newsId` names the alarm that the player came for. */
  override onShow(game: GameApplication, { newsId = '' }: { newsId?: string } = {}) {
    const { gbMapManager, tesselManager } = game;
    const { scope } = this;
    scope.listen(gbMapManager, GuildBattleMapEvent.endBattle, () => this.onBtnClosedClick());
    const alarms = () => tesselManager.getEntities(gbMapManager.getGuild(gbMapManager.selfGuildId)?.alarms.values());
    let shown = newsId;
    scope.follow(
      () => alarms().map(({ id }) => id),
      () => {
        const news = alarms().sort((a, b) => b.createAt - a.createAt);
        this.list.setDataInPlace(
          game,
          news.map((conf) => ({ conf, isView: conf.id === shown, func: () => this.onBtnClosedClick() })),
          ({ conf }) => conf.id,
        );
        this.empty.active = news.length === 0;
        shown = '';
      },
    );
    scope.follow(
      () => gbMapManager.getAlarmRed(),
      (isRed) => {
        if (isRed) gbMapManager.clearAlarmLogRedPoint();
      },
    );
  }
}
