import type { GDActivityTimeLimitedTaskItemConfig, GDActivityTimeLimitedTasksItem } from '../../generated/records';

/** A task of an activity. */
export interface UIActivityTaskItemData {
  /** The server's own record, so a view that reads it follows each change. */
  data: GDActivityTimeLimitedTasksItem;
  configKey: string;
  conf: GDActivityTimeLimitedTaskItemConfig;
}
