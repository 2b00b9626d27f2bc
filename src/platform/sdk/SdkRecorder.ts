import type { NativeBridge } from './NativeBridge';

/** The app's code for a recording that failed. */
const FAILED = 1000;

interface RecorderOptions {
  /** In milliseconds. */
  duration?: number;
}

/** Lets the app record the player's voice, and hears what it understands. Only the newest recorder hears anything. */
export class SdkRecorder {
  isStoped = false;
  private stopped = () => {};
  private understood = (_text: string) => {};
  private failed = (_error: { errCode: number; errMsg: string }) => {};

  constructor(
    private readonly bridge: NativeBridge,
    private readonly opt: RecorderOptions = {},
  ) {
    bridge.nativeListen('start_recorder', ({ extra }) => this.onResult(extra));
    bridge.nativeListen('stop_recorder', () => this.stopped());
  }

  private onResult({ resultText, end, code }: { resultText: string; end: number; code: number }) {
    if (end === 1) {
      this.isStoped = true;
      this.stopped();
    }
    if (code === FAILED) this.failed({ errCode: code, errMsg: resultText });
    else if (!this.isStoped) this.understood(resultText);
  }

  /** Never called: the apps don't tell when a recording starts. */
  onStart(_callback: () => void) {}

  onStop(callback: () => void) {
    this.stopped = callback;
  }

  onMessage(callback: (text: string) => void) {
    this.understood = callback;
  }

  onError(callback: (error: { errCode: number; errMsg: string }) => void) {
    this.failed = callback;
  }

  setOption(options: RecorderOptions) {
    Object.assign(this.opt, options);
  }

  start() {
    const { duration } = this.opt;
    this.bridge.nativeSend('start_recorder', typeof duration === 'number' ? { recTime: duration / 1000 } : {});
    this.isStoped = false;
  }

  stop() {
    this.bridge.nativeSend('stop_recorder');
  }
}
