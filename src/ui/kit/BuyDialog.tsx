import { Column, Row } from './Box';
import { PrimaryButton } from './buttons';
import type { Children } from './element';
import { Cost, ItemSlot } from './items';
import { Label } from './Label';
import { Inset } from './marks';
import { Dialog, type DialogProps } from './panels';
import { Stepper } from './Stepper';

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
      <Inset direction="row" align="center" self="stretch" gap={24}>
        <ItemSlot name="icon" />
        <Column grow align="stretch" gap={8}>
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
