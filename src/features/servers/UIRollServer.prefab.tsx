import { Button, Column, Empty, Image, Items, Label, List, Page, prefab, Row, Tag } from '../../ui/kit';

const pageTab = (
  <Button view="UIRollServerItem" onClick="onBtnClick" width={176} height={84}>
    <Image name="bg" image="server_btn_1" fill />
    <Label name="labName" sample="服务器一" size={28} bold left={8} right={8} align="center" />
  </Button>
);

const server = (
  <Button
    view="UIRollServerRoleItem"
    onClick="onBtnClick"
    direction="row"
    image="ui_card"
    width={462}
    height={120}
    padding={[12, 24]}
    gap={12}
  >
    <Image name="severMeFlag" image="ui_star" size={40} />
    <Column grow align="start" gap={8}>
      <Label name="title" sample="1024  风起长林" size={30} bold />
      <Row self="stretch" height={32}>
        <Label name="labLevel" sample="38级" size={24} color="info" bold width={100} />
        <Label name="labLastLoginAt" sample="3小时前" size={24} color="soft" grow />
        <Label name="noneTip" text="UIRollServer_noRole" size={24} color="soft" hidden left={0} />
      </Row>
    </Column>
    <Tag name="flagBg" label="flagLabel" sample="维护中" width={112} right={-4} top={8} mirrored />
  </Button>
);

export default prefab(
  'prefabs/panels/UIRollServer',
  <Page view="UIRollServer" title="UISetting_btn_selectServer" close="btnClsoed">
    <Row grow gap={16} align="stretch">
      <Items
        name="serverItems"
        content="itemParent"
        row={pageTab}
        image="ui_inset"
        width={200}
        gap={12}
        padding={[12, 0]}
        scrolls
        samples={4}
      />
      <List name="roleItems" row={server} grow empty={<Empty name="objEmpty" text="UIRollServer_empty" hidden />} />
    </Row>
  </Page>,
);
