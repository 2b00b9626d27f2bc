import { remembered } from '../../app/remembered';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMFishType, GDFishSceneData } from '../../generated/records';
import { behindCurtain } from '../../ui/helpers/behindCurtain';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { FishManagerEvents } from './FishManager';

/** The names are those of the nodes that show them. */
export enum GroundStatu {
  useing = 'useing',
  unLock = 'unLock',
  canUse = 'canUse',
}

/** The fishing grounds, one at a time: what opens them, and the way there. */
export class UIFishGround extends Panel.with({
  titleStr: Label,
  labDesc: Label,
  groundBg: Sprite,
  groundBgLock: Node,
  unOpen: Node,
  btnPre: Button,
  btnNext: Button,
  contentStatu: ContentSwitch,
  /** Who lives there. */
  fishes: UIItemsEx,
  /** The tasks that open it ("list"), or a hint when it is further away ("empty"). */
  showPanel: ContentSwitch,
  UIItemsEx,
  errorTips: Label,
  effect: Skeleton,
}) {
  override depth = IPanelDepth.PanelOne;
  private pageIdx = 0;

  override onShow(game: GameApplication) {
    const { fishManager } = game;
    this.effect.node.active = false;
    // A newer version of the game may have led him to one that this one doesn't know.
    const here = this.rows.findIndex(({ id }) => id === fishManager.fishBaseData?.sceneInUse);
    this.pageIdx = Math.max(0, here);
    fishManager.noteScenesSeen();
    this.scope.follow(
      () => fishManager.getGDFishSceneDataList().map(({ isUnlock, sceneId }) => [sceneId, isUnlock]),
      () => this.updateCenter(),
    );
  }

  private get rows() {
    return this.game.staticConfig.FishSceneConfigList;
  }

  /** Of the page; of a ground that is still far away a blank one. */
  private get ground(): GDFishSceneData {
    const grounds = this.game.fishManager.getGDFishSceneDataList();
    return grounds.find(({ sceneId }) => sceneId === this.pageIdx + 1) ?? new GDFishSceneData();
  }

  private updateCenter() {
    const { ground, pageIdx, rows } = this;
    const row = rows[pageIdx];
    const { fishManager } = this.game;
    this.btnPre.node.active = pageIdx > 0;
    this.btnNext.node.active = pageIdx < rows.length - 1;
    this.titleStr.string = row.name;
    this.labDesc.string = row.desc;
    this.groundBg.image = row.icon;
    this.unOpen.active = !row.inOpen;
    const { getFishConfigById } = this.game.staticConfig;
    this.fishes.setData(
      this.game,
      row.fishes.filter((id) => getFishConfigById(id)?.type !== EMFishType.Rubbish),
    );
    this.errorTips.string = row.inOpen ? UIText.UIFishGround_unlock_limit : UIText.UIFishGround_unlock_after;

    const { useing, canUse, unLock } = GroundStatu;
    const isHere = fishManager.fishBaseData?.sceneInUse === ground.sceneId;
    const status = isHere ? useing : ground.isUnlock ? canUse : unLock;
    this.contentStatu.setName(status);
    this.groundBgLock.active = status === unLock && row.inOpen !== 0;
    // The open ones, and the next.
    const isNear = fishManager.getFishSceneOpenCount() >= pageIdx;
    this.showPanel.setName(isNear && (ground.isUnlock || ground.unlockTasks.size > 0) ? 'list' : 'empty');
    this.UIItemsEx.setData(
      this.game,
      [...ground.unlockTasks.values()].map((fishData, index) => ({ index, fishData })),
    );
    this.playUnlockAniction(ground);
  }

  /** Once for each ground but the first, when the player sees it open. */
  private async playUnlockAniction({ id, isUnlock }: GDFishSceneData) {
    const { soundManager } = this.game;
    const hasSeen = remembered(`FishScence${id}`, false);
    if (this.pageIdx === 0 || !isUnlock || hasSeen.value) return;
    hasSeen.value = true;
    this.effect.node.active = true;
    soundManager.palySound('fish_opened');
    const { pageIdx } = this;
    await this.effect.play('come');
    if (this.isValid && this.pageIdx === pageIdx) this.effect.node.active = false;
  }

  onClickPre() {
    this.turn(-1);
  }

  onClickNext() {
    this.turn(1);
  }

  private turn(by: number) {
    this.pageIdx = Math.min(Math.max(this.pageIdx + by, 0), this.rows.length - 1);
    this.effect.node.active = false;
    this.updateCenter();
  }

  /** Moves there, unless a line is in the water. */
  async onClickUseIcon() {
    const { fishManager, guiTipsManager } = this.game;
    if (fishManager.inFishing || fishManager.inFishingTime()) {
      guiTipsManager.showTips('UIFishing');
      return;
    }
    await fishManager.requestFishSceneChoose(this.ground.sceneId);
    await this.goHome();
  }

  private goHome() {
    const { fishManager } = this.game;
    return behindCurtain(this.game, UIText.UIFishGround_go_fish, async () => {
      await fishManager.loadGround();
      if (this.isValid) this.onBtnClosedClick();
      fishManager.emit(FishManagerEvents.showEnterAction);
    });
  }
}
