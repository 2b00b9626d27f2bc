import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { playOnce } from '../../ui/helpers/playOnce';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { closeWhenOver } from '../fishing/closeWhenOver';

/** Gives the island's aquarium its next level, for points. */
export class UIActFishAquariumGreade extends Panel.with({
  labCurLevel: Label,
  /** Below the last level. */
  objNext: Node,
  labNextLevel: Label,
  /** How many fish of each type there is room for. */
  itemsEx: UIItemsEx,
  /** "up" or "isMaxLevel". */
  contentStatu: ContentSwitch,
  cost: UICostIdNumTemplate,
  btnLevelup: Node,
  btnUpLevelGray: Node,
}) {
  override onShow(game: GameApplication) {
    const { fishManager, holidayIslandManager: manager } = game;
    this.scope.follow(
      () => this.level,
      (level, before) => {
        this.showLevel(level);
        if (before === undefined) return;
        game.soundManager.palySound('aquarium_grown');
        playOnce(this.itemsEx.node, 'effect/aquarium_bubbles', { bundle: '' });
      },
    );
    this.scope.bind(this.btnLevelup, 'active', () => manager.fishBoxIsCanGrade());
    this.scope.bind(this.btnUpLevelGray, 'active', () => !manager.fishBoxIsCanGrade());
    closeWhenOver(this, fishManager.getMode(UIFishBaseType.holidayIsLand));
  }

  private get level() {
    return this.game.holidayIslandManager.getFishBoxData()?.actFishBoxLevel ?? 1;
  }

  private get price() {
    return this.game.staticConfig.getFishActBoxConfigById(this.level)?.scoreCost ?? 0;
  }

  private showLevel(level: number) {
    const { game } = this;
    const isLast = level >= game.staticConfig.FishActBoxConfigList.length;
    this.labCurLevel.string = `${UIText.UIFishAquariumGreade_curLevel}${level}`;
    this.labNextLevel.string = `${UIText.UIFishAquariumGreade_nextLevel}${level + 1}`;
    this.objNext.active = !isLast;
    this.itemsEx.setDataNoDestoryItems(game, game.holidayIslandManager.getConfigShowProList(level));
    this.contentStatu.setName(isLast ? 'isMaxLevel' : 'up');
    this.cost.setData(game, EMValueItemId.FishGroupScore, this.price, true);
  }

  onBtnLevelup() {
    return this.game.holidayIslandManager.fishActData!.requestActFishUpgradeFishBoxLevel();
  }

  onBtnBoxGray() {
    this.game.rootModel.IsEnough(EMValueItemId.FishGroupScore, this.price, true);
  }
}
