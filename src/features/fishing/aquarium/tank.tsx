import { type BoxProps, Image, Label, Mask, Row } from '../../../ui/kit';

/** As wide as a page has room for. */
export const PAGE = 686;

/** The lower part of the tank, as much as there is room for. */
export const Tank = ({ sunk = 0, ...props }: BoxProps & { sunk?: number }) => (
  <Mask shape="rounded" radius={32} {...props}>
    <Image image="aquarium_tank" bottom={-sunk} x={0} />
  </Mask>
);

/** How many fish of a type there is room for, now and at the next level (`UIFishAquariumGreadeItem`). */
export const Room = (props: BoxProps) => (
  <Row
    view="UIFishAquariumGreadeItem"
    image="ui_card"
    width={PAGE - 24}
    height={64}
    padding={[0, 24]}
    gap={16}
    {...props}
  >
    <Label name="labType" sample="水中生物" size={28} grow align="left" />
    <Label name="labCount" sample="12" size={30} bold width={60} align="right" />
    <Row name="objNext" gap={8}>
      <Image image="ui_chevron_right" size={24} />
      <Label name="labNext" sample="13" size={30} color="good" bold width={60} align="left" />
    </Row>
  </Row>
);
