/*
 * Lays out a 200 by 200 map effect: an animated skeleton with an outlined score label.
 */
import { Outlined, prefab, Skeleton, Stack } from '../../../../ui/kit';

export default prefab(
  'prefabs/item/GuildBattleMapEffectItem',
  <Stack view="GuildBattleMapEffectItem" width={200} height={200}>
    <Skeleton name="spine" width={0} height={0} x={0} y={0} />
    <Outlined name="labScore" sample="+10" size={28} />
  </Stack>,
);
