import { type ComputedRef, computed } from '@vue/reactivity';
import { levelText } from '../../../../app/amounts';
import { ENV } from '../../../../app/settings';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Skeleton, Sprite, tween } from '../../../../engine';
import { EMGuildBattleCampType as Camp, GDAward } from '../../../../generated/records';
import { EMValueItemId } from '../../../../items/enums';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';
import { GBMapCellPbState as Look } from '../GBMapCellPbState';
import { GBMapGroundState as State } from '../GBMapGroundState';
import { isFog } from '../groundRules';
import { campIcon } from './campLook';
import { driftingFog, joiningFog } from './fogEdges';
import { GuildBattleCellPb } from './GuildBattleCellPb';

/** How a ground is drawn. */
enum GBMapItemResShowType {
  /** Fog that can't be explored yet. */
  fogFar = 1,
  fog = 2,
  /** Nothing is left there. */
  empty = 3,
  normal = 4,
}
const Type = GBMapItemResShowType;

/** The skeleton of each motion, below `spine/`. */
const aniNameMap: Partial<Record<Look, string>> = {
  [Look.explore]: 'se_guildwar_explore',
  [Look.collectReap]: 'se_guildwar_reap',
  [Look.collectMinming]: 'se_guildwar_mining',
  [Look.collectLumb]: 'se_guildwar_lumbering',
  [Look.collectFish]: 'se_guildwar_fishing',
  [Look.battleFlag]: 'se_guildwar_flag',
  [Look.beDestory]: 'se_guildwar_building',
  [Look.repair]: 'se_guildwar_building',
  [Look.damaged]: 'se_guildwar_building',
  [Look.upgarde]: 'se_guildwar_building',
  [Look.attackProtect]: 'se_guildwar_attack',
};

const GAP = 4;
/** Share of the ground that its picture takes. */
const ICON = 0.8;
/** Where the name begins, beside the camp's badge and without one. */
const NAME_X = [54, 23];

/** One ground of the map, drawn from its upper left corner. It shows what the map model says and keeps nothing itself. */
export class GuildBattleMapItem extends UIItemTemplate.with({
  info: Node,
  /** Shrinks for a moment when the ground is selected. */
  actionBaseNode: Node,
  imgBg: Sprite,
  imgIcon: Sprite,
  imgCamp: Sprite,
  nameNode: Node,
  labName: Label,
  labLv: Label,
  /** In development: its number and place. A tap copies them. */
  labGroundId: Label,
  contentSwitch: ContentSwitch,
  groundPb: GuildBattleCellPb,
  redPoint: Node,
  selectSwitch: Sprite,
  bgMask: Node,
  aniNode: Node,
  aniDb: Skeleton,
  // Thick fog: its cover, what drifts into lighter fog, and what closes the gaps between neighbours
  fogFarNode: Node,
  shadowParentNode: Node,
  shadowNode: Node,
  banNodeParent: Node,
  banNode: Node,
  fogBanLeftNodeParent: Node,
  fogBanLeftNode: Node,
  fogBanRightNodeParent: Node,
  fogBanRightNode: Node,
}) {
  declare data: { groundId: number };
  /** What several watches ask for: worked out once for all of them. */
  private showType!: ComputedRef<GBMapItemResShowType>;
  private progress!: ComputedRef<GuildBattleMapItem['progressCellData']>;
  /** The motion that was started last. */
  private playing: Promise<void> | null = null;

  private get map() {
    return this.game.gbMapManager;
  }

  private get conf() {
    return this.map.getMapConf(this.data.groundId);
  }

  private get state() {
    return this.map.getGroundState(this.data.groundId);
  }

  get progressCellData() {
    return this.map.getProgressShowCellData(this.data.groundId, this.map.selfGuildId);
  }

  getItemShowType() {
    const { state } = this;
    if (isFog(state)) return state === State.fogFar ? Type.fogFar : Type.fog;
    return state === State.resEmpty || state === State.none ? Type.empty : Type.normal;
  }

  getOwnCamp() {
    return this.map.getGroundOwnCamp(this.data.groundId);
  }

  override dataChanged() {
    if (!this.conf) return;
    const { map, scope } = this;
    const { groundId } = this.data;
    const showType = computed(() => this.getItemShowType());
    this.showType = showType;
    this.progress = computed(() => this.progressCellData);
    this.labGroundId.string = `${groundId}\n${this.conf.line}_${this.conf.column}`;
    this.calcPos();
    scope.bind(this.info, 'active', () => map.activeItemSet.has(groundId));
    scope.follow(
      () => this.contentName,
      (name) => this.contentSwitch.setName(name),
    );
    // What it shows also changes when a building is raised.
    scope.follow(
      () => [showType.value, map.getMapResConf(groundId)?.id],
      ([type]) => this.showGround(type!),
    );
    scope.follow(
      () => (showType.value <= Type.fog ? Camp.None : this.getOwnCamp()),
      (camp) => this.showCamp(camp),
    );
    scope.bind(this.labLv, 'string', () => levelText(map.getGroundInfo(groundId)?.slotLevel || 1));
    this.watchProgress();
    scope.bind(this.redPoint, 'active', () => this.isRed);
    scope.follow(
      () => this.frameName,
      (name) => this.showFrame(name),
    );
    this.watchFog();
    this.watchMotion();
  }

  // ---- Place

  private calcPos() {
    const px = this.map.mapGridPx;
    const [width, height] = [this.conf!.width * px, this.conf!.height * px];
    this.node.setSize(width, height);
    // A little larger, or the ground shines through between neighbours.
    this.fogFarNode.setPosition(GAP - 1, 1);
    this.fogFarNode.setSize(width - 2 * GAP + 2, height + 2);
    for (const node of [this.actionBaseNode, this.aniNode, this.contentSwitch.node]) {
      node.setPosition(width / 2, -height / 2);
    }
    this.imgBg.node.setSize(width - 2 * GAP, height - 2 * GAP);
    const icon = ICON * Math.min(width, height);
    this.imgIcon.node.setSize(icon, icon);
    for (const { node } of [this.selectSwitch, { node: this.bgMask }]) {
      node.setPosition(width / 2, -height / 2);
      node.setSize(width, height);
    }
    this.aniNode.setScale(Math.min(width, height) / (2 * px));
    this.labName.node.width = width - NAME_X[0] - 2 * GAP;
    this.labLv.node.setPosition(width - 20, -height + 28);
    // Beside the level.
    this.groundPb.node.setPosition(76 - width / 2, -height / 2 + 28);
    this.redPoint.setPosition(width - 18, -18);
    this.banNodeParent.setPosition(0, -height);
    this.fogBanRightNodeParent.setPosition(width - GAP, 0);
  }

  // ---- What it is

  private showGround(type: GBMapItemResShowType) {
    const res = this.map.getMapResConf(this.data.groundId);
    this.fogFarNode.active = type === Type.fogFar;
    this.labLv.node.active = type === Type.normal;
    this.nameNode.active = type !== Type.fogFar;
    this.labGroundId.node.active = ENV === 'develop' && type !== Type.fogFar;
    if (type === Type.fogFar) this.look('gvg_map_land_fogban', '', '');
    else if (type === Type.fog) this.look('gvg_map_land_fog', 'gvg_map_icon_fog', UIText.UIGuildBattleMap_mw);
    else if (type === Type.empty) this.look('gvg_map_land_over', '', UIText.UIGuildBattleMap_hd);
    else if (res) this.look(res.bg, res.icon, res.name);
  }

  private look(ground: string, icon: string, name: string) {
    this.imgBg.image = ground;
    this.imgIcon.image = icon;
    this.imgIcon.node.opacity = ground === 'gvg_map_land_fog' ? 190 : 255;
    this.labName.string = name;
  }

  private showCamp(camp: Camp) {
    const icon = campIcon(this.game, camp);
    this.imgCamp.image = icon;
    this.imgCamp.node.active = icon !== '';
    this.nameNode.x = NAME_X[icon ? 0 : 1];
  }

  private get contentName() {
    if (this.progress.value.state !== Look.none) return 'pbNode';
    return [State.buildBroken, State.otherBuildBroken].includes(this.state) ? 'broken' : 'static';
  }

  private watchProgress() {
    this.scope.follow(
      () => {
        const { camp, state, totalTime } = this.progress.value;
        return [state, camp, totalTime];
      },
      ([state]) => {
        if (state !== Look.none) this.groundPb.setData(this.game, this.progress.value);
      },
    );
  }

  /** How long the work there still takes: the map asks its grounds in turns, not all in the frame of a new second. */
  showTimeLeft() {
    const { lastTime, state } = this.progress.value;
    if (state !== Look.none) this.groundPb.lastTime = lastTime;
  }

  private get isRed() {
    if (this.state === State.strongholdOwnSelf) return !!this.map.getMyTakePointApplyMap()?.size;
    return this.state === State.buildNormal && this.map.getCanUpgardeArchIds().includes(this.data.groundId);
  }

  // ---- Selected, or where the player is busy

  private get frameName() {
    const { groundId } = this.data;
    if (this.map.selfGroundId === groundId) return 'gvg_map_selected_take';
    return this.map.selectGroundId === groundId ? 'gvg_map_selected' : '';
  }

  private showFrame(name: string) {
    const { actionBaseNode, bgMask } = this;
    const frame = this.selectSwitch.node;
    frame.active = name !== '';
    frame.opacity = 255;
    if (!name) return;
    this.selectSwitch.image = name;
    if (name !== 'gvg_map_selected') return;
    frame.opacity = 0;
    bgMask.active = true;
    bgMask.opacity = 255;
    tween(actionBaseNode).to(0.05, { scale: 0.95 }).to(0.05, { scale: 1 }).start();
    tween(bgMask)
      .delay(0.05)
      .to(0.05, { opacity: 0 })
      .call(() => {
        bgMask.active = false;
      })
      .start();
    tween(frame).delay(0.05).to(0.05, { opacity: 255 }).start();
  }

  // ---- Fog at the edges

  private watchFog() {
    const { map } = this;
    const { mapGridPx: px } = map;
    const area = this.conf!;
    const isFar = (line: number, column: number) => map.getGridState(map.getGridId(line, column)) === State.fogFar;
    const drift = (parent: Node, piece: Node, line: number) =>
      this.watchPieces(
        parent,
        piece,
        Type.fog,
        () => driftingFog(area, line, px, isFar),
        (node, [left, width]) => {
          node.setPosition(left, 0);
          node.width = width;
        },
      );
    const join = (parent: Node, piece: Node, column: number) =>
      this.watchPieces(
        parent,
        piece,
        Type.fogFar,
        () => joiningFog(area, column, px, isFar),
        (node, [top, height]) => {
          node.setPosition(0, -top);
          node.height = height;
        },
      );
    drift(this.shadowParentNode, this.shadowNode, area.line - 1);
    drift(this.banNodeParent, this.banNode, area.line + area.height);
    join(this.fogBanLeftNodeParent, this.fogBanLeftNode, area.column - 1);
    join(this.fogBanRightNodeParent, this.fogBanRightNode, area.column + area.width);
  }

  private watchPieces(
    parent: Node,
    piece: Node,
    type: GBMapItemResShowType,
    find: () => number[][],
    lay: (node: Node, place: number[]) => void,
  ) {
    this.scope.follow(
      () => (this.showType.value === type ? find() : []),
      (places) => {
        // The pieces of the ground that was shown here before serve again.
        while (parent.children.length < places.length) parent.addChild(piece.clone());
        parent.children.forEach((node, index) => {
          node.active = index < places.length;
          if (node.active) lay(node, places[index]);
        });
      },
    );
  }

  // ---- Who is at work

  private watchMotion() {
    const { groundId } = this.data;
    this.scope.follow(
      () => {
        const info = this.map.getAniInfo(groundId);
        // In a new state the same motion starts over.
        return info ? [this.state, info.stata, info.aniStrs[0], info.loop] : [this.state];
      },
      ([, look, name, loop]) => this.showMotion(look as Look | undefined, name as string, loop as boolean),
    );
    this.scope.watch(
      () => this.map.getGroundInfo(groundId)?.slotResId,
      () => this.playMotion(Look.upgarde, 'upgrade', false),
    );
  }

  private showMotion(look = Look.none, name = '', loop = false) {
    if (look !== Look.none) {
      this.playMotion(look, name, loop);
      return;
    }
    this.aniNode.active = false;
    this.aniDb.clear();
  }

  private async playMotion(look: Look, name: string, loop: boolean) {
    const { aniDb } = this;
    this.aniNode.active = true;
    const path = `spine/${aniNameMap[look]}`;
    if (aniDb.skeleton !== path) aniDb.skeleton = path;
    const playing = aniDb.play(name, loop);
    this.playing = playing;
    if (loop) return;
    await playing;
    if (this.playing === playing && this.node.isValid) this.aniNode.active = false;
  }

  // ---- What it brings

  playAwardAction(awards: Map<number, GDAward | null>) {
    const { x, y } = this.node.toWorld(this.node.width / 2, -this.node.height / 2);
    this.game.propInit.showTurntableReward(x, y, awards as Map<number, GDAward>);
  }

  playAddScoreAction(count: number) {
    const templateId = EMValueItemId.GbScore;
    this.playAwardAction(new Map([[templateId, Object.assign(new GDAward(), { templateId, count })]]));
  }

  onCopyId() {
    this.game.platform.copyString(this.labGroundId.string);
    this.game.guiTipsManager.showTips('UIGuildBattle_copied');
  }

  override dispose() {
    super.dispose();
    if (this.info.isValid) this.info.active = false;
  }
}
