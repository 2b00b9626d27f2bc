import {
  type BoxProps,
  Column,
  type ElementProps,
  Image,
  Inset,
  Label,
  type LayoutElement,
  Outlined,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';

const GAP = 8;
const PADDING = 16;
const FRAME = 116;

/**
 * A piece of equipment (`UIShowEquipItem`): the thing in its frame on the left, what it can do on the right. With
 * `arrows` there is room for them behind the values, so that those of two cards stand in line.
 */
export function PieceCard({ width, arrows, children, ...props }: BoxProps & { width: number; arrows?: boolean }) {
  const text = width - 3 * PADDING - FRAME;
  const corner = { left: PADDING, top: PADDING };
  return (
    <Inset view="UIShowEquipItem" width={width} padding={PADDING} gap={8} align="end" live {...props}>
      <Stack size={FRAME} {...corner} add={{ Alignment: corner }}>
        <Image name="spQuality" sampleImage="icon_quality_05" fill />
        <RareLight size={FRAME} />
        <Image name="spiIcon" sampleImage="icon_gift" size={86} />
        <Outlined name="labLevel" sample="Lv.38" size={24} bottom={2} left={6} right={8} align="right" />
        {children}
      </Stack>
      <Outlined
        name="labNameAndQuality"
        sample={['[史诗的]狮心头盔', '[Legendary] Lionheart Helmet']}
        size={30}
        width={text}
        align="left"
      />
      <Properties width={text} arrows={arrows} />
    </Inset>
  );
}

/** For frames of the given size. */
export const RareLight = ({ size }: { size: number }) => (
  <Skeleton name="se_eqicon_bg" skeleton="spine/se_eqicon_bg" size={2} scale={size / FRAME} x={0} y={0} hidden />
);

const Property = ({ width, arrows, ...props }: ElementProps & { width: number; arrows?: boolean }) => (
  <Row view="UIMainProItem" width={width} height={36} gap={4} padding={[0, 8, 0, 0]} {...props}>
    <Label name="labName" sample={arrows ? '防御' : '抗反击'} size={26} color="soft" grow align="left" />
    <Label name="labValue" sample="12800" size={26} bold align="right" width={arrows ? 80 : 68} />
    {arrows && (
      <Stack size={28}>
        <Image name="up" image="ui_up" width={24} height={27} hidden />
        <Image name="down" image="ui_down" width={24} height={27} hidden />
      </Stack>
    )}
  </Row>
);

/** The first of several rows that the code makes. */
const template = (row: LayoutElement, samples: number): LayoutElement => ({ ...row, hidden: true, samples });

/** Attributes in two columns: the four of every piece, and below them its own. */
export function Properties({ width, arrows, ...props }: BoxProps & { width: number; arrows?: boolean }) {
  const column = (width - GAP) / 2;
  return (
    <Column name="UIEquipProItems" view="UIEquipProItems" width={width} gap={8} live {...props}>
      <Row name="objProItemParent" width={width} wrap live gap={GAP}>
        {template(<Property name="objProItem" width={column} arrows={arrows} />, 4)}
      </Row>
      <Image name="line" image="ui_line" width={width} height={4} />
      <Row name="objAddProItemParent" width={width} wrap live gap={GAP}>
        {template(<Property name="objAddProItem" width={column} />, 2)}
      </Row>
    </Column>
  );
}
