/** Tabs of the panels with daily packages. */
export enum EMUIPackageDailyType {
  Unknow = 0,
  Day1 = 1,
  Week2 = 2,
  Month3 = 3,
}
