import { Image, prefab, RichText, Row, Screen, Stack } from '../kit';

/** Hangs at the right edge, above the dialogs in the middle. The code moves the whole layer. */
export default prefab(
  'prefabs/item/MessagePromptItem',
  <Screen name="MessagePromptItem" view="MessagePromptItem" hidden>
    <Stack width={424} height={72} right={-24} top={250}>
      <Image image="ui_round" color="shade" fill opacity={225} />
      <Row fill gap={12} padding={[4, 32, 4, 16]} live>
        <Image image="icon_notice" size={48} />
        <RichText name="labContent" size={24} color="cream" width={316} align="left" sample="获得了新的武器外观" />
      </Row>
    </Stack>
  </Screen>,
);
