import { EMFunctionType } from '../../app/EMFunctionType';
import { FunctionTile } from '../../ui/entries/tiles';
import {
  Box,
  type Children,
  type ElementProps,
  Image,
  Outlined,
  prefab,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
} from '../../ui/kit';

interface PlaceProps extends ElementProps {
  icon: string;
  type: EMFunctionType;
  behind?: Children;
  children?: Children;
}

/** One function, with what else there is to tell of it below its name. */
const Place = ({ name, icon, type, height = 120, behind, children }: PlaceProps) => (
  <Stack width={200} height={height}>
    {behind}
    <FunctionTile name={name} icon={icon} type={type} beyond={50} top={0} />
    {children}
  </Stack>
);

/** An activity with its hours: how long it goes on, or when it begins. */
const Timed = ({ time, effect, ...props }: PlaceProps & { time: string; effect: string }) => {
  const shine = { skeleton: 'spine/button_shine_gold', bundle: 'resources-atlas', animation: 'come', scale: 0.72 };
  return (
    <Place {...props} height={152} behind={<Skeleton name={effect} {...shine} size={2} y={30} hidden />}>
      <Outlined name={time} sample="12小时后开启" size={22} color="gold" bottom={0} width={200} align="center" />
    </Place>
  );
};

const Tickets = ({ label }: { label: string }) => (
  <Row image="ui_label_plate" height={40} padding={[0, 12]} gap={4} bottom={8}>
    <Image image="icon_ticket" size={32} />
    <Outlined name={label} sample="128" size={22} width={60} align="center" />
  </Row>
);

/** The functions of one group on a plate above the main screen's buttons. */
const Group = ({ name, width, children }: { name: string; width: number; children?: Children }) => (
  <Row
    name={name}
    image="ui_dialog"
    blocks
    live
    wrap
    width={width}
    gap={12}
    padding={24}
    x={0}
    bottom={0}
    anchor={[0.5, 0]}
  >
    {children}
  </Row>
);

export default prefab(
  'prefabs/panels/UIAdapter',
  <Screen view="UIAdapter">
    <SafeArea>
      <Box name="anchor" x={0} bottom={560} width={734} height={380}>
        <Group name="objFuBen" width={672}>
          <Place name="btnTower" icon="fn_tower" type={EMFunctionType.Tower} />
          <Place name="btnWildBoss" icon="fn_boss" type={EMFunctionType.WildBoss} />
          <Place name="btnTurntable" icon="fn_treasure" type={EMFunctionType.Turntable} />
          <Timed
            name="btnHunting"
            icon="fn_hunt"
            type={EMFunctionType.Hunting}
            time="btnHuntCd"
            effect="btnHuntingEffect"
          />
          <Timed
            name="btnTrade"
            icon="fn_trade"
            type={EMFunctionType.Trade}
            time="btnTradeCd"
            effect="btnTradeEffect"
          />
          <Timed
            name="btnIsland"
            icon="fn_island"
            type={EMFunctionType.HolidayIsland}
            time="btnIslandCd"
            effect="btnIslandEffect"
          />
        </Group>
        <Group name="objOther" width={672}>
          <Place name="btnTaskGlory" icon="fn_handbook" type={EMFunctionType.TaskGlory} />
          <Place name="btnShop" icon="fn_shop" type={EMFunctionType.Shop} />
          <Place name="btnHelper" icon="fn_helper" type={EMFunctionType.Helper} />
        </Group>
        <Group name="objBattle" width={460}>
          <Place name="btnPVP" icon="fn_arena" type={EMFunctionType.pvp} height={176}>
            <Tickets label="pvpItemCount" />
          </Place>
          <Place name="btnPeak" icon="fn_peak" type={EMFunctionType.PeakArenaBtn} height={176}>
            <Tickets label="peakItemCount" />
            <Outlined
              name="btnPeakOpenTime"
              sample="2027/03/05\n开启"
              size={22}
              color="gold"
              bottom={0}
              width={200}
              align="center"
              wrap
            />
          </Place>
        </Group>
      </Box>
    </SafeArea>
  </Screen>,
);
