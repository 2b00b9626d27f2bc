import { Component } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { hostRect } from '../../platform/hostRect';
import { PlatformQuessel } from '../../platform/PlatformQuessel';
import type { UIMenu } from './UIMenu';

/** The place of WeChat's game-club button: the host draws it over this node. */
export class GameCircle extends Component {
  setData(game: GameApplication, _menu: UIMenu) {
    const { platform } = game;
    if (!this.node.activeInHierarchy || !(platform instanceof PlatformQuessel)) return;
    const { left, top, width, height } = hostRect(this.node, platform.runtime.getSystemInfoSync());
    platform.createGameCircleBtn(left, top, width, height);
  }
}
