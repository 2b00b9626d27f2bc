import {
  Box,
  Button,
  Column,
  Image,
  ItemSlot,
  type LayoutElement,
  Outlined,
  prefab,
  Screen,
  ScrollView,
  Title,
} from '../../ui/kit';

const CELL = { width: 150, height: 140 };
const GRID = { type: 'grid', resize: 'container' };

/** The backdrop's height is the code's: all else follows its edges. */
const follows = (edges: Record<string, number>) => ({ Alignment: { ...edges, horizontalCenter: 0 } });

/** Long names take two lines. */
const Name = ({ name }: { name: string }) => (
  <Outlined name={name} sample="金色之羽" size={24} width={CELL.width} wrap align="center" anchor={[0.5, 1]} />
);

const obtained = (view: string, row: LayoutElement) =>
  prefab(
    `prefabs/panels/${view}`,
    <Screen name={view} view={view}>
      <Button name="btnClosed" onClick="onBtnClosedClick" fill />
      <Box name="bg" x={0} y={0} width={750} height={362} image="ui_toast">
        <Image name="rays" image="ui_rays" color="gold" opacity={120} size={640} x={0} y={190} />
        <Image image="ui_line" color="gold" width={750} height={4} x={0} top={0} add={follows({ top: 0 })} />
        <Image image="ui_line" color="gold" width={750} height={4} x={0} bottom={0} add={follows({ bottom: 0 })} />
        <Title title="obtained" ribbon="gold" x={0} top={-60} add={follows({ top: -60 })} />
        <ScrollView name="scroll" width={660} height={204} x={0} y={0} padding={[32, 0]} live>
          <Box name="objItemParent" width={640} add={{ Layout: { ...GRID, columns: 4, spacingX: 12, spacingY: 50 } }}>
            {{ ...row, hidden: true, samples: 4 }}
          </Box>
        </ScrollView>
        <Box name="objXiaoYu4ItemParent" direction="row" align="center" live gap={24} x={0} y={0} height={140} />
        <Outlined
          name="labTime"
          sample="10秒后自动关闭"
          size={26}
          color="cream"
          x={0}
          bottom={-60}
          add={follows({ bottom: -60 })}
        />
      </Box>
    </Screen>,
  );

const named = (view: string) => (
  <Column name="objItem" view={view} {...CELL} gap={0}>
    <ItemSlot name="slot" view="" count="lab_num" />
    <Name name="lab_name" />
  </Column>
);

export default [
  obtained(
    'UIShowGetItems',
    <Column name="objItem" view="UIShowGetItemsItem" {...CELL}>
      <ItemSlot name="itemIconEx" />
      <Name name="labName" />
    </Column>,
  ),
  obtained('UIShowGetItemExs', named('UIShowGetItemIconEx')),
  obtained('UIShowGetItems2', named('UIShowGetItemsItem2')),
];
