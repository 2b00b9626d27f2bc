import { Component, EditBox, Label, RichText } from '../engine';
import { getI18nStr } from './I18nUtils';

/** Shows the text of its key on the label beside it, or as the hint of a field, in the current language. */
export class LocalizedLabelEx extends Component {
  override copied = ['key'];
  key = '';
  label: Label | RichText | null = null;

  override onLoad() {
    this.fetchRender();
  }

  fetchRender() {
    this.label = this.getComponent(Label) ?? this.getComponent(RichText);
    this.updateLabel();
  }

  updateLabel() {
    const text = getI18nStr(this.key);
    if (text === undefined) return;
    const field = this.getComponent(EditBox);
    if (field) field.placeholder = text;
    if (this.label) this.label.string = text;
  }

  get _key() {
    return this.key;
  }

  set _key(key: string) {
    this.key = key;
    this.updateLabel();
  }
}
