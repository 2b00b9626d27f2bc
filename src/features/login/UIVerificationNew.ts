import { Button } from '../../engine';
import { send } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';

/** Has the host's own tool check that a human plays. The tool shows itself over the game; who fails can try again. */
export class UIVerificationNew extends Panel.with({ btnVerify: Button }) {
  override onShow() {
    this.onBtnVerifyClick();
  }

  async onBtnVerifyClick() {
    await send(async () => {
      const isHuman = (await globalThis.VERIFY?.verify()) ?? false;
      await this.game.playerManager.picVerifyPlayerKey?.requestReleaseQuessel(isHuman);
    });
  }

  closePanel() {
    this.game.guiManager.closePanel(this);
  }
}
