import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { GDBattleReport } from '../../../generated/records';
import { rewardItems } from '../../../items/rewards/rewardItems';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { MountedPlayer } from '../../mounts/MountedPlayer';
import { PlayerIcon } from '../../profile/PlayerIcon';
import { EMBattleType } from '../EMBattleType';
import { UIBattleNewPanel } from '../UIBattleNewPanel';
import { UIBattleNewPanelShowData } from '../UIBattleNewPanelShowData';
import { LandscapeView } from './LandscapeView';
import type { ChapterReward } from './MapManager';
import { landscapeOf, placeName } from './places';

/** The adventure: the stage that the player has come to, and what its chapter is worth. */
export class UIExploreSecond extends Panel.with({
  labTitle: Label,
  labPlace: Label,
  landscape: LandscapeView,
  /** The player. */
  me: PlayerIcon,
  mounted: MountedPlayer,
  /** The stage to fight. */
  objCanPlay: Node,
  enemies: UIItemsEx,
  rewardItems: UIItemsEx,
  btn: Button,
  /** In its place when the whole adventure is cleared. */
  objTongGuan: Node,
  /** Stages cleared of the chapter whose reward is shown. */
  stages: ProgressBar,
  labStages: Label,
  UIItemsEx: UIItemsEx,
  btnGet: Button,
  labDesc: Label,
  objTongGuan_YiGet: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  rewardData!: ChapterReward;

  override onShow(game: GameApplication) {
    const { mapManager } = game;
    this.me.updateItem(game, null);
    this.mounted.updateItem(game, null);
    this.scope.follow(
      () => [this.chapterConfig.id, this.defeated],
      () => this.showStage(),
    );
    this.scope.follow(
      () => {
        const { data, canGetReward } = mapManager.getCurReward();
        return [data.id, canGetReward, mapManager.isTongGuan.value, this.defeated];
      },
      () => this.showChapterReward(),
    );
  }

  /** The chapter that the player has come to. */
  private get chapterConfig(): Row<'Chapter'> {
    const { rootModel, staticConfig } = this.game;
    return staticConfig.getChapterConfigById(rootModel.getCanPlayMaxChapterId())!;
  }

  private get defeated() {
    return this.game.rootModel.getChapterInfo(this.chapterConfig)?.defeatedMonster ?? 0;
  }

  private showStage() {
    const { game, chapterConfig, defeated } = this;
    const { id, contain } = chapterConfig;
    const stageId = game.rootModel.getCurMonsterIdByChapterId(chapterConfig);
    const isAllCleared = defeated >= contain.length;
    game.mapManager.isTongGuan.value = isAllCleared;

    this.labTitle.string = StringUtil.stringFormat(UIText.map_id_show, id, Math.max(1, contain.indexOf(stageId) + 1));
    this.labPlace.string = game.languageManager.hasText(placeName(id))
      ? game.languageManager.getText(placeName(id))
      : '';
    this.landscape.show(game, landscapeOf(id));
    this.objCanPlay.active = !isAllCleared;
    this.objTongGuan.active = isAllCleared;
    if (isAllCleared) return;

    const stage = game.staticConfig.getMonsterGroupConfigById(stageId);
    const monsters = stage?.mosters.map((monster) => game.staticConfig.getMonsterConfigById(monster)!) ?? [];
    // Who leads them stands in front, which is on the left.
    this.enemies.setData(game, monsters);
    this.rewardItems.setData(game, rewardItems(stage?.reward, stage?.rewardCount));
  }

  private showChapterReward() {
    const { game, chapterConfig } = this;
    this.rewardData = game.mapManager.getCurReward();
    const { data, canGetReward } = this.rewardData;
    const progress = game.rootModel.getChapterInfo(chapterConfig);
    const cleared = game.rootModel.getChapterInfo(data)?.defeatedMonster ?? 0;
    this.stages.progress = cleared / data.contain.length;
    this.labStages.string = `${cleared}/${data.contain.length}`;
    this.UIItemsEx.setData(game, rewardItems(data.rewardType, data.rewardCount));
    this.labDesc.string = progress
      ? StringUtil.stringFormat(UIText.UIExploreSecond_desc, progress.chapterId, chapterConfig.contain.length)
      : '';
    const isAllTaken = !canGetReward && game.mapManager.isTongGuan.value;
    this.btnGet.node.active = canGetReward;
    this.objTongGuan_YiGet.active = isAllTaken;
    this.labDesc.node.active = !canGetReward && !isAllTaken;
  }

  /** Fights the stage. No second fight begins before this one is on the screen. */
  async onBtnClick() {
    const { guiManager, rootModel } = this.game;
    const landscape = landscapeOf(this.chapterConfig.id);
    const { report, levelUpgraded, awards } = await rootModel.player!.requestAttackChapter(true);
    const fought = report ?? new GDBattleReport();
    const data = new UIBattleNewPanelShowData(null, EMBattleType.Map, fought, levelUpgraded, awards);
    await guiManager.pushPanel(UIBattleNewPanel, { data, landscape });
  }

  async onBtnGetClick() {
    const { rootModel, showRewardManager } = this.game;
    const { awards } = await rootModel.player!.requestGetChapterReward(this.rewardData.data.id);
    showRewardManager.showUIShowGetItems(awards);
  }
}
