import { EMFunctionType } from '../app/EMFunctionType';
import { entry } from '../ui/entries/FeatureEntry';
import { CheckKey } from '../ui/redDots/CheckKey';
import { EMUIAdapterType } from './menus/EMUIAdapterType';
import { shareFirst } from './shareFirst';
import type { UIMain } from './UIMain';

export default [
  entry(EMFunctionType.FuBen, {
    locked: 'toOpenFuBen',
    parts: [
      EMFunctionType.Tower,
      EMFunctionType.WildBoss,
      EMFunctionType.Turntable,
      EMFunctionType.Hunting,
      EMFunctionType.Trade,
      EMFunctionType.HolidayIsland,
    ],
    isRed: ({ checkManager }) => checkManager.isRed(CheckKey.MainBtnFB),
    open: ({ guiManager }) => guiManager.pushPanel('UIAdapter', EMUIAdapterType.FuBen),
  }),
  entry(EMFunctionType.Other, {
    locked: 'toOpenOther',
    parts: [EMFunctionType.TaskGlory, EMFunctionType.Shop, EMFunctionType.Helper],
    open: ({ guiManager }) => guiManager.pushPanel('UIAdapter', EMUIAdapterType.Other),
  }),
  entry(EMFunctionType.ModuleArena, {
    locked: 'toOpenModuleArena',
    parts: [EMFunctionType.PeakArenaBtn, EMFunctionType.pvp],
    open: (game) =>
      shareFirst(game, 'authorizationToEnterGame', () =>
        game.guiManager.pushPanel('UIAdapter', EMUIAdapterType.Battle),
      ),
  }),
  entry(EMFunctionType.BoxEntrus, {
    open: ({ guiManager }) => (guiManager.uimain as UIMain | null)?.box.onBtnEntrust(),
  }),
];
