import {
  Column,
  Countdown,
  Dialog,
  GreenButton,
  Heading,
  Image,
  Inset,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  Stack,
} from '../../ui/kit';
import type { Children } from '../../ui/kit/element';

interface CardProps {
  view: string;
  title: string;
  /** Its picture, and what is written across it. */
  banner: string;
  slogan: string;
  /** It runs out. */
  hasEnd?: boolean;
  /** What it brings. */
  children: Children;
}

/** The panel of a card: a picture, what it brings, and the button that buys or takes. */
const CardDialog = ({ view, title, banner, slogan, hasEnd, children }: CardProps) => (
  <Dialog view={view} title={title} ribbon="gold" gap={16}>
    <Stack width={600} height={210}>
      <Image image={banner} />
      <Column image="ui_label_plate" padding={[8, 16]} bottom={8} anchor={[0.5, 0]} live>
        <Outlined text={slogan} size={24} color="gold" width={364} wrap align="center" />
      </Column>
    </Stack>
    <Heading text="UIPackageFishCard_desc" margin={[8, 0, 0, 0]} />
    <Label text="UIPackageCardLife_desc" size={24} color="soft" />
    <Column gap={8} self="stretch" align="stretch">
      {children}
    </Column>
    <Stack width={600} height={132}>
      <Stack name="objBuy" fill>
        <PrimaryButton name="btnBuy" label="LabelBtnBuy" sample="98元" width={300} onClick="onBtnBuyClick" />
      </Stack>
      <Column name="objBuySucc" fill gap={4} justify="center" hidden>
        <Row gap={16} height={36}>
          <Label text="yiJiHuo" size={26} color="good" bold />
          {hasEnd && <Countdown name="labCD" sample={['剩余30天', '30 days left']} />}
        </Row>
        <Stack width={300} height={92}>
          <GreenButton name="btnGetReward" text="get" width={300} onClick="onBtnGetRewardClick" />
          <Row name="btnGetRewardSucc" fill gap={8} justify="center" hidden>
            <Image image="ui_stamp_done" size={72} />
            <Label text="yiget" size={30} color="soft" bold />
          </Row>
        </Stack>
      </Column>
    </Stack>
  </Dialog>
);

/** One benefit, with the item that it brings. */
const Benefit = ({ text, icon, count }: { text: string; icon?: string; count?: string }) => (
  <Inset direction="row" align="center" padding={[8, 24]} gap={8} height={80}>
    <Label text={text} size={26} grow align="left" />
    {icon && <Image name={icon} sampleImage="icon_diamond" size={60} />}
    {count && <Label name={count} sample="1280" size={30} color="title" bold align="left" />}
  </Inset>
);

export default [
  prefab(
    'prefabs/panels/UIPackageCardMounth',
    <CardDialog
      view="UIPackageCardMounth"
      title="UIPackageCardMounth_title"
      banner="card_month"
      slogan="yueka_banner_desc"
      hasEnd
    >
      <Benefit text="UIPackageCardMounth_text_1" icon="icon1" count="lab1" />
      <Benefit text="UIPackageCardMounth_text_2" />
      <Benefit text="UIPackageCardMounth_text_3" />
      <Benefit text="UIPackageCardMounth_text_4" icon="icon2" count="lab2" />
    </CardDialog>,
  ),

  prefab(
    'prefabs/panels/UIPackageCardLife',
    <CardDialog
      view="UIPackageCardLife"
      title="UIPackageCardLife_title"
      banner="card_life"
      slogan="zhongshenka_banner_desc"
    >
      <Benefit text="UIPackageCardLife_text_1" icon="icon1" count="lab1" />
      <Benefit text="UIPackageCardLife_text_2" icon="icon3" count="lab3" />
      <Inset align="stretch" padding={[12, 24]} gap={8}>
        <Label text="UIPackageCardLife_text_3" size={26} align="left" />
        <Row gap={16}>
          <Stack width={250} height={56}>
            <Image name="titleQuality" sampleImage="title_quality_6" fill />
            <Outlined name="labTitleName" sample={['尊享骑士', 'Patron']} size={26} width={150} align="center" />
          </Stack>
          <Label
            name="labTitlePro"
            sample={['「攻击」提高300\n「生命」提高2000\n「防御」提高150', 'Attack +300\nHealth +2000\nDefence +150']}
            size={24}
            color="good"
            grow
            wrap
            align="left"
          />
        </Row>
      </Inset>
    </CardDialog>,
  ),

  prefab(
    'prefabs/panels/UIPackageFishCard',
    <CardDialog
      view="UIPackageFishCard"
      title="UIPackageFishCard_title"
      banner="card_fish"
      slogan="UIPackageFishCard_desc2"
      hasEnd
    >
      <Benefit text="UIPackageFishCard_text_1" icon="lab1icon" count="lab1" />
      <Benefit text="UIPackageFishCard_text_2" />
      <Benefit text="UIPackageFishCard_text_3" icon="lab3icon" count="lab3" />
      <Benefit text="UIPackageFishCard_text_4" icon="lab3icon_2" count="lab3_2" />
    </CardDialog>,
  ),
];
