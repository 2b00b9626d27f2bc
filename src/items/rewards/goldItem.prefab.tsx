import { Column, Image, Outlined, prefab } from '../../ui/kit';

/** A token: the item, and how much of it. */
export default prefab(
  'prefabs/item/goldItem',
  <Column view="UIAniGold">
    <Image name="icon" sampleImage="icon_gold" size={64} />
    <Outlined name="lab" sample="+1280" size={26} margin={[-10, 0, 0, 0]} align="center" />
  </Column>,
);
