import { Button, Column, Dialog, Image, PageView, prefab, RichText, Row, Stack } from '../../../ui/kit';

const WIDTH = 600;

const arrow = (name: string, button: string, side: 'left' | 'right') => (
  <Stack name={name} size={88} add={{ ContentSwitch: {} }}>
    <Button name={button} onClick={side === 'left' ? 'onClickPre' : 'onClickNext'} fill>
      <Image image={`ui_arrow_${side}`} />
    </Button>
    <Stack name="end" fill hidden />
  </Stack>
);

const dot = (
  <Stack name="baseSwitch" size={28} add={{ ContentSwitch: {} }}>
    <Image name="xz" image="ui_radio_on" size={28} />
    <Image name="wxz" image="ui_radio" size={22} hidden />
  </Stack>
);

export default prefab(
  'prefabs/panels/UIPetGuide',
  <Dialog view="UIPetGuide" title="UIPetGuide_title" align="stretch">
    <PageView name="list" width={WIDTH} height={560} self="center">
      <Column name="objItem" view="UIPetGuideItem" width={WIDTH} height={560} gap={24}>
        <Image name="icon" sampleImage="pet_guide_merge" width={WIDTH} height={380} />
        <RichText
          name="desc"
          sample="把一只宠物拖到另一只上即可合成，获得更好的宠物。"
          size={28}
          width={540}
          align="center"
        />
      </Column>
    </PageView>
    <Row justify="between">
      {arrow('leftSwitch', 'btnPre', 'left')}
      <Row gap={12}>
        {dot}
        {dot}
        {dot}
        {dot}
      </Row>
      {arrow('rightSwitch', 'btnNext', 'right')}
    </Row>
  </Dialog>,
);
