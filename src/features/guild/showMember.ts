import type { Label, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDUserInfo } from '../../generated/records';
import type { Address } from '../../net/addresses';
import type { UIPlayerIcon } from '../profile/UIPlayerIcon';
import type { UIPlayerIconEx } from '../profile/UIPlayerIconEx';

interface MemberParts {
  name?: Label;
  icon: UIPlayerIcon;
  /** Opens his profile. */
  button: UIPlayerIconEx;
}

/** Shows who it is in a row, and follows what he calls himself. `userInfo` is an address. */
export function showMember(
  game: GameApplication,
  scope: Scope,
  userInfo: Address<GDUserInfo>,
  { name, icon, button }: MemberParts,
) {
  const { playerManager, tesselManager } = game;
  const info = () => tesselManager.getEntity(userInfo);
  if (name) scope.bind(name, 'string', () => playerManager.getPlayerName(info()));
  scope.watch(
    () => info()?.avatar ?? '',
    (avatar) => icon.setIcon(game, avatar),
    { immediate: true },
  );
  scope.watch(info, (somebody) => button.setData(game, somebody), { immediate: true });
}
