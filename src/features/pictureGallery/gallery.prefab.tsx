import {
  BlueButton,
  Button,
  type ButtonProps,
  Column,
  Countdown,
  Dialog,
  Image,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  Stack,
} from '../../ui/kit';

const WIDTH = 642;
const HEIGHT = 640;
/** A length of the wall; it ends as it begins. */
const WALL = 1000;

const Vote = ({ name, icon, ...props }: ButtonProps & { name: string; icon: string }) => (
  <Button
    name={name}
    image="ui_btn_small_grey"
    width={196}
    height={80}
    direction="row"
    gap={8}
    justify="center"
    padding={[0, 12, 8, 12]}
    {...props}
  >
    <Image image={icon} size={52} />
    <Outlined name={`${name}_count`} sample="1286" size={28} width={104} align="left" />
  </Button>
);

/** A picture as it hangs on the wall, its votes below it. */
const Picture = () => (
  <Stack name="UIActivityGalleryTu" view="UIActivityGalleryTu" width={WIDTH} height={HEIGHT} x={0} y={0}>
    <Image image="gallery_kuang" width={520} height={396} y={62} />
    <Image image="gallery_canvas" width={450} height={330} y={62} />
    <Label
      name="lab_missing"
      text="UIActivityGallery_missing"
      size={26}
      color="soft"
      width={400}
      align="center"
      y={62}
      hidden
    />
    <Image name="tu" width={450} height={330} y={62} />
    <Stack image="gallery_plaque" width={360} height={56} y={-160}>
      <Label name="lab_name" sample="上传玩家：Kiwi" size={24} bold width={328} align="center" />
    </Stack>
    <Row gap={24} y={-240}>
      <Vote name="btn_zan" icon="gallery_zan" image="ui_btn_small_green" />
      <Vote name="btn_cai" icon="gallery_cai" />
    </Row>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIActivityGallery',
  <Dialog
    view="UIActivityGallery"
    title="UIActivityGallery_title"
    ribbon="gold"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    padding={[64, 24, 24, 24]}
    gap={12}
  >
    <Mask shape="rounded" radius={28} width={WIDTH} height={HEIGHT}>
      <Stack name="wall" width={2 * WALL} height={HEIGHT} x={0} y={0}>
        <Image image="gallery_wall" width={WALL} height={HEIGHT} x={-WALL / 2} y={0} />
        <Image image="gallery_wall" width={WALL} height={HEIGHT} x={WALL / 2} y={0} />
      </Stack>
      <Picture />
    </Mask>
    <Row width={WIDTH} justify="between">
      <BlueButton name="btn_left" text="UIActivityGallery_previous" onClick="onBtnLeftClick" />
      <PrimaryButton name="btn_right" text="UIActivityGallery_next" onClick="onBtnRightClick" />
    </Row>
    <Column gap={4}>
      <Label
        name="lab_leftTimes"
        sample="今日剩余点评次数：10"
        size={26}
        color="title"
        bold
        width={WIDTH}
        align="center"
      />
      <Countdown name="labTime" sample="活动结束倒计时：6天23:59:59" />
    </Column>
    <Label text="UIActivityGallery_notice" size={22} color="soft" width={600} align="center" wrap />
  </Dialog>,
);
