import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { ask } from '../../../ui/helpers/ask';
import { send } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Expedition } from '../helperStates';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { isSure } from '../roster/isSure';
import type { UIHelperFigureItemData } from '../roster/UIHelperFigureItem';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';
import { type AreaData, AreaPanel } from './AreaPanel';
import { progressText } from './progressText';

/** Shows helpers who explore an area and how long it takes them, and goes on to what they have come upon. */
export class UIInvestigateIng extends AreaPanel.with({ UIHelperFigureItem: UIItemsEx, slider: ProgressBar }) {
  /** The player may call them back: until he has decided, nobody asks what they have found. */
  private isCliskConfirmNew = false;
  /** If they can't tell, he reads it once. They are asked again and again. */
  private isTold = false;

  override onShow(game: GameApplication, data: AreaData) {
    super.onShow(game, data);
    const { scope, row } = this;
    const { timerManager } = game;
    const left = () => (this.area ? Math.max(0, timerManager.secondsLeft(this.area.exploreFinishTime)) : row.time);
    scope.bind(this.lab_progress, 'string', () => progressText(this.area?.percent ?? 0));
    scope.bind(this.lab_time, 'string', () => UIText['leftTime：'] + TimeUtil.formatTimeChinese(left()));
    scope.bind(this.slider, 'progress', () => 1 - Math.min(1, left() / row.time));
    this.showHelpers();
    if (!this.area) return;
    scope.watch(() => timerManager.timestamps.second, this.askForEvent.bind(this));
    scope.follow(
      () => this.area?.eventStatus === Expedition.HasFound,
      (hasFound) => hasFound && this.goOn(),
    );
    scope.follow(
      () => game.helperManager.hasExpedition(row.id),
      (isThere) => isThere || this.onBtnClosedClick(),
    );
  }

  private showHelpers() {
    const helpers = this.game.helperManager.getGDAcctAideWorker(this.row.id);
    const figures = helpers.map(
      (helper): UIHelperFigureItemData => ({
        gdAcctAideWorker: helper,
        playerSp: false,
        isShowBgData: true,
        callback: () => {
          const data = new UIHelperItemSecoundData(helper, EMUIHelperItemSecoundType.LookDetail);
          this.game.guiManager.pushPanelFrom(this, 'UIHelperItemSecound', data);
        },
      }),
    );
    this.UIHelperFigureItem.setData(this.game, figures);
  }

  /** They have come upon something. */
  private goOn() {
    const data = { eventId: this.area!.eventId, aideExploreConfig: this.row };
    this.game.guiManager.pushPanelFrom(this.openedFrom, 'UIInvestigateEvent', data);
    this.onBtnClosedClick();
  }

  /** Once their time is over. An answer may get lost on the way, so it does so each second. */
  private async askForEvent() {
    const { game, row } = this;
    const { area } = this;
    if (this.isCliskConfirmNew || area?.eventStatus !== Expedition.UnderWay) return;
    if (!game.timerManager.hasCome(area.exploreFinishTime + 1000)) return;
    const request = async () => game.helperManager.getInfo()?.requestExploreEventInit(row.id);
    const { isTold } = this;
    this.isTold = true;
    const answer = await (isTold ? ask(request) : send(request));
    if (answer && this.isValid) this.goOn();
  }

  async onBtnStopClick() {
    this.isCliskConfirmNew = true;
    await this.stop();
    this.isCliskConfirmNew = false;
  }

  private async stop() {
    const { game, row } = this;
    const content = UIText.Helper_zhongZhiDiaoChaMiaoShu;
    if (!(await isSure(game, { title: 'comfirml', content }))) return;
    const isDone = await send(async () => game.helperManager.getInfo()?.requestExploreStop(row.id));
    if (isDone && this.isValid) this.onBtnClosedClick();
  }
}
