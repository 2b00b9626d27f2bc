import { Component, ScrollView } from '../../engine';

/** Makes a scroll view as high as what it shows. */
export class FitHeight extends Component {
  /** It gets no higher than this. */
  highest = 0;

  override onLoad() {
    this.getComponent(ScrollView)!.content.on('sizechanged', this.fit, this);
    this.fit();
  }

  private fit() {
    this.node.height = Math.min(this.highest, this.getComponent(ScrollView)!.content.height);
  }
}
