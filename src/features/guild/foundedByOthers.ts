import type { GDGuildBaseInfo } from '../../generated/records';

/** The guilds that players find on the local server: one of each kind first. */
export const foundedByOthers: (Partial<GDGuildBaseInfo> & { notice: string })[] = [
  { name: '晨曦骑士团', memberCount: 18, autoAgree: true, notice: '来了就是一家人！\n每天记得互相加速宝箱。' },
  { name: '青石堡', memberCount: 12, joinRequestLevel: 1, notice: '欢迎加入青石堡。\n骑士团赛周五见！' },
  { name: '云端旅人', memberCount: 20, maxMemberCount: 20, autoAgree: true, notice: '人满为患。' },
  { name: '狮心殿堂', memberCount: 34, joinRequestLevel: 120, notice: '强者的聚会。' },
  { name: '面包与剑', memberCount: 7, autoAgree: true, joinRequestLevel: 5, notice: '先吃饱，再打架。' },
  { name: '夜行商会', memberCount: 9, isPublic: false, notice: '嘘——' },
  { name: '松果小队', memberCount: 4, notice: '慢慢玩，不着急。' },
  { name: '北风要塞', memberCount: 26, joinRequestLevel: 20, notice: '北风吹，号角响。' },
  { name: '老船长酒馆', memberCount: 15, autoAgree: true, joinRequestLevel: 10, notice: '第一杯我请！' },
  { name: '星河远征', memberCount: 41, joinRequestLevel: 40, notice: '目标：峡谷尽头。' },
  { name: '咕噜咕噜', memberCount: 11, autoAgree: true, notice: '咕噜。' },
  { name: '银月议会', memberCount: 22, joinRequestLevel: 30, notice: '今晚八点集合。' },
];
