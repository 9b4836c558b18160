/**
 * A UI package as the run time sees it: plain data, laid out when the package was built. Only what is not
 * at its default is present.
 */
import type { Quality } from '../look/colours';
import type { SkinName } from '../look/skin';
import type { TextStyleName } from '../look/text-styles';
import type { EaseName } from './easings';

export type PackageData = Record<string, ComponentData>;

/** Where a child lies in its component. */
export type PlacedBox = readonly [x: number, y: number, width: number, height: number];

/**
 * How a child follows its parent's size, per pixel of the parent's growth: `[x, width]` by its width,
 * `[y, height]` by its height. A child that sticks to the right edge has x 1, one that stretches has width 1.
 */
export type Growth = readonly [x: number, width: number, y: number, height: number];

export interface ComponentData {
  width: number;
  height: number;
  /** The class that brings it to life; a plain component without one. */
  as?: ComponentClass;
  /** Drawn behind the children, over the whole box. */
  skin?: SkinName;
  quality?: Quality;
  /** An event's own colour in place of teal, 0 to 359. */
  hue?: number;
  /** Controllers with their pages in order. */
  controllers?: Record<string, readonly string[]>;
  children: ChildData[];
  transitions?: Record<string, TransitionData>;
  /** Lines of children that close up whenever one of them changes its size or visibility; the inner ones first. */
  flows?: readonly FlowData[];
  /** As high as its children reach, with this margin below them: rows whose texts or lists differ in length. */
  hug?: number;
  overflow?: Overflow;
  userData?: Record<string, string | number>;
  /** The addresses of the components that it is made of, but for those inside them. */
  uses?: readonly string[];
}

export type ComponentClass = 'button' | 'toggle' | 'progress' | 'slider' | 'combo';

export type Overflow = 'hidden' | 'scroll-x' | 'scroll-y' | 'scroll';

export interface FlowData {
  direction: 'row' | 'column';
  gap: number;
  align: 'start' | 'centre' | 'end';
  /** What stands in the line, by places in `children`; those of one item move together. All children without it. */
  items?: readonly (readonly number[])[];
  /** The child that takes the room which the others leave. */
  grows?: number;
  /** Where the line begins, how long it is, and how both grow per pixel of the component; from edge to edge without it. */
  span?: readonly [start: number, length: number, startGrowth: number, lengthGrowth: number];
  /** The child behind the line that is as long as it, and how far it reaches beyond. */
  background?: readonly [child: number, before: number, after: number];
}

export type ChildData =
  ComponentChild | TextChild | InputChild | PictureChild | LoaderChild | ShapeChild | ListChild | ClipChild;

export interface CommonChild {
  name?: string;
  box: PlacedBox;
  growth?: Growth;
  alpha?: number;
  /** Degrees, clockwise. */
  rotation?: number;
  scale?: readonly [x: number, y: number];
  /** The point that rotation and scale turn about, as a share of the size. */
  pivot?: readonly [x: number, y: number];
  /** x and y say where the pivot lies, not the upper left corner. */
  pivotAsAnchor?: boolean;
  hidden?: boolean;
  untouchable?: boolean;
  grayed?: boolean;
  additive?: boolean;
  /** Shown only while each of these controllers is on one of the pages. */
  shownOn?: Record<string, readonly string[]>;
  /** Controller → page → what differs from the design on that page. */
  changes?: Record<string, Record<string, PageChange>>;
  userData?: Record<string, string | number>;
}

/** What a controller's page can change of a child. */
export interface PageChange {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  alpha?: number;
  rotation?: number;
  scale?: number;
  grayed?: boolean;
  text?: string;
  icon?: string;
  style?: TextStyleName;
  skin?: SkinName;
  quality?: Quality;
  color?: string;
}

export interface ComponentChild extends CommonChild {
  kind: 'component';
  /** The `ui://` address of a component that has a file of its own. */
  url?: string;
  /** A component that is written in place; it has no address. */
  component?: ComponentData;
  /** What a button or a label component shows. */
  title?: string;
  icon?: string;
  /** The page that a tap selects on a controller of the parent; the button is down while it is selected. */
  picks?: readonly [controller: string, page: string];
}

export interface TextChild extends CommonChild {
  kind: 'text';
  text: string;
  style: TextStyleName;
  size?: number;
  color?: string;
  align?: 'left' | 'centre' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  /** The words only show how it looks: on a screen nobody sees them until code writes others. */
  sample?: boolean;
  /** Markup and links are shown. */
  rich?: boolean;
  /** What happens when the text is longer than its box; without it the box follows the text. */
  fit?: 'wrap' | 'shrink' | 'cut';
}

export interface InputChild extends CommonChild {
  kind: 'input';
  prompt: string;
  style: TextStyleName;
  maxLength?: number;
  password?: boolean;
  multiline?: boolean;
  /** The characters allowed, as a regular expression's character class. */
  allowed?: string;
}

/** A picture by its name or path. */
export interface PictureChild extends CommonChild {
  kind: 'picture';
  icon: string;
  fit?: PictureFit;
  color?: string;
}

/** How a picture fills its box: stretched, whole, covering it, or at its own size in the middle. */
export type PictureFit = 'fill' | 'contain' | 'cover' | 'none';

/** A place for whatever an address leads to, components too. */
export interface LoaderChild extends CommonChild {
  kind: 'loader';
  url: string;
  fit?: PictureFit;
}

export interface ShapeChild extends CommonChild {
  kind: 'shape';
  skin: SkinName;
  quality?: Quality;
  hue?: number;
}

export interface ListChild extends CommonChild {
  kind: 'list';
  /** The address of the component that each row is made from. */
  item: string;
  layout?: 'column' | 'row' | 'wrap';
  gap?: number;
  crossGap?: number;
  padding?: readonly [top: number, right: number, bottom: number, left: number];
  align?: 'start' | 'centre' | 'end';
  /** How many rows taps select; code may select rows of any list. */
  selection?: 'none' | 'single' | 'multiple';
  /** A list that is as long as its rows and never scrolls by itself. */
  hug?: boolean;
  /** Shorter than it was designed while it has few rows. */
  shrinks?: boolean;
  /** The address of a component that shows above the first row while it is pulled down. */
  header?: string;
}

export interface ClipChild extends CommonChild {
  kind: 'clip';
  /** Which frame animation or figure plays. */
  clip: string;
  playing?: boolean;
}

/** A named movement of a component's children. */
export interface TransitionData {
  /** Plays by itself when the component is shown; −1 for ever. */
  auto?: number;
  /** How often it runs when code plays it and says nothing else; −1 for ever. */
  times?: number;
  steps: readonly TransitionStep[];
}

export interface TransitionStep {
  /** The child that moves, the component itself without one. */
  child?: string;
  /** Seconds from the transition's start. */
  at: number;
  /** Seconds that the change takes; at once without it. */
  duration?: number;
  ease?: EaseName;
  from?: PageChange;
  to: PageChange;
  /** A sound or a nested transition that starts here. */
  sound?: string;
  transition?: string;
}
