import type { GDGuildBaseInfo } from '../../generated/records';

/** In Chinese and in English. */
export type Words = readonly [chinese: string, english: string];

interface Founded extends Partial<Omit<GDGuildBaseInfo, 'name'>> {
  name: Words;
  notice: Words;
}

/** The guilds that players find on the local server: one of each kind first. */
export const foundedByOthers: readonly Founded[] = [
  {
    name: ['晨曦骑士团', 'Daybreak'],
    notice: [
      '来了就是一家人！\n每天记得互相加速宝箱。',
      'You’re family now!\nHelp each other with your chests every day.',
    ],
    memberCount: 18,
    autoAgree: true,
  },
  {
    name: ['青石堡', 'Bluestone'],
    notice: ['欢迎加入青石堡。\n骑士团赛周五见！', 'Welcome to Bluestone.\nSee you at the race on Friday!'],
    memberCount: 12,
  },
  {
    name: ['云端旅人', 'Cloudwalk'],
    notice: ['人满为患。', 'A full house.'],
    memberCount: 20,
    maxMemberCount: 20,
    autoAgree: true,
  },
  {
    name: ['狮心殿堂', 'Lionheart'],
    notice: ['强者的聚会。', 'Where the strong meet.'],
    memberCount: 34,
    joinRequestLevel: 120,
  },
  {
    name: ['面包与剑', 'Bread&Sword'],
    notice: ['先吃饱，再打架。', 'Eat first, then fight.'],
    memberCount: 7,
    autoAgree: true,
    joinRequestLevel: 5,
  },
  { name: ['夜行商会', 'Nightfolk'], notice: ['嘘——', 'Hush.'], memberCount: 9, isPublic: false },
  { name: ['松果小队', 'Pinecones'], notice: ['慢慢玩，不着急。', 'No hurry here.'], memberCount: 4 },
  {
    name: ['北风要塞', 'Northwind'],
    notice: ['北风吹，号角响。', 'The horn sounds in the north wind.'],
    memberCount: 26,
    joinRequestLevel: 20,
  },
  {
    name: ['老船长酒馆', 'Old Tavern'],
    notice: ['第一杯我请！', 'The first round is on me!'],
    memberCount: 15,
    autoAgree: true,
    joinRequestLevel: 10,
  },
  {
    name: ['星河远征', 'Starfarers'],
    notice: ['目标：峡谷尽头。', 'To the end of the canyon.'],
    memberCount: 41,
    joinRequestLevel: 40,
  },
  { name: ['咕噜咕噜', 'Gurglers'], notice: ['咕噜。', 'Gurgle.'], memberCount: 11, autoAgree: true },
  {
    name: ['银月议会', 'Silvermoon'],
    notice: ['今晚八点集合。', 'We meet at eight tonight.'],
    memberCount: 22,
    joinRequestLevel: 30,
  },
];
