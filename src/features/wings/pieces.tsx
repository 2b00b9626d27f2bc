import { AttributeUp, type BoxProps, Button, Image, Items, Mask, Outlined, Row, Skeleton, Stack } from '../../ui/kit';

/** Inside a page. */
export const WIDTH = 686;

/** Wings by themselves (`WingFigure`): `setData(game, templateId)`. A tap has them flutter. */
export const Wing = ({ size = 300, zoom = 2, ...props }: BoxProps & { zoom?: number }) => (
  <Stack view="WingFigure" size={size} {...props}>
    <Stack name="wing" view="EffectItem" size={2} x={0} y={-size * 0.06} scale={zoom}>
      <Skeleton name="spine" size={2} />
    </Stack>
    <Button fill onClick="onTap" />
  </Stack>
);

/** The sky above the clouds, where wings are at home. */
export const Sky = ({
  width = WIDTH,
  height,
  below = 0,
  children,
  ...props
}: BoxProps & { width?: number; height: number /** So much of it lies under the lower edge. */; below?: number }) => (
  <Stack width={width} height={height} {...props}>
    <Mask shape="rounded" radius={28} fill>
      <Image image="wing_sky" x={0} bottom={-below} />
    </Mask>
    {children}
  </Stack>
);

/** A wing's icon in its frame and its name, on a plate (`showWingHeader`). */
export const WingHeader = ({ width = 250, children, ...props }: BoxProps & { width?: number }) => (
  <Row image="ui_label_plate" height={84} padding={[0, 24, 0, 8]} gap={12} {...props}>
    <Stack size={72}>
      <Image name="spQuality" sampleImage="icon_quality_wing" fill />
      <Image name="spIcon" sampleImage="wing_phoenix" size={60} />
    </Stack>
    <Outlined name="labName" sample={['星河之翼', 'Clockwork Wings']} size={30} width={width} align="left" />
    {children}
  </Row>
);

/** Attributes now and at the next stage. */
export const StageRows = ({ name, width, rows }: { name: string; width: number; rows: number }) => (
  <Items name={name} row={<AttributeUp width={width} />} samples={rows} gap={0} width={width} height={40 * rows} />
);
