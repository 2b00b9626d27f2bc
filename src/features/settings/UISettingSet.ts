import { VERSION } from '../../app/settings';
import { UIText } from '../../app/UIText';
import { Button, Label } from '../../engine';
import { PlatformQuesselHW } from '../../platform/PlatformQuesselHW';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';
import { UISettingSelectBtn } from './UISettingSelectBtn';

type Switch = 'musicSatte' | 'soundSatte' | 'lowerQualityState';

/** Sound and saver mode, the agreements, and the version. */
export class UISettingSet extends UIItemTemplate.with({
  btnMusic: UISettingSelectBtn,
  btnSound: UISettingSelectBtn,
  btnLowerQuality: UISettingSelectBtn,
  btn1YinSiXieYi: Button,
  btnUserXieYi: Button,
  labVersion: Label,
}) {
  override dataChanged() {
    const { multilingualManager } = this.game;
    this.scope.bind(this.labVersion, 'string', () => `${multilingualManager.banbenhao}${UIText.colon}${VERSION}`);
    this.watchSwitch(this.btnMusic, 'musicSatte');
    this.watchSwitch(this.btnSound, 'soundSatte');
    this.watchSwitch(this.btnLowerQuality, 'lowerQualityState');
  }

  private watchSwitch(view: UISettingSelectBtn, name: Switch) {
    const { settingManager, staticConfig } = this.game;
    this.scope.follow(
      () => settingManager[name],
      (isOn) => view.show(isOn),
    );
    const flip = () => this.flip(name);
    UITools.AddButtonEvent(view.btn, flip, this, true, this.game, String(staticConfig.SoundConfig.panel_switch));
  }

  private flip(name: Switch) {
    const { settingManager, soundManager } = this.game;
    settingManager[name] = !settingManager[name];
    settingManager.onSaveSettingData();
    if (name === 'musicSatte') soundManager.setMusicState(settingManager.musicSatte);
  }

  // ---- The agreements: some hosts have pages of their own

  onBtn1YinSiXieYiClick() {
    const { guiManager, platform } = this.game;
    if (platform instanceof PlatformQuesselHW) platform.showPrivacyPolicy();
    else guiManager.pushPanel('UIPromptBoxPrivacyAgreement', { callback() {} });
  }

  onBtnUserXieYiClick() {
    const { guiManager, platform } = this.game;
    if (platform instanceof PlatformQuesselHW) platform.showUserProtocol();
    else guiManager.pushPanel('UIPromptBoxUserAgreement', { callback() {} });
  }
}
