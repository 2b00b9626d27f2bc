/*
 * Enters the tower among the game's features, with its lock and switch. Opening it calls the
 * subscribe frame of UITower before pushing that panel.
 */
import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Tower, {
    needs: 'rogueTowerInfo',
    locked: 'toOpenTower',
    closed: [SwitchKeys.Tower, 'noOpenTips_tower'],
    open({ guiManager, subscribeManager }) {
      subscribeManager.callSubscribeFrame('UITower');
      return guiManager.pushPanel('UITower');
    },
    isRed: ({ mapManager }) => mapManager.showTowerRed(),
  }),
];
