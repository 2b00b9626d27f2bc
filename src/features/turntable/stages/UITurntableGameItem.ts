import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Skeleton, Sprite } from '../../../engine';
import { EMValueItemId } from '../../../items/enums';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { rewardItems } from '../../../items/rewards/rewardItems';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { askForPlayer } from '../../profile/lookAtPlayer';
import { UITurntableGameItemShowType } from '../UITurntableGameItemShowType';
import { type Hunter, lineUp } from './lineUp';
import { showStagePlace } from './showStagePlace';
import { UITurntableGame } from './UITurntableGame';
import { UITurntableGameLookCustomsShowData } from './UITurntableGameLookCustomsShowData';

const STARS = 10;

/** A stage on the map of the hunt. */
export class UITurntableGameItem extends UIListItem.with({
  place: Sprite,
  lab_name: Label,
  /** A level for each star. */
  star: UIItemsEx,
  reward: UIItemsEx,
  /** Who waits there. A tap shows the line-up. */
  monster: Sprite,

  btns: Node,
  btn_win: Button,
  btn_lose: Button,
  btn_battle_cost: UICostIdNumTemplate,
  /** Takes the buttons' place while blades clash. */
  effect: Skeleton,
  obj_closed: Node,
}) {
  declare data: Row<'TreasureHunterLevel'>;

  override dataChanged() {
    const { data, game, scope } = this;
    const { staticConfig, turntableGameManager: manager } = game;
    const { id, keyCost, pointsCount, rewardCount, rewardType } = data;
    showStagePlace(this.place, id);
    this.lab_name.string = StringUtil.stringFormat(UIText.UITurntableGame_stage, manager.getStageName(data), id);
    this.star.setData(game, this.getStarList(id));
    const rewards = rewardItems(rewardType, rewardCount);
    this.reward.setData(game, [...rewards, new RewardItemData(EMValueItemId.TurntableBossScore, pointsCount)]);
    this.btn_battle_cost.setData(game, EMValueItemId.TurntableBossCoin, keyCost, true);
    const [first] = staticConfig.getMonsterGroupConfigById(data.contain)?.mosters ?? [];
    game.atlasManager.AttachImage(this.monster, staticConfig.getMonsterConfigById(first)?.icon ?? '');
    scope.bind(this.obj_closed, 'active', () => !manager.getBossLevelOpen(data));
    this.showFights();
  }

  /** One for each stage; from the eleventh on they become better, from the last one on. */
  getStarList(stage: number): number[] {
    const level = Math.floor(stage / STARS);
    if (stage <= STARS) return Array.from({ length: Math.max(0, stage) }, () => 1);
    const better = stage - STARS * level;
    return Array.from({ length: STARS }, (_, index) => (index < STARS - better ? level : level + 1));
  }

  // ---- Fights

  private get map() {
    return this.node.getComponentInParents(UITurntableGame)!;
  }

  private showFights() {
    const { data, map, scope } = this;
    const isLast = (type: UITurntableGameItemShowType) => () => map.getOutcome(data.id).type === type;
    scope.bind(this.btn_win.node, 'active', isLast(UITurntableGameItemShowType.showBtnWin));
    scope.bind(this.btn_lose.node, 'active', isLast(UITurntableGameItemShowType.showBtnLose));
    scope.bind(this.btns, 'active', () => !map.isClashing(data.id));
    scope.follow(
      () => map.isClashing(data.id),
      (isClashing) => {
        this.effect.node.active = isClashing;
        if (isClashing) this.effect.play('come');
      },
    );
  }

  onBtnBattleClick() {
    const { data, game } = this;
    const { guiTipsManager, rootModel, turntableGameManager: manager } = game;
    if (!manager.selfIsLeader()) guiTipsManager.showTips(UIText.UITurntableGame_onlyLeader, false);
    else if (rootModel.IsEnough(EMValueItemId.TurntableBossCoin, data.keyCost, true)) return this.map.attack(data.id);
  }

  onBtnWinClick() {
    return this.watchLast(true);
  }

  onBtnLoseClick() {
    return this.watchLast(false);
  }

  private watchLast(isWin: boolean) {
    return this.game.turntableGameManager.toWatchRecord(this.map.getOutcome(this.data.id).key, isWin);
  }

  // ---- Who meets there

  async onBtnFindClick() {
    const { data, game } = this;
    const { guiManager, turntableGameManager: manager } = game;
    const members = manager.gdTurntableTeamMemberArr(manager.getGDTurntableTeam());
    const found = await Promise.all(
      members.map(async ({ playerId, teamPos }): Promise<Hunter | null> => {
        const details = await askForPlayer(game, playerId);
        return details && { seat: teamPos, details };
      }),
    );
    const hunters = found.filter((hunter) => hunter !== null);
    if (hunters.length === 0 || hunters.length < members.length) return;
    const fighters = lineUp(game, hunters, data);
    const shown = new UITurntableGameLookCustomsShowData(data, fighters);
    await guiManager.pushPanelFrom(this, 'UITurntableGameLookCustoms', shown);
  }
}
