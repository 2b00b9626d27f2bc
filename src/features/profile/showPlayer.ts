import type { Label, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDUserInfo } from '../../generated/records';
import type { Address } from '../../net/addresses';
import type { UIPlayerIcon } from './UIPlayerIcon';
import type { UIPlayerIconEx } from './UIPlayerIconEx';
import type { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from './UIPlayerInfoData';

interface PlayerParts {
  icon?: UIPlayerIcon;
  /** Opens his profile. */
  button?: UIPlayerIconEx;
  name?: Label;
  level?: Label;
  server?: Label;
}

/** Shows who somebody is, in a row or a panel, and follows what changes about him. `look` is what his profile shows. */
export function showPlayer(
  { game, scope }: { game: GameApplication; scope: Scope },
  who: () => Address<GDUserInfo> | null | undefined,
  { button, icon, level, name, server }: PlayerParts,
  ...look: [button?: EmUIPlayerInfoShowBtnProType, score?: EmUIPlayerInfoShowScoreType]
) {
  const { playerManager, tesselManager } = game;
  const info = () => tesselManager.getEntity(who());
  if (icon) {
    scope.follow(
      () => info()?.avatar ?? '',
      (avatar) => icon.setIcon(game, avatar),
    );
  }
  if (button) scope.follow(info, (somebody) => button.setData(game, somebody, ...look));
  if (name) scope.bind(name, 'string', () => playerManager.getPlayerName(info()));
  // Nobody has level 0; whoever hasn't arrived yet has at least the first.
  const levelOf = () => info()?.level ?? (who() ? 1 : 0);
  if (level) scope.bind(level, 'string', () => playerManager.getPlayerLevel(levelOf()));
  if (server) scope.bind(server, 'string', () => playerManager.getPlayerServer(info()?.serverId ?? 0));
}
