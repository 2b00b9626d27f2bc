import { AttributeItemData } from '../../app/AttributeItemData';
import { CostIdNumData } from '../../app/DataTypes';
import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAcctAideWorker, GDAideArea, GDAideDeployment, GDPlayerAideWorker } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import type { Address } from '../../net/addresses';
import type { TesselEntity } from '../../net/tesselCodecUtils';
import { EMHelperStateType, EMInvestigateState } from './helperStates';

/** Knows the player's helpers: who they are, where they are, and the areas that they explore. */
export class HelperReads {
  /** What one panel leaves for the next. Nobody watches it. */
  private readonly notes = ofPlayer(() => ({ looksAtEmployer: false, lastManaged: '' }));
  /** The helper who was chosen last in a list. */
  readonly seledctUIHelperItemListData = ofPlayer<GDAcctAideWorker | null>(() => null);
  /** The post that the player fills or looks at, a row of AideDeployment; 0: none. */
  readonly seledctBuShuId = ofPlayer(() => 0);
  /** Who shall explore the area that he plans for, by their ids. */
  readonly planDistributeHelperMap = ofPlayer(() => new Map<string, GDAcctAideWorker>());

  constructor(protected readonly game: GameApplication) {}

  /** Set just before the employer's `UIPlayerInfo` is opened, which takes it back. */
  get helperManagerOpenUIPlayerInfo() {
    return this.notes.value.looksAtEmployer;
  }
  set helperManagerOpenUIPlayerInfo(value) {
    this.notes.value.looksAtEmployer = value;
  }

  /** The helper whom the management showed last; empty: none. */
  get lastManagerHelperClickItemId() {
    return this.notes.value.lastManaged;
  }
  set lastManagerHelperClickItemId(accountId) {
    this.notes.value.lastManaged = accountId;
  }

  // ---- Where everything is; null until it has arrived

  getInfo() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.aide);
  }

  /** The player as somebody's helper. */
  getMeHelperInfo(): GDAcctAideWorker | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.me);
  }

  getHelperInfoById(accountId: string): GDAcctAideWorker | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.workerAcc.get(accountId));
  }

  getGDPlayerAideWorker(accountId: string): GDPlayerAideWorker | null {
    return this.getInfo()?.worker.get(accountId) ?? null;
  }

  /** Null for an area that was never explored. */
  getGDAideArea(areaId: number): GDAideArea | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.area.get(areaId));
  }

  /** Who explores it. */
  getGDAcctAideWorker(areaId: number): GDAcctAideWorker[] {
    return this.arrived(this.getGDAideArea(areaId)?.exploreWorker);
  }

  protected arrived<E extends TesselEntity>(addresses: ReadonlyMap<unknown, Address<E>> | undefined): E[] {
    return [...(addresses?.values() ?? [])].flatMap((address) => this.game.tesselManager.getEntity(address) ?? []);
  }

  // ---- The helpers

  /** Those whom nobody plays first, the strongest of each kind at the front. */
  getHelperAllList(): GDAcctAideWorker[] {
    const helpers = this.arrived(this.getInfo()?.workerAcc);
    return helpers.sort((a, b) => Number(b.isNpc) - Number(a.isNpc) || b.level - a.level || b.tplId - a.tplId);
  }

  getStateByAccountId(accountId: string): EMHelperStateType {
    const link = this.getGDPlayerAideWorker(accountId);
    if (link && !link.isBind) {
      return link.auctionEndTime > 0 ? EMHelperStateType.SellZhong : EMHelperStateType.JieBangLe;
    }
    if (this.isDiaoChaZhong(accountId)) return EMHelperStateType.DiaoChaZhong;
    return this.isBuShuZhong(accountId) ? EMHelperStateType.BuShuZhong : EMHelperStateType.Unkonw;
  }

  isDiaoChaZhong(accountId: string): boolean {
    const areas = this.arrived(this.getInfo()?.area);
    return areas.some((area) => this.arrived(area.exploreWorker).some((helper) => helper.accountId === accountId));
  }

  isBuShuZhong(accountId: string): boolean {
    return this.deployments.some(({ deployWorker }) => deployWorker === accountId);
  }

  /** Somebody could take a post or explore at once. */
  get hasFreeHelper(): boolean {
    return this.getHelperAllList().some(
      ({ accountId }) => this.getStateByAccountId(accountId) === EMHelperStateType.Unkonw,
    );
  }

  /** What training costs; null at the highest level. */
  getLevelUpCost(helper: GDAcctAideWorker | null): CostIdNumData | null {
    const cost = this.game.staticConfig.getAideLevelConfigById(helper?.level ?? 1)?.cost ?? 0;
    return cost > 0 ? new CostIdNumData(EMValueItemId.AideCoin, cost) : null;
  }

  /** All attributes that there are, also those that he lacks. */
  getProListByGDAcctAideWorker({ attr }: GDAcctAideWorker): AttributeItemData[] {
    const rows = [...this.game.staticConfig.AideAttributeConfigList].sort((a, b) => a.id - b.id);
    return rows.map(({ id }) => new AttributeItemData(id, attr.get(id) ?? 0));
  }

  getSkillListByGDAcctAideWorker({ skill }: GDAcctAideWorker): number[] {
    return [...skill.keys()];
  }

  // ---- Posts

  protected get deployments(): GDAideDeployment[] {
    return [...(this.getInfo()?.deployment.values() ?? [])];
  }

  /** Who holds a place at a post; null: nobody. */
  getDeployData(deploymentId: number, index: number): GDAideDeployment | null {
    return this.deployments.find(({ sys, idx }) => sys === deploymentId && idx === index) ?? null;
  }

  /** The places that this area opens are open. */
  isOpenDeployGrid(areaId: number): boolean {
    return (this.getGDAideArea(areaId)?.percent ?? 0) >= 100;
  }

  // ---- Areas

  getInvestigateState(areaId: number): EMInvestigateState {
    const area = this.getGDAideArea(areaId);
    if (!area) return EMInvestigateState.weiDianCha;
    const { eventStatus, exploreFinishTime } = area;
    const { timerManager } = this.game;
    // They need a moment to report.
    if (eventStatus === 1 && timerManager.hasCome(exploreFinishTime + 1000)) return EMInvestigateState.chuLiShiJian;
    if (eventStatus === 2) return EMInvestigateState.chuLiShiJian;
    return timerManager.hasCome(exploreFinishTime) ? EMInvestigateState.weiDianCha : EMInvestigateState.diaoChaZhong;
  }

  /** One area is explored at a time, and none before the one in front of it. */
  getIsMayInvestigate(): boolean {
    for (const { id } of this.game.staticConfig.AideExploreConfigMap.values()) {
      if (!this.getGDAideArea(id)) return true;
      if (this.getInvestigateState(id) !== EMInvestigateState.weiDianCha) return false;
    }
    return true;
  }

  /** Areas are found one after the other: each leads on once something of it is known. */
  canReach(areaId: number): boolean {
    const ids = [...this.game.staticConfig.AideExploreConfigMap.keys()];
    const before = ids[ids.indexOf(areaId) - 1];
    return before === undefined || (this.getGDAideArea(before)?.percent ?? 0) > 0;
  }

  /** Somewhere helpers have come upon something. */
  getHaveInvestigateComplete(): boolean {
    return this.game.staticConfig.AideExploreConfigList.some(
      ({ id }) => this.getInvestigateState(id) === EMInvestigateState.chuLiShiJian,
    );
  }
}
