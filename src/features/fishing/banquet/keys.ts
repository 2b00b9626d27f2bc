/** Rows of the banquet's parts. */
export const BANQUET = { tasksKey: 'banquetTasks', shop: 'banquetShop', levelShop: 'banquetLevelShop' };
