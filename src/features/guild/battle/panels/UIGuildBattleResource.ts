import { levelText } from '../../../../app/amounts';
import { UIText } from '../../../../app/UIText';
import { Label, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildBattleSlotType as Type } from '../../../../generated/records';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { GuildBattleResourceInfo } from './GuildBattleResourceInfo';
import { ResStata } from './ResStata';
import type { ResourceLine } from './UIGuildBattleResourceItem';

/** All about a resource or a stronghold: what it gives, how much is left, who is there. */
export class UIGuildBattleResource extends Panel.with({
  labName: Label,
  icon: Sprite,
  labLv: Label,
  labDesc: Label,
  lines: UIItemsEx,
}) {
  override onShow(game: GameApplication, groundId: number) {
    const info = new GuildBattleResourceInfo(game, groundId);
    const { scope } = this;
    scope.listen(game.gbMapManager, GuildBattleMapEvent.endBattle, () => this.onBtnClosedClick());
    const ownName = () => !info.isDenseFog && game.gbMapManager.getMapConf(groundId)?.name;
    scope.bind(this.labName, 'string', () => ownName() || info.name);
    scope.bind(this.icon, 'image', () => (info.isDenseFog ? '' : (info.resData?.icon ?? '')));
    scope.bind(this.labLv, 'string', () => levelText(info.lv));
    scope.bind(this.labDesc, 'string', () => info.desc);
    scope.follow(
      () => this.describe(info).flatMap(({ desc, title }) => [title, desc]),
      () => this.lines.setDataNoDestoryItems(game, this.describe(info)),
    );
  }

  private describe(info: GuildBattleResourceInfo): ResourceLine[] {
    const { consumPhysical, groundInfo, isDenseFog, player, resData, viewConsum } = info;
    const state = { title: UIText.UIGuildBattleResource_state, desc: stateText(info) };
    const cost = viewConsum && {
      title: UIText.UIGuildBattleResource_energy,
      desc: String(consumPhysical),
    };
    const about = isDenseFog
      ? []
      : [
          { title: UIText.UIGuildBattleResource_output, desc: resData?.outputDesc || resData?.descT },
          { title: UIText.UIGuildBattleResource_use, desc: resData?.useDesc },
          {
            title: UIText.UIGuildBattleResource_left,
            desc: groundInfo?.maxStore && `${groundInfo.curStore}/${groundInfo.maxStore}`,
          },
          { title: UIText.UIGuildBattleResource_player, desc: player?.name },
        ];
    return [...about, state, cost || { title: '', desc: '' }].filter((line): line is ResourceLine => !!line.desc);
  }
}

function stateText({ stata, type }: GuildBattleResourceInfo) {
  if (stata === ResStata.noJurisdiction && type === Type.Stronghold) return UIText.UIGuildBattleResource_free;
  return {
    [ResStata.exploreing]: UIText.UIGuildBattleUnderInvestigation,
    [ResStata.denseFog]: UIText.UIGuildBattleMap_mw,
    [ResStata.isGuildSelf]: UIText.UIGuildBattleResource_self,
    [ResStata.isGuildOther]: UIText.UIGuildBattleResource_mate,
    [ResStata.ownerOther]: UIText.UIGuildBattleResource_enemy,
    [ResStata.monster]: UIText.UIGuildBattleResource_monster,
    [ResStata.noJurisdiction]: UIText.UIGuildBattleResource_guarded,
    [ResStata.invalid]: UIText.UIGuildBattleResource_empty,
    [ResStata.nomal]: UIText.UIGuildBattleResource_free,
  }[stata];
}
