import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import { EMRankType } from '../../generated/records';
import { entry } from '../../ui/entries/FeatureEntry';
import { askRanking } from './ranking/askRanking';

export default [
  entry(EMFunctionType.pvp, {
    async open(game) {
      const ranking = await askRanking(game, EMRankType.Score);
      return ranking && game.guiManager.pushPanel('UIRank', ranking);
    },
    isRed: ({ pvpManager }) => pvpManager.robbedLogRedPoint || pvpManager.havePvpReward(),
  }),

  entry(EMFunctionType.PeakArena),
  entry(EMFunctionType.PeakArenaBtn, {
    needs: 'crossBattle',
    locked: ({ peakArenaManager }) => UIText[peakArenaManager.getInfo() ? 'toOpenPeakArena' : 'noOpenTips'],
    closed: [SwitchKeys.PeakArena, 'noOpenTips'],
    isClosedForReview: true,
    async open(game) {
      const { guiManager, guiTipsManager, peakArenaManager } = game;
      if (!peakArenaManager.FunctionIsOpen()) {
        guiTipsManager.showTips(peakArenaManager.getInfo() ? 'noOpenPeakArena' : 'noOpenTips');
        return false;
      }
      const ranking = await askRanking(game, EMRankType.CrossBattle);
      return ranking && guiManager.pushPanel('UIPeakArena', ranking);
    },
    // Between two seasons players still look at the ranking and claim what it has brought.
    times: ({ peakArenaManager }) =>
      peakArenaManager.getInfo() && {
        startAt: peakArenaManager.getFunctionOpenAt(),
        endAt: Number.POSITIVE_INFINITY,
      },
    isRed: ({ peakArenaManager }) => peakArenaManager.showRedInUIMain(),
  }),

  entry<ReadonlyMap<number, number>>('UIPlayerAttributeComparison', {
    open: ({ guiManager }, attributes) => guiManager.pushPanel('UIPlayerAttributeComparison', attributes!),
  }),
];
