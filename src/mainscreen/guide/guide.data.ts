import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** What the tutorial's hand points at, step by step. */
    Guide: {
      id: number;
      /** Class of the panel, and name of the button on it. */
      uiPanel: string;
      uiBtn: string;
      /** -1: the last step. */
      nextId: number;
    };
  }
}

/** Their first steps. */
export enum EMGuide {
  OpenBox = 1,
  BoxLevel = 2,
  AutomaticBoxes = 3,
  Adventure = 4,
}

const FIGHT = 5;

export default [
  table('Guide', { uiPanel: 'UIMain', nextId: -1 }, [
    { id: EMGuide.OpenBox, uiBtn: 'btnOpenBox' },
    { id: EMGuide.BoxLevel, uiBtn: 'btnGaiLv' },
    { id: EMGuide.AutomaticBoxes, uiBtn: 'btn_entrust' },
    { id: EMGuide.Adventure, uiBtn: 'btnMap', nextId: FIGHT },
    { id: FIGHT, uiPanel: 'UIExploreSecond', uiBtn: 'btn' },
  ]),
];
