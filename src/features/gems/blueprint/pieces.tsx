import { type BoxProps, Column, Image, Inset, Items, Label, Row } from '../../../ui/kit';

const WIDTH = 560;

const line = (
  <Row view="UIGemstoneBlueprintChangedAttributeItem" width={WIDTH} height={52} gap={16}>
    <Image name="icon" sampleImage="icon_gemRuleRed" size={44} />
    <Row name="UIAttributeItem" view="UIAttributeItem" grow gap={16}>
      <Label name="labProName" sample="攻击:" size={28} color="soft" grow={3} align="left" />
      <Label name="labProValue" sample="+1280" size={28} bold grow={2} align="right" />
    </Row>
  </Row>
);

/** What a blueprint counts, and for what. */
export const BlueprintText = (props: BoxProps) => (
  <Inset
    name="UIGemstoneBlueprintPanel"
    view="UIGemstoneBlueprintPanel"
    width={WIDTH + 48}
    gap={8}
    align="center"
    {...props}
  >
    <Row gap={12}>
      <Label text="UIGemstoneBlueprintChanged_title_item" size={28} color="soft" />
      <Label name="labBlueprintName" sample="匠师图纸" size={30} bold color="title" width={360} align="left" />
    </Row>
    <Items name="attributeUIItemsEx" row={line} width={WIDTH} gap={4} height={220} samples={4} />
    <Column name="objTitle" height={40}>
      <Label
        name="labTitle"
        sample="仅高级,特级,工匠级,大师级宝石生效"
        size={24}
        color="bad"
        width={WIDTH}
        align="center"
      />
    </Column>
  </Inset>
);
