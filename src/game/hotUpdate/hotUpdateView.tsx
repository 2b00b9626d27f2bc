import { BlueButton, Column, Label, PrimaryButton, ProgressBar, Row, Screen, Stack } from '../../ui/kit';

/** Lies over the loading bar while the client updates itself. */
export const HotUpdateView = () => (
  <Screen name="hotUpdate" view="HotUpdate" fill>
    <Screen name="updateUI" fill hidden>
      <Column image="ui_dialog" x={0} bottom={180} width={690} gap={16} padding={[24, 32, 32, 32]} blocks>
        <Label text="HotUpdate_title" size={40} color="title" bold />
        <ProgressBar name="byteProgress" color="gold" label="byteLabel" sample="1536000 / 3072000" />
        <ProgressBar name="fileProgress" color="gold" label="fileLabel" sample="12 / 48" />
        <Stack height={88} self="stretch">
          <Label name="info" size={24} color="soft" wrap fill align="center" sample="Updated file: src/main.js" />
        </Stack>
        <Row live gap={24} height={92} x={0} bottom={-64}>
          <BlueButton name="checkBtn" text="HotUpdate_check" onClick="onCheckBtnClick" />
          <PrimaryButton name="updateBtn" text="HotUpdate_update" onClick="hotUpdate" />
          <PrimaryButton name="retryBtn" text="HotUpdate_retry" onClick="retry" hidden />
        </Row>
      </Column>
    </Screen>
  </Screen>
);
