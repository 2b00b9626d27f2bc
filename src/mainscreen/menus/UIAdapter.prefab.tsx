import { FunctionTile } from '../../ui/entries/tiles';
import {
  Box,
  type Children,
  type ElementProps,
  Image,
  Outlined,
  prefab,
  Row,
  Screen,
  Skeleton,
  Stack,
} from '../../ui/kit';

interface HourProps extends ElementProps {
  icon: string;
  text: string;
  time: string;
  effect: string;
}

/** An activity with its hours: how long it goes on, or when it begins. */
const Timed = ({ name, icon, text, time, effect }: HourProps) => (
  <Stack width={150} height={156}>
    <Skeleton
      name={effect}
      skeleton="spine/button_shine"
      bundle="resources-atlas"
      animation="come"
      size={2}
      y={32}
      hidden
    />
    <FunctionTile name={name} icon={icon} text={text} top={0} />
    <Outlined name={time} sample="12小时后开启" size={22} color="gold" bottom={0} width={160} align="center" />
  </Stack>
);

const Plain = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <Stack width={150} height={156}>
    <FunctionTile name={name} icon={icon} text={text} top={0} />
  </Stack>
);

const Tickets = ({ label }: { label: string }) => (
  <Row image="ui_label_plate" height={40} padding={[0, 12]} gap={4} bottom={0}>
    <Image image="icon_ticket" size={32} />
    <Outlined name={label} sample="128" size={22} width={60} align="center" />
  </Row>
);

/** The functions of one group on a plate above the main screen's buttons. */
const Group = ({ name, width, children }: { name: string; width: number; children?: Children }) => (
  <Row name={name} image="ui_dialog" blocks wrap justify="center" width={width} gap={8} padding={24} x={0} bottom={0}>
    {children}
  </Row>
);

export default prefab(
  'resources-dynamic',
  'prefabs/panels/UIAdapter',
  <Screen view="UIAdapter">
    <Box name="anchor" x={0} bottom={560} width={734} height={380}>
      <Group name="objFuBen" width={530}>
        <Plain name="btnTower" icon="fn_tower" text="function_Tower" />
        <Plain name="btnWildBoss" icon="fn_boss" text="function_WildBoss" />
        <Plain name="btnTurntable" icon="fn_treasure" text="function_Turntable" />
        <Timed name="btnHunting" icon="fn_hunt" text="function_Hunting" time="btnHuntCd" effect="btnHuntingEffect" />
        <Timed name="btnTrade" icon="fn_trade" text="function_Trade" time="btnTradeCd" effect="btnTradeEffect" />
        <Timed
          name="btnIsland"
          icon="fn_island"
          text="function_HolidayIsland"
          time="btnIslandCd"
          effect="btnIslandEffect"
        />
      </Group>
      <Group name="objOther" width={530}>
        <Plain name="btnTaskGlory" icon="fn_handbook" text="function_TaskGlory" />
        <Plain name="btnShop" icon="fn_shop" text="function_Shop" />
        <Plain name="btnHelper" icon="fn_helper" text="function_Helper" />
      </Group>
      <Group name="objBattle" width={400}>
        <Stack width={150} height={160}>
          <FunctionTile name="btnPVP" icon="fn_arena" text="function_pvp" top={0} />
          <Tickets label="pvpItemCount" />
        </Stack>
        <Stack width={150} height={160}>
          <FunctionTile name="btnPeak" icon="fn_peak" text="function_PeakArenaBtn" top={0} />
          <Tickets label="peakItemCount" />
          <Outlined
            name="btnPeakOpenTime"
            sample="2027/03/05\n开启"
            size={22}
            color="gold"
            bottom={-14}
            width={160}
            align="center"
            wrap
          />
        </Stack>
      </Group>
    </Box>
  </Screen>,
);
