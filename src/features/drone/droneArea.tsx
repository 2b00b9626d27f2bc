import { Button, type ElementProps, Stack } from '../../ui/kit';

/** Where the drone flies: clear of what players tap all the time. */
export function DroneArea(props: ElementProps) {
  return (
    <Stack view="UIActivityHolloween" anchor={[0.5, 1]} {...props}>
      <Button
        name="se_holloween_bat"
        size={130}
        x={0}
        y={0}
        hidden
        onClick="onBtnClick"
        add={{ Skeleton: { skeleton: 'effect/se_holloween_bat', animation: 'stand' } }}
      />
    </Stack>
  );
}
