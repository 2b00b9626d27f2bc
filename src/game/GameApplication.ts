import { AssetsManager } from '../app/AssetsManager';
import { AtlasManager } from '../app/AtlasManager';
import { ClientSaveManager } from '../app/ClientSaveManager';
import { ClientUtil } from '../app/ClientUtil';
import { Debuger } from '../app/Debuger';
import { EMBundleName } from '../app/EMBundleName';
import { GameDataManager } from '../app/GameDataManager';
import { HelpManager } from '../app/HelpManager';
import { LanguageManager } from '../app/LanguageManager';
import { LocalStorageManager } from '../app/LocalStorageManager';
import { MultilingualManager } from '../app/MultilingualManager';
import { PlayerManager } from '../app/PlayerManager';
import { PlayerScope } from '../app/PlayerScope';
import { type AudioSource, SoundManager } from '../app/SoundManager';
import { SwitchManager } from '../app/SwitchManager';
import { TimerManager } from '../app/TimerManager';
import { delay } from '../app/time';
import { host, type Node } from '../engine';
import { RootModel } from '../features/login/RootModel';
import dots from '../generated/dots';
import entries from '../generated/entries';
import { type FeatureManagers, featureManagers } from '../generated/managers';
import { ShowItemTipsManager } from '../items/description/ShowItemTipsManager';
import { ItemIconTemplateManager } from '../items/icons/ItemIconTemplateManager';
import { PropInit } from '../items/rewards/PropInit';
import { ShowRewardManager } from '../items/rewards/ShowRewardManager';
import { FunctionManager } from '../mainscreen/functions/FunctionManager';
import { GuideManager } from '../mainscreen/guide/GuideManager';
import { RotationActManager } from '../mainscreen/RotationActManager';
import type { UIMainData } from '../mainscreen/UIMain';
import { DynamicConfigManager } from '../net/DynamicConfigManager';
import { CreateEntity } from '../net/EntityFactory';
import { StaticConfig } from '../net/StaticConfig';
import { TesselManager } from '../net/TesselManager';
import { getPlatform } from '../platform/getPlatform';
import { AuditType, PlatformType } from '../platform/IPlatform';
import { ShareManager } from '../platform/ShareManager';
import { SubscribeManager } from '../platform/SubscribeManager';
import { EffectManager } from '../ui/effects/EffectManager';
import { GUIManager } from '../ui/GUIManager';
import { layoutOf } from '../ui/makePanel';
import { MessagePromptManager } from '../ui/prompts/MessagePromptManager';
import { CheckManager } from '../ui/redDots/CheckManager';
import { redPoints } from '../ui/redDots/redPoints';
import { GUITipsManager } from '../ui/tips/GUITipsManager';
import { PanelTransitionManager } from '../ui/transitions/PanelTransitionManager';

/** The scene's nodes that managers put their things into. */
export interface GameContainers {
  panelContainer: Node;
  panelTransitionContainer: Node;
  tipsContainer: Node;
  itemTips: Node;
  /** Rewards fly here. */
  effectContainer: Node;
  messProItem: Node;
  /** The tutorial's hand, and the space that it moves in. */
  guideLayer: Node;
  guideParent: Node;
  /** Darkens what lies under a panel. */
  nodeMask: Node;
  audioSource: AudioSource;
  /** Only native apps update themselves. */
  hotUpdate?: HotUpdate;
}

interface HotUpdate {
  /** Rejects with "needUpdate" when there is a new version. */
  checkUpdatePromise(): Promise<unknown>;
  hotUpdate(): void;
}

/** Takes the containers before the managers are made, which ask for them. */
class Scene {
  constructor(protected readonly containers: GameContainers) {}
}

/** Managers that features bring by themselves. */
export interface GameApplication extends FeatureManagers {}

/** The one application object of a run: every manager, within reach of all the others. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor makes the features' managers
export class GameApplication extends Scene {
  static instance: GameApplication;

  /** What goes on for the player who is in the game, and ends when he leaves it. */
  readonly playerScope = new PlayerScope(this);

  // In this order: some listen to those before them. The features' own come last.
  readonly propInit = new PropInit(this, this.containers.effectContainer);
  /** The game data; there once the start sequence has loaded it. */
  staticConfig!: StaticConfig;
  readonly tesselManager = new TesselManager(CreateEntity, this);
  readonly assetsManager = new AssetsManager(this);
  readonly atlasManager = new AtlasManager(this);
  readonly effectManager = new EffectManager(this);
  readonly gameDataManager = new GameDataManager(this);
  readonly functionManager = new FunctionManager(this, entries);
  readonly guiManager = new GUIManager(
    this,
    this.containers.panelContainer,
    this.containers.tipsContainer,
    this.containers.itemTips,
    this.containers.nodeMask,
  );
  readonly itemIconTemplateManager = new ItemIconTemplateManager(this);
  readonly localStorageManager = new LocalStorageManager(this);
  readonly messagePromptManager = new MessagePromptManager(this, this.containers.messProItem);
  readonly showItemTipsManager = new ShowItemTipsManager(this, this.containers.itemTips);
  readonly showRewardManager = new ShowRewardManager(this);
  readonly soundManager = new SoundManager(this, this.containers.audioSource);
  readonly timerManager = new TimerManager(this);
  readonly rootModel = new RootModel(this);
  readonly platform = getPlatform();
  readonly panelTransitionManager = new PanelTransitionManager(this, this.containers.panelTransitionContainer);
  readonly helpManager = new HelpManager(this);
  readonly switchManager = new SwitchManager(this);
  readonly playerManager = new PlayerManager(this);
  readonly subscribeManager = new SubscribeManager(this);
  readonly guideManager = new GuideManager(this, this.containers.guideLayer, this.containers.guideParent);
  readonly dynamicConfigManager = new DynamicConfigManager(this);
  readonly checkManager = new CheckManager(this, dots);
  readonly redPointManager = redPoints(this.checkManager);
  readonly shareManager = new ShareManager(this);
  readonly clientSaveManager = new ClientSaveManager(this);
  readonly languageManager = new LanguageManager(this);
  readonly guiTipsManager = new GUITipsManager(this, this.containers.tipsContainer);
  readonly multilingualManager = new MultilingualManager();
  readonly rotationActManager = new RotationActManager(this);

  constructor(containers: GameContainers) {
    super(containers);
    GameApplication.instance = this;
    ClientUtil.game = this;
    for (const [member, Manager] of Object.entries(featureManagers)) {
      Object.defineProperty(this, member, { value: new Manager(this), writable: true, enumerable: true });
    }
  }

  get hotUpdate() {
    return this.containers.hotUpdate;
  }

  // ---- Start

  /** Gets everything ready for the login panel. Reports its progress from 0 to 1; after a failure it can run again. */
  async start(updateProgress: (progress: number) => void) {
    const { assetsManager, languageManager, platform } = this;
    updateProgress(0.06);
    await platform.forceUpdata();
    await platform.init(this);
    await this.checkVersion();
    this.traceStart(0, 'platformInit');

    updateProgress(0.1);
    await assetsManager.start((part) => updateProgress(0.1 + 0.2 * part), EMBundleName.Dynamic);
    this.traceStart(1, 'dynamicLoaded');
    await assetsManager.start((part) => updateProgress(0.3 + 0.2 * part), EMBundleName.Atlas);
    this.traceStart(2, 'atlasLoaded');

    const [data] = await Promise.all([assetsManager.load('config/data', 'json'), languageManager.loadData()]);
    const parsingSince = host.uptime();
    this.staticConfig = new StaticConfig(data);
    Debuger.LogContent(`parse config: ${Math.round(host.uptime() - parsingSince)}`);
    languageManager.polyfillConfigs(this.staticConfig);
    this.traceStart(3, 'dataLoaded');

    updateProgress(0.6);
    await this.guiManager.start();
    this.traceStart(4, 'guiLoaded');
    updateProgress(0.8);
    await this.soundManager.start();
    updateProgress(1);
    await this.switchManager.start();
    this.traceStart(5, 'switchLoaded');
    // Whoever looks at the loading bar needn't be asked for patience.
    await assetsManager.getPrefab(layoutOf('UILogin'));
  }

  /** Apps under store review don't update themselves. */
  private async checkVersion() {
    const { platform } = this;
    switch (platform.type) {
      case PlatformType.IOS:
      case PlatformType.ANDROID: {
        const key = platform.type === PlatformType.IOS ? AuditType.auditNativeIos : AuditType.auditNativeAnd;
        if (!(await platform.checkSwitch(key, {}, false))) await this.hotUpdate?.checkUpdatePromise();
        return;
      }
      case PlatformType.WECHAT:
      case PlatformType.BYTE:
      case PlatformType.QQ:
      case PlatformType.HW: {
        const isAudit = await platform.checkSwitch(AuditType.audit, {}, false);
        if (isAudit && platform.type === PlatformType.QQ) await platform.showProtocol();
      }
    }
  }

  private traceStart(stage: number, name: string) {
    this.platform.traceLog(`start_${stage}_${name}`, { c_step_str: name });
  }

  // ---- Screens that lie further up than those who ask for them

  openLogin() {
    return this.guiManager.pushPanel('UILogin');
  }

  openMain(data: UIMainData = {}) {
    return this.guiManager.pushPanel('UIMain', data);
  }

  // ---- Time

  /** Once per frame, with its time in ms. */
  update(dt: number) {
    this.timerManager.update(dt);
  }

  /** A pause that stands still while the game does. */
  delay(ms: number) {
    return delay(ms);
  }
}
