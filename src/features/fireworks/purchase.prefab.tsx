import { Column, Cost, Dialog, GreyButton, Label, PrimaryButton, prefab, Rewards, Row } from '../../ui/kit';

export default prefab(
  'prefabs/panels/UIActFireworksPurchase',
  <Dialog view="UIActFireworksPurchase" title="purchaseConfirmation" ribbon="gold">
    <Rewards name="goods" text="fireworksAllBuy" samples={4} />
    <Label text="spend" size={28} color="title" bold />
    <Row gap={16} live height={52}>
      <Cost name="costs" sampleIcon="item_fireBindCoin" sample="128" />
      <Cost name="costs" sampleIcon="item_fireCoin" sample="72" />
    </Row>
    <Column height={36}>
      <Label
        name="labNote"
        sample="注意：绑定烟火币不足时，将消耗烟火币"
        size={22}
        color="soft"
        width={600}
        align="center"
      />
    </Column>
    <Row gap={32}>
      <GreyButton text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton text="determine" onClick="onBtnConfirmClick" />
    </Row>
  </Dialog>,
);
