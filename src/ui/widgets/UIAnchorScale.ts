import { ClientUtil } from '../../app/ClientUtil';
import { Component, stage } from '../../engine';
import { PlatformType } from '../../platform/IPlatform';

/** Points of the screen from which on a window counts as very wide. */
const WIDE = 750;
const WIDE_SCALE = 0.71;
/** Width for a height of 1, above which a screen is short. */
const SHORT = 0.51;
const SHORT_DROP = 50;

/** These tell their window's size otherwise. */
const EXCEPTIONS: string[] = [PlatformType.ANDROID, PlatformType.HW];

/** Makes its node smaller in very wide windows and moves it down on short screens; once, when it loads. */
export class UIAnchorScale extends Component {
  needAdjustPos = true;

  override onLoad() {
    const { width, height } = stage.visibleSize;
    const points = (width * stage.scale) / stage.pixelRatio;
    if (points > WIDE && !EXCEPTIONS.includes(ClientUtil.game?.platform?.type)) this.node.setScale(WIDE_SCALE);
    else if (width / height > SHORT && this.needAdjustPos) this.node.y -= SHORT_DROP;
  }
}
