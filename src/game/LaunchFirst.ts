import { LanguageType, languageOf } from '../app/LanguageType';
import { LocalizedLabelEx } from '../app/LocalizedLabelEx';
import { LANGUAGES, VERSION } from '../app/settings';
import {
  bundles,
  DESIGN,
  host,
  instantiate,
  Label,
  Node,
  registerComponents,
  reportError,
  setPictureSource,
  stage,
  tween,
} from '../engine';
import { logoHeight } from '../features/login/logoHeight';
import { followSafeArea } from '../platform/followSafeArea';
import { getPlatform } from '../platform/getPlatform';
import { PlatformType } from '../platform/IPlatform';
import { EventCalls } from '../ui/kit/EventCalls';
import { View } from '../ui/View';
import { FIRST_BUNDLES } from './firstBundles';

/** The edition; it decides about the logo and the notices. */
export const APP_NAME_FIRST: string = 'mirvo';
export const VERSION_FIRST = VERSION;

const VERSION_KEY = '__VEL_DORN_VERSION_REC_';

/** Seen where the scene shows nothing yet: the sky of the first picture. */
export const BACKGROUND = '#a3a8e6';

const [SCENE, LAUNCHER] = FIRST_BUNDLES;

/** Shows the first scene, which starts the game. Rejects when it can't be loaded. */
export async function openFirstScene() {
  // What it is made of: the other classes come with the rest of the code.
  registerComponents({ EventCalls, LaunchFirst, LocalizedLabelEx });
  // Until the application object takes over.
  setPictureSource((name, bundle) => bundles.get(bundle)?.picture(name) ?? null);
  const bundle = await bundles.load(SCENE);
  return stage.root.addChild(instantiate(await bundle.load('LaunchFirst', 'prefab')));
}

/** The first scene: logo and notices, until the launcher is there. It stays underneath everything for the whole run. */
export class LaunchFirst extends View.with({
  /** All that shows before the game. */
  scenery: Node,
  logoIcon: Node,
  logoIcon1: Node,
  tipsNormal: Label,
  tipsPay: Label,
  tipsPay1: Label,
  /** Holds the loading animation. */
  loadingNode: Node,
  btnRetry: Node,
}) {
  private _curPolicy: 'width' | 'height' = 'width';
  private readonly platform = getPlatform();
  private readonly platformType = this.platform.type;

  override onLoad() {
    const isMirvo = APP_NAME_FIRST === 'mirvo';
    const isHuawei = this.platformType === PlatformType.HW;
    this.logoIcon.active = !isMirvo;
    this.logoIcon1.active = isMirvo;
    this.tipsNormal.node.active = !isMirvo;
    this.tipsPay.node.active = !isHuawei;
    this.tipsPay1.node.active = isHuawei;
    // The layout has them in Chinese; others read them as soon as their texts are there.
    const isTranslated = LANGUAGES && languageOf(host.language) === LanguageType.english;
    if (isTranslated) for (const label of [this.tipsNormal, this.tipsPay, this.tipsPay1]) label.string = '';
    for (const logo of [this.logoIcon, this.logoIcon1]) logo.setPosition(0, logoHeight());
    this.listenResolutionPolicy();
  }

  override onDestroy() {
    stage.offCtx(this);
  }

  private listenResolutionPolicy() {
    stage.on('resize', this._updateRatio, this);
    this._updateRatio();
    followSafeArea(this.platform, this);
  }

  /** Screens wider than the design show all of its height. */
  private _updateRatio() {
    const { width, height } = stage.visibleSize;
    const policy = width / height > DESIGN.width / DESIGN.height ? 'height' : 'width';
    if (policy === this._curPolicy) return;
    this._curPolicy = policy;
    stage.setPolicy(policy);
  }

  override async start() {
    this.forgetOldDownloads();
    this.loadLoadingSpine();
    try {
      await host.loadScripts?.();
      await this.loadFirst();
    } catch (error) {
      reportError(error, 'load:');
      this.btnRetry.active = true;
    }
  }

  /** Some hosts keep downloads from one version to the next. */
  private forgetOldDownloads() {
    if (!host.forgetDownloads || host.storage.getItem(VERSION_KEY) === VERSION_FIRST) return;
    host.forgetDownloads();
    host.storage.setItem(VERSION_KEY, VERSION_FIRST);
  }

  private async loadLoadingSpine() {
    try {
      const bundle = await bundles.load(SCENE);
      const prefab = await bundle.load('se_loading_01', 'prefab');
      // There since an earlier try.
      if (!this.isValid || this.loadingNode.children.length > 0) return;
      this.loadingNode.addChild(instantiate(prefab));
      this.loadingNode.opacity = 0;
      tween(this.loadingNode).to(1, { opacity: 255 }).start();
    } catch (error) {
      reportError(error, 'load:');
    }
  }

  /** Places the launcher, which goes on from there. */
  private async loadFirst() {
    const bundle = await bundles.load(LAUNCHER);
    const prefab = await bundle.load('StartNode', 'prefab');
    if (!this.isValid) return;
    const start = instantiate(prefab);
    start.find('Launcher')!.once('started', () => {
      this.scenery.active = false;
    });
    this.node.addChild(start);
  }

  onBtnRetryClick() {
    this.btnRetry.active = false;
    this.start();
  }
}
