import { Button, Column, Dialog, Image, Label, PageView, prefab, RichText, Row, Stack } from '../../../ui/kit';

const WIDTH = 600;

const arrow = (name: string, button: string, side: 'left' | 'right') => (
  <Stack name={name} size={88} add={{ ContentSwitch: {} }}>
    <Button name={button} onClick={side === 'left' ? 'onClickPre' : 'onClickNext'} fill>
      <Image image={`ui_arrow_${side}`} />
    </Button>
    <Stack name="end" fill hidden />
  </Stack>
);

const number = (page: number) => (
  <Stack size={48}>
    <Stack name="baseSwitch" fill add={{ ContentSwitch: {} }}>
      <Image name="xz" image="ui_label_plate" fill />
      <Image name="wxz" image="ui_label_plate" fill opacity={60} hidden />
    </Stack>
    <Label name="baseCount" literal={String(page)} size={24} bold width={48} align="center" />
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
      <Row gap={12}>{[1, 2, 3].map(number)}</Row>
      {arrow('rightSwitch', 'btnNext', 'right')}
    </Row>
  </Dialog>,
);
