import type { Label, Scope } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDUserInfo } from '../../../generated/records';
import type { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import type { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

interface HunterParts {
  UIPlayerIcon: UIPlayerIcon;
  /** Opens him. */
  UIPlayerIconEx: UIPlayerIconEx;
  name?: Label;
  server?: Label;
  level?: Label;
}

/** Shows who somebody is, and follows what changes about him. */
export function showHunter(
  game: GameApplication,
  scope: Scope,
  who: () => GDUserInfo | null,
  { UIPlayerIcon: icon, UIPlayerIconEx: button, level, name, server }: HunterParts,
) {
  const { playerManager } = game;
  scope.watch(
    () => who()?.avatar ?? '',
    (avatar) => icon.setIcon(game, avatar),
    { immediate: true },
  );
  scope.watch(who, (somebody) => button.setData(game, somebody), { immediate: true });
  if (name) scope.bind(name, 'string', () => playerManager.getPlayerName(who()));
  if (server) scope.bind(server, 'string', () => playerManager.getPlayerServer(who()?.serverId ?? 0));
  if (level) scope.bind(level, 'string', () => playerManager.getPlayerLevel(who()?.level ?? 0));
}
