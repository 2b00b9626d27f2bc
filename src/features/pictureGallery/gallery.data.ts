import { numbered, table, texts } from '../../app/data';

declare global {
  interface GameTables {
    /** The pictures of the gallery. */
    ActivityGallery: {
      id: number;
      /** Its file on the picture host. */
      icon: string;
      /** Who has sent it. */
      name: string;
    };
  }
}

const PICTURES = [
  ['harbour', 'Mango'],
  ['castle', 'Kiwi'],
  ['night', 'Lulu'],
  ['picnic', 'Nana'],
  ['dragon', 'Panda'],
  ['island', 'Coco'],
  ['winter', 'Dodo'],
  ['balloons', 'Yoyo'],
];

export default [
  table(
    'ActivityGallery',
    numbered(1, PICTURES.length, (id) => {
      const [picture, name] = PICTURES[id - 1];
      return { id, icon: `${picture}.jpg`, name };
    }),
  ),

  texts({
    UIActivityGallery_title: ['画廊', 'Gallery'],
    UIActivityGallery_by: ['上传玩家：{0}', 'Sent by {0}'],
    UIActivityGallery_missing: ['这幅画暂时看不到', 'This picture is missing'],
    UIActivityGallery_left: ['今日剩余点评次数：{0}', 'Votes left today: {0}'],
    UIActivityGallery_noneLeft: ['今日点评次数已用完', 'No votes left today'],
    UIActivityGallery_previous: ['上一张', 'Previous'],
    UIActivityGallery_next: ['下一张', 'Next'],
    UIActivityGallery_notice: [
      '（本画廊所有图片均为玩家通过社区上传，如有侵权请联系我们进行删除处理）',
      'Players sent in all these pictures. If one is yours and shouldn’t be here, tell us and we’ll take it down.',
    ],
  }),

  table('Help', { interface: '画廊' }, [
    {
      id: 740101,
      name: ['玩家画廊', 'The Players’ Gallery'],
      desc: [
        '这里挂着玩家们上传的图片。每天可以点评10次，为喜欢的图片点赞吧！',
        'Players sent in all these pictures. You have ten votes a day, so give them to your favourites!',
      ],
    },
  ]),
];
