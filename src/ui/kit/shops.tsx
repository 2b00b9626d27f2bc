import { Column, Image, Row, Stack } from './Box';
import { Button, type ButtonProps } from './Button';
import { PrimaryButton } from './buttons';
import type { Children } from './element';
import { Cost, ItemSlot, PriceTag } from './items';
import { Label, Outlined } from './Label';
import { Inset } from './marks';
import { Dialog, type DialogProps } from './panels';
import { Stepper } from './Stepper';

/**
 * Goods on a shop's shelf: name (`labName`), item (`quality`, `icon`, `labNum`), what the limit leaves (`lablimit`), the
 * price (`UICostIdNum` in `objCost`), and over it all "sold out" (`objMaskShowQing`).
 */
export function GoodsTile({ children, ...props }: Omit<ButtonProps, 'direction'>) {
  return (
    <Button image="ui_card" direction="column" width={216} height={272} gap={4} padding={[12, 12, 12, 12]} {...props}>
      <Label name="labName" sample="幸运宝箱" size={26} bold width={192} align="center" />
      <ItemSlot view="" size={104} />
      <Label name="lablimit" sample="限购：1/5" size={22} color="soft" width={192} align="center" />
      <Stack name="objCost" height={64} width={192}>
        <PriceTag name="UICostIdNum" width={192} />
      </Stack>
      {children}
      <Stack name="objMaskShowQing" fill={0} hidden>
        <Image image="ui_card_off" fill opacity={200} />
        <Outlined text="yiSellOut" size={34} width={192} align="center" />
      </Stack>
    </Button>
  );
}

export interface PriceButtonProps extends ButtonProps {
  text: string;
  /** Name of the price. */
  cost: string;
  sampleIcon: string;
  sample: string;
}

/** The golden button of a screen, with what it costs beside its word. Its children lie over the price. */
export function PriceButton({ text, cost, sampleIcon, sample, children, ...props }: PriceButtonProps) {
  const look = { image: 'ui_btn_gold', direction: 'row', justify: 'center', gap: 12 } as const;
  return (
    <Button {...look} width={330} height={92} padding={[0, 16, 8, 16]} {...props}>
      <Outlined text={text} size={34} outline="outlineGold" align="center" />
      <Stack height={48}>
        <Cost name={cost} sampleIcon={sampleIcon} sample={sample} />
        {children}
      </Stack>
    </Button>
  );
}

export interface BuyDialogProps extends DialogProps {
  /** Name of a stepper for how many. */
  count?: string;
  /** Key of the button's word. */
  text?: string;
  /** Name of the button, and its handler. */
  button?: string;
  onBuy?: string;
  /** More between the item and the price. */
  children?: Children;
}

/**
 * Asks before something is bought: the item (`icon`), its name and text (`labName`, `labDesc`), how many if `count`
 * names a stepper, the price (`cost`) and the button.
 */
export function BuyDialog({
  count,
  text = 'buy',
  button = 'btnBuy',
  onBuy = 'onBtnBuyClick',
  children,
  ...props
}: BuyDialogProps) {
  return (
    <Dialog width={620} gap={24} title="buy" {...props}>
      <Inset direction="row" align="center" self="stretch" height={212} gap={24}>
        <ItemSlot name="icon" />
        <Column grow align="stretch" gap={8} live>
          <Label name="labName" sample="幸运宝箱" size={32} color="title" bold align="left" />
          <Label name="labDesc" sample="打开后随机获得一件稀有装备。" size={24} color="soft" wrap align="left" />
        </Column>
      </Inset>
      {children}
      {count && <Stepper name={count} />}
      <Row gap={24}>
        <Cost name="cost" />
        <PrimaryButton name={button} text={text} onClick={onBuy} />
      </Row>
    </Dialog>
  );
}
