import { Button, Dialog, Image, Label, PrimaryButton, prefab, Row } from '../../ui/kit';
import { ChoiceButton, ChoiceList } from '../boxes/UIEntrust.prefab';

const Rule = ({ name, mark, text, onClick }: { name: string; mark?: string; text: string; onClick: string }) => (
  <Button name={name} image="ui_card" width={600} height={88} onClick={onClick}>
    <Row fill padding={[0, 24]}>
      <Label text={text} size={26} grow align="left" />
      <Image image="ui_checkbox" size={52}>
        {mark && <Image name={mark} image="ui_checkbox_on" size={52} hidden />}
      </Image>
    </Row>
  </Button>
);

export default prefab(
  'prefabs/panels/UIFishEntrust',
  <Dialog view="UIFishEntrust" title="UIFishEntrust_title" gap={12}>
    <Label text="UIFishEntrust_desc" size={24} color="soft" width={600} align="center" wrap />
    <Row width={600} height={92}>
      <Label text="UIFishEntrust_quality" size={26} grow align="left" />
      <ChoiceButton name="btnQuality" width={260} sample="传奇的" />
      <Button width={260} height={80} onClick="onBtnQualityClick" right={0} />
    </Row>
    <Rule name="btnNewRecord" text="UIFishEntrust_record" onClick="onBtnNewRecord" />
    <Rule name="btnNewHandbook" mark="objNewHandbookCancel" text="UIFishEntrust_atlas" onClick="onBtnNewRecord" />
    <Rule
      name="btnFishQuality"
      mark="objFishQualityCancel"
      text="UIFishEntrust_rarity"
      onClick="onBtnFishQualityCancel"
    />
    <Rule
      name="btnSubmitOrder"
      mark="objSubmitOrderCancel"
      text="UIFishEntrust_submit"
      onClick="onBtnSubmitOrderCancel"
    />
    <PrimaryButton name="btnConfrim" text="start" onClick="onBtnConfrimClick" />
    <ChoiceList
      name="objQualityPopListPanel"
      rowName="UIDelegeteQualityPopListItemList"
      rows={[1, 2, 3, 4, 5].map((index) => [index, { text: `fishEntrust_text_${index}` }])}
      width={260}
      onClose="onBtnClsoedQualityPopListClick"
      top={200}
      right={45}
    />
  </Dialog>,
);
