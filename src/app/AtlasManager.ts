import { host, type Insets, loadFace, type Node, Sprite, type SpriteFrame, setPictureSource } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { Debuger } from './Debuger';
import { EMBundleName } from './EMBundleName';
import { faceAddress } from './faceAddress';

/** Players' faces that are kept; the oldest goes first. */
const MOST_FACES = 300;
/** Milliseconds until one that couldn't be had is asked for again. */
const FACE_AGAIN = 60_000;

/** Puts pictures onto sprites. A sprite always shows what it was last asked to show: a late older answer is dropped. */
export class AtlasManager {
  /** Pictures of players by address. */
  readonly headIconMap = new Map<string, SpriteFrame>();
  private readonly comingFaces = new Map<string, Promise<SpriteFrame>>();

  constructor(readonly game: GameApplication) {
    setPictureSource((name, bundle) => {
      const { spriteFramesMap } = game.assetsManager;
      return spriteFramesMap.get(bundle || EMBundleName.Atlas)?.get(name) ?? this.find(name, bundle, false);
    });
  }

  /**
   * Shows a picture by name. The callback hears which one is shown: none when it is missing, when the sprite is gone
   * or when it was asked for another picture meanwhile.
   */
  async AttachImage(
    sprite: Sprite,
    name: string,
    bundleName?: string | null,
    sliced: Partial<Insets> | null = null,
    completeCallBack: ((frame: SpriteFrame | null) => void) | null = null,
    isNeedMultilingual = false,
  ) {
    const found = this.find(name, bundleName || EMBundleName.Atlas, isNeedMultilingual);
    sprite.showLater(found).then((isShown) => {
      const frame = isShown ? sprite.frame : null;
      if (frame && sliced) {
        const { top = 0, bottom = 0, left = 0, right = 0 } = sliced;
        frame.insets = { top, bottom, left, right };
        sprite.sliced = true;
      }
      completeCallBack?.(frame);
    });
  }

  private async find(name: string, bundle: string, isNeedMultilingual: boolean) {
    const { assetsManager, languageManager } = this.game;
    const path = isNeedMultilingual ? await languageManager.getAssetPath(name, 'frame', bundle as EMBundleName) : name;
    const frame = await assetsManager.getSpriteFrame(path, bundle);
    if (!frame) Debuger.LogWorning(`not find ${path}`);
    return frame;
  }

  /**
   * Shows a picture from an address on a node's sprite; when it can't be had, the old one stays. Players' faces are
   * loaded with care; whoever shows a picture of the operator's says how, with `load`.
   */
  AttachImageRemote(
    addrIcon: string,
    node: Node,
    isCache = false,
    onError?: (() => void) | null,
    load: (address: string) => Promise<SpriteFrame> = (address) => this.loadFace(address),
  ) {
    const sprite = node?.getComponent(Sprite);
    if (!sprite) return;
    const known = isCache && this.headIconMap.get(addrIcon);
    if (known) {
      sprite.frame = known;
      return;
    }
    const loading = load(addrIcon);
    sprite.showLater(loading.catch(() => null));
    loading.then(
      (frame) => {
        if (isCache && node.isValid) this.keepFace(addrIcon, frame);
      },
      (error) => {
        Debuger.LogWorning(`load remote image error: ${error}`);
        onError?.();
      },
    );
  }

  clearHeadCache() {
    this.headIconMap.clear();
  }

  /** Once for all who show it at the same time. One that can't be had isn't asked for again at once. */
  private loadFace(address: string): Promise<SpriteFrame> {
    const known = this.comingFaces.get(address);
    if (known) return known;
    const face = (async () => loadFace(faceAddress(address)))();
    this.comingFaces.set(address, face);
    const forget = () => this.comingFaces.delete(address);
    face.then(forget, () => host.setTimeout(forget, FACE_AGAIN));
    return face;
  }

  private keepFace(address: string, frame: SpriteFrame) {
    const [oldest] = this.headIconMap.keys();
    if (this.headIconMap.size >= MOST_FACES) this.headIconMap.delete(oldest);
    this.headIconMap.set(address, frame);
  }
}
