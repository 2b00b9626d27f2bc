/*
 * Shows and removes an image button that the host draws. The platform's `authButton` field holds
 * it in between and also marks that one exists, so further calls to show it, even with another
 * place or handler, change nothing until it is hidden.
 */
import { PICTURES } from '../../app/settings';
import type { HostButton } from '../MiniGameRuntime';
import { platform as sdk } from '../Platform';
import type { HostPlatform } from './HostPlatform';

interface WithAuthButton extends HostPlatform {
  authButton: HostButton | null;
}

/** Lays the host's own button over the game, unless it is there already. */
export function showAuthButton(
  this: WithAuthButton,
  x: number,
  y: number,
  width: number,
  height: number,
  onTap: (result: any) => void,
) {
  if (this.authButton) return;
  this.authButton = sdk.user.createInfoBtn({
    type: 'image',
    image: `${PICTURES}authbutton.png`,
    style: { width, height, top: y, left: x },
  });
  this.authButton.onTap(onTap);
  this.authButton.show();
}

export function hideAuthButton(this: WithAuthButton) {
  this.authButton?.destroy();
  // Without this, the next `showAuthButton` would return early.
  this.authButton = null;
}
