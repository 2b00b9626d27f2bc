import { Component, ScrollView } from '../../engine';

/** Makes a scroll view as high as what it shows, and no higher than in the layout. */
export class FitHeight extends Component {
  private highest = 0;

  override onLoad() {
    this.highest = this.node.height;
    this.getComponent(ScrollView)!.content.on('sizechanged', this.fit, this);
    this.fit();
  }

  private fit() {
    this.node.height = Math.min(this.highest, this.getComponent(ScrollView)!.content.height);
  }
}
