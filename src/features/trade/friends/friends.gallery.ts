import type { Samples } from '../../../ui/gallery/samples';

export default {
  TradeFriend: ({ guiManager, tradeManager }) => {
    return guiManager.pushPanel('UITradeHelpInfo', tradeManager.getInviteList()[0]);
  },
} satisfies Samples;
