import { StringUtil } from '../../app/StringUtil';
import { RichText, tween } from '../../engine';
import { readingTime } from '../helpers/readingTime';
import { View } from '../View';

const CREAM = '<color=#FCFFE7>{0}</color>';
/** Units to the right where nothing of the line can be seen. */
const OUTSIDE = 422;

/** The line at the edge of the screen where prompts slide in and out again, one after the other. */
export class MessagePromptItem extends View.with({ labContent: RichText }) {
  /** Texts that wait for their turn. */
  private showList: string[] = [];
  private isPlaying = false;

  showData(text: string) {
    this.showList.push(text);
    if (!this.isPlaying) this.play();
  }

  /** Forgets those that wait; the one on the screen stays for its time. */
  clear() {
    this.showList = [];
  }

  private async play() {
    this.isPlaying = true;
    for (let text = this.showList.shift(); text !== undefined; text = this.showList.shift()) {
      this.labContent.string = StringUtil.stringFormat(CREAM, text);
      this.node.active = true;
      this.node.x = OUTSIDE;
      await tween(this.node).delay(0.3).to(0.5, { x: 0 }).delay(readingTime(text)).to(0.5, { x: OUTSIDE }).start();
      if (!this.isValid) return;
      this.node.active = false;
    }
    this.isPlaying = false;
  }
}
