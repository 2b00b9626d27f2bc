import {
  Countdown,
  Dialog,
  GreenButton,
  GreyButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  PriceButton,
  prefab,
  Row,
  Stack,
} from '../../../ui/kit';
import { VideoIcon } from '../../platform/VideoIcon';

const WIDTH = 626;

const Load = () => (
  <Stack view="UIHomePreviewResItem" width={72} height={84}>
    <Image name="itemIcon" sampleImage="home_gold" size={72} top={0} />
    <Outlined name="labItemLevel" sample="LV3" size={24} bottom={0} width={72} align="center" />
  </Stack>
);

const FREE = { width: 290, height: 92 };

export default prefab(
  'prefabs/panels/UIHomeReshConfrim',
  <Dialog view="UIHomeReshConfrim" title="UIHomeReshConfrim_title" ribbon="green" live>
    <Stack width={WIDTH} height={240}>
      <Mask shape="rounded" radius={26} fill>
        <Image image="home_strip" fill />
      </Mask>
      <Stack image="ui_label_plate" height={40} padding={[0, 24]} top={12}>
        <Outlined text="UIHomeReshConfrim_going" size={24} />
      </Stack>
      <Items
        name="loads"
        row={<Load />}
        direction="row"
        gap={4}
        width={610}
        height={90}
        y={-30}
        samples={8}
        empty={<Outlined text="UIHomeReshConfrim_noneGoing" size={26} />}
      />
    </Stack>
    <Label
      name="labContent"
      sample={[
        '刷新将会删除所有没有被采集的资源\n并且将领地内的资源补满',
        'Loads that nobody is pulling at go,\nand new ones take their places.',
      ]}
      size={26}
      width={WIDTH}
      height={80}
      align="center"
      wrap
    />
    <Row gap={24} height={92} live>
      <Stack {...FREE}>
        <GreenButton name="btnADBuy" onClick="onBtnADClick" {...FREE} literal="">
          <Row gap={8} x={0} y={4} live>
            <VideoIcon name="videoIcons" view="PlatformADIcon" />
            <Outlined name="labFree" sample="免费刷新" size={32} outline="outlineGreen" />
          </Row>
        </GreenButton>
        <GreyButton name="btnADBuyGray" {...FREE} literal="" disabled grayWhenDisabled={false} hidden>
          <Row gap={8} x={0} y={4} live>
            <VideoIcon name="videoIcons" view="PlatformADIcon" />
            <Outlined name="labFree" sample="免费刷新" size={32} outline="outlineGrey" />
          </Row>
        </GreyButton>
      </Stack>
      <PriceButton
        name="btnBuy"
        text="UIHomeReshConfrim_buy"
        cost="UICostIdNum"
        sampleIcon="icon_diamond"
        sample="100"
        width={312}
        onClick="onBtnBuyClick"
      />
    </Row>
    <Stack width={WIDTH} height={40}>
      <Stack left={0} width={FREE.width} height={40}>
        <Row gap={16} x={0} height={40} live>
          <Label name="btnADBuylabTips" sample="本日剩余3次" size={24} color="soft" bold />
          <Row name="objCD" hidden>
            <Countdown name="btnADBuylabCD" sample="00:04:59" />
          </Row>
        </Row>
      </Stack>
    </Stack>
  </Dialog>,
);
