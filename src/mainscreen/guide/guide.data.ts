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

/** Steps of one panel that end there. */
export enum EMGuide {
  OpenBox = 1,
  BoxLevel = 2,
  AutomaticBoxes = 3,
}

export default [
  table('Guide', { uiPanel: 'UIMain', nextId: -1 }, [
    { id: EMGuide.OpenBox, uiBtn: 'btnOpenBox' },
    { id: EMGuide.BoxLevel, uiBtn: 'btnGaiLv' },
    { id: EMGuide.AutomaticBoxes, uiBtn: 'btn_entrust' },
  ]),
];
