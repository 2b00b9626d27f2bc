import type { BoxProps } from '../../../../ui/kit';
import {
  Box,
  Column,
  Countdown,
  Dialog,
  Group,
  Image,
  Outlined,
  PageView,
  prefab,
  RichText,
  Row,
  Stack,
} from '../../../../ui/kit';

const WIDTH = 626;

const name = (
  <Stack view="UIGuildBattleJoinCountDownOneResDescItem" image="gvg_resource_name_bg" height={44} width={146}>
    <Outlined name="descName" sample="树林" size={22} fill={[0, 8]} align="center" />
  </Stack>
);

const building = (
  <Stack view="UIGuildBattleJoinCountDownThreeDescItem" height={44} width={146}>
    <Image
      name="sprS"
      image="gvg_resource_name_bg"
      fill
      add={{ SpriteSwitch: { spriteFrames: ['gvg_resource_name_bg', 'gvg_fog_name_bg'] } }}
    />
    <Outlined name="descName" sample="骑士团大厅" size={22} fill={[0, 8]} align="center" />
  </Stack>
);

const Names = ({ row = name, ...props }: Omit<BoxProps, 'children'> & { row?: typeof name }) => (
  <Group direction="row" wrap gap={8} width={WIDTH - 16} row={row} {...props} />
);

const Pictures = ({ images }: { images: string[] }) => (
  <Row gap={16}>
    {images.map((image) => (
      <Image image={image} size={130} />
    ))}
  </Row>
);

const text = (field: string, sample: string) => (
  <RichText name={field} sample={sample} size={26} width={WIDTH - 32} align="center" />
);

export default prefab(
  'prefabs/panels/UIGuildBattleJoinCountDown',
  <Dialog view="UIGuildBattleJoinCountDown" title="UIGuildBattleJoinCountDown_title" gap={16}>
    <Countdown name="countDownTime" sample={['17', '04:17']} fontSize={40} />
    <PageView name="pageView" width={WIDTH} height={440}>
      <Column name="preOne" view="UIGuildBattleJoinCountDownOneItem" gap={16}>
        <Pictures images={['gvg_map_icon_fog', 'gvg_grove', 'gvg_stronghold']} />
        {text('richTextOne', '点击与已知地块相邻的迷雾进行探索。')}
        {text('richTextTwo', '迷雾中有各种资源和据点：')}
        <Names name="cont" />
      </Column>
      <Column name="preTwo" view="UIGuildBattleJoinCountDownTwoItem" gap={16}>
        <Pictures images={['gvg_field', 'gvg_vein', 'gvg_smithy']} />
        {text('richTextOne', '采集的资源归全团所有：')}
        <Box height={44}>
          <Names name="contO" />
        </Box>
        {text('richTextTwo', '用资源升级建筑，增强骑士团：')}
        <Names name="contT" />
      </Column>
      <Column name="preThree" view="UIGuildBattleJoinCountDownThreeItem" gap={16}>
        <Pictures images={['gvg_stronghold', 'gvg_hall', 'gvg_tower']} />
        {text('richTextOne', '行动消耗体力，战败后会受伤，需要休息。')}
        {text('richTextTwo', '保护自己的建筑，破坏敌人的建筑：')}
        <Names name="cont" row={building} />
      </Column>
    </PageView>
  </Dialog>,
);
