import { Button, Card, Column, Dialog, GreenButton, Image, Label, List, prefab, RedDot, Row } from '../../../ui/kit';

const exchange = (
  <Card view="UIPetExchangeItem" width={626} height={144}>
    <Button name="exchangeGoodsBtn" onClick="exchangeGoodsTips" size={112}>
      <Image name="outIconDi" sampleImage="icon_quality_05" fill />
      <Image name="outIcon" sampleImage="pet_deer" size={90} />
    </Button>
    <Column grow gap={4} align="start">
      <Label name="labGoods" sample="林间灵鹿" size={28} bold width={300} align="left" />
      <Row gap={8} height={80}>
        <Button name="puzzleBtn" onClick="puzzleTips" size={80}>
          <Image name="puzzleDi" sampleImage="icon_quality_04" size={68} />
          <Image name="puzzleIcon" sampleImage="item_petDebris1" size={50} />
        </Button>
        <Row gap={0} live>
          <Label name="needCount" sample="12" size={28} bold />
          <Label name="totalCount" sample="/20" size={28} />
        </Row>
      </Row>
    </Column>
    <GreenButton small name="exchangeBtn" onClick="exchangeClick" text="UIPetExchange_exchange">
      <RedDot name="redNode" />
    </GreenButton>
  </Card>
);

export default prefab(
  'prefabs/panels/UIPetExchangePanel',
  <Dialog view="UIPetExchangePanel" title="UIPetExchange_title" height={960} align="stretch">
    <Label text="UIPetExchange_hint" size={24} color="soft" align="center" />
    <List name="list" row={exchange} grow gap={12} samples={5} />
  </Dialog>,
);
