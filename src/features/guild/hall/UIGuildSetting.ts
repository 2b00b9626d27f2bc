import { EditBox } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDGuildBaseInfo } from '../../../generated/records';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';

/** The leader's rules for who may join. Each choice holds at once. */
export class UIGuildSetting extends Panel.with({
  level: EditBox,
  /** By hand, by itself. */
  approval: [UITabEx],
  /** Found by everybody, hidden. */
  search: [UITabEx],
}) {
  // Approval and search travel together: the second choice would take back the first one while that is on its way.
  override isAboutOne = true;
  override depth = IPanelDepth.PanelThree;
  private guild!: GDGuildBaseInfo;

  override onShow({ guildManager }: GameApplication) {
    const guild = guildManager.getGuildBaseInfo();
    // He may have been removed while it loaded.
    if (!guild) return this.onBtnClosedClick();
    this.guild = guild;
    this.showLevel();
    chooseTab(this.approval, (index) => this.save({ autoAgree: index === 1 }), this.approvalIndex);
    chooseTab(this.search, (index) => this.save({ isPublic: index === 0 }), this.searchIndex);
  }

  private get side() {
    return this.game.guildManager.getMyGuildPlayer()!;
  }

  private get approvalIndex() {
    return this.guild.autoAgree ? 1 : 0;
  }

  private get searchIndex() {
    return this.guild.isPublic ? 0 : 1;
  }

  private async save(change: { autoAgree?: boolean; isPublic?: boolean }) {
    const { autoAgree = this.guild.autoAgree, isPublic = this.guild.isPublic } = change;
    if (autoAgree === this.guild.autoAgree && isPublic === this.guild.isPublic) return;
    await send(() => this.side.requestUpdateJoinSettings(autoAgree, isPublic));
    if (!this.isValid) return;
    // What was refused is as it was.
    this.approval[this.approvalIndex].OnclickWithoutMusic();
    this.search[this.searchIndex].OnclickWithoutMusic();
  }

  async onLevelEnd() {
    const { guildManager, staticConfig } = this.game;
    // The keyboard goes with the panel, which closes when he is removed.
    if (!guildManager.isHaveUnion()) return;
    const level = Math.min(Math.floor(Number(this.level.string)), staticConfig.RoleLevelConfigList.length);
    if (level > 0 && level !== this.guild.joinRequestLevel) {
      await send(() => this.side.requestUpdateJoinRequestLevel(level));
    }
    if (this.isValid) this.showLevel();
  }

  private showLevel() {
    this.level.string = String(this.guild.joinRequestLevel);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelp', this.game.helpManager.getHelpConf('骑士团'));
  }
}
