import { type BoxProps, Image, Outlined, Stack } from '../../ui/kit';

/** Height of a title's plate for its width. */
export const PLATE = 56 / 250;

/** A player's title and his glory (`UIPlayerTitleAndGlory`): `updateItem(game, userInfo)`, or the own `GDPlayer`. */
export function TitleBadge({
  width = 210,
  isOptional,
  ...props
}: Omit<BoxProps, 'height'> & { width?: number /** Not there for who has neither. */; isOptional?: boolean }) {
  const height = width * PLATE;
  const glory = height;
  return (
    <Stack
      name="UIPlayerTitleAndGlory"
      view="UIPlayerTitleAndGlory"
      props={{ isOptional: !!isOptional }}
      width={width}
      height={height}
      {...props}
    >
      <Image name="titleQuality" sampleImage="title_quality_6" fill />
      <Outlined
        name="labTitleName"
        sample={['雪岭哨兵', 'Snow Guard']}
        size={22}
        left={glory * 0.74}
        right={width * 0.12}
        align="center"
        y={height * 0.05}
      />
      <Stack name="objHaveGlory" size={glory} left={-glory * 0.2} y={2}>
        <Image image="glory_badge" size={glory} />
        <Outlined name="labGloryLevel" sample="12" size={22} width={glory} align="center" x={0} y={2} />
      </Stack>
    </Stack>
  );
}
