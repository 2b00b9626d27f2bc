import { Button, Dialog, Heading, Image, Items, Outlined, PrimaryButton, prefab, Stack } from '../../../ui/kit';
import { BlueprintText } from './pieces';

const blueprint = (
  <Button view="UIGemPaneTuZhiItem" size={132} onClick="onBtnClick">
    <Image name="quality" sampleImage="icon_quality_04" fill />
    <Image name="icon" sampleImage="blueprint_4" size={104} />
    <Stack name="objMaskUsed" image="ui_badge_green" height={40} width={124} bottom={-6} hidden>
      <Outlined text="UIGemPanel_useing" size={22} width={108} align="center" />
    </Stack>
    <Image name="objSelect" image="ui_slot_on" fill={-4} hidden />
  </Button>
);

export default prefab(
  'prefabs/panels/UIGemstoneBlueprintChanged',
  <Dialog view="UIGemstoneBlueprintChanged" title="UIGemstoneBlueprintChanged_title_change" ribbon="blue" gap={24} live>
    <Heading text="UIGemstoneBlueprintChanged_title_down" />
    <Items
      name="blueprints"
      row={blueprint}
      wrap
      scrolls
      fits
      width={600}
      height={312}
      gap={16}
      samples={8}
      align="start"
    />
    <BlueprintText />
    <Stack width={400} height={92}>
      <PrimaryButton name="btnChange" text="UIGemstoneBlueprintChanged_btn_change" onClick="onBtnChangeClick" />
      <Stack name="objUsed" image="ui_label_plate" width={300} height={64} hidden>
        <Outlined text="UIGemstoneBlueprintChanged_btn_tuzhiing" size={30} color="gold" width={270} align="center" />
      </Stack>
    </Stack>
  </Dialog>,
);
