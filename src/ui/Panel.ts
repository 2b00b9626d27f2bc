import { EMBundleName } from '../app/EMBundleName';
import { componentName, Defer, isSame, Scope } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import type { PanelViews } from '../generated/panels';
import type { Press } from './helpers/presses';
import { IPanelDepth } from './IPanelDepth';
import { Price } from './Price';
import { View } from './View';

/** A screen or dialog on the panel stack. */
export class Panel extends View {
  /** Path of the layout inside its bundle; a panel may state another one. */
  static get prefabUrl() {
    return `prefabs/panels/${componentName(this)}`;
  }

  /** In a build, fields are assigned. */
  static set prefabUrl(path: string) {
    Object.defineProperty(this, 'prefabUrl', { value: path, writable: true });
  }

  /** Asset bundle of that layout. */
  static bundleName: string = EMBundleName.Dynamic;

  /** Asks for the shared mask directly beneath the panel; full pages don't get it. */
  showMask = true;
  /** A tap on that mask closes the panel: for menus, and for what is read, bought or claimed one by one. */
  closesOutside = false;
  depth = IPanelDepth.PanelTwo;
  /** All its buttons decide about one thing: while one of them waits for the server, the others rest too. */
  isAboutOne = false;
  /** A page on which he pays again and again, and sees what comes of it; see `isPaidIn`. */
  goesOn = false;
  /** Must be answered first: lies over all other panels, also over later ones, and over all that covers panels. */
  isUrgent = false;
  game!: GameApplication;
  /** The panel that it goes with. */
  openedFrom: Panel | null = null;
  /** What the player had pressed; null when it has opened by itself. */
  openedBy: Press | null = null;
  /** Watches and listeners that end with the panel. */
  readonly scope = new Scope(this);
  /** Resolves when the panel is closed, whatever closed it. */
  readonly closed = new Defer();

  /** Once, right after the panel was put on the stack, with what the opener passed. */
  onShow(_game: GameApplication, _data?: any): void {}

  /** Once, before the panel's nodes go. */
  onHide(): void {}

  /**
   * Closes the panel when this is something else than what the player reads: what it asks about, or sells. The server's
   * records change under whoever holds them, and nobody agrees to what he hasn't read:
   *
   *     this.closeOnChange(() => [offer.goodsId, offer.price]);
   *
   * Where it may have changed before the panel opens, `read` says what it has to be:
   *
   *     this.closeOnChange(() => offer.isSoldOut, false);
   */
  closeOnChange(terms: () => unknown, read = terms()) {
    this.scope.follow(
      () => isSame(terms(), read),
      (isTrue) => isTrue || this.game.guiManager.closePanel(this),
    );
  }

  /** Whether he pays in it. Such a dialog closes when an answer gets lost: he looks first, and then pays again or not. */
  isPaidIn() {
    const prices = this.node.getComponentsInChildren(Price);
    return this.depth > IPanelDepth.PanelOne && !this.goesOn && prices.some(({ node }) => node.activeInHierarchy);
  }

  /** Closes the panel; every layout's close button calls it. */
  onBtnClosedClick() {
    this.game.guiManager.closePanel(this);
  }
}

export type PanelClass<P extends Panel = Panel> = (new () => P) & { prefabUrl: string; bundleName: string };

/** What a panel's `onShow` takes as its data. */
export type PanelData<P extends Panel> = Parameters<P['onShow']> extends [any, (infer D)?, ...any[]] ? D : undefined;

/** What `pushPanel` takes besides the panel: data where `onShow` needs it, and a bundle for a layout that lies elsewhere. */
export type Opening<P extends Panel> =
  Parameters<P['onShow']> extends [any, any, ...any[]]
    ? [data: PanelData<P>, bundleName?: string]
    : [data?: PanelData<P>, bundleName?: string];

/** Panels by the names of their classes. Whoever opens one by name needn't have its code. */
export type PanelName = { [N in keyof PanelViews]: PanelViews[N] extends Panel ? N : never }[keyof PanelViews];
export type PanelNamed<N extends PanelName> = PanelViews[N] extends infer P extends Panel ? P : never;
