import { TradeTaskType } from '../TradeTaskType';

type Both = readonly [chinese: string, english: string];

/** What a trader's task is called, and what it asks for. */
export function describeTask(type: TradeTaskType, need: number) {
  const s = need === 1 ? '' : 's';
  const words: Record<TradeTaskType, { name: Both; desc: Both }> = {
    [TradeTaskType.Buy]: { name: ['进货', 'Stocking Up'], desc: [`累计买入${need}件货物`, `Buy ${need} item${s}`] },
    [TradeTaskType.Sell]: { name: ['出货', 'Good Business'], desc: [`累计卖出${need}件货物`, `Sell ${need} item${s}`] },
    [TradeTaskType.Round]: {
      name: ['老船长', 'Old Sailor'],
      desc: [`累计完成${need}局贸易`, `Finish ${need} round${s}`],
    },
  };
  return words[type];
}
