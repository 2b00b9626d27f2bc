import { Alignment, InputBlocker, Node, Sprite } from '../engine';

/** What the panel mask leaves of what lies beneath it. */
const MASK_COLOR = '#1c1009';
const MASK_OPACITY = 170;

/** The layers of the screen, each as large as its parent, from the lowest to the top-most. */
export function createLayers(parent: Node) {
  const panelContainer = addLayer(parent, 'panelContainer');
  const nodeMask = addLayer(panelContainer, 'nodeMask');
  nodeMask.opacity = MASK_OPACITY;
  nodeMask.addComponent(Sprite).color = MASK_COLOR;
  nodeMask.addComponent(InputBlocker);
  return {
    panelContainer,
    nodeMask,
    effectContainer: addLayer(parent, 'effectContainer'),
    itemTips: addLayer(parent, 'itemTips'),
    guideLayer: addLayer(parent, 'guideLayer'),
    messProItem: addLayer(parent, 'messProItem'),
    panelTransitionContainer: addLayer(parent, 'panelTransitionContainer'),
    tipsContainer: addLayer(parent, 'tipsContainer'),
  };
}

function addLayer(parent: Node, name: string) {
  const layer = parent.addChild(new Node(name));
  Object.assign(layer.addComponent(Alignment), { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
  return layer;
}
