import type { AttributeItemData } from '../../app/AttributeItemData';

/** A mount's attribute, for rows that show it. */
export class MountAttributeItemData {
  data?: AttributeItemData;
  /** It takes part in combining mounts. */
  isHeCheng?: boolean;
  /** Stands before the value. */
  valueAddStr = '';
}
