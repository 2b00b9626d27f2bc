import { type EMNotificationPoint, EMNotificationStatus } from '../../generated/records';
import { UITools } from '../../ui/UITools';
import { UISettingSelectBtn } from './UISettingSelectBtn';

const { Disabled, Enabled } = EMNotificationStatus;

/** Lets notices of some kinds through, or keeps them away. Shows what the server holds. */
export class UISettingNoticeBtn extends UISettingSelectBtn {
  declare data: readonly EMNotificationPoint[];

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    this.scope.follow(
      () => this.isOn,
      (isOn) => this.show(isOn),
    );
  }

  private get settings() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.notificationSettings);
  }

  /** One of the notices may still come. */
  private get isOn() {
    return this.data.some((kind) => this.settings?.normalPoints.get(kind) !== Disabled);
  }

  onBtnClick() {
    const status = this.isOn ? Disabled : Enabled;
    return Promise.all(this.data.map((kind) => this.settings!.requestUpdateNormalSetting(kind, status)));
  }
}
