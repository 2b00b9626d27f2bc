import { getHomeResourceTitle } from '../../app/configTexts';
import { CostIdNumData } from '../../app/DataTypes';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHomeResource, GDHomeWorkerGroup } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { send } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';
import { HomeResourceItemEnemyBuff } from './HomeResourceItemEnemyBuff';
import { HomeResourceItemEnemyFight } from './HomeResourceItemEnemyFight';
import { HomeSide } from './HomeSide';
import { HIRED_WORKER_COST } from './homeRules';
import { ROPE, ropePosition, ropeSpeed, secondsToEnd } from './rope';
import { type Crew, TugOfWar } from './TugOfWar';
import { UIHomeAddWorkerConfrim } from './UIHomeAddWorkerConfrim';
import { UIHomeSelectLinShiPanel } from './UIHomeSelectLinShiPanel';
import { UIHomeSelectPanel } from './UIHomeSelectPanel';

/** What the player can do here, by the node that shows it. The first that is true counts. */
const STATES = [
  'objNoCanCaiJiOtherPlayerIsBusy',
  'objNoCanCaiJiOtherResoureIsBusy',
  'objNoCanCaiJiBoxIsMax',
  'objNoCanCaiJiNoUsedHomeWorker',
  'objCanCaiJiPanel',
] as const;

const BALANCE_WIDTH = 640;

/** A field from nearby: the tug of war over its load, and whom the player sends there. */
export class UIHomeResourceSecondNew extends Panel.with({
  labTitle: Label,
  tug: TugOfWar,
  owner: HomeSide,
  enemy: HomeSide,
  HomeResourceItemEnemyBuff,
  HomeResourceItemEnemyFight,
  /** Until the load is home, as things are. */
  objTime: Node,
  labNeedTime_true: Label,
  /** Goes along the bar as the load goes over the ground: to the left, where the owner stands, or to the right. */
  knot: Node,
  objNoCanCaiJiOtherPlayerIsBusy: Node,
  objNoCanCaiJiOtherResoureIsBusy: Node,
  objNoCanCaiJiBoxIsMax: Node,
  objNoCanCaiJiNoUsedHomeWorker: Node,
  objCanCaiJiPanel: Node,
  selectPanel: UIHomeSelectPanel,
  selectLinShiPanel: UIHomeSelectLinShiPanel,
  selectLinShiPanelGray: Node,
  /** Until the load is at somebody's end, with those whom the player has chosen. */
  labNeedTime: Label,
  labOutcome: Label,
  labCaiJi: Label,
}) {
  override closesOutside = true;
  private field!: GDHomeResource;

  override onShow(game: GameApplication, field: GDHomeResource) {
    this.field = field;
    const { homeManager } = game;
    homeManager.GDHomeResource.value = field;
    const row = homeManager.getRow(field);
    if (row) this.labTitle.string = getHomeResourceTitle(row);
    this.followEnd();
    this.showSides();
    this.showRope();
    this.HomeResourceItemEnemyBuff.updateItem(game, field);
    this.HomeResourceItemEnemyFight.updateItem(game, field);
    this.showChoice();
    this.scope.follow(
      () => this.getState(),
      (state) => {
        for (const one of STATES) this[one].active = one === state;
      },
    );
  }

  override onHide() {
    this.game.homeManager.GDHomeResource.value = null;
  }

  // ---- The tug of war

  private showSides() {
    const { field, game } = this;
    const { homeManager, rootModel, tesselManager } = game;
    const side = (group: () => GDHomeWorkerGroup | null, isMine: boolean, count: () => number, end: number) => ({
      user: () => {
        if (!this.isChoosing || !isMine) return tesselManager.getEntity(group()?.userInfo);
        return this.chosen > 0 ? tesselManager.getEntity(rootModel.player?.userInfo) : null;
      },
      count: () => (this.isChoosing && isMine ? this.chosen : count()),
      gains: () => Math.sign(this.getSpeed()) === end,
    });
    const isMine = homeManager.isMine(field);
    this.owner.updateItem(
      game,
      side(
        () => homeManager.getOwnerGroup(field),
        isMine,
        () => homeManager.countOwners(field),
        -1,
      ),
    );
    this.enemy.updateItem(
      game,
      side(
        () => homeManager.getEnemyGroup(field),
        !isMine,
        () => homeManager.countEnemies(field),
        1,
      ),
    );
  }

  private showRope() {
    const { field, game, scope } = this;
    const { homeManager, timerManager } = game;
    this.tug.setData(game, field);
    const crews = () => {
      const isMine = homeManager.isMine(field);
      const owners = this.getCrew(homeManager.getOwnerGroup(field), field.ownerCasualWorker, isMine);
      const enemies = this.getCrew(homeManager.getEnemyGroup(field), field.enemyCasualWorker, !isMine);
      return [owners, enemies] as const;
    };
    scope.follow(
      // Only another crew or another direction makes them begin anew.
      () => [...crews().map((crew) => Object.values(crew)), Math.sign(field.speed)],
      () => this.tug.setCrews(...crews(), Math.sign(field.speed)),
    );
    scope.follow(
      () => ropePosition(field, field.speed ? timerManager.timestamps.slow : 0) / ROPE,
      (position) => {
        this.knot.x = (position - 0.5) * BALANCE_WIDTH;
      },
    );
    scope.bind(this.objTime, 'active', () => field.finishAt !== 0);
    scope.bind(this.labNeedTime_true, 'string', () =>
      TimeUtil.formatTime(Math.max(0, timerManager.secondsLeft(field.finishAt))),
    );
  }

  /** Who pulls on a side; on the player's also those whom he has chosen and not yet sent. */
  private getCrew(group: GDHomeWorkerGroup | null, casual: number, isMine: boolean): Crew {
    const { selectCurCount, selectCurCount_LINSHI } = this.game.homeManager;
    const there = group?.workers.size ?? 0;
    const hired = group ? casual : 0;
    if (!isMine || !this.isChoosing) return { workers: there, hired, waitingWorkers: 0, waitingHired: 0 };
    const chosen = selectCurCount.value;
    return {
      workers: Math.min(there, chosen),
      hired: chosen > 0 ? hired : 0,
      waitingWorkers: Math.abs(chosen - there),
      waitingHired: selectCurCount_LINSHI.value + (chosen > 0 ? 0 : hired),
    };
  }

  /** First of all, so that the crews are still there when the load is home. */
  private followEnd() {
    const { field, game } = this;
    const { homeManager, timerManager } = game;
    const home = homeManager.getCurrentHome();
    const lies = () => !home || homeManager.getResources(home).includes(field);
    // After a visit that went wrong the player may look at another home than he is in.
    const isKnown = lies();
    this.scope.follow(
      () => (isKnown && !lies()) || (field.finishAt !== 0 && timerManager.hasCome(field.finishAt)),
      (isOver) => {
        if (isOver) this.finish();
      },
    );
  }

  private async finish() {
    const { field, game } = this;
    const { homeManager, soundManager } = game;
    if (field.speed === 0) return this.onBtnClosedClick();
    const isOwner = field.speed < 0;
    const isMine = homeManager.isMine(field);
    // Who only looks on has nothing to win or lose.
    if (isMine || homeManager.getMyGroup(field)) soundManager.palySound(isOwner === isMine ? 'home_won' : 'home_lost');
    await this.tug.finish(isOwner);
    if (this.isValid) this.onBtnClosedClick();
  }

  // ---- Whom to send

  private getState(): (typeof STATES)[number] {
    const { field } = this;
    const { homeManager } = this.game;
    const isTaken = !homeManager.isMine(field) && homeManager.getEnemyGroup(field) && !homeManager.getMyGroup(field);
    if (isTaken) return 'objNoCanCaiJiOtherPlayerIsBusy';
    if (homeManager.isBusyInThisHome(field)) return 'objNoCanCaiJiOtherResoureIsBusy';
    if (!homeManager.canCaiJi(field)) return 'objNoCanCaiJiBoxIsMax';
    if (homeManager.selectMaxCount.value === 0) return 'objNoCanCaiJiNoUsedHomeWorker';
    return 'objCanCaiJiPanel';
  }

  private get isChoosing() {
    return this.getState() === 'objCanCaiJiPanel';
  }

  /** All who would pull for the player, hired workers included. */
  private get chosen() {
    const { homeManager } = this.game;
    const { selectCurCount, zhenShangLinShiCount } = homeManager;
    return selectCurCount.value > 0 ? homeManager.getSelectAllCount() + zhenShangLinShiCount.value : 0;
  }

  private showChoice() {
    const { field, game, scope } = this;
    const { homeManager } = game;
    const { selectCurCount } = homeManager;
    this.selectPanel.updateItem(game, 0);
    this.selectLinShiPanel.updateItem(game, 0);
    scope.follow(
      // Whatever changes who can be sent makes the player choose anew; what he has hired meanwhile isn't hired twice.
      () => [
        this.isChoosing,
        homeManager.getCanUsedHomeWorker(field).map(({ data, isBusy }) => [data.id, isBusy]),
        homeManager.zhenShangLinShiCount.value,
      ],
      ([isChoosing], before) => {
        this.resetChoice();
        // He needn't choose the first one himself.
        if (isChoosing && !before?.[0] && selectCurCount.value === 0) this.selectPanel.onBtnAddClick();
      },
    );
    scope.bind(this.selectLinShiPanel.node, 'active', () => selectCurCount.value > 0);
    scope.bind(this.selectLinShiPanelGray, 'active', () => selectCurCount.value === 0);

    const seconds = () => this.getNeedTime();
    scope.bind(this.labNeedTime, 'string', () => TimeUtil.formatTime(seconds()));
    scope.follow(
      () => Math.sign(this.getSpeed()) * (homeManager.isMine(field) ? -1 : 1),
      (gain) => {
        this.labOutcome.string = gain > 0 ? UIText.UIHomeField_win : gain < 0 ? UIText.UIHomeField_lose : '';
        this.labOutcome.color = gain > 0 ? '#2f7d1f' : '#c8321f';
      },
    );
    scope.bind(this.labCaiJi, 'string', () => {
      if (!homeManager.getMyGroup(field)) return UIText.UIHomeField_send;
      return selectCurCount.value > 0 ? UIText.UIHomeField_change : UIText.UIHomeField_recall;
    });
  }

  /** To those who pull already. */
  private resetChoice() {
    const { homeManager, guiManager } = this.game;
    guiManager.closePanels('UIHomeAddWorkerConfrim');
    homeManager.selectCurCount_LINSHI.value = 0;
    homeManager.selectCurCount.value = homeManager.getHomeWorkerCountInResource(this.field);
  }

  private get isChanged() {
    const { homeManager } = this.game;
    const there = homeManager.getHomeWorkerCountInResource(this.field);
    return homeManager.selectCurCount.value !== there || homeManager.selectCurCount_LINSHI.value > 0;
  }

  /** How the load would move with those whom the player has chosen. */
  getSpeed(): number {
    const { field, game } = this;
    const { homeManager, staticConfig } = game;
    if (!this.isChoosing || !this.isChanged) return field.speed;
    const isMine = homeManager.isMine(field);
    const own = homeManager.getPlayerHome()?.speedFactor ?? 1;
    const isLow = homeManager.getLowMoraleTime(field) > 0;
    return ropeSpeed(staticConfig.SettingConfig, {
      owners: isMine ? this.chosen : homeManager.countOwners(field),
      enemies: isMine ? homeManager.countEnemies(field) : this.chosen,
      cargo: homeManager.getRow(field)?.cargo ?? 1,
      ownerFactor: isMine ? own : field.ownerSpeedFactor,
      enemyFactor: isMine ? field.enemySpeedFactor : own,
      lowMorale: isLow ? homeManager.getBuff(homeManager.getEnemyBuff(field)) : null,
    });
  }

  /** Whole seconds until the load is at the end where this leads. */
  getNeedTime(): number {
    const { field } = this;
    const { timerManager } = this.game;
    const speed = this.getSpeed();
    // As things are, the server knows best.
    if (speed === field.speed) return field.finishAt && Math.max(0, timerManager.secondsLeft(field.finishAt));
    const now = field.speed ? timerManager.timestamps.slow : 0;
    return Math.round(secondsToEnd(ropePosition(field, now), speed));
  }

  async onBtnCaiJiClick() {
    const { homeManager, guiManager } = this.game;
    const hired = homeManager.selectCurCount_LINSHI.value;
    if (hired === 0) return this.toCaiJi();
    await guiManager.pushPanelFrom(this, UIHomeAddWorkerConfrim, {
      playerCount: hired,
      costData: new CostIdNumData(EMValueItemId.Diamond, hired * HIRED_WORKER_COST),
      callback: () => this.toCaiJi(),
    });
  }

  private async toCaiJi() {
    const { field } = this;
    const { homeManager } = this.game;
    const { selectCurCount, selectCurCount_LINSHI } = homeManager;
    // There is nobody to send, and nobody to call back.
    if (homeManager.getSelectAllCount() === 0 && !homeManager.getMyGroup(field)) return;
    const workers = homeManager.getCanUsedHomeWorker(field).slice(0, selectCurCount.value);
    const ids = new Map(workers.map(({ data }, index) => [index + 1, data.id]));
    const answer = await send(async () =>
      homeManager
        .getPlayerHome()
        ?.requestCollectHomeResource(field.ownerPlayerId, field.id, ids, selectCurCount_LINSHI.value),
    );
    if (answer && this.isValid) this.onBtnClosedClick();
  }
}
