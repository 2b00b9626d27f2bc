import { PERSON } from '../../../tools/art';
import { Box, type BoxProps, Image, Skeleton, Stack } from '../../ui/kit';
import { plainPictures } from './plainPictures';

const pictures: Record<string, string> = plainPictures;

interface WornProps {
  /** Name of the bone. */
  part: string;
  /** Without one the plain figure's. */
  image?: string;
  pivot?: readonly [number, number];
}

/** A worn picture that follows its bone. Wings may also be alive. */
export function Worn({ part, image = pictures[part], pivot = [0.5, 0.5] }: WornProps) {
  const follow = { BoneFollower: { bone: part } };
  if (part !== 'wing') return <Image name={part} image={image} anchor={pivot} add={follow} x={0} y={0} />;
  return (
    <Box add={follow} size={2} x={0} y={0}>
      <Image name="wing" size={120} hidden x={0} y={0} />
      <Stack name="sp_wing" view="EffectItem" size={2} hidden x={0} y={0}>
        <Skeleton name="spine" size={2} />
      </Stack>
    </Box>
  );
}

/** A person whose worn pictures follow the bones; some 115 units high, standing on its node's place. */
export function Figure({ view = 'PlayerIcon', ...props }: BoxProps) {
  return (
    <Skeleton view={view} skeleton="spine/person_bones" animation="stand" {...props}>
      {Object.entries(PERSON)
        .filter(([part]) => part !== 'figure')
        .map(([part, { pivot }]) => (
          <Worn part={part} pivot={pivot} />
        ))}
    </Skeleton>
  );
}
