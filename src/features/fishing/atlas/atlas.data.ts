import { texts } from '../../../app/data';

export default [
  texts({
    UIFishAtlas_attr: ['属性加成', 'Bonuses'],
    UIFishAtlas_known: ['已收集 {0}/{1}', 'Caught {0}/{1}'],
    UIFishAtlas_new: ['新', 'New'],
    UIFishAtlas_collect: ['收集奖励', 'Collections'],
    UIFishAtlas_complete: ['已集齐', 'Complete'],
    UIFishAtlasAttribute_title: ['属性详情', 'Fish Book Bonuses'],
    UIFishAttributeTip_title: ['钓鱼加成', 'Fishing Bonuses'],
    UIFishAttributeTip_atlas: ['鱼类图鉴', 'Fish Book'],
  }),
];
