import { Dialog, GreenButton, Label, prefab, RedButton, Row } from '../../../ui/kit';

export default prefab(
  'prefabs/panels/UIGuildBattleResume',
  <Dialog view="UIGuildBattleResume" title="UIGuildBattleResume_title">
    <Label name="labDesc" sample="战斗仍在继续" />
    <Row gap={24}>
      <RedButton name="btnExit" text="UIGuildBattleResume_exit" onClick="onBtnExitClick" />
      <GreenButton name="btnBack" text="UIGuildBattleResume_back" onClick="onBtnBackClick" />
    </Row>
  </Dialog>,
);
