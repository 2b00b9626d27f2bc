import { texts } from '../../../app/data';

export default [
  texts({
    UIHomeReshConfrim_title: ['刷新资源', 'New Resources'],
    UIHomeReshConfrim_text_content: [
      '刷新将会删除所有没有被采集的资源\n并且将领地内的资源补满',
      'Everything that nobody is gathering\nwill be replaced.',
    ],
    UIHomeReshConfrim_text_dayFreeLeftTimes: ['本日剩余{0}次', '{0} left today'],
    UIHomeReshConfrim_text_adContent: ['观看视频后，立即免费刷新资源', 'Watch a video and get new resources for free'],
    // Where no videos play:
    UIHomeReshConfrim_daily: ['每日刷新', 'Daily Refresh'],
    UIHomeReshConfrim_dailyContent: ['立即刷新资源', 'Get new resources right away'],
    UIHomeReshConfrim_going: ['将被替换的资源', 'Will be replaced'],
    UIHomeReshConfrim_noneGoing: ['没有资源会被替换', 'Nothing'],
    UIHomeReshConfrim_buy: ['刷新', 'Refresh'],
    UIHomeReshConfrim_free: ['免费刷新', 'For Free'],
  }),
];
