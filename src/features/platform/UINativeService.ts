import { StringUtil } from '../../app/StringUtil';
import { SERVICE_ACCOUNT } from '../../app/settings';
import { UIText } from '../../app/UIText';
import { Button, Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';

/** How players of the native apps reach the customer service: by an account of WeChat. */
export class UINativeService extends Panel.with({ btnClosed: Button, labAccount: Label }) {
  override onShow(_game: GameApplication) {
    this.labAccount.string = StringUtil.stringFormat(UIText.UINativeService_account, SERVICE_ACCOUNT);
  }
}
