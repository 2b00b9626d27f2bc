import { Component, Node, Sprite } from '../../../engine';

const SIGNS: Partial<Record<string, string>> = { '+': 'plus', '-': 'minus' };
/** Units from one sign to the next. */
const ADVANCE = 62;
const NARROW: Partial<Record<string, number>> = { 1: 46 };

const advanceOf = (sign: string) => NARROW[sign] ?? ADVANCE;

/** A number with a picture for each sign: in a fight there are new ones all the time, too many to paint as texts. */
export class PictureNumber extends Component {
  /** First part of the pictures' names. */
  font = '';
  private text = '';

  get string() {
    return this.text;
  }

  set string(text: string) {
    this.text = text;
    const { children } = this.node;
    while (children.length < text.length) this.node.addChild(new Node('sign')).addComponent(Sprite).sizeMode = 'raw';
    let x = -[...text].reduce((width, sign) => width + advanceOf(sign), 0) / 2;
    for (const [index, node] of children.entries()) {
      node.active = index < text.length;
      if (!node.active) continue;
      const sign = text[index];
      node.getComponent(Sprite)!.image = `${this.font}_${SIGNS[sign] ?? sign}`;
      node.x = x + advanceOf(sign) / 2;
      x += advanceOf(sign);
    }
  }
}
