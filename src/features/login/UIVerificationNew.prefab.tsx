import { Dialog, Label, PrimaryButton, prefab } from '../../ui/kit';

export default prefab(
  'prefabs/panels/UIVerificationNew',
  <Dialog view="UIVerificationNew" title="UIVerification_title" close={false} width={620} gap={32}>
    <Label text="UIVerificationNew_task" size={30} width={540} wrap align="center" />
    <PrimaryButton name="btnVerify" text="UIVerificationNew_start" onClick="onBtnVerifyClick" />
  </Dialog>,
);
