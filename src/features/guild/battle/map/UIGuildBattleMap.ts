import { TimeUtil } from '../../../../app/TimeUtil';
import { delay } from '../../../../app/time';
import { UIText } from '../../../../app/UIText';
import { Alignment, Button, host, Label, Node, ProgressBar, stage, type Tween, tween } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { Address } from '../../../../net/addresses';
import type { TesselEntity } from '../../../../net/tesselCodecUtils';
import { GUIManagerEvents } from '../../../../ui/GUIManager';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { Panel, type PanelName } from '../../../../ui/Panel';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';
import { EMGuildBattleShowBtnType } from '../EMGuildBattleShowBtnType';
import { GuildBattleMapEvent as Event } from '../GuildBattleMapEvent';
import { surrender } from '../surrender';
import { GuildBattleMapBottom } from './GuildBattleMapBottom';
import { GuildBattleMapView } from './GuildBattleMapView';
import { GuildBattleScoreView } from './GuildBattleScoreView';
import { GuildBattleSmallMapView } from './GuildBattleSmallMapView';
import { leftTime } from './leftTime';

/** Height of the bar with the selected ground: hidden, and shown. */
const actPosy = [-300, 110];
/** Ms for which the curtain waits for pictures at most. */
const PATIENCE = 10_000;
/** Units that a screen without a home bar shows at most. */
const USUAL_HEIGHT = 1334;
/** What tall phones keep for themselves at the lower edge, though not all of them tell. */
const HOME_BAR = 68;

/** The battle's screen: the map, the selected ground, and all that tells how the battle goes. */
export class UIGuildBattleMap extends Panel.with({
  map: GuildBattleMapView,
  scoreView: GuildBattleScoreView,
  bottomView: GuildBattleMapBottom,
  smallMapView: GuildBattleSmallMapView,
  /** All that lies at the lower edge. */
  bottomWidget: Alignment,
  /** Slides the bar with the selected ground in and out. */
  actNode: Node,
  energySwitch: ContentSwitch,
  labEnergy: Label,
  pbEnergy: ProgressBar,
  labHurtTime: Label,
  labActTime: Label,
  /** Shows that the player is injured. */
  anim: Node,
  btnClose: Button,
}) {
  override depth = IPanelDepth.PanelOne;
  private sliding: Tween | null = null;
  /** The list of who asks for his stronghold is about to open. */
  private isAsked = false;

  get curGroundId() {
    return this.game.gbMapManager.selectGroundId;
  }

  get mapConf() {
    return this.game.gbMapManager.getMapConf(this.curGroundId);
  }

  override async onShow(game: GameApplication, data: { loadComplete?: () => void }) {
    const { gbMapManager } = game;
    gbMapManager.openJoinCountDownHelp();
    gbMapManager.battlePanelShowSet.add(UIGuildBattleMap.prefabUrl);
    if (stage.visibleSize.height > USUAL_HEIGHT) this.clearHomeBar();
    this.map.onShow(game);
    this.scoreView.onShow(game);
    gbMapManager.selectGroundId = gbMapManager.getInitSlotId();
    this.bottomView.onShow(game);
    this.actNode.y = actPosy[0];
    this.scope.follow(
      () => this.mapConf !== null,
      (isChosen) => this.actionBottom(isChosen),
    );
    this.smallMapView.onShow(game);
    this.refreshEnergyUI();
    this.refreshHurtUI();
    this.refreshTimeUI();
    this.scope.listen(gbMapManager, Event.endBattle, this.onEndBattle);
    this.scope.listen(gbMapManager, Event.newTakePointApply, this.onNewTakePointApply);
    this.checkNewAlarm();
    this.checkNewTakePoint();
    // The answer to his surrender may have been lost, and his guild may have let go of him.
    this.scope.watch(
      () => game.gbManager.showBtnType() === EMGuildBattleShowBtnType.BtnExit || !game.guildManager.isHaveUnion(),
      (hasLeft) => hasLeft && gbMapManager.emit(Event.endBattle, true),
    );
    this.scope.listen(game.guiManager, GUIManagerEvents.panelChange, this.fitWindow);
    this.fitWindow();
    await Promise.race([game.assetsManager.fetchAhead('guild'), delay(PATIENCE)]);
    data.loadComplete?.();
  }

  override onHide() {
    host.widen?.(false);
    this.map.onHide();
    this.scoreView.onHide();
    this.bottomView.onHide();
    this.smallMapView.onHide();
    this.game.gbMapManager.battlePanelShowSet.delete(UIGuildBattleMap.prefabUrl);
  }

  /** The map has a laptop's whole window, but for what fills the screen over it. */
  private fitWindow() {
    const page = this.game.guiManager.getPanels().findLast(({ depth }) => depth === IPanelDepth.PanelOne);
    host.widen?.(page === this);
  }

  private clearHomeBar() {
    const { bottomWidget } = this;
    bottomWidget.bottom = Math.max(bottomWidget.bottom!, HOME_BAR - stage.safeArea.bottom);
    bottomWidget.updateAlignment();
  }

  private actionBottom(isShown: boolean) {
    this.sliding?.stop();
    this.sliding = tween(this.actNode).to(0.5, { y: actPosy[isShown ? 1 : 0] }, 'cubicOut');
    this.sliding.start();
  }

  // ---- The player, and the time

  private refreshEnergyUI() {
    const { gbMapManager: map, staticConfig } = this.game;
    const { energyMax, energyRecoverInterval } = staticConfig.GuildBattleBaseConfig;
    this.scope.bind(this.labEnergy, 'string', () => `${map.energy}/${energyMax}`);
    this.scope.bind(
      this.pbEnergy,
      'progress',
      () => 1 - map.nextRecoverEnergyInterval / (energyRecoverInterval * 1000),
    );
  }

  private refreshHurtUI() {
    const { gbMapManager: map, timerManager } = this.game;
    this.scope.follow(
      () => map.isHurt,
      (isHurt) => {
        this.energySwitch.setName(isHurt ? 'hurt' : 'normal');
        this.anim.active = isHurt;
      },
    );
    this.scope.bind(this.labHurtTime, 'string', () => {
      const left = (map.hurtInfo?.time ?? 0) - (map.hurtInfo ? timerManager.timestamps.second : 0);
      return left > 0 ? leftTime(left) : '';
    });
  }

  private refreshTimeUI() {
    const { gbManager, timerManager } = this.game;
    this.scope.bind(this.labActTime, 'string', () => {
      const left = gbManager.getActiveClsoedAt() - timerManager.timestamps.second;
      return left > 0 ? TimeUtil.formatTimeWithStr(left, 'hh:mm:ss', false) : UIText.UIGuildBattleMap_end;
    });
  }

  // ---- News for the player

  /** Calls back with the entities that come to a list while it is watched. */
  private watchNew<T extends TesselEntity>(
    list: () => Iterable<Address<T> | ''> | undefined,
    found: (fresh: T[]) => void,
    known: ReadonlySet<string> | null,
  ) {
    const { tesselManager } = this.game;
    let seen = known;
    this.scope.follow(
      () => {
        const addresses = list();
        return addresses && [...addresses].flatMap((address) => tesselManager.getEntity(address || null) ?? []);
      },
      (entities) => {
        // The list itself may come later.
        if (!entities) return;
        const fresh = entities.filter(({ id }) => seen && !seen.has(id));
        seen = new Set(entities.map(({ id }) => id));
        if (fresh.length > 0) found(fresh);
      },
    );
  }

  /** Those that were there before are no news. */
  private checkNewAlarm() {
    const { gbMapManager: map } = this.game;
    this.watchNew(
      () => map.getGuild(map.selfGuildId)?.alarms.values(),
      (alarms) => {
        for (const alarm of alarms) map.emit(Event.newMsg, alarm);
      },
      null,
    );
  }

  /** Also those that waited for him. */
  private checkNewTakePoint() {
    const { gbMapManager: map } = this.game;
    this.watchNew(
      () => map.getMyTakePointApplyMap()?.values(),
      () => map.emit(Event.newTakePointApply),
      new Set(),
    );
  }

  /**
   * Somebody asks for his stronghold. The list shows all who do, and opens over the map, not over a fight or a question.
   * By then nobody may ask any more.
   */
  private async onNewTakePointApply() {
    const { gbMapManager, guiManager } = this.game;
    if (this.isAsked || guiManager.findPanel('UIGuildBattleTakePoint')) return;
    this.isAsked = true;
    const above = () => guiManager.getPanels().at(-1);
    for (let top = above(); top && top !== this; top = above()) await top.closed.promise;
    if (this.isValid && gbMapManager.getMyTakePointApplyMap()?.size) await this.openPart('UIGuildBattleTakePoint');
    this.isAsked = false;
  }

  private openPart(name: PanelName) {
    return this.game.guiManager.pushPanelFrom(this, name);
  }

  // ---- Buttons

  onBtnMsgClick() {
    this.openPart('UIGuildBattleNews');
  }

  onBtnFindClick() {
    this.openPart('UIGuildBattleMapFind');
  }

  onBtnMemberClick() {
    this.openPart('UIGuildBattleInfoMemberAddJournal');
  }

  /** Gives up this battle for good. */
  async onBtnCloseClick() {
    if (await surrender(this.game)) this.onBtnClosedClick();
  }

  // ---- The end

  onEndBattle(isExit: boolean) {
    this.onBtnClosedClick();
    if (!isExit) this.game.guiManager.pushPanel('UIGuildBattleAward');
  }
}
