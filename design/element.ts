/** What a design is made of before it is laid out. Plain data: the functions of `form.ts` write it. */
import type {
  ChildData,
  CommonChild,
  ComponentChild,
  ComponentData,
  PageChange,
  ShapeChild,
} from '#platform/ui/design-data';

type Without<Type, Key extends PropertyKey> = Type extends unknown ? Omit<Type, Key> : never;

/** A child as the run time knows it, but for its place, which the layout finds. */
export type UnplacedChild = Without<ChildData, 'box' | 'growth'>;

/** All sides, `[upper and lower, left and right]` or `[top, right, bottom, left]`. */
export type Sides =
  | number
  | readonly [vertical: number, horizontal: number]
  | readonly [top: number, right: number, bottom: number, left: number];

/** Where an element stands in what holds it. */
export interface Place {
  width?: number;
  height?: number;
  /** Takes this share of the room left in its row or column. */
  grow?: number;
  margin?: Sides;
  /** Its place across the row or column, where it differs from the others'. */
  self?: 'start' | 'centre' | 'end' | 'stretch';
  /** Distances to edges of what holds it: it leaves the row or column. Opposite edges stretch it. */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** In the middle of what holds it: across, down or both ways. */
  centre?: 'x' | 'y' | 'both';
}

/** How an element places its children. */
export interface Arrangement {
  /** Between the children. */
  gap?: number;
  /** Between the edges and the children. */
  padding?: Sides;
  /** Along the row or column. */
  main?: 'start' | 'centre' | 'end' | 'between' | 'around';
  /** Across it. */
  cross?: 'start' | 'centre' | 'end' | 'stretch';
  /** Goes on in a next line when one is full. */
  wrap?: boolean;
  /**
   * Stays lined up while the game runs: what is hidden leaves no hole. Rows do so by themselves when they hold
   * a named text that can push others.
   */
  live?: boolean;
}

/**
 * Next to each other, below each other, on top of each other, or one in place of another: alternatives that
 * pages show in turn, each in the middle of the room that the first one needs.
 */
export type Direction = 'row' | 'column' | 'stack' | 'either';

/** Controller → the page or pages on which the element shows. */
export type ShownOn = Record<string, string | readonly string[]>;

/** What every element but rows and columns can have. */
export interface Look extends Omit<CommonChild, 'name' | 'box' | 'growth' | 'shownOn' | 'changes'> {
  on?: ShownOn;
  /** Controller → page → what differs there. */
  when?: Record<string, Record<string, PageChange>>;
}

/** Something that has no children of its own. */
export interface Leaf {
  kind: 'leaf';
  place: Place;
  child: UnplacedChild;
}

/** A row, column or stack. Nothing of it is left at run time but the ground behind it. */
export interface Flow {
  kind: 'flow';
  place: Place;
  direction: Direction;
  arrangement: Arrangement;
  background?: Background;
  shownOn?: CommonChild['shownOn'];
  children: readonly Element[];
}

/** A component inside another: its children are reached as `name.child`. */
export interface Part {
  kind: 'part';
  place: Place;
  child: Without<ComponentChild, 'box' | 'growth' | 'component' | 'url'>;
  design: Design;
}

export type Element = Leaf | Flow | Part;

/** What is drawn behind a flow's children. */
export type Background = Pick<ShapeChild, 'skin' | 'quality' | 'hue'>;

/** A component: everything that the run time wants to know, but for the places of its children. */
export interface Design extends Omit<ComponentData, 'width' | 'height' | 'children' | 'flows'> {
  width?: number;
  height?: number;
  direction: Direction;
  arrangement: Arrangement;
  children: readonly Element[];
}
