import { Box, Button, CloseHint, Image, Outlined, prefab, Row, Screen, Skeleton } from '../../ui/kit';
import { PetFigure } from './figure.prefab';

export default prefab(
  'prefabs/panels/UIGetPet',
  <Screen view="UIGetPet">
    <Button name="btnClosed" onClick="onBtnClosedClick" fill />
    <Skeleton name="effect" skeleton="effect/pet_appear" size={2} x={0} y={0} />
    <Box size={2} x={0} y={0} scale={2.3}>
      <PetFigure name="petAni" />
    </Box>
    <Row name="titleNode" gap={12} justify="center" live x={0} y={290}>
      <Image name="imgQuality" sampleImage="cw_icon_pz_s" width={110} height={68} />
      <Outlined name="labName" sample="小青龙" size={48} />
    </Row>
    <CloseHint name="labTime" sample="10秒后自动关闭" y={-330} />
  </Screen>,
);
