import { Debuger } from '../../app/Debuger';
import { TimeUtil } from '../../app/TimeUtil';
import { Button, Label, type Node } from '../../engine';
import { PlatformQuesselByte } from '../../platform/PlatformQuesselByte';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import type { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';

/** Seconds; a shorter recording can't be shared. */
const SHORTEST = 3;
const IDLE = -1;

/** The running screen's recorder: the host keeps the first callback that it gets for the whole run. */
let current: ScreenRecorder | undefined;

/** The button that records the player's best moments. Only ByteDance hosts have it. */
export class ScreenRecorder {
  /** Server time at which the recording began. */
  private recordTime = IDLE;
  private readonly time: Label;

  constructor(
    private readonly screen: Panel,
    private readonly button: Node,
  ) {
    this.time = button.find('time')!.getComponent(Label)!;
    const { platform } = screen.game;
    button.active = platform instanceof PlatformQuesselByte;
    if (!(platform instanceof PlatformQuesselByte)) return;
    current = this;
    this.closeRecordTime();
    UITools.AddButtonEvent(button.getComponent(Button)!, this.onBtnByteRecordClick, this, true, screen.game);
    platform.initRecord((videoPath) => current?.onStop(videoPath));
  }

  private get host() {
    return this.screen.game.platform as PlatformQuesselByte;
  }

  private get now() {
    return this.screen.game.timerManager.timestamps.second;
  }

  onBtnByteRecordClick() {
    if (this.recordTime !== IDLE) {
      this.host.endRecord();
      return;
    }
    this.host.startRecord();
    this.recordTime = this.now;
    this.showRecording(true);
    this.recordTimeUpdate();
    this.screen.schedule(this.recordTimeUpdate, 1);
  }

  private readonly recordTimeUpdate = () => {
    this.time.string = TimeUtil.formatTime((this.now - this.recordTime) / 1000).slice(-5);
  };

  private onStop(videoPath: string) {
    const { guiManager, guiTipsManager, multilingualManager } = this.screen.game;
    const seconds = (this.now - this.recordTime) / 1000;
    this.closeRecordTime();
    if (seconds <= SHORTEST) {
      guiTipsManager.showTips('UIMain_recordTooShort');
      return;
    }
    guiManager.pushPanel(UIConfirm, {
      strContent: multilingualManager.UIMain_recordShare,
      showTwoBtns: true,
      showBtnClsoed: true,
      confirmCallback: () => this.share(videoPath),
    });
  }

  private async share(videoPath: string) {
    try {
      const title = this.screen.game.multilingualManager.UIMain_recordTitle;
      const answer = await QSDK.share({ title, channel: 'video', extra: { videoPath, withVideoId: true } });
      Debuger.LogContent('shared:', answer);
    } catch (error) {
      console.warn('The recording was not shared:', error);
    }
  }

  private closeRecordTime() {
    this.recordTime = IDLE;
    this.screen.unschedule(this.recordTimeUpdate);
    this.showRecording(false);
  }

  private showRecording(isRunning: boolean) {
    this.time.node.active = isRunning;
    this.button.find('icon_btn_record')!.active = isRunning;
    this.button.find('icon_btn_record1')!.active = !isRunning;
  }
}
