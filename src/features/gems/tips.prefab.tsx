import { Column, Dialog, Image, Label, Outlined, PrimaryButton, prefab, Row, ScrollView, Stack } from '../../ui/kit';

const WIDTH = 440;

const emblem = (size: number) => (
  <Image
    image="gem_slot_1"
    size={size}
    add={{ UIAnimImg: { changeImgArr: [1, 2, 3, 4, 5].map((frame) => `gem_slot_${frame}`) } }}
  />
);

export default [
  prefab('prefabs/item/UIGemIcon', emblem(96)),

  prefab(
    'prefabs/panels/UIGemTips',
    <Dialog view="UIGemTips" width={540} gap={24}>
      <Stack size={150}>
        <Image name="quality" sampleImage="icon_quality_05" fill />
        {emblem(120)}
      </Stack>
      <Outlined name="labName" text="gem" size={36} width={WIDTH} align="center" />
      <Stack image="ui_inset" width={WIDTH + 32} height={360}>
        <ScrollView name="objHave" width={WIDTH} height={330}>
          <Column
            name="UIEqulipAttributeItemList"
            view="UIEqulipAttributeItemList"
            width={WIDTH}
            anchor={[0.5, 1]}
            live
          >
            <Column name="objItemParent" width={WIDTH} gap={8} anchor={[0.5, 1]} live>
              <Row name="objAddItem" view="UIAttributeItem" width={WIDTH} height={40} gap={16} hidden>
                <Label name="labProName" sample="攻击:" size={28} color="soft" grow align="left" />
                <Label name="labProValue" sample="+1280" size={28} bold width={180} align="right" />
              </Row>
              <Image name="objLineItem" image="ui_line" width={WIDTH} height={4} />
            </Column>
          </Column>
        </ScrollView>
        <Column name="objNoHave" gap={16} hidden>
          <Image image="gem_cell" size={84} />
          <Label text="UIGemTips_none" size={28} color="soft" width={WIDTH} align="center" />
        </Column>
      </Stack>
      <Stack width={WIDTH} height={92}>
        <PrimaryButton name="btnEnter" text="UIGemTips_btn_enter" onClick="onBtnClick" />
        <Stack name="btn_otherplayer" fill hidden>
          <PrimaryButton name="btnSure" text="UIGemTips_btn_sure" onClick="onBtnClosedClick" />
        </Stack>
      </Stack>
    </Dialog>,
  ),
];
