import { shallowRef } from '@vue/reactivity';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { Button, EditBox, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { PlatformType } from '../../../platform/IPlatform';
import { EMUIGuildFaceOrTextType as Type } from './EMUIGuildFaceOrTextType';
import { type Face, FacePicker } from './FacePicker';

/** A line for texts and emoji, for any chat: `onShow(game, sendText, sendFace)`. */
export class UIGuildFaceAndText extends FacePicker.with({
  btnFaceBack: Button,
  /** The emoji lie on it. */
  objFace: Node,
  // One of these: where the player writes, or that he can't.
  input: EditBox,
  Chatfunction: Node,
}) {
  readonly type = shallowRef(Type.Unkonw);
  private sendText!: (text: string) => void;
  private sendFace!: (face: Face) => void;

  onShow(game: GameApplication, sendText: (text: string) => void, sendFace: (face: Face) => void) {
    Object.assign(this, { sendText, sendFace });
    this.type.value = Type.Unkonw;
    this.updateItem(game, null);
  }

  override dataChanged() {
    const { platform, switchManager } = this.game;
    this.scope.follow(
      () => this.type.value === Type.Face,
      (isFace) => {
        if (isFace) this.setFaveItems();
        this.objFace.active = isFace;
      },
    );
    const isClosed = platform.type !== PlatformType.WEB && switchManager.get(SwitchKeys.Chatfunction);
    this.input.node.active = !isClosed;
    this.Chatfunction.active = isClosed;
  }

  onBtnFaceClick() {
    this.type.value = Type.Face;
  }

  onBtnFaceBack() {
    this.type.value = Type.Text;
  }

  protected override onChosen(face: Face) {
    this.type.value = Type.Text;
    this.sendFace(face);
  }

  onEditingReturn() {
    const text = this.input.string;
    this.input.string = '';
    if (!text.trim()) {
      this.game.guiTipsManager.showTips('messageNotCanNull');
      return;
    }
    this.type.value = Type.Unkonw;
    this.sendText(text);
  }
}
