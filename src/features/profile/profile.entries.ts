import type { AttributeItemData } from '../../app/AttributeItemData';
import type { GDBattleTarget } from '../../generated/records';
import { entry } from '../../ui/entries/FeatureEntry';
import type { UIPlayerInfoData } from './UIPlayerInfoData';

export default [
  entry<GDBattleTarget | UIPlayerInfoData>('UIPlayerInfo', {
    open: ({ guiManager }, data) => guiManager.pushPanel('UIPlayerInfo', data),
  }),
  entry<GDBattleTarget | AttributeItemData[]>('UIPlayerOtherPros', {
    open: ({ guiManager }, data) => guiManager.pushPanel('UIPlayerOtherPros', data),
  }),
];
