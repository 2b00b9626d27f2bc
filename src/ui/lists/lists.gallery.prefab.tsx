import { Card, Choice, Image, Label, Page, prefab, Row, Stack, VirtualList } from '../kit';

/** Lists to look at and to try. */
export default prefab(
  'prefabs/dev/UIListGallery',
  <Page view="UIListGallery" literalTitle="列表">
    <Row gap={16}>
      <Choice name="kind" sample="全部" />
      <Choice name="order" sample="等级" />
    </Row>
    <VirtualList
      name="cells"
      direction="row"
      height={160}
      snaps
      row={
        <Stack view="UIGalleryRow" image="ui_slot" size={136}>
          <Label name="labName" sample="12" size={30} />
        </Stack>
      }
    />
    <VirtualList
      name="list"
      grow
      row={
        <Card view="UIGalleryRow" width={680} height={112}>
          <Image image="ui_star" size={64} />
          <Label name="labName" sample="风起长林" size={30} bold grow />
        </Card>
      }
    />
  </Page>,
);
