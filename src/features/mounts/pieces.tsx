import { Box, type BoxProps, Button, Column, Image, Label, node, Outlined, Row, Stack } from '../../ui/kit';

/** Shows a player on his mount in the place of the figure of this name (`MountedPlayer`): `updateItem(game, player)`. */
export const Mounted = ({ figure, ...props }: BoxProps & { figure: string }) => (
  <Box view="MountedPlayer" props={{ onFoot: node(figure) }} size={2} hidden {...props} />
);

/** A mount that stands there itself (`MountStand`): `setData(game, templateId)`. */
export const Stand = ({
  size = 240,
  zoom = 1.3,
  lit = true,
  ...props
}: BoxProps & { zoom?: number; lit?: boolean }) => (
  <Stack view="MountStand" size={size} {...props}>
    {lit && <Image name="light" sampleImage="mount_icon_quality_05" size={size} />}
    <Box name="mountParent" size={2} scale={zoom} x={0} y={-size * 0.33} />
    <Button fill onClick="onTap" />
  </Stack>
);

/** Its icon in the frame of its quality (`showMountSlot`). */
export const MountSlot = ({ size = 112, children, ...props }: BoxProps) => (
  <Stack size={size} {...props}>
    <Image name="quality" sampleImage="icon_quality_05" fill />
    <Image name="icon" sampleImage="mount_tiger" size={Math.round((size as number) * 0.72)} />
    {children}
  </Stack>
);

/** Icon, name and level (`showMountHeader`). */
export const MountHeader = ({ width = 220, ...props }: BoxProps & { width?: number }) => (
  <Row gap={16} {...props}>
    <MountSlot size={100} />
    <Column gap={8} align="start">
      <Outlined name="labName" sample="金鬃狮王" size={30} width={width} align="left" />
      <Label name="labLevel" sample="lv.12" size={26} bold color="soft" width={width} align="left" />
    </Column>
  </Row>
);

/** An attribute with what it does, or the line between two groups of them. */
export const attributeOrLine = (width: number) => (
  <Stack view="UIAttributeAndLineItem" width={width} height={66}>
    <Column name="obj_item" width={width} height={66} gap={0}>
      <Row width={width} gap={16}>
        <Label name="lab_proName" sample="生命加成:" bold grow align="left" />
        <Label name="lab_proValue" sample="+12.5%" bold width={120} align="right" />
      </Row>
      <Label name="labProDesc" sample="骑乘时提升生命。" size={22} color="soft" width={width} align="left" />
    </Column>
    <Stack name="obj_line" width={width} height={16} hidden>
      <Image image="ui_line" width={width} height={4} />
    </Stack>
  </Stack>
);
