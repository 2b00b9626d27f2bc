import { Box, type BoxProps, Skeleton } from '../../../ui/kit';

/** A place for effects, drawn from its middle. */
export const Effect = ({ view = 'EffectItem', ...props }: BoxProps) => (
  <Box view={view} size={2} x={0} y={0} {...props}>
    <Skeleton name="spine" size={2} x={0} y={0} />
  </Box>
);
