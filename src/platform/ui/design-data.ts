/**
 * A UI package at run time: plain data, laid out when the package was built. Properties with their default value are
 * omitted.
 */
import type { Quality } from '../look/colours';
import type { SkinName } from '../look/skin';
import type { TextStyleName } from '../look/text-styles';
import type { EaseName } from './easings';

export type PackageData = Record<string, ComponentData>;

/** Position and size of a child in its component. */
export type PlacedBox = readonly [x: number, y: number, width: number, height: number];

/**
 * How a child follows its parent's size, in pixels per pixel of growth: `x` and `width` follow the parent's width, `y`
 * and `height` its height. A child at the right edge has x 1, a stretched one has width 1.
 */
export type Growth = readonly [x: number, width: number, y: number, height: number];

export interface ComponentData {
  width: number;
  height: number;
  /** Class of the component. Default: a plain `Component`. */
  as?: ComponentClass;
  /** Drawn behind the children, in the size of the component. */
  skin?: SkinName;
  quality?: Quality;
  /** Hue of an event's own colour in place of teal, from 0 to 359. */
  hue?: number;
  /** Page names by controller, in order. */
  controllers?: Record<string, readonly string[]>;
  children: ChildData[];
  transitions?: Record<string, TransitionData>;
  /** Lines of children that are arranged again whenever one changes its size or visibility. Inner lines come first. */
  flows?: readonly FlowData[];
  /** Margin below the children. If set, the component is as high as its content, for rows with texts or lists. */
  hug?: number;
  overflow?: Overflow;
  userData?: Record<string, string | number>;
  /** Addresses of the components that it uses directly. */
  uses?: readonly string[];
}

export type ComponentClass = 'button' | 'toggle' | 'progress' | 'slider' | 'combo';

export type Overflow = 'hidden' | 'scroll-x' | 'scroll-y' | 'scroll';

export interface FlowData {
  direction: 'row' | 'column';
  gap: number;
  align: 'start' | 'centre' | 'end';
  /**
   * Indexes in `children` of the items in the line. Children of one item move together. Default: every child is an
   * item.
   */
  items?: readonly (readonly number[])[];
  /** Index of the child that takes the remaining space. */
  grows?: number;
  /** Start and length of the line, and how both grow per pixel of the component. Default: the whole component. */
  span?: readonly [start: number, length: number, startGrowth: number, lengthGrowth: number];
  /** Index of the child that lies behind the line and follows its length, and how far it reaches beyond both ends. */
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
  /** Centre of rotation and scale, as a share of the size. */
  pivot?: readonly [x: number, y: number];
  /** Whether x and y are the position of the pivot. Default: of the upper left corner. */
  pivotAsAnchor?: boolean;
  hidden?: boolean;
  untouchable?: boolean;
  grayed?: boolean;
  additive?: boolean;
  /** Pages by controller. The child is visible only while each of these controllers is on one of its pages. */
  shownOn?: Record<string, readonly string[]>;
  /** Changes by controller and page, relative to the design. */
  changes?: Record<string, Record<string, PageChange>>;
  userData?: Record<string, string | number>;
}

/** Properties of a child that a controller's page can change. */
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
  /** The `ui://` address of a component with a file of its own. */
  url?: string;
  /** An inline component, which has no address. */
  component?: ComponentData;
  /** Text and picture of a button or label. */
  title?: string;
  icon?: string;
  /** The page of a parent's controller that a tap selects. The button looks pressed while the page is selected. */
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
  /** Whether the text is only a sample for designers. In the game it is hidden until code sets a text. */
  sample?: boolean;
  /** Whether the text has markup and links. */
  rich?: boolean;
  /** What happens if the text is longer than its box. Default: the box grows with the text. */
  fit?: 'wrap' | 'shrink' | 'cut';
}

export interface InputChild extends CommonChild {
  kind: 'input';
  prompt: string;
  style: TextStyleName;
  maxLength?: number;
  password?: boolean;
  multiline?: boolean;
  /** Allowed characters, as the character class of a regular expression. */
  allowed?: string;
}

/** A picture by name or path. */
export interface PictureChild extends CommonChild {
  kind: 'picture';
  icon: string;
  fit?: PictureFit;
  color?: string;
}

/** How a picture fills its box: stretched, completely visible, covering the box, or centred in its own size. */
export type PictureFit = 'fill' | 'contain' | 'cover' | 'none';

/** A placeholder for the picture or component at an address. */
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
  /** Address of the rows' component. */
  item: string;
  layout?: 'column' | 'row' | 'wrap';
  gap?: number;
  crossGap?: number;
  padding?: readonly [top: number, right: number, bottom: number, left: number];
  align?: 'start' | 'centre' | 'end';
  /** How many rows can be selected by taps. Code can select rows in any list. */
  selection?: 'none' | 'single' | 'multiple';
  /** Whether the list is as long as its rows and never scrolls. */
  hug?: boolean;
  /** Whether the list is shorter than designed while it has few rows. */
  shrinks?: boolean;
  /** Address of a component that shows above the first row while the list is pulled down. */
  header?: string;
}

export interface ClipChild extends CommonChild {
  kind: 'clip';
  /** Name of the frame animation or figure. */
  clip: string;
  playing?: boolean;
}

/** A named animation of a component's children. */
export interface TransitionData {
  /** Number of runs when the component is shown; −1 for endless. Default: it doesn't start by itself. */
  auto?: number;
  /** Default number of runs when code starts it; −1 for endless. */
  times?: number;
  steps: readonly TransitionStep[];
}

export interface TransitionStep {
  /** Name of the animated child. Default: the component itself. */
  child?: string;
  /** Seconds from the transition's start. */
  at: number;
  /** Duration of the change in seconds. Default: immediate. */
  duration?: number;
  ease?: EaseName;
  from?: PageChange;
  to: PageChange;
  /** A sound or a nested transition that starts at this time. */
  sound?: string;
  transition?: string;
}
