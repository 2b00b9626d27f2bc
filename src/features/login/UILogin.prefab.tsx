import {
  Button,
  Column,
  Image,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  SafeArea,
  Screen,
  TileButton,
} from '../../ui/kit';
import { Logo } from './Logo';

export default prefab(
  'prefabs/panels/UILogin',
  <Screen view="UILogin" blocks>
    <Image image="bg_login" bundle="resources-startSpine" width={980} x={0} />
    <Logo name="logo" image="logo_mirvo" y={440} />
    <SafeArea>
      <Outlined name="labTrial" text="UILogin_trial" size={24} x={0} bottom={32} hidden />
      <Column top={24} right={24} gap={16} belowMenu={16}>
        <TileButton name="btnAgeTips" icon="icon_notice" text="UILogin_ageTips" onClick="onBtnAgeTipsClick" />
        <TileButton name="btnService" icon="icon_chat" text="UILogin_service" onClick="onBtnServiceClick" />
      </Column>
      <Column bottom={96} gap={24}>
        <PrimaryButton
          name="btnLogin"
          text="UILogin_start"
          width={360}
          height={108}
          fontSize={40}
          onClick="onBtnLoginClick"
        />
        <Row image="ui_label_plate" height={80} padding={[0, 16, 0, 0]} gap={8} live>
          <Button name="duihaoButton" width={80} height={80} onClick="onDuihaoButtonClick">
            <Image image="ui_checkbox" />
            <Image name="obj_duihao" image="ui_check" size={48} hidden />
          </Button>
          <Outlined text="UILogin_agree" size={24} />
          <Button name="privateButton" direction="row" height={80} onClick="onPrivateButtonClick" live>
            <Outlined text="UILogin_agreements" size={24} color="gold" />
          </Button>
        </Row>
      </Column>
    </SafeArea>
  </Screen>,
);
