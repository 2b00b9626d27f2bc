import { Badge, Button, Column, Fill, Label, prefab, Screen, Title } from '../../ui/kit';

/** A tap anywhere closes it. */
export default prefab(
  'prefabs/panels/UIPromptBoxAgeTips',
  <Screen name="UIPromptBoxAgeTips" view="UIPromptBoxAgeTips" align="center" justify="center">
    <Fill name="objMask" color="shade" opacity={170} fill hidden />
    <Column name="panel" image="ui_dialog" width={620} padding={[64, 32, 48, 32]} gap={24}>
      <Badge literal="12+" color="green" width={160} height={80} fontSize={40} />
      <Label text="UIPromptBoxAgeTips_text" size={28} width={540} wrap align="center" />
      <Title title="UIPromptBoxAgeTips_title" top={-30} />
    </Column>
    <Button name="btnMask" onClick="onBtnClosedClick" fill />
  </Screen>,
);
