import type { TextEditor, TextField } from '../host';
import type { MiniGameApi } from './MiniGameApi';

/** For fields of any length; hosts take a missing limit for a hundred letters. */
const ENOUGH = 10_000;
/** Milliseconds in which a keyboard that closes may still tell of its end, although the next one is open. */
const OVERLAP = 300;

/** The host's keyboard, with a line of its own above it where the player sees what he writes. */
export class Keyboard {
  private field: TextField | null = null;
  private openedAt = 0;
  private isEntered = false;

  constructor(
    private readonly api: MiniGameApi,
    private readonly uptime: () => number,
  ) {
    api.onKeyboardInput(({ value }) => this.read(value));
    // Hosts filter texts at the end only, so the last word is the one that counts.
    api.onKeyboardConfirm(({ value }) => {
      this.read(value);
      this.isEntered = true;
    });
    api.onKeyboardComplete(({ value }) => {
      if (uptime() - this.openedAt < OVERLAP) return;
      this.read(value);
      this.end();
    });
    api.onTouchStart(() => this.end());
  }

  edit(field: TextField): TextEditor {
    this.end();
    this.field = field;
    this.openedAt = this.uptime();
    this.isEntered = false;
    this.api.showKeyboard({
      defaultValue: field.text,
      maxLength: field.maxLength || ENOUGH,
      multiple: field.multiline,
      confirmHold: false,
      confirmType: 'done',
      fail: () => this.field === field && this.end(),
    });
    return {
      isElsewhere: true,
      place: () => {},
      close: () => {
        if (this.field === field) this.hide();
      },
    };
  }

  private read(text: string) {
    if (!this.field) return;
    const accepted = this.field.onInput(text);
    if (accepted !== text) this.api.updateKeyboard?.({ value: accepted });
  }

  private end() {
    const { field } = this;
    if (!field) return;
    this.hide();
    field.onEnd(this.isEntered);
  }

  private hide() {
    this.field = null;
    this.api.hideKeyboard({});
  }
}
