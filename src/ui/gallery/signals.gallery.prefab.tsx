import {
  BlueButton,
  Box,
  Image,
  Inset,
  Label,
  Mask,
  Page,
  PrimaryButton,
  prefab,
  Row,
  Skeleton,
  TileButton,
} from '../kit';

export default prefab(
  'prefabs/dev/UISignalGallery',
  <Page view="UISignalGallery" literalTitle="Signals">
    <Inset direction="row" justify="evenly" align="center" height={180}>
      <TileButton icon="icon_mail" onClick="onDotClick" add={{ RgRedPoint: { checkKey: 'Gallery' } }} />
      <PrimaryButton literal="Prompt" onClick="onPromptClick" />
    </Inset>
    <Inset align="center" justify="end" gap={32} height={360}>
      <Box view="EffectItem" name="effect" size={100}>
        <Skeleton name="spine" size={100} />
      </Box>
      <Row gap={16}>
        <BlueButton small literal="Stun" onClick="onStunClick" />
        <BlueButton small literal="Gone" onClick="onGoneClick" />
        <BlueButton small literal="Ghost" onClick="onGhostClick" />
      </Row>
    </Inset>
    <Mask name="field" grow align="center" justify="center" image="ui_inset" add={{ Gesture: {} }}>
      <Image name="picture" image="icon_map" />
      <Label name="labGesture" bottom={16} x={0} width={400} sample="DRAG" />
    </Mask>
  </Page>,
);
