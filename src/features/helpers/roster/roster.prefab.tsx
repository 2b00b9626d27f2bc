import {
  Column,
  Countdown,
  Dialog,
  GreenButton,
  GreyButton,
  Image,
  Label,
  Mask,
  PriceButton,
  PrimaryButton,
  prefab,
  RedButton,
  Row,
  Stack,
} from '../../../ui/kit';
import { HelperFigure, HelperInfo, HelperList } from './pieces';

const WIDTH = 626;

/** The two things that can be done with a helper at his post. */
const Answers = ({ name, gray }: { name: string; gray?: boolean }) => {
  const [Back, Other] = gray ? [GreyButton, GreyButton] : [RedButton, GreenButton];
  const suffix = gray ? 'GrayClick' : 'Click';
  return (
    <Row name={name} gap={24} hidden={gray}>
      <Back text="UIHelperItemSecound_recall" onClick={`onBtnBuShuCheHui${suffix}`} />
      <Other text="UIHelperItemSecound_replace" onClick={`onBtnBuShuTiHuan${suffix}`} />
    </Row>
  );
};

export default [
  prefab(
    'prefabs/panels/UIHelperDeploySecound',
    <Dialog view="UIHelperDeploySecound" title="UIHelperDeploySecound_title" close="btn_closed" height={1130}>
      <Stack width={WIDTH} height={430}>
        <HelperInfo width={WIDTH} sorts fill />
        <Column name="objNobody" fill justify="center" gap={16}>
          <Image image="helper_free" />
          <Label text="UIHelperDeploySecound_nobody" size={28} color="soft" width={560} align="center" />
        </Column>
      </Stack>
      <HelperList grow />
      <PrimaryButton name="btn_comfrin" text="Helper_buShu" onClick="onBtnComfrinClickEx" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIHelperItemSecound',
    <Dialog view="UIHelperItemSecound" title="UIHelperItemSecound_title" close="btn_closed" live>
      <Stack width={WIDTH} height={310}>
        <Mask shape="rounded" radius={24} fill>
          <Image image="helper_lodge" width={626} height={417} x={0} y={46} />
        </Mask>
        <HelperFigure scale={1.5} bottom={48} />
      </Stack>
      <HelperInfo width={WIDTH} sorts skills={330} live />
      <PriceButton
        name="btn_buy"
        text="buy"
        cost="btn_buy_UICostIdNum"
        sampleIcon="item_keepsake"
        sample="1280"
        onClick="onBtnBuyClick"
      />
      <PrimaryButton name="btn_paiqian" text="UIHelperItemSecound_send" onClick="onBtnPaiQianClick" hidden />
      <RedButton name="btn_chehui_paiqian" text="UIHelperItemSecound_keep" onClick="onBtnCheHuiPaiQianClick" hidden />
      <Column name="obj_bushu" gap={12} live hidden>
        <Row name="bushu_cdParent" gap={4}>
          <Label text="UIHelperItemSecound_left" color="soft" />
          <Countdown name="bushu_cd" sample="07:59:59" />
        </Row>
        <Answers name="obj_bushuBtns" />
        <Answers name="obj_bushuBtns_gray" gray />
      </Column>
    </Dialog>,
  ),
];
