import { ref } from '@vue/reactivity';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Scope, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMFishSlot, EMFishType, type GDAward } from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import { catchUp } from '../../ui/helpers/catchUp';
import { send, watchLosses } from '../../ui/helpers/send';
import { UITools } from '../../ui/UITools';
import { View } from '../../ui/View';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { amountOf } from './fishRules';
import type { UIFishBaseData } from './UIFishBaseData';

/** How the tackle lies; the names are those of its motions. */
type Pose = 'stand' | 'fishing' | 'getstand';

/** Seconds between the catch coming out of the water and its panel. */
const LOOK_TIME = 0.7;

/**
 * The water with rod, line, float and catch: cast, wait, see what bites. What is asked of whom lies in its `data`, so
 * every way of fishing can use it. Each step of a cast ends quietly when another one begins, or when nobody sees it;
 * whoever comes back finds the cast as the server has it.
 */
export class UIFishBaseView extends View.with({
  btnFishing: Button,
  fishGanNode: Node,
  effectFinshTool: Skeleton,
  imgHook: Sprite,
  imgFloat: Sprite,
  /** What hangs on the hook: "db" for fish, "img" for rubbish, "empty". */
  fishResultContent: ContentSwitch,
  effectFinsh: Skeleton,
  fishImg: Sprite,
  /** Spray and a sign while something strong pulls. */
  effectSpeed: Skeleton,
  /** Where what was sold flies from. */
  actionNode: Node,
  /** Stands over the water and says what to do, or what has happened. */
  tipsNode: Node,
  labTips: Label,
  obj_fishing: Node,
}) {
  game!: GameApplication;
  data: UIFishBaseData | null = null;
  private readonly scope = new Scope(this);
  /** Another one for each step. */
  private round = {};
  /** Why the last cast has brought nothing; empty when it has brought something. */
  private readonly loss = ref('');
  /** The panel of the catch is open, or about to be. */
  private readonly isAsking = ref(false);

  // ---- Show and hide

  onShow(game: GameApplication, data: UIFishBaseData) {
    this.game = game;
    this.data = data;
    this.initEnterAni();
    UITools.AddButtonEvent(this.btnFishing, this.onBtnFishing, this, true, game);
    const { scope } = this;
    scope.bind(this.tipsNode, 'active', () => this.sign !== '');
    scope.bind(this.labTips, 'string', () => this.sign);
    scope.bind(this.obj_fishing, 'active', () => data.isEntrustIng);
    // Automatic fishing also casts while nobody looks.
    scope.watch(
      () => data.fishingStartTime,
      (isCast) => {
        if (isCast) this.loss.value = '';
      },
    );
    // Better tackle shows as soon as the line is out of the water.
    scope.follow(
      () => !data.inFishing && [EMFishSlot.Rod, EMFishSlot.Fishhook, EMFishSlot.Float].map(this.lookOf, this),
      (look) => look && this.refreshEffectTool(),
    );
    // Whatever has taken it: the panel, the aquarium, or an answer that was lost.
    scope.watch(
      () => data.hasFishResult(),
      (isWaiting) => !isWaiting && game.rootModel.player && !data.isEntrustIng && this.onCatchHandled(),
    );
    scope.listen(game.rootModel, 'reconnect', () => this.fishGanNode.activeInHierarchy && this.resumeFishing());
  }

  /** The tackle comes with the entrance. */
  initEnterAni() {
    this.begin();
    this.fishGanNode.active = false;
  }

  showEnterAni() {
    this.fishGanNode.active = true;
    return this.resumeFishing();
  }

  override onEnable() {
    if (!this.data) return;
    // A full page has covered it; meanwhile automatic fishing went on without it.
    this.data.entryFishPanel();
    if (this.fishGanNode.active) this.resumeFishing();
  }

  override onDisable() {
    if (!this.data) return;
    this.begin();
    this.data.inFishing = false;
    this.data.resumeFishingEntrust();
  }

  onHide() {
    this.begin();
    this.scope.dispose();
    if (this.data) this.data.inFishing = false;
    this.data = null;
  }

  /** Ends what the last step still does, and gives what tells whether the new one goes on. */
  private begin() {
    const round = {};
    this.round = round;
    this.unscheduleAllCallbacks();
    return () => this.round === round && this.isValid && this.data !== null;
  }

  /** Empty: it isn't there. */
  private get sign() {
    const data = this.data!;
    if (data.inFishing || data.isEntrustIng || this.isAsking.value) return '';
    if (data.hasFishResult()) return UIText.UIFishMain_see_catch;
    const lines = [this.loss.value, data.showNewPlayerTips ? UIText.UIFishMain_begin_fish : ''];
    return lines.filter(Boolean).join('\n');
  }

  private wait(seconds: number) {
    return new Promise<void>((resolve) => this.scheduleOnce(() => resolve(), seconds));
  }

  // ---- Tackle

  private lookOf(slot: EMFishSlot): string {
    const equip = this.data!.getEquipData(slot);
    const row = equip && this.game.staticConfig.getFishEquipConfigById(equip.templateId);
    if (slot === EMFishSlot.Rod) return `se_fishing_0${row ? equip.quality : 1}`;
    return (row && (row.skeletonImg[equip.quality - 1] ?? row.skeletonImg.at(-1))) || '';
  }

  refreshEffectTool() {
    const rod = `spine/${this.lookOf(EMFishSlot.Rod)}`;
    if (this.effectFinshTool.skeleton !== rod) this.effectFinshTool.skeleton = rod;
    this.imgHook.image = this.lookOf(EMFishSlot.Fishhook);
    this.imgFloat.image = this.lookOf(EMFishSlot.Float);
  }

  private pose(pose: Pose) {
    this.showSpeedEffect(false);
    this.imgHook.node.opacity = this.imgFloat.node.opacity = 255;
    this.fishResultContent.node.opacity = pose === 'getstand' ? 255 : 0;
    if (pose !== 'getstand') this.fishResultContent.setName('empty');
    this.effectFinshTool.play(pose, true);
  }

  showFishStand() {
    this.pose('stand');
  }

  showFishingAction() {
    this.pose('fishing');
  }

  showFishGetStand() {
    this.pose('getstand');
  }

  private showSpeedEffect(isShown: boolean) {
    this.effectSpeed.node.active = isShown;
    if (isShown) this.effectSpeed.play('stand', true);
  }

  private playSound(name: string) {
    this.game.soundManager.palySound(name);
  }

  /** Puts the caught fish on the hook. */
  private async setEffectFish(templateId: number) {
    const row = this.data!.getFishConf(templateId);
    if (!row) return;
    const isRubbish = row.type === EMFishType.Rubbish;
    this.fishResultContent.setName(isRubbish ? 'img' : 'db');
    if (isRubbish) {
      this.fishImg.node.setScale(row.scale);
      this.fishImg.image = row.skeleton;
      return;
    }
    this.effectFinsh.node.setScale(row.scale);
    await this.effectFinsh.load(row.skeleton, '');
    this.effectFinsh.play('get', true);
  }

  /** After a cast: the catch hangs on the line, or nothing. */
  private async showLine(goesOn: () => boolean) {
    const fish = this.data!.hasFishResult() && this.data!.fishingResult!.fishData;
    if (fish) await this.setEffectFish(fish.templateId);
    if (!goesOn()) return;
    if (fish) this.showFishGetStand();
    else this.showFishStand();
  }

  // ---- What the player does

  async onBtnFishing() {
    const data = this.data!;
    if (data.isEntrustIng) {
      data.pauseEntrust(false);
      return;
    }
    if (data.inFishing) return;
    if (data.hasFishResult()) await this.openGetFishPanel();
    else await this.doFishing('4');
  }

  /** The settings of automatic fishing were confirmed. */
  async onEntrustConfirmed() {
    const data = this.data!;
    if (data.inFishing) return;
    if (data.hasFishResult()) {
      data.pauseEntrust(true);
      await this.openGetFishPanel();
      return;
    }
    data.entrustPanelClose = true;
    data.onSaveEntrustData();
    await this.doFishing('3');
  }

  // ---- One cast

  async doFishing(step: string) {
    const data = this.data!;
    if (data.inFishing) return;
    // Already now, so that a second press doesn't cast again.
    data.inFishing = true;
    data.traceCast(step);
    const goesOn = this.begin();
    await this.attempt(goesOn, async () => {
      if (!(await data.getFishCsondition())) {
        if (goesOn()) data.inFishing = false;
        return;
      }
      if (!goesOn()) return;
      await data.reqFish();
      if (!goesOn()) return;
      this.playSound('fish_cast');
      this.fishResultContent.node.opacity = 0;
      await this.effectFinshTool.play('begin');
      if (!goesOn()) return;
      this.playSound('fish_plop');
      this.showFishingAction();
      this.rgFishEnd();
    });
  }

  /**
   * What is refused leaves the scene as the server has the cast. Automatic fishing stays on: it goes on when the player
   * leaves the water or comes back to it, or when the connection does.
   */
  private async attempt(goesOn: () => boolean, work: () => Promise<void>) {
    const hasLost = watchLosses();
    const isDone = await send(async () => {
      await work();
      return true;
    });
    if (isDone || !goesOn()) return;
    // Slow answers get lost on a line that holds, too.
    if (hasLost()) return this.resumeFishing();
    const data = this.data!;
    if (data.inFishingTime()) {
      this.showFishingAction();
      this.rgFishEnd();
      return;
    }
    data.inFishing = false;
    await this.showLine(goesOn);
  }

  private rgFishEnd() {
    const data = this.data!;
    const rest = data.fishingEndTime + data.margin - this.game.tesselManager.serverTime;
    this.scheduleOnce(() => this.onFishingEnd(), Math.max(0, rest) / 1000);
  }

  /** Something has bitten, or not. */
  private async onFishingEnd() {
    const data = this.data!;
    const goesOn = this.begin();
    await this.attempt(goesOn, async () => {
      const { triggerMiss, triggerBroken } = data.fishingResult ?? {};
      if (!triggerMiss) {
        const isStrong = this.canShowSpeedEffect();
        this.playSound('fish_bite');
        this.showSpeedEffect(isStrong);
        // A strong one takes its time.
        for (let pulls = isStrong ? 2 : 1; pulls > 0 && goesOn(); pulls--) await this.effectFinshTool.play('hooked');
        if (!goesOn()) return;
      }
      if (!data.hasFishResult()) this.tellLoss(triggerBroken);
      const end = await data.reqFishEnd();
      if (!goesOn()) return;
      if (triggerBroken) await this.showFishtToolBrokenAction();
      if (!goesOn()) return;
      await this.showLine(goesOn);
      if (!goesOn()) return;
      if (data.hasFishResult()) {
        this.playSound('fish_catch');
        await this.wait(LOOK_TIME);
        if (!goesOn()) return;
      }
      data.inFishing = false;
      this.showAwards(end?.awards);
      await this.afterCast(goesOn, '1');
      if (goesOn() && data.hasFishResult()) await this.openGetFishPanel();
    });
  }

  /** He reads it as soon as the cast is over, whatever becomes of the answer. */
  private tellLoss(isBroken = false) {
    this.loss.value = isBroken ? UIText.UIFishMain_broken : UIText.UIFishMain_miss;
  }

  private async showFishtToolBrokenAction() {
    this.showSpeedEffect(false);
    this.playSound('fish_snap');
    this.scheduleOnce(() => {
      this.imgHook.node.opacity = this.imgFloat.node.opacity = 0;
    }, 0.1);
    await this.effectFinshTool.play('get3');
  }

  private showAwards(awards?: ReadonlyMap<unknown, GDAward>) {
    if (!awards?.size) return;
    const { x, y } = this.actionNode.toWorld();
    this.game.propInit.showReward(x, y, awards);
    this.game.showRewardManager.showUIShowGetItems(awards);
  }

  /** Automatic fishing deals with the catch and casts again, unless it is one for the player. */
  private async afterCast(goesOn: () => boolean, step: string) {
    const data = this.data!;
    if (!data.isEntrustIng) return;
    const isForPlayer = await data.entrustDecide(this.actionNode);
    if (!goesOn()) return;
    if (isForPlayer) {
      data.pauseEntrust(true);
      return;
    }
    // A miss or a broken line may leave something on the hook, which the next cast needs.
    if (data.hasFishResult()) await data.sellLeftover(this.btnFishing.node);
    if (!goesOn()) return;
    this.showFishStand();
    // The player may have stopped it meanwhile.
    if (data.isEntrustIng) await this.doFishing(step);
  }

  /** Whether the fish pulls harder than the player. */
  canShowSpeedEffect() {
    const data = this.data!;
    if (data.replaysFights && data.fishingResult?.triggerBroken) return true;
    const fish = data.fishingResult?.fishData;
    const row = fish && data.getFishConf(fish.templateId);
    if (!row || row.type === EMFishType.Rubbish) return false;
    return data.getFishPower(row.id, fish.length) > amountOf(data.getAllFishProperty(), EMPropertyType.Strength);
  }

  // ---- Coming back

  /** Shows the last cast as the server has it, and goes on from there. */
  async resumeFishing() {
    const data = this.data!;
    const goesOn = this.begin();
    // Until that is known a cast that was open goes on.
    data.inFishing = data.fishingStartTime > 0;
    // What somebody else has asked for decides where the cast stands.
    await catchUp();
    if (!goesOn()) return;
    data.traceResume();
    await this.attempt(goesOn, async () => {
      const isOver = data.fishingEndTime < this.game.tesselManager.serverTime;
      if (!isOver || (data.replaysFights && data.fishingStartTime > 0 && this.canShowSpeedEffect())) {
        data.inFishing = true;
        this.showFishingAction();
        this.rgFishEnd();
        return;
      }
      const hasCatch = data.hasFishResult();
      const isOpen = data.fishingStartTime > 0;
      // He was elsewhere when it happened.
      if (isOpen && !hasCatch) this.tellLoss(data.fishingResult?.triggerBroken);
      const end = hasCatch || isOpen ? await data.reqFishEnd() : undefined;
      if (!goesOn()) return;
      await this.showLine(goesOn);
      if (!goesOn()) return;
      this.showAwards(end?.awards);
      data.inFishing = false;
      await this.afterCast(goesOn, hasCatch ? '1' : '2');
    });
  }

  // ---- The catch

  /** Resolves when the player has closed it. */
  async openGetFishPanel() {
    const data = this.data!;
    const { fishData = null } = data.fishingResult ?? {};
    if (!fishData || this.isAsking.value) return;
    this.isAsking.value = true;
    const { isDeliver } = data;
    const panel = await this.game.guiManager.pushPanelFrom(this, 'UIFishGet', {
      ...data.getMarks(),
      fishData,
      isDeliver,
      posNode: this.actionNode,
    });
    await panel?.closed.promise;
    this.isAsking.value = false;
  }

  /** The player has sold it, kept it or handed it in: now automatic fishing may go on, in sight or not. */
  private async onCatchHandled() {
    const data = this.data!;
    this.begin();
    data.inFishing = false;
    this.showFishStand();
    if (!data.entrustPanelClose) return;
    data.onEntrustStart();
    if (this.node.activeInHierarchy) await this.doFishing('8');
    else data.resumeFishingEntrust();
  }
}
