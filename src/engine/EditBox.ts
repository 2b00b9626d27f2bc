import { Component } from './Component';
import { host, type TextEditor } from './host';
import { Label } from './Label';
import { Node } from './Node';
import { stage } from './Stage';
import type { Touch } from './Touch';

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
export class EditBox extends Component {
  override copied = ['placeholder', 'maxLength', 'inputType', 'multiline', 'align', 'fontSize', 'color', 'string'];
  /** In UTF-16 units; 0 has no limit. */
  maxLength = 0;
  private _string = '';
  private _placeholder = '';
  private _inputType: 'text' | 'number' | 'password' = 'text';
  private _multiline = false;
  private _align: 'left' | 'center' | 'right' = 'left';
  private _fontSize = 28;
  private _color = '#ffffff';
  private label: Label | null = null;
  private editor: TextEditor | null = null;

  override onMade() {
    // A copy of the box has copied it already.
    const node = this.node.find(TEXT) ?? this.node.addChild(new Node(TEXT));
    this.label = node.getComponent(Label) ?? node.addComponent(Label);
    this.label.overflow = 'clamp';
    this.show();
  }

  override onEnable() {
    this.node.on('touchend', this.onTouchEnd, this);
    this.node.on('sizechanged', this.show, this);
    this.show();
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
    this.show();
  }

  get placeholder() {
    return this._placeholder;
  }

  set placeholder(value: string) {
    this._placeholder = value;
    this.show();
  }

  get inputType() {
    return this._inputType;
  }

  set inputType(value: 'text' | 'number' | 'password') {
    this._inputType = value;
    this.show();
  }

  get multiline() {
    return this._multiline;
  }

  set multiline(value: boolean) {
    this._multiline = value;
    this.show();
  }

  get align() {
    return this._align;
  }

  set align(value: 'left' | 'center' | 'right') {
    this._align = value;
    this.show();
  }

  get fontSize() {
    return this._fontSize;
  }

  set fontSize(value: number) {
    this._fontSize = value;
    this.show();
  }

  get color() {
    return this._color;
  }

  set color(value: string) {
    this._color = value;
    this.show();
  }

  /** Opens the keyboard. */
  startEditing() {
    if (this.editor) return;
    this.editor = host.editText({
      text: this._string,
      kind: this._inputType,
      multiline: this._multiline,
      maxLength: this.maxLength,
      align: this._align,
      color: this._color,
      onInput: (text) => {
        const accepted = this.accepted(text);
        if (accepted !== this._string) {
          this._string = accepted;
          if (this.editor?.isElsewhere) this.show();
          this.node.emit('textchanged', this);
        }
        return this._string;
      },
      onEnd: (isEntered) => this.endEditing(isEntered),
    });
    this.show();
    this.schedule(this.placeEditor);
    this.placeEditor();
  }

  endEditing(isEntered = false) {
    if (!this.editor) return;
    this.editor.close();
    this.editor = null;
    this.unschedule(this.placeEditor);
    if (!this.isValid) return;
    this.show();
    if (isEntered) this.node.emit('editingreturn', this);
    this.node.emit('editingended', this);
  }

  private onTouchEnd(touch: Touch) {
    if (stage.touches.takers(touch.x, touch.y).includes(this.node)) this.startEditing();
  }

  /** What may stand in the box: no more than fits, and only what its kind allows. */
  private accepted(text: string) {
    if (this._inputType === 'number') text = text.replace(/[^\d.-]/g, '');
    if (!this._multiline) text = text.replace(/[\r\n]+/g, ' ');
    if (this.maxLength <= 0 || text.length <= this.maxLength) return text;
    // A character of two units, such as an emoji, is not cut in half.
    return text.slice(0, this.maxLength).replace(/[\uD800-\uDBFF]$/, '');
  }

  /** The box moves with its node: the keyboard may have pushed the screen up. */
  private readonly placeEditor = () => {
    const { x, y, width, height } = this.label!.node.worldBox();
    const screen = stage.visibleSize;
    const perUnit = this.label!.node.height > 0 ? height / this.label!.node.height : 1;
    this.editor?.place(
      { x: x / screen.width, y: y / screen.height, width: width / screen.width, height: height / screen.height },
      (this._fontSize * perUnit) / screen.height,
    );
  };

  private show() {
    const { label, node } = this;
    if (!label) return;
    const { rect } = node;
    const width = Math.max(0, rect.width - 2 * PADDING);
    label.node.setSize(width, rect.height);
    label.node.setPosition(rect.x + rect.width / 2, rect.y + rect.height / 2);
    label.fontSize = this._fontSize;
    label.color = this._color;
    label.align = this._align;
    label.verticalAlign = this._multiline ? 'top' : 'center';
    const text = this._inputType === 'password' ? '•'.repeat(this._string.length) : this._string;
    label.string = text || this._placeholder;
    label.node.opacity = text ? 255 : PLACEHOLDER_OPACITY;
    // While the player writes, the device usually shows the text in the label's place.
    label.node.active = !this.editor || !!this.editor.isElsewhere;
  }
}
