import {
  type BoxProps,
  type Children,
  CloseButton,
  Column,
  CountdownBar,
  Dialog,
  type DialogProps,
  IconButton,
  Image,
  Row,
  SafeArea,
  Screen,
  Title,
  type TitleProps,
} from '../../ui/kit';

// Festivals have a screen that looks like nothing else in the game, and pages that open over it.

interface FestivalProps extends TitleProps {
  view: string;
  /** A picture as large as the screen. Its middle stays in the middle of every screen, and so does `stage`. */
  ground: string;
  /** What stands on the ground: placed by `x` and `y`, from the middle. */
  stage: Children;
  /** Counters of what the festival takes. */
  resources: Children;
  /** Below the title. */
  top?: Children;
  /** Ways to its pages, at the left edge and at the right one. */
  left?: Children;
  right?: Children;
  /** What the player does here, at the lower edge. */
  footer?: Children;
  hasHelp?: boolean;
  /** Lies over all of it but the way out. */
  cover?: Children;
}

const Side = (props: BoxProps) => <Column top={196} gap={12} belowMenu={116} {...props} />;

/** A `FestivalPanel`. */
export const Festival = (props: FestivalProps) => {
  const { view, ground, stage, resources, left, right, top, footer, hasHelp, cover, ...title } = props;
  return (
    <Screen view={view} blocks>
      <Image image={ground} width={980} x={0} />
      {stage}
      <SafeArea>
        <Row top={16} left={16} height={60} gap={16} besideMenu>
          {resources}
        </Row>
        <Column top={88} x={0} gap={0} belowMenu={8}>
          <Title {...title} />
          <CountdownBar name="labTime" margin={[-4, 0, 0, 0]} />
          {top}
        </Column>
        {hasHelp && (
          <IconButton image="ui_help" name="btn_help" onClick="onBtnHelpClick" left={12} top={88} belowMenu={8} />
        )}
        <Side left={16}>{left}</Side>
        <Side right={16}>{right}</Side>
        <Column bottom={16} x={0} gap={12}>
          {footer}
        </Column>
      </SafeArea>
      {cover}
      <SafeArea>
        <CloseButton right={12} top={88} belowMenu={8} />
      </SafeArea>
    </Screen>
  );
};

/** A page of a festival: as wide as what activities have in common. One that is `live` ends with its content. */
export const FestivalPage = (props: DialogProps) => (
  <Dialog width={734} height={props.live ? undefined : 1180} align="stretch" padding={[64, 24, 24, 24]} {...props} />
);
