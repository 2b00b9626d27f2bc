import { EMBundleName } from '../app/EMBundleName';
import { VERSION } from '../app/settings';
import { Button, bundles, Label, Node, ProgressBar, reportError, sounds, stage } from '../engine';
import { View } from '../ui/View';
import { GameApplication } from './GameApplication';
import { HotUpdate } from './hotUpdate/HotUpdate';
import { followLayouts } from './liveLayouts';

/** Starts the game behind the loading bar, and from then on gives it its frames. Emits "started" on its node. */
export class Launcher extends View.with({
  loadingPanel: Node,
  barProgress: ProgressBar,
  labProgress: Label,
  labVersions: Label,
  /** Tries again after a failure. */
  button: Button,
  hotUpdate: HotUpdate,

  // The layers of the screen, from the lowest to the top-most.
  objPanelContainer: Node,
  /** Darkens what lies under a panel. */
  nodeMask: Node,
  /** Rewards fly here. */
  objEffectContainer: Node,
  /** Descriptions of items. */
  itemTipsPrefab: Node,
  /** The tutorial's hand, and the space that it moves in. */
  guideParent: Node,
  guideLayer: Node,
  /** What players are asked while they play. */
  messProItem: Node,
  objPanelTransitionContainer: Node,
  objTipsContainer: Node,
}) {
  /** The application object, kept from one try to the next. */
  gameTemp!: GameApplication;
  /** The same, once it runs. */
  game: GameApplication | null = null;

  override onLoad() {
    this.labVersions.string = `v${VERSION}`;
    this.gameTemp = new GameApplication({
      panelContainer: this.objPanelContainer,
      panelTransitionContainer: this.objPanelTransitionContainer,
      effectContainer: this.objEffectContainer,
      tipsContainer: this.objTipsContainer,
      itemTips: this.itemTipsPrefab,
      nodeMask: this.nodeMask,
      messProItem: this.messProItem,
      audioSource: sounds,
      guideLayer: this.guideLayer,
      guideParent: this.guideParent,
      hotUpdate: this.hotUpdate,
    });
    if (import.meta.hot) followLayouts(this.gameTemp);
    this.startGame(this.gameTemp);
  }

  async startGame(game: GameApplication) {
    this.button.node.active = false;
    try {
      await game.start((progress) => this.updateProgress(progress));
    } catch (error) {
      reportError(error, 'start game error:');
      if (error === 'needUpdate') game.hotUpdate?.hotUpdate();
      else this.button.node.active = true;
      return;
    }
    this.game = game;
    if (!(await game.openLogin())) {
      this.button.node.active = true;
      return;
    }
    this.loadingPanel.active = false;
    this.node.emit('started');
    // While the player reads the login panel.
    game.assetsManager.fetchMeanwhile('mainscreen', 'boxes', EMBundleName.Atlas, 'equipment');
  }

  private updateProgress(progress: number) {
    this.labProgress.string = `${Math.floor(progress * 100)}%`;
    this.barProgress.progress = progress;
  }

  onConfirmClick() {
    bundles.clear();
    this.startGame(this.gameTemp);
  }

  override update() {
    this.game?.update(stage.frameTime);
  }
}
