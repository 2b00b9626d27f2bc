import '../src/generated/catalogue';
import { readdirSync, readFileSync } from 'node:fs';
import { loadGameData } from '../server/gameData';
import { AssetsManager } from '../src/app/AssetsManager';
import { AtlasManager } from '../src/app/AtlasManager';
import { ClientSaveManager } from '../src/app/ClientSaveManager';
import { ClientUtil } from '../src/app/ClientUtil';
import { EMBundleName } from '../src/app/EMBundleName';
import { HelpManager } from '../src/app/HelpManager';
import { LanguageManager } from '../src/app/LanguageManager';
import { LocalizedLabelEx } from '../src/app/LocalizedLabelEx';
import { LocalStorageManager } from '../src/app/LocalStorageManager';
import { MultilingualManager } from '../src/app/MultilingualManager';
import { PlayerScope } from '../src/app/PlayerScope';
import { SoundManager } from '../src/app/SoundManager';
import { TimerManager } from '../src/app/TimerManager';
import {
  bundles,
  type Component,
  instantiate,
  type Node,
  registerComponents,
  sounds,
  stage,
  TypedEmitter,
} from '../src/engine';
import type { GameApplication } from '../src/game/GameApplication';
import { EffectManager } from '../src/ui/effects/EffectManager';
import { GUIManager } from '../src/ui/GUIManager';
import { MessagePromptManager } from '../src/ui/prompts/MessagePromptManager';
import { CheckManager } from '../src/ui/redDots/CheckManager';
import { GUITipsManager } from '../src/ui/tips/GUITipsManager';
import { PanelTransitionManager } from '../src/ui/transitions/PanelTransitionManager';

/**
 * An empty screen with everything that views need: game data, texts, pictures, panels, but no features, no server and
 * no player. Tests of `src/ui` start in a moment with it.
 */
export async function openScreen() {
  stage.root.destroyAllChildren();
  views ??= loadViews();
  registerComponents(await views);
  const layers = await placeLayers();
  const layer = (name: string) => layers.findByName(name)!;
  const tips = layer('objTipsContainer');
  const { staticConfig } = await loadGameData();
  const game = {
    staticConfig,
    platform: { type: 'WEB', traceLog() {}, getNotchData: () => null },
    settingManager: { musicSatte: true, soundSatte: true },
    tesselManager: new TypedEmitter(),
    multilingualManager: new MultilingualManager(),
  } as unknown as GameApplication;
  Object.assign(game, { playerScope: new PlayerScope(game) });
  ClientUtil.game = game;
  Object.assign(game, {
    assetsManager: new AssetsManager(game),
    atlasManager: new AtlasManager(game),
    effectManager: new EffectManager(game),
    guiManager: new GUIManager(game, layer('objPanelContainer'), tips, layer('itemTipsPrefab'), layer('nodeMask')),
    guiTipsManager: new GUITipsManager(game, tips),
    panelTransitionManager: new PanelTransitionManager(game, layer('objPanelTransitionContainer')),
    helpManager: new HelpManager(game),
    messagePromptManager: new MessagePromptManager(game, layer('messProItem')),
    checkManager: new CheckManager(game, []),
    languageManager: new LanguageManager(game),
    clientSaveManager: new ClientSaveManager(game),
    localStorageManager: new LocalStorageManager(game),
    soundManager: new SoundManager(game, sounds),
    timerManager: new TimerManager(game),
  });
  await game.assetsManager.start(null, EMBundleName.Dynamic);
  await game.assetsManager.start(null, EMBundleName.Atlas);
  await game.languageManager.loadData();
  await game.assetsManager.getPrefab('prefabs/panels/UIWait');
  return game;
}

/** The layers of the start scene, without the launcher, which would start a game. */
async function placeLayers() {
  const bundle = await bundles.load('resources-firstScene');
  const [launcher] = (await bundle.load('StartNode', 'prefab')).children!;
  return stage.root.addChild(instantiate(launcher.children!.find(({ name }) => name === 'layers')!));
}

const GENERATED = new URL('../src/generated/', import.meta.url);

let views: ReturnType<typeof loadViews> | undefined;

/** The classes of the layouts below `src/ui`, by name; those of features would take their time. */
async function loadViews() {
  const folder = new URL('views/', GENERATED);
  const files = [new URL('views.ts', GENERATED), ...readdirSync(folder).map((file) => new URL(file, folder))];
  const lists = files.map((file) => readFileSync(file, 'utf8'));
  const classes: Record<string, new () => Component> = { LocalizedLabelEx };
  for (const [, name, path] of lists.join().matchAll(/import \{ (\w+) \} from '(?:\.\.\/)+((?:ui|items)\/[^']+)'/g)) {
    classes[name] = (await import(/* @vite-ignore */ new URL(`../${path}.ts`, GENERATED).href))[name];
  }
  return classes;
}

/** What the player sees of that name, top-most first. */
export function seen(name: string): Node {
  const found = find(stage.root, name);
  if (!found) throw new Error(`Nothing on the screen is named ${name}`);
  return found;
}

function find(node: Node, name: string): Node | undefined {
  if (!node.active) return undefined;
  for (const child of [...node.children].reverse()) {
    const found = find(child, name);
    if (found) return found;
  }
  return node.name === name ? node : undefined;
}
