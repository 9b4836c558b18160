/** Elements of a design before the layout, as plain data. The functions of `form.ts` create them. */
import type {
  ChildData,
  CommonChild,
  ComponentChild,
  ComponentData,
  PageChange,
  ShapeChild,
} from '#platform/ui/design-data';

type Without<Type, Key extends PropertyKey> = Type extends unknown ? Omit<Type, Key> : never;

/** A child of the compiled component without its position, which the layout adds. */
export type UnplacedChild = Without<ChildData, 'box' | 'growth'>;

/** One value for all sides, `[top and bottom, left and right]` or `[top, right, bottom, left]`. */
export type Sides =
  | number
  | readonly [vertical: number, horizontal: number]
  | readonly [top: number, right: number, bottom: number, left: number];

/** Size and position of an element in its container. */
export interface Place {
  width?: number;
  height?: number;
  /** Share of the free space in the row or column that the element takes. */
  grow?: number;
  margin?: Sides;
  /** Overrides the container's `cross` for this element. */
  self?: 'start' | 'centre' | 'end' | 'stretch';
  /**
   * Distance to an edge of the container, in pixels. Takes the element out of the row or column. Opposite edges stretch
   * it.
   */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Centres the element in its container: horizontally, vertically or both. */
  centre?: 'x' | 'y' | 'both';
}

/** How a container places its children. */
export interface Arrangement {
  /** Pixels between the children. */
  gap?: number;
  /** Pixels between the edges and the children. */
  padding?: Sides;
  /** Alignment along the row or column. Default: `start`. */
  main?: 'start' | 'centre' | 'end' | 'between' | 'around';
  /** Alignment across the row or column. */
  cross?: 'start' | 'centre' | 'end' | 'stretch';
  /** Continues in another line when one is full. */
  wrap?: boolean;
  /**
   * Lines the children up again at run time when one of them is hidden or changes its size. Default: `true` for rows in
   * which a named text can push its neighbours.
   */
  live?: boolean;
}

/** `either` holds alternatives of which one is visible at a time, each centred in the space of the first. */
export type Direction = 'row' | 'column' | 'stack' | 'either';

/** Controller → pages on which the element is visible. */
export type ShownOn = Record<string, string | readonly string[]>;

/** Options of all elements but rows and columns. */
export interface Look extends Omit<CommonChild, 'name' | 'box' | 'growth' | 'shownOn' | 'changes'> {
  on?: ShownOn;
  /** Controller → page → properties that change on it. */
  when?: Record<string, Record<string, PageChange>>;
}

/** An element without children. */
export interface Leaf {
  kind: 'leaf';
  place: Place;
  child: UnplacedChild;
}

/** A row, column or stack. Only its background exists at run time; the children move into the component. */
export interface Flow {
  kind: 'flow';
  place: Place;
  direction: Direction;
  arrangement: Arrangement;
  background?: Background;
  shownOn?: CommonChild['shownOn'];
  children: readonly Element[];
}

/** A component that is defined inside another one. Code finds its children as `name.child`. */
export interface Part {
  kind: 'part';
  place: Place;
  child: Without<ComponentChild, 'box' | 'growth' | 'component' | 'url'>;
  design: Design;
}

export type Element = Leaf | Flow | Part;

export type Background = Pick<ShapeChild, 'skin' | 'quality' | 'hue'>;

/** A component before the layout. */
export interface Design extends Omit<ComponentData, 'width' | 'height' | 'children' | 'flows'> {
  width?: number;
  height?: number;
  direction: Direction;
  arrangement: Arrangement;
  children: readonly Element[];
}
