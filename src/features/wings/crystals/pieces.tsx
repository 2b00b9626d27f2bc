import {
  type BoxProps,
  Button,
  Column,
  Image,
  Label,
  Outlined,
  Row,
  Stack,
  VirtualList,
  type VirtualListProps,
} from '../../../ui/kit';

/** Cells of a crystal list; five stand side by side in a dialog. */
const CELL = 112;
/** The cells' `type` in the list of what can be fed. */
const FEEDING = 2;
const GAP = 12;
export const LIST_WIDTH = 5 * CELL + 4 * GAP;
/** Room for the frame of a chosen one at the list's edges. */
const MARGIN = 8;

const cell = (type: number) => (
  <Stack view="UIWingCrystalBagItem" props={{ type }} size={CELL}>
    <Button fill onClick="onBtnClick">
      <Image name="quality" sampleImage="icon_quality_05" fill />
      <Image name="icon" sampleImage="crystal_blood" size={84} x={0} y={4} />
      <Image name="obj_select" image="crystal_chosen" fill={-6} hidden>
        {type === FEEDING && <Image image="ui_check" size={64} x={0} y={0} />}
      </Image>
      <Outlined name="lab_lv" sample="lv.12" size={22} bottom={6} right={8} width={90} align="right" />
      <Image name="obj_lock" image="ui_lock" size={36} top={4} left={4} hidden />
      <Image name="obj_used" image="ui_check" size={40} top={0} right={0} hidden />
    </Button>
  </Stack>
);

/** The player's crystals, to choose from; for the bag (`type` 1) or for feeding (2). */
export const Crystals = ({ type, ...props }: Omit<VirtualListProps, 'row'> & { type: number }) => (
  <VirtualList
    row={cell(type)}
    direction="row"
    wrap
    gap={GAP}
    padding={[GAP, MARGIN]}
    samples={15}
    width={LIST_WIDTH + 2 * MARGIN}
    {...props}
  />
);

/** A crystal with its name and its size; its view is the one around it. */
export const CrystalHeader = ({ children, width = 300, ...props }: BoxProps & { width?: number }) => (
  <Row gap={16} {...props}>
    <Stack size={CELL}>
      <Image name="quality" sampleImage="icon_quality_06" fill />
      <Image name="icon" sampleImage="crystal_phoenix" size={84} x={0} y={0} />
    </Stack>
    <Column gap={8} align="start">
      <Outlined
        name="lab_quality_name"
        sample={['[传奇的]凤凰之心', '[Mythic] Phoenix Heart']}
        size={26}
        width={width}
        align="left"
      />
      <Row gap={8}>
        <Image name="icon_state" sampleImage="crystal_size_3" size={40} />
        <Label
          name="lab_state"
          sample={['大型水晶', 'Medium Crystal']}
          size={24}
          color="soft"
          bold
          width={width - 48}
          align="left"
        />
      </Row>
      {children}
    </Column>
  </Row>
);
