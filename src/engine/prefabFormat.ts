/** One node of a compiled layout. Places count from the parent's anchor, upwards; what is left out has its default. */
export interface PrefabNode {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** 0 to 1 from the left and from the bottom; 0.5 when left out. */
  anchorX?: number;
  anchorY?: number;
  scaleX?: number;
  scaleY?: number;
  /** Degrees, counter-clockwise. */
  angle?: number;
  /** 0 to 255. */
  opacity?: number;
  /** Only ever false: hidden until the code shows it. */
  active?: false;
  components?: PrefabComponent[];
  children?: PrefabNode[];
}

/** A component by its registered class name; its values are assigned to the members of the same name. */
export interface PrefabComponent {
  kind: string;
  props?: Record<string, PrefabValue>;
}

export type PrefabValue =
  | string
  | number
  | boolean
  | null
  | PrefabValue[]
  /** Another node of the same layout, by child positions from the layout's root ([] is the root). */
  | { $node: number[] }
  /** A component of such a node. */
  | { $component: string; at: number[] }
  /** A layout to make nodes from: the template of a list's rows. */
  | { $prefab: PrefabNode }
  | { [key: string]: PrefabValue };
