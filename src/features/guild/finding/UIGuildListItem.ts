import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import type { GDGuildBaseInfo } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** Of what keeps the player out, and of what doesn't. */
const COLOURS = { obstacle: '#c8321f', fine: '#86603a' };

/** Colours of flags there are. */
const FLAGS = 4;

/** A guild that the player may join. */
export class UIGuildListItem extends UIItemTemplate.with({
  flag: Sprite,
  labName: Label,
  labLevel: Label,
  labCount: Label,
  // One of these; neither on the player's own guild.
  btnJoin: Button,
  objApplied: Node,
  labJoin: Label,
}) {
  declare data: GDGuildBaseInfo;

  override dataChanged() {
    const { data, game, scope } = this;
    const { guildManager } = game;
    this.flag.image = `guild_flag_${(data.guildId % FLAGS) + 1}`;
    scope.bind(this.labName, 'string', () => data.name);
    scope.bind(this.labLevel, 'string', () => String(data.joinRequestLevel));
    scope.bind(this.labCount, 'string', () => `${data.memberCount}/${data.maxMemberCount}`);
    const colour = (isFine: boolean) => (isFine ? COLOURS.fine : COLOURS.obstacle);
    const isOldEnough = () => game.playerManager.level >= data.joinRequestLevel;
    const hasRoom = () => data.memberCount < data.maxMemberCount;
    scope.bind(this.labLevel, 'color', () => colour(isOldEnough()));
    scope.bind(this.labCount, 'color', () => colour(hasRoom()));
    // Who presses all the same reads why not.
    const isHopeless = () => !isOldEnough() || !hasRoom();
    scope.bind(this.btnJoin.node.getComponent(Sprite)!, 'gray', isHopeless);
    scope.bind(this.labJoin, 'gray', isHopeless);
    scope.bind(this.labJoin, 'string', () => (data.autoAgree ? UIText.join : UIText.appJoin));
    const hasApplied = () => guildManager.isJoinEdUnion(data);
    scope.bind(this.btnJoin.node, 'active', () => !guildManager.isMyUnion(data) && !hasApplied());
    scope.bind(this.objApplied, 'active', () => !guildManager.isMyUnion(data) && hasApplied());
  }

  async onBtnJoinClick() {
    const { data, game } = this;
    await game.rootModel.player!.requestSendGuildJoinRequest(data.id);
    game.guiTipsManager.showTips('tips_UIGuildList_sendApplyJoinSucc');
  }
}
