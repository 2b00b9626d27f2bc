// How long the script of a frame takes while a list of 10,000 rows flies past.
import './onNode';
import { Label, ProgressBar, registerComponents, ScrollView } from '../../src/engine';
import type { GameApplication } from '../../src/game/GameApplication';
import type { LayoutElement } from '../../src/ui/kit';
import { ProgressBar as Bar, Card, Column, Image, List, Label as Text, VirtualList } from '../../src/ui/kit';
import { UIList } from '../../src/ui/lists/UIList';
import { UIListItem } from '../../src/ui/lists/UIListItem';
import { UIListView } from '../../src/ui/lists/UIListView';
import { mount } from '../mount';
import { FRAME, timeFrames } from './frames';

const ROWS = 10_000;
/** Seconds from one end to the other: every frame shows other rows than the one before. */
const SCROLL_TIME = 3;
const ROUNDS = 8;

/** Milliseconds of script in the worst and in a typical frame. */
export async function benchLists(): Promise<Record<string, number>> {
  class BenchRow extends UIListItem.with({ labName: Label, labPower: Label, exp: ProgressBar }) {
    override dataChanged() {
      const { itemID } = this;
      this.labName.string = `玩家${itemID}`;
      this.labPower.string = `战力 ${itemID * 37}`;
      this.exp.progress = (itemID % 100) / 100;
      if (this.adaptiveSize) this.node.height = 112 + (itemID % 5) * 24;
    }
  }
  registerComponents({ UIList, UIListView, BenchRow });

  const row = (adaptiveSize: boolean) =>
    Card({
      view: 'BenchRow',
      props: { adaptiveSize },
      width: 680,
      height: 112,
      children: [
        Image({ size: 96 }),
        Column({
          grow: true,
          align: 'start',
          gap: 4,
          children: [
            Text({ name: 'labName', sample: '风起长林', size: 30, bold: true }),
            Text({ name: 'labPower', sample: '战力 370000' }),
          ],
        }),
        Bar({ name: 'exp', width: 160 }),
      ],
    });

  /** Frame by frame, each as fast as in the round that disturbed it least. */
  const measure = (element: LayoutElement) => {
    const node = mount(element);
    const list = node.getComponent(UIListView) ?? node.getComponent(UIList)!;
    const entries = Array.from({ length: ROWS }, (_, index) => index);
    list.setData({} as GameApplication, entries);
    const scroll = node.getComponent(ScrollView)!;
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      if (round % 2 === 0) scroll.scrollToBottom(SCROLL_TIME);
      else scroll.scrollToTop(SCROLL_TIME);
      timeFrames(SCROLL_TIME / FRAME, times);
    }
    node.destroy();
    return times.sort((a, b) => a - b);
  };

  const equal = measure(List({ width: 700, height: 1100, row: row(false) }));
  const varying = measure(VirtualList({ width: 700, height: 1100, row: row(true) }));
  return {
    'list of 10,000 rows, typical frame, ms': equal[equal.length >> 1],
    'list of 10,000 rows, worst frame, ms': equal[equal.length - 1],
    'rows of varying height, typical frame, ms': varying[varying.length >> 1],
    'rows of varying height, worst frame, ms': varying[varying.length - 1],
  };
}
