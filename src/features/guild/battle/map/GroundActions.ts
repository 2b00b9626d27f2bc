import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import type { GameApplication } from '../../../../game/GameApplication';
import {
  EMBattleTeamSide,
  type GDBattleReport,
  type GDBattleTarget,
  type EMGuildBattlePlayerStatusType as Status,
} from '../../../../generated/records';
import { View } from '../../../../ui/View';
import { EMBattleType } from '../../../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../../../battles/UIBattleNewPanelShowData';
import { askForPlayer } from '../../../profile/lookAtPlayer';
import type { GBMapGroundState as State } from '../GBMapGroundState';
import { GROUNDS } from '../grounds';

type Request<T> = (groundId: number) => Promise<T>;
interface Fought {
  report: GDBattleReport | null;
}

/**
 * What the player does with the selected ground. Each press is about the ground that he saw then, whatever he selects
 * while he is asked, and ends when that ground has changed. What he does elsewhere ends only right before the new work.
 *
 * The way of a tap on "Explore": `onBtnOperaClick` finds the deed of the ground's state in `GROUNDS`; `doExplore` asks what
 * has to be asked; `act` sends `reqExplore`. The local server answers in `Battlefield.explore`. What it changes there comes
 * back as entities, from which `groundState` tells the ground's new state. `GuildBattleMapItem` draws that on the map, and
 * the bar and the panels describe it, all as `GROUNDS` says.
 */
export abstract class GroundActions extends View {
  game!: GameApplication;
  /** What the running press is about; null: none runs. */
  private order: { groundId: number; state: State } | null = null;
  /** What he has agreed to give up for it. */
  private givesUp: Status | null = null;

  /** What the button does in each state, as `GROUNDS` has it. */
  readonly btnClickFunc = new Map<State, () => Promise<void>>(
    Object.entries(GROUNDS).flatMap(([state, { action }]) =>
      action ? [[Number(state) as State, () => this[action.deed]()]] : [],
    ),
  );

  protected get map() {
    return this.game.gbMapManager;
  }

  get curGroundId() {
    return this.map.selectGroundId;
  }

  get resConf() {
    return this.map.getMapResConf(this.curGroundId);
  }

  get groundState() {
    return this.map.getGroundState(this.curGroundId);
  }

  /** Energy that the action takes. */
  get costEneygy() {
    const cost = GROUNDS[this.groundState].action?.cost;
    return (cost && this.resConf?.[cost]) || 0;
  }

  protected tip(text: string) {
    this.game.guiManager.showTips(text);
  }

  /** False once the battle is over, which the player reads. */
  protected isOn() {
    const isOn = this.game.gbManager.battleFlag();
    if (!isOn) this.tip(UIText.UIGuildBattleEnterTips_error);
    return isOn;
  }

  async onBtnOperaClick() {
    if (this.order || !this.isOn()) return;
    if (this.map.energy < this.costEneygy) {
      this.tip(UIText.GBMapBottom_tips_no_action_energy);
      return;
    }
    const { curGroundId: groundId, groundState: state } = this;
    this.order = { groundId, state };
    this.givesUp = null;
    try {
      await this.btnClickFunc.get(state)?.();
    } finally {
      this.order = null;
    }
  }

  // ---- Asking

  /** The question goes when the ground changes. */
  private ask(richTextDesc: string, more: { hideCloseBtn?: boolean; onlySure?: boolean } = {}) {
    return this.game.guiManager.showConfirmWithTitle({
      textTitle: UIText.UIGuildBattleTips_title,
      richTextDesc,
      useDefalutStyleDesc: true,
      hideCloseBtn: true,
      about: () => this.canGiveupAction(),
      ...more,
    });
  }

  /** Tells him something that needs no answer, as long as he is on the map. */
  private showConfirm(key: keyof typeof UIText) {
    if (!this.isValid) return;
    this.game.guiManager.showConfirmWithTitle({
      textTitle: UIText.UIGuildBattleTips_title,
      richTextDesc: UIText[key],
      useDefalutStyleDesc: true,
      hideCloseBtn: true,
      onlySure: true,
      about: () => this.map.battlePanelShowSet.size > 0,
    });
  }

  /** The ground is still what it was when he pressed. */
  private canGiveupAction() {
    const { order } = this;
    return this.isValid && !!order && this.map.getGroundState(order.groundId) === order.state;
  }

  private get busyElsewhere() {
    const { map } = this;
    return map.getPlayerGroundDesc(map.selfGuildId, this.game.rootModel.player?.id ?? '', this.order!.groundId);
  }

  /** Asks whether he gives up what he does elsewhere. False: no, or he can't, such as an injury that lasts. */
  private async actionBeforePointOut() {
    const busy = this.busyElsewhere;
    if (!busy) return true;
    const canEnd = busy.status in this.map.cancels;
    if (!(await this.ask(busy.desc, { onlySure: !canEnd }))) return false;
    this.givesUp = busy.status;
    return canEnd || this.busyElsewhere?.status !== busy.status;
  }

  /** Sends what he has decided; null when the ground has changed meanwhile. */
  private async act<T>(request: Request<T>, isSame: () => boolean = () => true): Promise<T | null> {
    if (!this.isValid) return null;
    if (!this.canGiveupAction() || !isSame()) {
      this.tip(UIText.UIGuildBattle_tips_changed);
      return null;
    }
    const { groundId } = this.order!;
    const busy = this.busyElsewhere;
    if (busy && busy.status === this.givesUp) await this.map.cancel(busy);
    return request.call(this.map, groundId);
  }

  // ---- Work

  async doExplore() {
    if (await this.actionBeforePointOut()) await this.act(this.map.reqExplore);
  }

  async doCollection() {
    if (await this.actionBeforePointOut()) await this.act(this.map.reqCollection);
  }

  async doRepairBuilding() {
    if (await this.actionBeforePointOut()) await this.act(this.map.reqRepairBuilding);
  }

  async doDestroyBuilding() {
    if (await this.actionBeforePointOut()) await this.act(this.map.reqDestroyBuilding);
  }

  async doLookBuilding() {
    this.map.openResOrArchDetails(this.order!.groundId);
  }

  // ---- Giving up

  private async giveUp(question: string, request: Request<unknown>) {
    return (await this.ask(question)) && (await this.act(request)) !== null;
  }

  async doLeavePoint() {
    const hasLeft = await this.giveUp(UIText.UIGuildBattle_tips_giveup_strongpoint, this.map.reqLeavePoint);
    if (hasLeft) this.tip(UIText.GBMapBottom_tips_leave_point);
  }

  async doCancelExplore() {
    await this.giveUp(UIText.UIGuildBattle_tips_giveup_explore, this.map.reqGiveupExplore);
  }

  async doCancelCollection() {
    await this.giveUp(UIText.UIGuildBattle_tips_giveup_collection, this.map.reqGiveUpCollection);
  }

  async doCancelRepairBuilding() {
    await this.giveUp(UIText.UIGuildBattle_tips_repair_building, this.map.reqCancelRepairBuilding);
  }

  async doCancelAtkBuilding() {
    await this.giveUp(UIText.UIGuildBattle_tips_giveup_atkbuilding, this.map.reqCancelAtkBuilding);
  }

  // ---- Taking over from a guild mate

  async doTakePoint() {
    const { map } = this;
    if (!(await this.actionBeforePointOut())) return;
    const pause = this.game.staticConfig.GuildBattleBaseConfig.guildBattleTaskPointApplyInterval * 1000;
    if (this.isTooSoon(map.selfMember?.sendApplyLastTime, pause)) return;
    if (await this.act(map.reqSendTakePoint)) this.showConfirm('UIGuildBattle_tips_apply_strongpoint');
  }

  /** He has done the same a moment ago, and reads it. */
  protected isTooSoon(last: number | undefined, pause: number) {
    const isTooSoon = !!last && !this.game.timerManager.hasCome(last + pause);
    if (isTooSoon) this.tip(UIText.UIGuildBattle_tips_frequent_operation);
    return isTooSoon;
  }

  // ---- Fights

  async doAtkPointMonster() {
    if (await this.actionBeforePointOut()) this.showFight(null, await this.act(this.map.reqAttackPoint));
  }

  async doAtkPointPlayer() {
    if (!(await this.actionBeforePointOut())) return;
    if (await this.ask(UIText.GBMapBottom_tips_atk_point, { hideCloseBtn: false })) {
      await this.fightPlayer(this.map.reqAttackPoint);
    }
  }

  async doAtkCollectingRes() {
    if (!(await this.actionBeforePointOut())) return;
    if (await this.ask(StringUtil.translationDesc(UIText.UIGuildBattle_tips_attack_injured))) {
      await this.fightPlayer(this.map.reqAtkCollectingRes);
    }
  }

  async doAtkEnemy() {
    if (!(await this.actionBeforePointOut())) return;
    await this.fightPlayer(this.map.reqdriveOutTheEnemy, (isWon) => {
      if (isWon) this.tip(UIText.GBMapBottom_tips_atk_enemy_suc);
    });
  }

  private async fightPlayer(request: Request<Fought>, closed?: (isWon: boolean) => void) {
    const { groundId } = this.order!;
    const enemyThere = () => this.map.getGroundPlayerInfo(groundId)?.id;
    const enemy = enemyThere();
    const target = enemy ? await askForPlayer(this.game, enemy) : null;
    if (enemy && !target) return;
    // Somebody else may have come meanwhile.
    this.showFight(target, await this.act(request, () => !!enemy && enemyThere() === enemy), closed);
  }

  private showFight(target: GDBattleTarget | null, response: Fought | null, closed?: (isWon: boolean) => void) {
    if (!response) return;
    if (response.report) this.playRepot(target, response.report, closed);
    else this.showConfirm('UIGuildBattle_tips_No_enemy');
  }

  private playRepot(target: GDBattleTarget | null, report: GDBattleReport, closed?: (isWon: boolean) => void) {
    const { guiManager } = this.game;
    const data = new UIBattleNewPanelShowData(target, EMBattleType.Pvp, report, false, null, null, true);
    guiManager.pushPanel('UIBattlePVPResult', {
      gdBattleReport: report,
      respRevenge: null,
      award: null,
      winner: report.winner,
      closePanel: () => closed?.(report.winner === EMBattleTeamSide.Left),
      lookBattlePlayback: () => guiManager.pushPanel('UIBattleNewPanel', { data }),
    });
  }
}
