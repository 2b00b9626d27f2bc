import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Trade, {
    locked: 'toOpenTrade',
    closed: [SwitchKeys.Trade, 'noOpenTips_trade'],
    isClosedForReview: true,
    open: ({ guiManager }) => guiManager.pushPanel('UITrade'),
    times({ tradeManager }) {
      const startAt = tradeManager.getActiveStartAt();
      return startAt ? { startAt, endAt: tradeManager.getActiveEndAt() } : null;
    },
    isRed: ({ tradeManager }) => tradeManager.showRedInUIMain(),
  }),
];
