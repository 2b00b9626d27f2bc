import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { nextPause } from '../../app/time';
import { host, Label, Node, Sprite, type Touch } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDPlayerPicVerify, RespPicVerifyV2 } from '../../generated/records';
import { globalEntity } from '../../net/globalEntity';
import { NETWORK_ERROR } from '../../net/Transport';
import { send } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';

/** How far the knob goes to either side. */
const REACH = 135;
/** Milliseconds for which the player sees whether he was right. */
const VERDICT_TIME = 500;
/** Milliseconds until a puzzle that didn't come is asked for again, at most. */
const LONGEST_PAUSE = 10_000;

/** Proves that a human plays: he turns two pictures with one slider until they fit. */
export class UIVerification extends Panel.with({
  iconSprite1: Sprite,
  iconSprite2: Sprite,
  /** The slider's knob; its parent is the way that it goes. */
  kuaiNode: Node,
  /** The marks of a wrong and of a right answer. */
  noImg: Node,
  yesImg: Node,
  /** Covers the panel during the pause after wrong answers. */
  box_mask: Node,
  labMask: Label,
  labAward: Label,
  labNeedTime: Label,
}) {
  private challenge: RespPicVerifyV2 | null = null;
  /** An answer is on its way. */
  private isAnswering = false;
  /** Before the next try, in ms, while there is no puzzle to be had; and when it ends. */
  private pause = 0;
  private pauseEnd = 0;

  private get state(): GDPlayerPicVerify {
    return this.game.playerManager.picVerifyPlayerKey!;
  }

  override async onShow(_game: GameApplication) {
    this.noImg.active = this.yesImg.active = false;
    this.kuaiNode.on('touchmove', this.onTouchMove, this);
    this.kuaiNode.on('touchend', this.onTouchEnd, this);
    this.kuaiNode.on('touchcancel', this.onTouchEnd, this);
    this.watchPause();
    this.watchAwards();
    await this.fetchPuzzle();
    if (this.isValid) this.watchTime();
  }

  /** A puzzle that doesn't come is asked for again, but the player reads only once why there is none. */
  private fetchPuzzle() {
    // Not again while it is on its way: only the last one that was asked for can be solved.
    this.pauseEnd = Number.POSITIVE_INFINITY;
    return send(async () => {
      try {
        await this.getNewVerify();
        this.pause = this.pauseEnd = 0;
      } catch (error) {
        const isNews = this.pause === 0;
        this.pause = nextPause(this.pause, LONGEST_PAUSE);
        this.pauseEnd = host.uptime() + this.pause;
        if (isNews) throw error;
      }
    });
  }

  /** Fetches a puzzle and shows it. */
  async getNewVerify() {
    // Already solved: the panel is about to go.
    if (!this.state.pKey) return;
    const challenge = await globalEntity(this.game.tesselManager).requestPicVerifyV2(this.state.pKey);
    const pictures = [challenge.picData1, challenge.picData2].map((data) => ClientUtil.base64ToSpriteFrame(data));
    const [first, second] = await Promise.all(pictures);
    if (!this.isValid) return;
    this.challenge = challenge;
    this.iconSprite1.frame = first;
    this.iconSprite2.frame = second;
    this.noImg.active = false;
    this.moveTo(-REACH);
  }

  // ---- The slider

  onTouchMove(touch: Touch) {
    if (!this.challenge || this.isAnswering || this.noImg.active || this.yesImg.active) return;
    const { x } = this.kuaiNode.parent!.toLocal(touch.x, touch.y);
    this.moveTo(Math.min(Math.max(x, -REACH), REACH));
  }

  private moveTo(x: number) {
    const { speed1, speed2 } = this.challenge!;
    const turn = ((x + REACH) / (2 * REACH)) * 360;
    this.kuaiNode.setPosition(x, 0);
    this.iconSprite1.node.angle = turn * speed1;
    this.iconSprite2.node.angle = turn * speed2;
  }

  /** Lets the server judge. */
  async onTouchEnd(touch: Touch) {
    this.onTouchMove(touch);
    if (!this.challenge || this.isAnswering || this.noImg.active || this.yesImg.active) return;
    const { gKey } = this.challenge;
    const { pKey } = this.state;
    this.isAnswering = true;
    await ClientUtil.sendMessage(
      async () => {
        const { awards } = await this.state.requestRelease(gKey, this.iconSprite1.node.angle);
        this.game.showRewardManager?.showUIShowGetItems(awards, true);
      },
      (code) => this.onRefused(pKey, code),
    );
    this.isAnswering = false;
  }

  /** A lost connection says nothing about the answer: the player can try again. */
  private onRefused(pKey: string, code?: string) {
    const isJudged = !!code && code !== NETWORK_ERROR;
    if (!isJudged || !this.isValid || !this.state.pKey) return;
    this.noImg.active = true;
    // After a wrong answer there is another key, and another panel for it. An outdated puzzle is replaced here.
    if (this.state.pKey === pKey) host.setTimeout(() => this.isValid && this.fetchPuzzle(), VERDICT_TIME);
  }

  // ---- Labels

  /** A puzzle that has run out gives way to the next. */
  private watchTime() {
    const { rootModel, gameDataManager } = this.game;
    this.scope.follow(
      () => rootModel.getCDLeftTime(this.challenge?.expireAt ?? 0),
      (left) => {
        this.labNeedTime.string = gameDataManager.getSecondTime(Math.max(0, left), false);
        if (left < 0 && host.uptime() >= this.pauseEnd) this.fetchPuzzle();
      },
    );
  }

  private watchPause() {
    const { rootModel, gameDataManager, multilingualManager } = this.game;
    this.scope.follow(
      () => rootModel.getCDLeftTime(this.state.failBanAt),
      (left) => {
        this.box_mask.active = left >= 0;
        this.labMask.string = gameDataManager.getSecondTime(Math.max(0, left), false) + multilingualManager.houTry;
      },
    );
  }

  private watchAwards() {
    const { rootModel, multilingualManager, staticConfig } = this.game;
    const { meiRiQian, ciYanZhengKeGetReward, ofLimit } = multilingualManager;
    const limit = staticConfig.SettingConfig.pictureDailyRewardLimit;
    this.scope.bind(this.labAward, 'string', () => {
      const { dailyAwardCnt, dailyExpireAt } = this.state;
      const count = rootModel.getCDLeftTime(dailyExpireAt) > 0 ? dailyAwardCnt : 0;
      return meiRiQian + limit + ciYanZhengKeGetReward + StringUtil.stringFormat(ofLimit, count, limit);
    });
  }

  // ---- The end

  /** The server is satisfied. */
  override onBtnClosedClick() {
    this.yesImg.active = true;
    host.setTimeout(() => this.closePanel(), VERDICT_TIME);
  }

  closePanel() {
    this.game.guiManager.closePanel(this);
  }
}
