import { type Node, stage } from '../engine';

/** Where a node lies on the host's screen, in its points from the upper left corner: for buttons that the host draws. */
export function hostRect(node: Node, screen: { screenWidth: number; screenHeight: number }) {
  const { x, y, width, height } = node.worldBox();
  const visible = stage.visibleSize;
  const scaleX = screen.screenWidth / visible.width;
  const scaleY = screen.screenHeight / visible.height;
  return {
    left: x * scaleX,
    top: screen.screenHeight - (y + height) * scaleY,
    width: width * scaleX,
    height: height * scaleY,
  };
}
