import { shallowReactive } from '@vue/reactivity';
import { ClientUtil } from '../../../app/ClientUtil';
import type { Row } from '../../../app/data';
import { TimeUtil } from '../../../app/TimeUtil';
import { delay } from '../../../app/time';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { RespAttack } from '../../../generated/records';
import { ask } from '../../../ui/helpers/ask';
import { countdown } from '../../../ui/helpers/countdown';
import { read, send } from '../../../ui/helpers/send';
import { UIList } from '../../../ui/lists/UIList';
import { Panel } from '../../../ui/Panel';
import { UITurntableGameItemShowType } from '../UITurntableGameItemShowType';

/** Seconds after which the map moves to where the team is. */
const SCROLL_DELAY = 0.1;
/** How long blades clash before the outcome shows, in ms. */
const CLASH_TIME = 1100;

/** An attack that was started here. Rows come and go; this stays with its stage. */
type Attack = { state: 'asked' } | { state: 'clash' | 'over'; answer: RespAttack };

/** The map of the hunt: all its stages, where the leader attacks and everybody can watch the last fight again. */
export class UITurntableGame extends Panel.with({ lab_time: Label, UIListView: UIList<Row<'TreasureHunterLevel'>> }) {
  override goesOn = true;
  /** By stage. */
  private readonly attacks = shallowReactive(new Map<number, Attack>());

  override onShow(game: GameApplication) {
    const { staticConfig, turntableGameManager: manager } = game;
    manager.respListRecord.value = null;
    const stages = staticConfig.TreasureHunterLevelConfigList;
    this.UIListView.setData(game, stages);
    const closed = stages.findIndex((stage) => !manager.getBossLevelOpen(stage));
    const last = (closed < 0 ? stages.length : closed) - 1;
    this.scheduleOnce(() => this.UIListView.scrollTo(Math.max(0, last)), SCROLL_DELAY);
    countdown(game, this.scope, this.lab_time, () => manager.getBossEndTimeAt(), {
      format: (seconds) => UIText.UITurntableGame_left + TimeUtil.formatTime(seconds),
    });
    this.loadRecords();
    // Members see here what their leader wins meanwhile.
    this.scope.watch(
      () => manager.getGDTurntableTeam()?.recordAwardKeys.size,
      () => this.loadRecords(),
    );
    // The answer to an attack may have been lost.
    this.scope.listen(game.rootModel, 'reconnect', () => this.loadRecords());
  }

  override onHide() {
    this.game.turntableGameManager.respListRecord.value = null;
  }

  private async loadRecords() {
    const { turntableGameManager: manager } = this.game;
    await ClientUtil.waitConnect();
    const records = await ask(() => manager.getGDTurntableTeamPlayer()?.requestListRecord());
    if (records && this.isValid) manager.respListRecord.value = records;
  }

  async onBtnLogClick() {
    const { guiManager, turntableGameManager: manager } = this.game;
    const player = manager.getGDTurntableTeamPlayer();
    const records = player && (await read(() => player.requestListRecord()));
    // It stays when the hunt ends, and this closes.
    if ((records || !player) && this.isValid) await guiManager.pushPanel('UITurntableGameLog', records);
  }

  // ---- Attacks

  /** Blades clash there. */
  isClashing(stage: number) {
    return this.attacks.get(stage)?.state === 'clash';
  }

  /** How the last fight of a stage went, and the path of its report. */
  getOutcome(stage: number): { type: UITurntableGameItemShowType; key: string } {
    const attack = this.attacks.get(stage);
    if (attack?.state !== 'over') return this.game.turntableGameManager.getUITurntableGameItemShowType(stage);
    const { isWin, url } = attack.answer;
    const { showBtnLose, showBtnWin } = UITurntableGameItemShowType;
    return { type: isWin ? showBtnWin : showBtnLose, key: url };
  }

  /** One at a time at each stage, until its outcome shows. */
  async attack(stage: number) {
    const { attacks, game } = this;
    if (attacks.has(stage) && attacks.get(stage)!.state !== 'over') return;
    attacks.set(stage, { state: 'asked' });
    const answer = await send(async () => game.turntableGameManager.getGDTurntableTeamPlayer()?.requestAttack(stage));
    if (!this.isValid) return;
    this.loadRecords();
    if (!answer) {
      // The records tell how the last fight went, be it this one.
      attacks.delete(stage);
      return;
    }
    attacks.set(stage, { state: 'clash', answer });
    game.soundManager.palySound('hunt_clash');
    await delay(CLASH_TIME);
    attacks.set(stage, { state: 'over', answer });
  }
}
