import { Dialog, Image, Input, Label, PrimaryButton, prefab, ScrollView } from '../../ui/kit';

const WIDTH = 600;

const agreement = (view: string) =>
  prefab(
    `prefabs/panels/${view}`,
    <Dialog view={view} titleName="labTitle" sampleTitle="隐私政策" live>
      <ScrollView width={WIDTH} height={760} fits live>
        <Label name="labText" sample="我们保存账号标识和游戏进度。" size={28} width={WIDTH} wrap align="left" />
      </ScrollView>
    </Dialog>,
  );

export default [
  agreement('UIPromptBoxPrivacyAgreement'),
  agreement('UIPromptBoxUserAgreement'),

  prefab(
    'prefabs/panels/UIPromptBoxRealNameSystem',
    <Dialog view="UIPromptBoxRealNameSystem" title="UIPromptBoxRealNameSystem_title" gap={24}>
      <Image image="setting_identity" size={140} />
      <Label text="UIPromptBoxRealNameSystem_why" size={26} color="soft" width={WIDTH} wrap align="center" />
      <Input name="inputName" hint="UIPromptBoxRealNameSystem_name" width={560} maxLength={40} />
      <Input name="inputCard" hint="UIPromptBoxRealNameSystem_card" width={560} />
      <PrimaryButton name="btnComfrin" text="comfirml" onClick="onBtnQueDingClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIPromptBoxRealNameSystemComfrim',
    <Dialog view="UIPromptBoxRealNameSystemComfrim" title="UIPromptBoxRealNameSystemComfrim_title" gap={24}>
      <Image image="setting_young" size={140} />
      <Label text="UIPromptBoxRealNameSystemComfrim_text" size={28} width={WIDTH} wrap align="center" />
      <PrimaryButton text="comfirml" onClick="onBtnClosedClick" />
    </Dialog>,
  ),
];
