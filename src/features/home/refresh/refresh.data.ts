import { texts } from '../../../app/data';

export default [
  texts({
    UIHomeReshConfrim_title: ['刷新资源', 'New Fields'],
    UIHomeReshConfrim_text_content: [
      '刷新将会删除所有没有被采集的资源\n并且将领地内的资源补满',
      'Loads that nobody is pulling at go,\nand new ones take their places.',
    ],
    UIHomeReshConfrim_text_dayFreeLeftTimes: ['本日剩余{0}次', '{0} left today'],
    UIHomeReshConfrim_text_adContent: [
      '观看视频后，立即免费刷新资源',
      'Watch a video, and new loads come at once for free.',
    ],
    UIHomeReshConfrim_going: ['将被替换的资源', 'These will go'],
    UIHomeReshConfrim_noneGoing: ['没有资源会被替换', 'Nothing that you would lose'],
    UIHomeReshConfrim_buy: ['刷新', 'Renew'],
    UIHomeReshConfrim_free: ['免费刷新', 'For Free'],
  }),
];
