import { host, stage } from '../engine';
import { type IPlatform, isNativeApp } from './IPlatform';

/** Height for a width of 1 from which on a phone has a notch. */
const TALL = 2;
/** The menu button and what keeps it from the edge, where the host doesn't tell. */
const MENU_WIDTH = 200;
/** Between the notch and the button. */
const MENU_GAP = 8;

/** Keeps the stage's safe area as the device and its host have it, for as long as `owner` listens. */
export function followSafeArea(platform: IPlatform, owner: object) {
  const update = () => stage.setSafeArea(readSafeArea(platform));
  stage.on('resize', update, owner);
  update();
}

function readSafeArea(platform: IPlatform) {
  const { width, height } = stage.visibleSize;
  const { top, bottom, left, right } = host.insets();
  const edges = { top: top * height, bottom: bottom * height, left: left * width, right: right * width };
  const { wxMenuPosY = 0, wxMenuHeight = 0, bangsHeight = 0 } = platform.getNotchData() ?? {};
  edges.top = Math.max(edges.top, bangsHeight);
  // Apps have no such button; what they tell is where others would have it.
  if (isNativeApp(platform.type) || !wxMenuPosY) return edges;
  if (height / width >= TALL) edges.top = Math.max(edges.top, wxMenuPosY - wxMenuHeight - MENU_GAP);
  const { width: cornerWidth, height: cornerHeight } = platform.getMenuCorner() ?? {
    width: MENU_WIDTH,
    height: wxMenuPosY,
  };
  return { ...edges, cornerWidth, cornerHeight };
}
