import { Component, ScrollView } from '../../engine';

/** Makes a scroll view as high as what it shows. */
export class FitHeight extends Component {
  /** It gets no higher than this. */
  highest = 0;
  /** It gets no lower again, so that what lies around it, such as tabs, keeps its place. */
  steady = false;
  /** What it had in the last frame; 0 until its first content is there. */
  private lowest = 0;

  override onLoad() {
    this.getComponent(ScrollView)!.content.on('sizechanged', this.fit, this);
    this.fit();
  }

  private fit() {
    const { height } = this.getComponent(ScrollView)!.content;
    this.node.height = Math.min(this.highest, Math.max(height, this.lowest));
    if (this.steady) this.scheduleOnce(this.keep);
  }

  private readonly keep = () => {
    this.lowest = this.node.height;
  };
}
