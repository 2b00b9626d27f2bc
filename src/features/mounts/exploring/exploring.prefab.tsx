import {
  Button,
  Column,
  Dialog,
  Empty,
  GreyButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  ProgressBar,
  prefab,
  Row,
  Stack,
} from '../../../ui/kit';
import { mountChoice } from '../choice';
import { MountSlot, Stand } from '../pieces';

const WIDTH = 626;
/** Width of what a mount finds in an hour. */
const INCOME = 130;

const position = (
  <Stack view="UIMountExploreItem" width={WIDTH} height={108}>
    <Button name="btn" image="ui_card" fill onClick="onBtnClick">
      <Row name="objHave" fill={[0, 20]} gap={16}>
        <MountSlot size={84} />
        <Column grow gap={4} align="start">
          <Outlined name="labName" sample="金鬃狮王" size={28} width={240} align="left" />
          <Stack name="objWear" image="ui_badge_gold" height={40} width={120} hidden>
            <Outlined text="UIMount_riding" size={22} width={104} align="center" />
          </Stack>
        </Column>
        <Image name="moneyIcon" sampleImage="item_grain" size={44} margin={[0, INCOME + 8, 0, 0]} />
        <Image image="ui_refresh" size={36} />
      </Row>
      <Row name="objNoHave" fill={[0, 20]} gap={16} hidden>
        <Image image="ui_slot_plus" size={84} />
        <Label text="UIMountExplore_send" size={28} color="soft" grow align="left" />
      </Row>
      <Label name="moneyCount" sample={['288/小时', '288/h']} size={26} bold width={INCOME} align="left" right={72} />
    </Button>
  </Stack>
);

/** Those who run ahead are further away. */
const RUNNERS = [
  [-190, -40],
  [10, -34],
  [200, -42],
  [-95, -14],
  [105, -12],
];

export default [
  prefab(
    'prefabs/panels/UIMountExplore',
    <Dialog view="UIMountExplore" title="UIMountExplore_title" width={690} gap={12} live>
      <Stack width={WIDTH} height={250}>
        <Mask shape="rounded" radius={24} fill>
          <Image image="mount_trail" x={0} y={0} />
          {RUNNERS.map(([x, y]) => (
            <Stand name="runners" lit={false} size={150} zoom={0.95} x={x} y={y} hidden />
          ))}
        </Mask>
        <Row name="objNobody" image="ui_label_plate" height={64} padding={[0, 24]} x={0} y={0} hidden>
          <Outlined text="UIMountExplore_none" size={26} width={520} align="center" />
        </Row>
      </Stack>
      <Row width={WIDTH} height={120} gap={16}>
        <Column grow gap={8} align="stretch">
          <Row gap={12}>
            <Label text="UIMountExplore_found" size={26} bold color="title" />
            <Label name="labSpeed" sample={['+1980/小时', '+1980/h']} size={24} color="good" bold grow align="right" />
          </Row>
          <ProgressBar name="barFound" color="gold" label="labFound" sample="1280/5184" />
          <Stack height={32}>
            <Label name="objFull" text="UIMountExplore_full" size={24} color="bad" bold hidden />
          </Stack>
        </Column>
        <PrimaryButton name="btnCollect" text="UIMountExplore_collect" width={190} onClick="onBtnCollectClick" />
      </Row>
      <Items name="positions" row={position} gap={8} samples={5} width={WIDTH} height={572} scrolls fits />
      <Label
        name="objCard"
        text="UIMountExplore_monthCard"
        size={24}
        color="soft"
        width={WIDTH}
        align="center"
        hidden
      />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountExploreSelectMount',
    <Dialog view="UIMountExploreSelectMount" title="UIMountExploreSelectMount_title" width={660} gap={24} live>
      <Items
        name="mounts"
        row={mountChoice('UIMountExploreSelectItem')}
        wrap
        scrolls
        fits
        gap={16}
        samples={8}
        width={4 * 124 + 3 * 16}
        height={560}
        empty={<Empty text="UIMountExploreSelectMount_none" />}
      />
      <GreyButton name="btnBack" text="UIMountExploreSelectMount_back" onClick="onBtnBackClick" hidden />
    </Dialog>,
  ),
];
