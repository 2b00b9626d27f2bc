import { type ComputedRef, computed } from '@vue/reactivity';
import { Button, Node, Scope, Sprite, type Touch, tween } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildBattleCampType as Camp, EMGuildBattleSlotType as Type } from '../../../../generated/records';
import { ContentGroup } from '../../../../ui/lists/ContentGroup';
import { UITools } from '../../../../ui/UITools';
import { View } from '../../../../ui/View';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { isFog } from '../groundRules';
import { colourBlocks } from './colourBlocks';
import { GuildBattleSmallColorIdx as Colour, smallMapPicture } from './GuildBattleSmallMapColor';

const campColorMap: Partial<Record<Camp, Colour>> = {
  [Camp.None]: Colour.resEmpty,
  [Camp.One]: Colour.red,
  [Camp.Two]: Colour.purple,
  [Camp.Three]: Colour.blue,
  [Camp.Four]: Colour.green,
  [Camp.Monster]: Colour.orange,
};

/** Seconds that folding takes. */
const FOLDING = 0.2;

/** The whole battlefield in a corner; a tap goes there. Folded up it follows nothing. */
export class GuildBattleSmallMapView extends View.with({
  info: Node,
  btn: Button,
  imgBgSwitch: Sprite,
  colorContent: ContentGroup,
  pointContent: ContentGroup,
  selfNode: Node,
  selfScreenNode: Node,
  touchNode: Node,
}) {
  game!: GameApplication;
  readonly scope = new Scope(this);
  guildFold = true;
  private inFolding = false;
  /** Worked out once a change: only a ground that has changed its colour draws the map anew. */
  private readonly colours = new Map<number, ComputedRef<Colour>>();

  private get map() {
    return this.game.gbMapManager;
  }

  onShow(game: GameApplication) {
    this.game = game;
    const { height, width } = this.map.mapSize!;
    const px = this.map.smallMapGridPx;
    for (const node of [this.imgBgSwitch.node, this.touchNode]) node.setSize(width * px, height * px);
    UITools.AddButtonEvent(this.btn, this.onFoldClick, this, true, game);
    this.playGuildFold(false);
  }

  onHide() {
    this.scope.dispose();
  }

  // ---- Folding

  onFoldClick() {
    this.playGuildFold(!this.guildFold);
  }

  async playGuildFold(fold: boolean) {
    if (this.inFolding) return;
    this.inFolding = true;
    this.info.active = true;
    if (fold) this.scope.dispose();
    else this.refresh();
    const scale = fold ? 0 : 1;
    this.info.setScale(1 - scale);
    await tween(this.info)
      .to(FOLDING, { scale }, fold ? 'sineIn' : 'backOut')
      .start();
    if (!this.isValid) return;
    this.info.active = !fold;
    this.inFolding = false;
    this.guildFold = fold;
  }

  // ---- What it shows

  refresh() {
    this.refreshColorItemData();
    this.refreshPointItem();
    this.refreshSelfItem();
  }

  getColorByGroundId(groundId: number): Colour {
    const { map } = this;
    if (isFog(map.getGroundState(groundId))) return Colour.landBan;
    if (!map.getGroundInfo(groundId) || map.isResEmpty(groundId)) return Colour.resEmpty;
    const camp = map.getGroundOwnCamp(groundId);
    return camp === Camp.None ? Colour.res : (campColorMap[camp] ?? Colour.resEmpty);
  }

  private colourOf(groundId: number) {
    let colour = this.colours.get(groundId);
    if (!colour) this.colours.set(groundId, (colour = computed(() => this.getColorByGroundId(groundId))));
    return colour.value;
  }

  private refreshColorItemData() {
    const grounds = this.map.getMapList;
    this.scope.follow(
      () => grounds.map(({ id }) => this.colourOf(id)),
      (colours) => {
        const { height, width } = this.map.mapSize!;
        const grid = Array.from({ length: height }, () => new Array<number>(width).fill(Colour.resEmpty));
        grounds.forEach((ground, index) => {
          for (let y = 0; y < ground.height; y++) {
            grid[ground.line - 1 + y].fill(colours[index], ground.column - 1, ground.column - 1 + ground.width);
          }
        });
        const { defaultColorId, list } = colourBlocks(grid);
        this.imgBgSwitch.image = smallMapPicture(defaultColorId);
        this.colorContent.setData(this.game, list);
      },
    );
  }

  private refreshPointItem() {
    const { map } = this;
    const strongholds = map.getMapList.filter(({ id }) => map.getMapResConf(id)?.type === Type.Stronghold);
    this.scope.follow(
      () =>
        strongholds
          .filter(({ id }) => !isFog(map.getGroundState(id)))
          .map(({ id }) => [id, map.getGroundOwnCamp(id), map.getGroundInfo(id)?.slotLevel ?? 1]),
      (points) =>
        this.pointContent.setData(
          this.game,
          points.map(([id, camp, level]) => ({ id, camp, level })),
        ),
    );
  }

  private refreshSelfItem() {
    const { map } = this;
    const px = map.smallMapGridPx;
    this.scope.follow(
      () => map.myViewCenter,
      (view) => {
        this.selfScreenNode.active = view !== null;
        if (!view) return;
        const { x, y } = map.getSMapGridPos(view.line, view.col);
        this.selfScreenNode.setPosition(x, y);
        this.selfScreenNode.setSize(view.w * px, view.h * px);
      },
    );
    this.scope.follow(
      () => map.selfGroundId,
      (groundId) => {
        this.selfNode.active = groundId !== 0;
        const { x, y } = map.getSMapGridPosByGroundId(groundId);
        this.selfNode.setPosition(x, y);
      },
    );
  }

  // ---- Going there

  onBtnMapClick({ x, y }: Touch) {
    const groundId = this.getGroundIdByUIPos(this.touchNode.toLocal(x, y));
    if (this.map.getMapConf(groundId)) this.map.emit(GuildBattleMapEvent.moveTo, groundId);
  }

  /** -1 outside. */
  getGroundIdByUIPos({ x, y }: { x: number; y: number }) {
    const { height, width } = this.touchNode;
    if (!(-height < y && y < 0 && 0 < x && x < width)) return -1;
    const px = this.map.smallMapGridPx;
    return this.map.itemIdxMap.get(this.map.getGridId(Math.ceil(-y / px), Math.ceil(x / px))) ?? -1;
  }
}
