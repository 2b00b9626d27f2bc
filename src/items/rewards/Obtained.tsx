import {
  Box,
  Button,
  type Children,
  CloseHint,
  Column,
  Image,
  ItemSlot,
  type LayoutElement,
  Outlined,
  Screen,
  ScrollView,
  Stack,
  Title,
} from '../../ui/kit';

export const CELL = { width: 150, height: 140 };
const GRID = { type: 'grid', resize: 'container' };

/** The backdrop's height is the code's: all else follows its edges. */
const follows = (edges: Record<string, number>) => ({ Alignment: { ...edges, horizontalCenter: 0 } });

/** Long names take two lines, and the gap between the cells. */
export const Name = ({ name }: { name: string }) => (
  <Outlined name={name} sample="金色之羽" size={22} width={CELL.width + 12} wrap align="center" anchor={[0.5, 1]} />
);

/** A won item with its name: the usual row. */
export const ObtainedItem = () => (
  <Column name="objItem" view="UIShowGetItemsItem" {...CELL}>
    <ItemSlot name="itemIconEx" />
    <Name name="labName" />
  </Column>
);

interface ObtainedProps {
  view: string;
  row?: LayoutElement;
  title?: string;
  /** Stands above the title. */
  crown?: Children;
  /** Moves behind what was won. */
  stage?: Children;
  /** Stands below the last line. */
  note?: Children;
}

/** An `ObtainedItemsPanel`. */
export const Obtained = ({ view, row = <ObtainedItem />, title = 'obtained', crown, stage, note }: ObtainedProps) => (
  <Screen name={view} view={view}>
    <Button name="btnClosed" onClick="onBtnClosedClick" fill />
    <Box name="bg" x={0} y={0} width={750} height={362} image="ui_toast">
      <Image name="rays" image="ui_rays" color="gold" opacity={120} size={640} x={0} y={190} />
      {stage}
      <Image image="ui_line" color="gold" width={750} height={4} x={0} top={0} add={follows({ top: 0 })} />
      <Image image="ui_line" color="gold" width={750} height={4} x={0} bottom={0} add={follows({ bottom: 0 })} />
      <Title title={title} ribbon="gold" x={0} top={-60} add={follows({ top: -60 })} />
      {crown && (
        <Box x={0} top={-170} height={100} add={follows({ top: -170 })}>
          {crown}
        </Box>
      )}
      <ScrollView name="scroll" width={660} height={204} x={0} y={0} padding={[32, 0]} live>
        <Box name="objItemParent" width={640} add={{ Layout: { ...GRID, columns: 4, spacingX: 12, spacingY: 50 } }}>
          {{ ...row, hidden: true, samples: 4 }}
        </Box>
      </ScrollView>
      <Box name="objXiaoYu4ItemParent" direction="row" align="center" live gap={24} x={0} y={0} height={140} />
      {note && (
        <Stack x={0} bottom={-152} width={600} height={64} add={follows({ bottom: -152 })}>
          {note}
        </Stack>
      )}
      <CloseHint name="labTime" sample="10秒后自动关闭" bottom={-88} add={follows({ bottom: -88 })} />
    </Box>
  </Screen>
);
