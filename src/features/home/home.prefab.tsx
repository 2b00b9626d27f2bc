import {
  Badge,
  type Children,
  CloseButton,
  Column,
  Image,
  Items,
  Outlined,
  prefab,
  Resource,
  Row,
  SafeArea,
  Screen,
  Stack,
  TileButton,
  Title,
} from '../../ui/kit';
import { ClickableAvatar } from '../profile/pieces';
import { EMHomeItemId } from './EMHomeItemId';
import { FIELD, Field } from './pieces';

const GAP = 8;

/** The meadows of a home, with what stands above and below them. */
const Land = ({ view, children }: { view: string; children: Children }) => (
  <Screen view={view} blocks>
    <Image image="home_land" width={980} height={1797} x={0} y={0} />
    <Image name="house" sampleImage="home_house_5" width={216} height={151} x={250} y={526} />
    <SafeArea>
      <Items
        name="homeResourceItems"
        row={<Field />}
        wrap
        scrolls
        gap={GAP}
        width={2 * FIELD.width + GAP}
        height={4 * FIELD.height + 3 * GAP}
        samples={8}
        x={0}
        y={-14}
      />
      {children}
    </SafeArea>
  </Screen>
);

const own = (
  <Land view="UIHome">
    <Row top={16} left={16} height={60} gap={16} besideMenu>
      <Resource item={EMHomeItemId.Food} />
      <Resource item={EMHomeItemId.Timber} />
      <Resource item={EMHomeItemId.Stone} />
    </Row>
    <Column top={88} x={0} gap={0} belowMenu={8}>
      <Title title="UIHome_title" ribbon="green" />
      <Badge label="labLevel" sample="LV.5" color="purple" fontSize={24} width={96} margin={[-10, 0, 0, 0]} />
    </Column>
    <TileButton
      name="btnPackageHome"
      icon="icon_gift"
      text="UIHome_supplies"
      onClick="onBtnPackageHomeClick"
      left={16}
      top={92}
      belowMenu={8}
    />
    <CloseButton right={12} top={88} belowMenu={8} />
    <Row bottom={16} x={0} gap={12}>
      <TileButton name="btnHomeRob" icon="home_tile_rob" text="UIHome_rob" onClick="onBtnHomeRobClick" />
      <Stack width={104} height={116}>
        <TileButton
          name="btnHomeWorker"
          icon="home_tile_workers"
          text="UIHome_workers"
          dot="btnHomeWorkerLevelUpRed"
          onClick="onBtnHomeWorkerClick"
        />
        <Row image="ui_label_plate" width={104} height={36} justify="center" top={-38}>
          <Outlined name="labHomeWorkerFreeCount" sample="3" size={24} color="gold" width={40} align="right" />
          <Outlined name="labHomeWorkerAllCount" sample="/5" size={24} width={46} align="left" />
        </Row>
      </Stack>
      <TileButton
        name="btnUpdate"
        icon="home_tile_fields"
        text="UIHome_update"
        dot="btnUpdateRed"
        onClick="onBtnUpdateClick"
      />
      <TileButton
        name="btnTrain"
        icon="home_tile_train"
        text="UIHome_train"
        dot="btnTrainRed"
        onClick="onBtnTrainClick"
      />
      <TileButton name="btnMap" icon="home_tile_map" text="UIHome_map" onClick="onBtnMapClick" />
      <TileButton
        name="btnHomeLog"
        icon="home_tile_log"
        text="UIHome_log"
        dot="btnHomeLogRedPoint"
        onClick="onBtnHomeLogClick"
      />
    </Row>
  </Land>
);

const others = (
  <Land view="UIHomeOtherPlayer">
    <Row image="ui_label_plate" top={20} left={16} height={100} width={420} padding={[0, 24, 0, 8]} gap={16} besideMenu>
      <ClickableAvatar size={92} />
      <Column align="start" gap={4}>
        <Outlined name="labPlayerName" sample="风起长林.." size={30} width={270} align="left" />
        <Outlined name="labHomeLevel" sample="LV.5" size={26} color="gold" width={270} align="left" />
      </Column>
    </Row>
    <CloseButton right={12} top={24} belowMenu={8} />
    <Row bottom={16} x={0} gap={24}>
      <TileButton
        name="btnHomeLog"
        icon="home_tile_log"
        text="UIHome_log"
        dot="btnHomeLogRedPoint"
        onClick="onBtnHomeLogClick"
      />
      <TileButton name="btnHomeRob" icon="home_tile_rob" text="UIHome_rob" onClick="onBtnHomeRobClick" />
      <TileButton
        name="btnComeBack"
        icon="fn_home"
        text="UIHome_back"
        dot="btnComeBackRed"
        onClick="onBtnComeBackClick"
      />
    </Row>
  </Land>
);

export default [prefab('prefabs/panels/UIHome', own), prefab('prefabs/panels/UIHomeOtherPlayer', others)];
