import { PERSON } from '../../../tools/art';
import { Box, type BoxProps, Image, Skeleton, Stack } from '../../ui/kit';
import { plainPictures } from './plainPictures';

const pictures: Record<string, string> = plainPictures;

/** A person whose worn pictures follow the bones; some 115 units high, standing on its node's place. */
export function Figure({ view = 'PlayerIcon', ...props }: BoxProps) {
  const follow = (bone: string) => ({ BoneFollower: { bone } });
  return (
    <Skeleton view={view} skeleton="spine/person_bones" bundle="resources-atlas" animation="stand" {...props}>
      {Object.entries(PERSON).map(([part, { pivot }]) => {
        if (part === 'figure') return null;
        if (part !== 'wing') {
          return <Image name={part} image={pictures[part]} anchor={pivot} add={follow(part)} x={0} y={0} />;
        }
        return (
          <Box add={follow(part)} size={2} x={0} y={0}>
            <Image name="wing" size={120} hidden x={0} y={0} />
            <Stack name="sp_wing" view="EffectItem" size={2} hidden x={0} y={0}>
              <Skeleton name="spine" size={2} />
            </Stack>
          </Box>
        );
      })}
    </Skeleton>
  );
}
