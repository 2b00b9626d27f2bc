import { Component, instantiate, type PrefabNode } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAcctAideWorker } from '../../../generated/records';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { UIHelperFigureItem as FigureItem } from '../roster/UIHelperFigureItem';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';

/** A place in the yard. The figure is made when the first helper comes there; a tap on him shows him close up. */
export class UICloneHelperItem extends Component {
  UIHelperFigureItem!: PrefabNode;
  uiHelperFigureItem: FigureItem | null = null;
  gdAcctAideWorker!: GDAcctAideWorker;
  game!: GameApplication;

  setData(game: GameApplication, helper: GDAcctAideWorker) {
    this.game = game;
    this.gdAcctAideWorker = helper;
    this.uiHelperFigureItem ??= this.makeFigure();
    this.uiHelperFigureItem.node.active = true;
    this.updateData();
  }

  private makeFigure() {
    const figure = instantiate(this.UIHelperFigureItem);
    this.node.addChild(figure);
    return figure.getComponent(FigureItem)!;
  }

  updateData() {
    const { game, gdAcctAideWorker } = this;
    const look = (helper: GDAcctAideWorker) =>
      game.guiManager.pushPanelFrom(
        this,
        'UIHelperItemSecound',
        new UIHelperItemSecoundData(helper, EMUIHelperItemSecoundType.LookDetail),
      );
    this.uiHelperFigureItem!.updateItem(game, { gdAcctAideWorker, pos: null, callback: look });
  }

  hideItem() {
    if (this.uiHelperFigureItem) this.uiHelperFigureItem.node.active = false;
  }
}
