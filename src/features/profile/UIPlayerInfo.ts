import { EMFunctionType } from '../../app/EMFunctionType';
import { StringDefine } from '../../app/StringDefine';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDBattleTarget } from '../../generated/records';
import { summaryProperties } from '../../items/attributes/attributeSummaries';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { optional } from '../../ui/View';
import { NodeSwitch } from '../../ui/widgets/NodeSwitch';
import { UIPlayerEquipItem } from '../equipment/UIPlayerEquipItem';
import { MountedPlayer } from '../mounts/MountedPlayer';
import { attributeRows, withEffects } from './attributesOf';
import { PlayerIcon } from './PlayerIcon';
import { UIPlayerFunctionBtn } from './UIPlayerFunctionBtn';
import { UIPlayerIcon } from './UIPlayerIcon';
import {
  EmUIPlayerInfoShowBtnProType,
  EmUIPlayerInfoShowScoreType,
  type GuildBattleEffects,
  UIPlayerInfoData,
} from './UIPlayerInfoData';
import { UIPlayerProItems } from './UIPlayerProItems';

/** Heights of the frame, with and without the button that ends an employment. */
const HEIGHT = 770;
const HELPER_HEIGHT = 864;

/** All that can be seen of a player: who he is, what he wears, how strong he is. */
export class UIPlayerInfo extends Panel.with({
  /** The frame; it grows downwards. */
  anchor: Node,

  UIPlayerIcon,
  labPlayerName: Label,
  labPlayerLv: Label,
  labPlayerScore: Label,
  objGuild: Node,
  labGuildName: Label,
  /** A mark for leaders and their deputies, by the number of their post. */
  job: NodeSwitch,
  btnUIPlayerTitleAndGlory: Button,
  /** His title and glory: a badge that comes with the titles. */
  UIPlayerTitleAndGlory: optional(UIItemTemplate),

  PlayerIcon,
  mounted: MountedPlayer,
  /** One for each of `equipTypeIds`. */
  UIMainEquipItems: [UIPlayerEquipItem],
  btnFishGrid: UIPlayerFunctionBtn,
  btnAtlas: UIPlayerFunctionBtn,

  UIPlayerProItems,
  btnOtherPros: Button,
  btnOtherProsDuiBi: Button,
  btnHelperJieChuGuanXi: Button,
}) {
  override depth = IPanelDepth.PanelThree;
  showData!: GDBattleTarget;
  guildBattleEffects: GuildBattleEffects | null = null;

  override onShow(game: GameApplication, data?: GDBattleTarget | UIPlayerInfoData | null) {
    this.showEmployment(game);
    const shown = data instanceof GDBattleTarget ? new UIPlayerInfoData(data) : data;
    if (!shown?.data) {
      this.onBtnClosedClick();
      return;
    }
    this.showData = shown.data;
    this.guildBattleEffects = shown.guildBattleEffects;
    if (shown.inGuildBattle && game.gbMapManager) {
      this.scope.listen(game.gbMapManager, 'endBattle', () => this.onBtnClosedClick());
    }
    this.labPlayerScore.string = String(scoreOf(shown));
    this.chooseAttributeButton(shown.btnType);
    this.showProfile();
    this.showGear();
    this.UIPlayerProItems.init(game, shown.data, shown.guildBattleEffects);
  }

  /** Whoever opens the panel of his employer says so just before. */
  private showEmployment({ helperManager }: GameApplication) {
    const isEmployer = helperManager.helperManagerOpenUIPlayerInfo;
    helperManager.helperManagerOpenUIPlayerInfo = false;
    const height = isEmployer ? HELPER_HEIGHT : HEIGHT;
    this.btnHelperJieChuGuanXi.node.active = isEmployer;
    this.anchor.height = height;
    this.anchor.y = height / 2;
  }

  /** Nobody is compared with himself. */
  private chooseAttributeButton(type: EmUIPlayerInfoShowBtnProType) {
    const isOther = this.showData.id !== this.game.rootModel.player?.id;
    const isCompared = isOther && type === EmUIPlayerInfoShowBtnProType.BtnProDuiBi;
    this.btnOtherPros.node.active = !isCompared;
    this.btnOtherProsDuiBi.node.active = isCompared;
  }

  private get userInfo() {
    return this.game.tesselManager.getEntity(this.showData.userInfo);
  }

  private showProfile() {
    const { game, showData, userInfo } = this;
    const { functionManager, playerManager, tesselManager } = game;
    this.UIPlayerIcon.setIcon(game, userInfo?.avatar ?? '');
    this.labPlayerName.string = playerManager.getPlayerName(userInfo);
    this.labPlayerLv.string = playerManager.getPlayerLevel(showData.level);
    this.btnUIPlayerTitleAndGlory.node.active = functionManager.isThere('UITitleTips');
    this.showTitle();

    const guild = tesselManager.getEntity(userInfo?.guildInfo);
    this.objGuild.active = !!guild;
    if (!guild) return;
    this.labGuildName.string = guild.name;
    const member = tesselManager.getEntity(userInfo?.guildMember);
    this.job.showNode_NoneToHideThisNode(String(member?.post ?? 0));
  }

  private showTitle() {
    this.UIPlayerTitleAndGlory?.updateItem(this.game, this.userInfo);
  }

  private showGear() {
    const { game, showData } = this;
    this.PlayerIcon.updateItem(game, showData);
    this.mounted.updateItem(game, showData);
    StringDefine.equipTypeIds.forEach((equipTypeId, index) => {
      this.UIMainEquipItems[index].updateItem(game, { equipTypeId, player: showData });
    });
    UITools.AddButtonEvent(this.btnFishGrid.btn, this.onBtnFishGridClick, this, true, game);
    this.btnFishGrid.updateItem(game, { data: showData, type: EMFunctionType.FishGrid });
    this.btnAtlas.updateItem(game, { data: showData, type: EMFunctionType.Atlas });
  }

  // ---- Attributes

  /** Those of the full list, with the bonuses of a guild battle. */
  private get attributes() {
    return withEffects(summaryProperties(this.game, this.showData), this.guildBattleEffects);
  }

  onBtnOtherProsClick() {
    this.game.guiManager.pushPanel('UIPlayerOtherPros', attributeRows(this.game, this.attributes));
  }

  onBtnOtherProsDuiBiClick() {
    this.game.functionManager.openEntry('UIPlayerAttributeComparison', this.attributes);
  }

  // ---- Panels of other features

  onBtnFishGridClick() {
    if (this.btnFishGrid.isOpen) this.game.functionManager.openEntry('UIFishAttributeTipOtherPlayer', this.showData);
  }

  onBtnTitleClick() {
    this.game.functionManager.openEntry('UITitleTips', {
      target: this.showData,
      closedFunc: () => this.isValid && this.showTitle(),
    });
  }

  onBtnHelperJieChuGuanXiClick() {
    this.game.functionManager.openEntry('UIHelperDelGuZhuConfrim', { succ: () => this.onBtnClosedClick() });
  }
}

function scoreOf({ data, showScoreType }: UIPlayerInfoData) {
  switch (showScoreType) {
    case EmUIPlayerInfoShowScoreType.ArenaScore:
      return data.score;
    case EmUIPlayerInfoShowScoreType.PeakArenaScore:
      return data.crossScore;
    default:
      return 0;
  }
}
