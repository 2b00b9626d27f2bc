import { rider } from '../../../../tools/art';
import { Box, Image, prefab, Skeleton, Stack } from '../../../ui/kit';
import { Figure } from '../../profile/figure';

/** The picture that each part starts with, where it isn't named after the plain horse's. */
const WORN: Record<string, string> = {
  leg2: 'Equip_01_01_01_leg',
  leg3: 'Equip_01_01_01_leg',
  arml: 'Equip_01_01_01_arm',
  armr: 'Equip_01_01_01_arm',
  body: 'Equip_01_01_02_body',
  head: 'Equip_01_01_01_head',
  shield: 'Equip_01_01_12_shield',
  weapon: 'Equip_01_01_08_weapon',
  h_leg3: 'h_leg2',
  h_leg4: 'h_leg1',
};
/** Parts that only carry others. */
const BARE = ['figure', 'mount', 'whole'];

/** Pictures that follow the bones of a rider and his mount, in drawing order. */
function parts() {
  return Object.entries(rider().parts)
    .filter(([part]) => !BARE.includes(part))
    .map(([part, { pivot }]) => {
      const follow = { BoneFollower: { bone: part } };
      if (part !== 'wing') {
        return <Image name={part} image={WORN[part] ?? part} anchor={pivot ?? [0.5, 0.5]} add={follow} x={0} y={0} />;
      }
      return (
        <Box add={follow} size={2} x={0} y={0}>
          <Image name="wing" size={120} hidden x={0} y={0} />
          <Stack name="sp_wing" view="EffectItem" size={2} hidden x={0} y={0}>
            <Skeleton name="spine" size={2} />
          </Stack>
        </Box>
      );
    });
}

export default [
  prefab('resources-dynamic', 'prefabs/item/chr_fighter', <Figure view="RoleIcon" size={2} />),

  prefab(
    'resources-dynamic',
    'prefabs/item/chr_ride',
    <Box view="RoleMountIcon" size={2}>
      <Skeleton
        add={{ RoleIcon: {}, MountIcon: {} }}
        skeleton="spine/rider_bones"
        bundle="resources-atlas"
        animation="stand"
        size={2}
        x={0}
        y={0}
      >
        {parts()}
      </Skeleton>
    </Box>,
  ),

  prefab(
    'resources-dynamic',
    'prefabs/item/BattlePet',
    <Box view="BattlePet" size={2}>
      <Image name="shadow" image="battle_shadow" x={0} y={0} />
      <Skeleton name="effect" size={2} x={0} y={0} />
    </Box>,
  ),
];
