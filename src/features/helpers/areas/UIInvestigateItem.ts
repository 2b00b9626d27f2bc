import type { Row } from '../../../app/data';
import { TimeUtil } from '../../../app/TimeUtil';
import { Label, Node, ProgressBar, Sprite } from '../../../engine';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { Expedition, EMInvestigateState as State } from '../helperStates';
import { progressText } from './progressText';

/** An area: how much of it is known, and whether somebody explores it. */
export class UIInvestigateItem extends UIListItem.with({
  img_icon: Sprite,
  lab_name: Label,
  slider: ProgressBar,
  lab_progress: Label,

  // One of these
  objExplore: Node,
  objIng: Node,
  lab_time: Label,
  objEvent: Node,
}) {
  declare data: Row<'AideExplore'>;

  private get area() {
    return this.game.helperManager.getGDAideArea(this.data.id);
  }

  override dataChanged() {
    const { data: row, game, scope } = this;
    const state = () => game.helperManager.getInvestigateState(row.id);
    const percent = () => this.area?.percent ?? 0;
    this.img_icon.image = row.icon;
    this.lab_name.string = row.name;
    scope.bind(this.slider, 'progress', () => percent() / 100);
    scope.bind(this.lab_progress, 'string', () => progressText(percent()));
    scope.bind(this.objExplore, 'active', () => state() === State.weiDianCha);
    scope.bind(this.objIng, 'active', () => state() === State.diaoChaZhong);
    scope.bind(this.objEvent, 'active', () => state() === State.chuLiShiJian);
    scope.bind(this.lab_time, 'string', () =>
      state() === State.diaoChaZhong
        ? TimeUtil.formatTime(game.timerManager.secondsLeft(this.area!.exploreFinishTime))
        : '',
    );
  }

  onBtnClick() {
    const { area, data: row } = this;
    const { guiManager, helperManager } = this.game;
    const data = { aideExploreConfig: row };
    if (area?.eventStatus === Expedition.HasFound)
      guiManager.pushPanelFrom(this, 'UIInvestigateEvent', { ...data, eventId: area.eventId });
    else if (helperManager.hasExpedition(row.id)) guiManager.pushPanelFrom(this, 'UIInvestigateIng', data);
    else guiManager.pushPanelFrom(this, 'UIInvestigateDetails', data);
  }
}
