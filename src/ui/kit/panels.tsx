import { Box, type BoxProps, Column, Image, Stack } from './Box';
import { CloseButton, IconButton } from './buttons';
import type { Children, LayoutElement } from './element';
import { Outlined } from './Label';
import { SCREEN } from './theme';

/** The root of whatever fills the screen; its children follow the screen's edges as their places say. */
export function Screen(props: BoxProps): LayoutElement {
  return { ...Box({ align: 'stretch', ...props }), screen: true };
}

/** The part of the screen without notch and home bar. */
export function SafeArea(props: BoxProps) {
  const edges = { top: 0, right: 0, bottom: 0, left: 0 };
  return <Box fill align="stretch" {...props} add={{ ...props.add, Alignment: { ...edges, safeArea: true } }} />;
}

export interface TitleProps {
  /** Key of the title's text. */
  title?: string;
  literalTitle?: string;
  /** Name of the title's label, where the code writes it. */
  titleName?: string;
  sampleTitle?: string;
  /** Name of the ribbon, where the code hides it. */
  ribbonName?: string;
  ribbon?: 'red' | 'blue' | 'gold' | 'green' | 'purple';
}

/** A ribbon with the name of what is open. */
export function Title({
  title,
  literalTitle,
  titleName,
  sampleTitle,
  ribbonName,
  ribbon = 'red',
  ...props
}: TitleProps & BoxProps) {
  return (
    <Stack
      name={ribbonName}
      image={ribbon === 'red' ? 'ui_title' : `ui_title_${ribbon}`}
      {...(props.width === undefined && { minWidth: 420, maxWidth: 480 })}
      height={84}
      padding={[0, 64, 12, 64]}
      {...props}
    >
      <Outlined
        name={titleName}
        text={title}
        literal={literalTitle}
        sample={sampleTitle}
        size={40}
        color="light"
        outline={ribbon === 'red' ? 'outlineRed' : 'outline'}
      />
    </Stack>
  );
}

export interface PanelProps extends TitleProps {
  /** Class of the panel. */
  view?: string;
  props?: BoxProps['props'];
  /** The whole panel's own children lie in a column. */
  children?: Children;
  gap?: BoxProps['gap'];
  align?: BoxProps['align'];
  justify?: BoxProps['justify'];
  padding?: BoxProps['padding'];
  /** False leaves out the close button; a text names it otherwise than "btnClosed". */
  close?: boolean | string;
  /** Name of a help button beside the title, and its handler. */
  help?: string;
  onHelp?: string;
  /** Of both buttons, in place of the usual click. */
  sound?: string;
  /** Elements that lie over the panel, placed from its edges. */
  over?: Children;
}

/** A place at an edge, also where the engine places the panel's children. */
const pinned = (edges: Record<string, number>, isLive?: boolean) => ({
  ...edges,
  ...(isLive && {
    add: { Alignment: 'left' in edges || 'right' in edges ? edges : { ...edges, horizontalCenter: 0 } },
  }),
});

const hasTitle = ({ title, literalTitle, titleName }: TitleProps) => !!(title ?? literalTitle ?? titleName);

function frame({ view, close = true, help, onHelp, sound, over, ribbon, ...props }: PanelProps, isLive?: boolean) {
  const { title, literalTitle, titleName, sampleTitle, ribbonName } = props;
  return [
    hasTitle(props) && (
      <Title
        {...{ title, literalTitle, titleName, sampleTitle, ribbonName, ribbon }}
        {...pinned({ top: -30 }, isLive)}
      />
    ),
    help && (
      <IconButton
        image="ui_help"
        name={help}
        onClick={onHelp}
        sound={sound}
        {...pinned({ left: -6, top: -18 }, isLive)}
      />
    ),
    close && (
      <CloseButton
        name={close === true ? undefined : close}
        onClick={view && 'onBtnClosedClick'}
        sound={sound}
        {...pinned({ right: -10, top: -20 }, isLive)}
      />
    ),
    over,
  ];
}

export interface DialogProps extends PanelProps {
  width?: number;
  /** As high as its content when left out. */
  height?: number;
  /** Grows and shrinks with what the code writes into it. Its children's places are those of a live column. */
  live?: boolean;
}

/** A panel in the middle of the screen. The mask behind it belongs to the panel's class (`showMask`). */
export function Dialog(props: DialogProps) {
  const { view, width = 690, height, gap = 16, align = 'center', justify, live, children } = props;
  const padding = props.padding ?? (hasTitle(props) ? [64, 32, 32, 32] : [48, 32, 32, 32]);
  return (
    <Screen name={view} view={view} props={props.props} align="center" justify="center">
      <Column
        name="panel"
        image="ui_dialog"
        blocks
        y={0}
        belowMenu={20}
        {...{ width, height, gap, align, justify, padding, live }}
      >
        {children}
        {frame(props, live)}
      </Column>
    </Screen>
  );
}

export interface PageProps extends PanelProps {
  /** Counters above the page, in a row. */
  resources?: Children;
  /** What stays at the lower edge, under the content: the page's main buttons. */
  footer?: Children;
  /** `PageTab`s below the page. */
  tabs?: Children;
  background?: string;
}

const PAGE_PADDING = [64, 24, 24, 24] as const;

/** Where a page lies on the screen, with counters above it and tabs below. */
const pagePlace = (hasResources: boolean, hasTabs: boolean) => ({
  width: SCREEN.width - 16,
  top: hasResources ? 124 : 52,
  bottom: hasTabs ? 112 : 12,
  belowMenu: 20,
});

/**
 * A panel as high as the screen. One child should `grow`: it takes the room that other screens have more or less.
 * On wider screens it keeps its width.
 */
export function Page(props: PageProps) {
  const {
    view,
    gap = 16,
    align = 'stretch',
    justify,
    padding = PAGE_PADDING,
    resources,
    footer,
    tabs,
    children,
    background,
  } = props;
  return (
    <Screen name={view} view={view} props={props.props} blocks>
      {background && <Image image={background} x={0} width={980} />}
      <SafeArea>
        {resources && (
          <Box direction="row" align="center" gap={8} top={16} height={60} besideMenu>
            {resources}
          </Box>
        )}
        <Column name="panel" image="ui_page" {...pagePlace(!!resources, !!tabs)} {...{ gap, align, justify, padding }}>
          {children}
          {footer && (
            <Box direction="row" justify="center" align="center" gap={24}>
              {footer}
            </Box>
          )}
          {frame(props)}
        </Column>
        {tabs && (
          <Box direction="row" gap={8} width={SCREEN.width - 64} bottom={12}>
            {tabs}
          </Box>
        )}
      </SafeArea>
    </Screen>
  );
}

export interface TabPageProps extends Omit<BoxProps, 'direction'> {
  /** The `Page` has counters above it. */
  hasResources?: boolean;
}

/**
 * What one of the `tabs` of a `Page` shows, as a panel of its own that lies on that page. The page's title, buttons and
 * tabs stay in reach.
 */
export function TabPage({ view, props, hasResources = false, children, ...column }: TabPageProps) {
  return (
    <Screen name={view} view={view} props={props}>
      <SafeArea>
        <Column gap={16} align="stretch" padding={PAGE_PADDING} {...pagePlace(hasResources, true)} {...column}>
          {children}
        </Column>
      </SafeArea>
    </Screen>
  );
}
