import { beforeEach, expect, test } from 'vitest';
import { mount } from '../../../tests/mount';
import { isVisible, pass, tap, textOf } from '../../../tests/player';
import { type Node, registerComponents, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Box, Choice, DropDown } from '../kit';
import { Panel } from '../Panel';
import { FitHeight } from '../widgets/FitHeight';
import { PopListItemData } from './PopListItemData';
import { UIItemsEx } from './UIItemsEx';
import { UIPopList } from './UIPopList';
import { UIPopListCtr } from './UIPopListCtr';
import { UIPopListItem } from './UIPopListItem';

class TestPanel extends Panel {
  override depth = IPanelDepth.PanelOne;
  override showMask = false;
}
registerComponents({ FitHeight, TestPanel, UIItemsEx, UIPopList, UIPopListCtr, UIPopListItem });

const game = {} as GameApplication;

beforeEach(() => stage.root.destroyAllChildren());

/** The rows of the open list; the marked ones in brackets. */
function rowsOf(node: Node) {
  const list = node.getComponentInChildren(UIPopList)!;
  return list.UIItemsEx.items.filter(isVisible).map((row) => {
    const { objSelect } = row.getComponent(UIPopListItem)!;
    return isVisible(objSelect) ? `[${textOf(objSelect)}]` : textOf(row);
  });
}

test('a drop-down list tells what was picked, or that it was closed beside it', async () => {
  const node = mount(DropDown({ hidden: false }));
  const list = node.getComponent(UIPopList)!;
  const log: string[] = [];
  const datas = ['一', '二', '三', '三'].map((text, index) => new PopListItemData(Math.min(index, 2), text));
  list.setData(
    game,
    datas,
    ({ str }) => log.push(`${str}, ${node.active}`),
    () => log.push(`closed, ${node.active}`),
  );
  list.showPanel(2, { x: 20, y: 30 });
  expect(rowsOf(node)).toEqual(['一', '二', '[三]', '[三]']);
  expect([list.panel.x, list.panel.y]).toEqual([20, 30]);
  await tap(list.UIItemsEx.items[2]);
  expect(node.active).toBe(false);
  list.showPanel(7);
  expect(rowsOf(node)).toEqual(['一', '二', '三', '三']);
  stage.touches.start(1, 5, 5);
  stage.touches.end(1, 5, 5);
  await pass(0);
  expect(log).toEqual(['三, true', 'closed, false']);
  const many = Array.from({ length: 40 }, (_, id) => new PopListItemData(id, `${id}`));
  list.setData(game, many, () => {});
  list.showPanel(30);
  expect(rowsOf(node)).toContain('[30]');
});

test('a choice shows its value and drops down over the whole panel to change it', async () => {
  const panel = mount(
    Box({
      view: 'TestPanel',
      width: 600,
      height: 900,
      children: [Choice({ name: 'choice' }), Box({ name: 'below', grow: true, self: 'stretch', blocks: true })],
    }),
  );
  const choice = panel.findByName('choice')!.getComponent(UIPopListCtr)!;
  const values: number[] = [];
  const take = (value: number) => values.push(value);
  const pick = async (index: number) => {
    await tap(choice.btnType.node);
    const rows = rowsOf(panel);
    await tap(choice.UIPopList.UIItemsEx.items[index]);
    return rows;
  };
  choice.setData(
    game,
    new Map([
      [1, '攻击'],
      [2, '生命'],
      [3, '防御'],
    ]),
    2,
    take,
  );
  expect(await pick(2)).toEqual(['攻击', '[生命]', '防御']);
  expect(textOf(choice.btnType.node)).toBe('防御');
  await pick(2);
  expect(values).toEqual([2, 3]);
  choice.clear();
  await pick(2);
  expect(values).toEqual([2, 3, 3]);

  choice.setData(
    game,
    new Map([
      [7, '白'],
      [8, '绿'],
    ]),
    8,
    take,
  );
  expect(await pick(0)).toEqual(['白', '[绿]']);
  expect(values).toEqual([2, 3, 3, 8, 7]);
  // A second tap on the button closes the list as well.
  await tap(choice.btnType.node);
  expect(choice.isShowPopList).toBe(true);
  const { x, y } = choice.btnType.node.toWorld();
  await pass(400);
  stage.touches.start(1, x, y);
  stage.touches.end(1, x, y);
  expect([choice.isShowPopList, isVisible(choice.UIPopList.panel)]).toEqual([false, false]);
});

test('a pick may close the panel that the list lies in', async () => {
  const panel = mount(Box({ view: 'TestPanel', width: 600, height: 900, children: [DropDown({ name: 'list' })] }));
  const list = panel.getComponentInChildren(UIPopList)!;
  list.setData(game, [new PopListItemData(1, '一')], () => panel.destroy());
  list.showPanel(1);
  await tap(list.UIItemsEx.items[0]);
  expect(panel.isValid).toBe(false);
});
