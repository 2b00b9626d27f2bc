/*
 * Builds the panel where crystals are set into the wings: a page with three footer buttons and,
 * over the picture of the wings, one button for each place in SOCKETS. Positions, sizes and beams
 * come from places.ts, and Socket turns a place into nodes. Handlers are given by name, not as
 * functions.
 */
import {
  BlueButton,
  Button,
  Image,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  Skeleton,
  Stack,
} from '../../../../ui/kit';
import { BOARD, beamTo, type Place, SOCKETS, WIDTHS } from './places';

const Socket = (place: Place) => {
  const { type, x, y } = place;
  // Halo, icon and level label all follow this width: 120 gives a halo of 163, an icon of 106 and
  // a label 50 below the middle.
  const width = WIDTHS[type];
  // The length is taken out because the image needs it as a rounded width, while x, y and angle
  // pass on unchanged. Socket 0 gets a beam 69 wide whose middle lies at about (82, 24) from its
  // own.
  const { length, ...beam } = beamTo(place);
  return (
    <Stack name="UIItemsEx" view="UIWingCrystalItem" size={width} x={x} y={y}>
      <Image name="obj_line_light" image="crystal_beam" width={Math.round(length)} {...beam} hidden />
      <Button name="btn" fill onClick="onBtnClick">
        <Image image={`crystal_socket_${type}`} size={width} x={0} y={0} />
        <Image name="obj_lock" image="ui_lock" size={48} x={0} y={4} />
        <Stack name="obj_open" fill hidden>
          <Image name="obj_open_nohave" image="ui_plus" size={44} x={0} y={4} opacity={210}>
            <RedDot name="obj_open_nohave_red" top={-14} right={-14} />
          </Image>
          <Image name="kuang" image={`crystal_halo_${type}`} size={Math.round(width * 1.36)} x={0} y={0} hidden />
          <Image name="icon" sampleImage="crystal_sun" size={Math.round(width * 0.88)} x={0} y={0} />
          <Outlined
            name="lab_lv"
            sample="lv.12"
            size={24}
            x={0}
            y={Math.round(-width * 0.42)}
            width={100}
            align="center"
          />
        </Stack>
      </Button>
    </Stack>
  );
};

/**
 * The inner stack keeps the fixed size of BOARD, as the places count from its middle.
 */
export default prefab(
  'prefabs/panels/UIWingInlayCrystal',
  <Page
    view="UIWingInlayCrystal"
    title="UIWingInlayCrystal_title"
    ribbon="blue"
    background="bg_page"
    close="btn_clsoed"
    help="btn_help"
    onHelp="onBtnHelpClick"
    footer={
      <Row name="objOwn" height={104} gap={16}>
        <BlueButton name="btn_bag" text="UIWingInlayCrystal_bag" width={196} onClick="onBtnBagClick" />
        <PrimaryButton
          name="btn_getShuiJing"
          text="UIWingInlayCrystal_get"
          width={250}
          onClick="onBtnGetShuiJingClick"
        />
        <BlueButton name="btn_allPro" text="UIWingInlayCrystal_all" width={196} onClick="onBtbAllProClick" />
      </Row>
    }
  >
    <Stack width={BOARD.width} grow>
      <Mask shape="rounded" radius={26} fill={2}>
        <Image image="crystal_sky" x={0} y={0} />
        <Image image="crystal_wings" x={0} y={0} />
      </Mask>
      <Image image="crystal_frame" fill />
      <Stack width={BOARD.width} height={BOARD.height} x={0} y={0}>
        <Skeleton name="effect" skeleton="effect/crystal_wings" size={2} x={0} y={0} />
        {SOCKETS.map(Socket)}
      </Stack>
    </Stack>
  </Page>,
);
