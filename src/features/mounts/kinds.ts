import type { Text } from '../../app/data';
import { EMPropertyType as Type } from '../../items/enums';

export interface MountKind {
  id: number;
  /** First part of the names of its pictures. */
  look: string;
  quality: number;
  name: Text;
  desc: Text;
  /** Attributes of its own. */
  special: Type[];
}

const kind = (id: number, look: string, quality: number, name: Text, desc: Text, ...special: Type[]): MountKind => ({
  id: 21_700_000 + id,
  look,
  quality,
  name,
  desc,
  special,
});

/** The golden horses of the festivals; nobody finds them by searching. */
export const FESTIVAL_MOUNTS: MountKind[] = [
  kind(
    1,
    'carousel',
    5,
    ['旋转木马', 'Carousel Horse'],
    ['从狂欢节的旋转木马上跑出来的金色骏马。', 'A golden horse that ran away from the merry-go-round.'],
    ...[Type.Combo, Type.Dodge, Type.Kindness],
  ),
  kind(
    2,
    'sunrise',
    5,
    ['晨光独角兽', 'Sunrise Unicorn'],
    ['第一缕阳光落下的地方，就是它的牧场。', 'It grazes wherever the first ray of sunshine falls.'],
    ...[Type.Crit, Type.Suck, Type.Dagger],
  ),
];

/** What can be found by searching, from the plainest to the rarest. */
export const WILD_MOUNTS: MountKind[] = [
  kind(
    21,
    'donkey',
    2,
    ['小灰驴', 'Grey Donkey'],
    ['脾气有点倔，但从不迷路。', 'A little stubborn, but never gets lost.'],
    Type.Back,
  ),
  kind(
    22,
    'cow',
    2,
    ['花斑奶牛', 'Spotted Cow'],
    ['走得不快，早餐却有着落了。', 'Not fast, but breakfast is sorted.'],
    Type.Suck,
  ),
  kind(
    31,
    'panda',
    3,
    ['竹林熊猫', 'Bamboo Panda'],
    ['骑着它出门，记得带够竹子。', 'Bring plenty of bamboo for the trip.'],
    Type.NeglectCrit,
  ),
  kind(
    32,
    'fox',
    3,
    ['赤尾狐', 'Redtail Fox'],
    ['还没看清，它已经跑到前面去了。', 'It’s gone before you’ve even seen it.'],
    Type.Dodge,
  ),
  kind(
    41,
    'wolf',
    4,
    ['雪原狼', 'Snow Wolf'],
    ['认定了主人，就再也不回头。', 'It chooses one rider, for life.'],
    ...[Type.Combo, Type.NeglectDodge],
  ),
  kind(
    42,
    'moose',
    4,
    ['金角驼鹿', 'Goldhorn Moose'],
    ['角上常有小鸟搭便车。', 'Little birds love to hitch a ride on its antlers.'],
    ...[Type.Stun, Type.NeglectBack],
  ),
  kind(
    51,
    'tiger',
    5,
    ['林间猛虎', 'Forest Tiger'],
    ['它一打哈欠，整片山林都安静了。', 'When it yawns, the whole forest falls silent.'],
    ...[Type.Crit, Type.Combo, Type.NeglectStun],
  ),
  kind(
    52,
    'lion',
    5,
    ['金鬃狮王', 'Golden Lion'],
    ['草原之王，最爱别人给它梳毛。', 'King of the plains. It loves to be brushed.'],
    ...[Type.Back, Type.Stun, Type.ReduceEffect],
  ),
  kind(
    71,
    'dragon',
    7,
    ['碧海青龙', 'Jade Dragon'],
    ['沉睡千年，被一声口哨唤醒。', 'It slept for a thousand years, until somebody whistled.'],
    ...[Type.Crit, Type.Violence, Type.Combo, Type.Dagger],
  ),
  kind(
    72,
    'pegasus',
    7,
    ['星辰天马', 'Star Pegasus'],
    ['夜空是它的草地，星星是它的蹄印。', 'The night sky is its meadow, the stars are its hoofprints.'],
    ...[Type.Dodge, Type.Suck, Type.Stun, Type.ReduceEffect],
  ),
];
