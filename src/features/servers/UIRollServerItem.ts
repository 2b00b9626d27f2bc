import { LanguageType } from '../../app/LanguageType';
import { MathUtil } from '../../app/MathUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** The page of the servers played last; it has no number. */
export const RECENT = -1;

export interface ServerPageTab {
  /** The page: a display group of the servers, or `RECENT`. */
  displayGroup: number;
  /** The number shown. */
  id: number;
  callbackEnd: (displayGroup: number) => void;
}

/** The tab of one page of servers. */
export class UIRollServerItem extends UIItemTemplate.with({
  labName: Label,
  bg: Sprite,
}) {
  declare data: ServerPageTab;

  override dataChanged() {
    const { languageManager } = this.game;
    const id = String(this.data.id);
    const number = languageManager.language === LanguageType.english ? id : MathUtil.numTransCh(id);
    const page = StringUtil.stringFormat(UIText.UIRollServer_page, number);
    this.labName.string = this.data.id === RECENT ? UIText.nearLogin : page;
    this.setClickState(1);
  }

  /** 1: not chosen, 2: chosen. */
  setClickState(state: 1 | 2) {
    this.game.atlasManager.AttachImage(this.bg, `server_btn_${state}`);
  }

  onBtnClick() {
    this.data.callbackEnd(this.data.displayGroup);
  }
}
