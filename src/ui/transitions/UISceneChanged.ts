import { guarded, Label, Node, Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../View';
import { withDots } from '../withDots';

export enum SceneChangedStatus {
  show = 0,
  waiting = 1,
  hide = 2,
}

export interface SceneChangedData {
  /** The curtain leaves when it settles; at once without one. */
  promise: Promise<unknown> | null;
  /** Empty: the usual request to wait. */
  desc: string;
  /** Run once, when the screen is covered. */
  loadComplete?: () => void;
  /** Run when the curtain has gone. */
  hideCallBack: () => void;
}

/** Seconds until the dots start to run. */
const FIRST_DOT = 1;

/** A curtain over the whole screen while the scene behind it changes: it comes, stands and goes. */
export class UISceneChanged extends View.with({
  db: Skeleton,
  /** Holds the text; shown only while the curtain stands. */
  labNode: Node,
  labPoint: Label,
}) {
  static prefabUrl = 'prefabs/panels/UISceneChanged';
  /** Seconds between two steps of the dots. */
  WaitingTimeInterval = 0.2;
  private data!: SceneChangedData;
  private _status?: SceneChangedStatus;
  /** The curtain is coming or going. */
  private playingAction = false;

  override onLoad() {
    this.labNode.active = false;
  }

  setData(game: GameApplication, data: SceneChangedData) {
    this.data = data;
    this.runDots(data.desc || game.multilingualManager.pleaseWait);
    this.status = SceneChangedStatus.show;
    const leave = () => this.changeComplete();
    if (data.promise) data.promise.then(leave, leave);
    else leave();
  }

  private runDots(text: string) {
    let step = 0;
    const show = () => {
      this.labPoint.string = withDots(text, step++);
    };
    this.labPoint.string = withDots(text, 0);
    this.schedule(show, this.WaitingTimeInterval, Number.POSITIVE_INFINITY, FIRST_DOT);
  }

  get status() {
    return this._status;
  }

  /** A new status starts its action. */
  set status(value: SceneChangedStatus | undefined) {
    if (value === this._status) return;
    this._status = value;
    if (value === SceneChangedStatus.show) this.playShowAction();
    if (value === SceneChangedStatus.hide) this.playHideAction();
  }

  /** Nothing more to wait for: the scene is ready, or won't come. */
  changeComplete() {
    this.status = SceneChangedStatus.hide;
  }

  private get canPlay() {
    return this.isValid && this.enabled && this.node.activeInHierarchy && !this.playingAction;
  }

  async playShowAction() {
    if (!this.canPlay) return;
    this.playingAction = true;
    await this.db.play('come', false);
    if (!this.isValid) return;
    this.labNode.active = true;
    this.db.play('stand', true);
    this.playingAction = false;
    guarded(() => this.data.loadComplete?.());
    if (this.status === SceneChangedStatus.hide) this.playHideAction();
  }

  async playHideAction() {
    if (!this.canPlay) return;
    this.labNode.active = false;
    this.playingAction = true;
    await this.db.play('go', false);
    this.playingAction = false;
    this.node.destroy();
  }

  override onDestroy() {
    this.data?.hideCallBack();
  }
}
