import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { chooseTab } from '../helpers/chooseTab';
import { countdown } from '../helpers/countdown';
import { placeNear } from '../helpers/placeNear';
import { playOnce } from '../helpers/playOnce';
import { IPanelDepth } from '../IPanelDepth';
import { UIItemsEx } from '../lists/UIItemsEx';
import { Panel } from '../Panel';
import { ContentSwitch } from '../widgets/ContentSwitch';
import { UIAnimLab } from '../widgets/UIAnimLab';
import { UIAnimRotateImg } from '../widgets/UIAnimRotateImg';
import { UIEditBox } from '../widgets/UIEditBox';
import { UIProgressBar } from '../widgets/UIProgressBar';
import { UITabEx } from '../widgets/UITabEx';
import { GALLERY } from './samples';

/** The widgets and helpers of panels, to try. */
export class UIWidgetGallery extends Panel.with({
  tabs: [UITabEx],
  pages: ContentSwitch,
  editBox: UIEditBox,
  slider: UIProgressBar,
  labTime: Label,
  labRoll: UIAnimLab,
  gear: UIAnimRotateImg,
  btnPopup: Button,
  popup: Node,
  rewards: UIItemsEx,
  effects: Node,
}) {
  override showMask = false;
  static override prefabUrl = 'prefabs/dev/UIWidgetGallery';
  static override bundleName = GALLERY;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    chooseTab(this.tabs, (index) => this.pages.setIdx(index));
    this.editBox.setData(game, { min: 1, max: 20, cur: 3 });
    this.slider.setData(game, { min: 0, max: 500, checkMaxTips: (most) => `${most}` });
    const end = game.timerManager.timestamps.second + 3_725_000;
    countdown(game, this.scope, this.labTime, () => end);
    this.labRoll.setData(100);
    this.rewards.setData(game, [1, 2, 3, 4, 5, 6, 7, 8]);
  }

  onRollClick() {
    this.labRoll.setData(this.labRoll.oldNum + 1234);
  }

  onTurnClick() {
    this.gear.rotateTimer = 90;
    this.gear.playAni();
  }

  onPopupClick() {
    this.popup.active = !this.popup.active;
    placeNear(this.popup, this.btnPopup.node);
  }

  onEffectClick() {
    playOnce(this.effects, 'spine/chest', { animation: 'open', y: -60 });
  }
}
