import { Label } from '../../engine';
import { View } from '../View';

export interface PoolEntry {
  /** Which kind of row shows it. */
  type: number;
  des: string;
}

/** Above and below the text of a row that is as high as its text. */
const TEXT_MARGIN = 80;

/** A row of `UIListPool`: a text, in a row of fixed height or one that follows it. */
export class PoolItem extends View.with({ lab_text: Label }) {
  itemHeight = 0;
  /** The row is as high as its text wants. */
  readHeight = false;
  dataIndex = 0;
  /** In use, and not parked. */
  isShowIng = false;

  setData({ des }: PoolEntry, index: number) {
    this.dataIndex = index;
    this.lab_text.string = des;
    if (this.readHeight) this.node.height = this.lab_text.node.height + TEXT_MARGIN;
  }

  showNode() {
    this.isShowIng = true;
    this.node.active = true;
  }

  hideNode() {
    this.isShowIng = false;
    this.node.active = false;
  }

  getHeight() {
    return this.readHeight ? this.node.height : this.itemHeight;
  }
}
