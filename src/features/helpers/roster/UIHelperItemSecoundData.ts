import type { GDAcctAideWorker, GDAideDeployment } from '../../../generated/records';
import type { EMUIHelperItemSecoundType } from './EMUIHelperItemSecoundType';

/** A helper to look at, and what the buttons below him do. The panel closes when one of them was pressed. */
export class UIHelperItemSecoundData {
  callback_paiqian?: () => void;
  callback_chehui_paiqian?: () => void;
  callback_bushu_chehui?: () => void;
  callback_bushu_tihuan?: () => void;
  /** Where he is posted. */
  bushudata?: GDAideDeployment | null;

  constructor(
    readonly data: GDAcctAideWorker,
    readonly type: EMUIHelperItemSecoundType,
  ) {}
}
