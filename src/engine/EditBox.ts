import { host, type TextEditor } from './host';
import { Label } from './Label';
import { Node } from './Node';
import { stage } from './Stage';
import type { Touch } from './Touch';
import { withLook } from './withLook';

/** Units from the text to the box's sides. */
const PADDING = 18;
const PLACEHOLDER_OPACITY = 120;
/** The child that shows the text. */
const TEXT = 'editText';

/**
 * A text that the player writes, with the device's own keyboard and input methods.
 * Emits on its node, with itself: "textchanged" at each change by the player, "editingended" when he is through, and
 * "editingreturn" before that when he has pressed the enter key.
 */
export class EditBox extends withLook(
  {
    placeholder: '',
    /** In UTF-16 units; 0 has no limit. */
    maxLength: 0,
    inputType: 'text' as 'text' | 'number' | 'password',
    multiline: false,
    align: 'left' as 'left' | 'center' | 'right',
    fontSize: 28,
    color: '#ffffff',
  },
  'string',
) {
  private _string = '';
  private label: Label | null = null;
  private editor: TextEditor | null = null;

  override onMade() {
    // A copy of the box has copied it already.
    const node = this.node.find(TEXT) ?? this.node.addChild(new Node(TEXT));
    this.label = node.getComponent(Label) ?? node.addComponent(Label);
    this.label.overflow = 'clamp';
    this.refresh();
  }

  override onEnable() {
    this.node.on('touchend', this.onTouchEnd, this);
    this.node.on('sizechanged', this.refresh, this);
    this.refresh();
  }

  override onDisable() {
    this.node.offCtx(this);
    this.endEditing();
  }

  get string() {
    return this._string;
  }

  set string(value: string) {
    this._string = this.accepted(String(value ?? ''));
    this.refresh();
  }

  /** Opens the keyboard. */
  startEditing() {
    if (this.editor) return;
    const { inputType, multiline, maxLength, align, color } = this.look;
    this.editor = host.editText({
      text: this._string,
      kind: inputType,
      multiline,
      maxLength,
      align,
      color,
      onInput: (text) => {
        const accepted = this.accepted(text);
        if (accepted !== this._string) {
          this._string = accepted;
          if (this.editor?.isElsewhere) this.refresh();
          this.node.emit('textchanged', this);
        }
        return this._string;
      },
      onEnd: (isEntered) => this.endEditing(isEntered),
    });
    this.refresh();
    this.schedule(this.placeEditor);
    this.placeEditor();
  }

  endEditing(isEntered = false) {
    if (!this.editor) return;
    this.editor.close();
    this.editor = null;
    this.unschedule(this.placeEditor);
    if (!this.isValid) return;
    this.refresh();
    if (isEntered) this.node.emit('editingreturn', this);
    this.node.emit('editingended', this);
  }

  private onTouchEnd(touch: Touch) {
    if (stage.touches.takers(touch.x, touch.y).includes(this.node)) this.startEditing();
  }

  /** What may stand in the box: no more than fits, and only what its kind allows. */
  private accepted(text: string) {
    const { inputType, multiline, maxLength } = this.look;
    if (inputType === 'number') text = text.replace(/[^\d.-]/g, '');
    if (!multiline) text = text.replace(/[\r\n]+/g, ' ');
    if (maxLength <= 0 || text.length <= maxLength) return text;
    // A character of two units, such as an emoji, is not cut in half.
    return text.slice(0, maxLength).replace(/[\uD800-\uDBFF]$/, '');
  }

  /** The box moves with its node: the keyboard may have pushed the screen up. */
  private readonly placeEditor = () => {
    const { x, y, width, height } = this.label!.node.worldBox();
    const screen = stage.visibleSize;
    const perUnit = this.label!.node.height > 0 ? height / this.label!.node.height : 1;
    this.editor?.place(
      { x: x / screen.width, y: y / screen.height, width: width / screen.width, height: height / screen.height },
      (this.look.fontSize * perUnit) / screen.height,
    );
  };

  protected override refresh() {
    const { label, node } = this;
    if (!label) return;
    const { placeholder, inputType, multiline, align, fontSize, color } = this.look;
    const { rect } = node;
    const width = Math.max(0, rect.width - 2 * PADDING);
    label.node.setSize(width, rect.height);
    label.node.setPosition(rect.x + rect.width / 2, rect.y + rect.height / 2);
    label.fontSize = fontSize;
    label.color = color;
    label.align = align;
    label.verticalAlign = multiline ? 'top' : 'center';
    const text = inputType === 'password' ? '•'.repeat(this._string.length) : this._string;
    label.string = text || placeholder;
    label.node.opacity = text ? 255 : PLACEHOLDER_OPACITY;
    // While the player writes, the device usually shows the text in the label's place.
    label.node.active = !this.editor || !!this.editor.isElsewhere;
  }
}
