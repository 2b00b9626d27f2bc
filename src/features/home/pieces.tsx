import { Badge, type BoxProps, Button, Image, Outlined, Row, Stack } from '../../ui/kit';

/** Somebody's workers at a small rope. */
const Side = ({ side, ...place }: { side: 'owner' | 'enemy'; left?: number; right?: number }) => {
  const name = side === 'owner' ? 'Owner' : 'Enemy';
  return (
    <Stack name={`obj${name}`} width={70} height={96} y={4} {...place} hidden>
      <Image name="frame" image="ui_head_frame" size={66} top={0}>
        <Image name={`${side}PlayerIcon`} view="UIPlayerIcon" image="icon_defaultavatar" size={54} />
      </Image>
      <Stack name={`${side}Plate`} image="ui_badge_green" width={56} height={40} bottom={0}>
        <Outlined name={`lab${name}WorkerCount`} sample="3" size={24} width={50} align="center" />
      </Stack>
      <Image name={`${side}Help`} image="home_tile_workers" size={34} top={-6} right={-6} hidden />
    </Stack>
  );
};

export const FIELD = { width: 356, height: 204 };

/** A field with its load, and a small rope while somebody pulls at it (`HomeResourceItem`). */
export const Field = (props: BoxProps) => (
  <Stack view="HomeResourceItem" {...FIELD} {...props}>
    <Image image="home_patch" bottom={6} opacity={210} />
    <Button name="btnItem" fill onClick="onBtnItemClick" />
    <Stack name="objPanel" fill>
      <Image name="rope" image="home_cord" width={230} height={11} x={0} y={-22} hidden />
      <Image name="itemIcon" sampleImage="home_gold" size={112} x={0} y={14} />
      <Side side="owner" left={4} />
      <Side side="enemy" right={4} />
      <Image name="objOwnerArrow" image="home_towards" scale={[-1, 1]} size={34} left={76} y={-52} hidden />
      <Image name="objEnemyArrow" image="home_towards" size={34} right={76} y={-52} hidden />
      <Image name="objBuff" image="home_lowMorale" size={44} right={0} top={8} hidden />
      <Badge label="labItemLevel" sample="LV3" color="purple" top={4} x={0} width={92} height={40} />
      <Outlined name="labCount" sample="x2000" size={26} bottom={6} width={200} align="center" />
      <Row name="objTime" image="ui_label_plate" width={150} height={40} justify="center" bottom={0} hidden>
        <Outlined name="labNeedTime" sample="00:01:15" size={24} width={140} align="center" />
      </Row>
    </Stack>
  </Stack>
);
