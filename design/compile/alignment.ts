import type { Direction, Element, Flow, Place } from '../element';

/** Alignment of an element on one axis of its container. */
export type Alignment = 'start' | 'centre' | 'end' | 'stretch';

/** A component, or a row, column or stack. */
export type Container = Pick<Flow, 'direction' | 'arrangement'>;

export interface Alignments {
  x: Alignment;
  y: Alignment;
  /** The element takes no part in its container's flow: it is pinned to the edges, or a layer of a stack. */
  free: boolean;
}

/** @param sizing - whether the container takes its size from this element, see {@link sizingChild} */
export function alignmentsIn(container: Container, element: Element, sizing: boolean): Alignments {
  const { direction, arrangement } = container;
  const { place } = element;
  const defaults = defaultAlignments(direction, element);
  if (isPinned(place) || (isLayered(direction) && !sizing)) return { ...pinned(place, defaults), free: true };
  if (isLayered(direction)) return { ...defaults, free: false };

  const along = place.grow ? 'stretch' : mainAlignment(arrangement.main);
  if (direction === 'row') return { x: along, y: place.self ?? arrangement.cross ?? defaults.y, free: false };
  return { x: place.self ?? arrangement.cross ?? defaults.x, y: along, free: false };
}

/** The child that gives a stack without a size its size: the first one that isn't pinned and has a size of its own. */
export function sizingChild({ direction }: Container, children: readonly Element[]): Element | undefined {
  if (!isLayered(direction)) return undefined;
  return children.find(child => !isPinned(child.place) && hasSize(child));
}

function isLayered(direction: Direction): boolean {
  return direction === 'stack' || direction === 'either';
}

function isPinned({ left, right, top, bottom, centre }: Place): boolean {
  return [left, right, top, bottom, centre].some(value => value !== undefined);
}

function hasSize(element: Element): boolean {
  const { width, height } = element.place;
  return element.kind !== 'leaf' || width !== undefined || height !== undefined || keepsSize(element);
}

function mainAlignment(main: Flow['arrangement']['main']): Alignment {
  return main === 'centre' || main === 'end' ? main : 'start';
}

type Axes = Pick<Alignments, 'x' | 'y'>;

function pinned({ left, right, top, bottom, centre, width, height }: Place, defaults: Axes): Axes {
  const align = (near?: number, far?: number, size?: number): Alignment | undefined => {
    if (near !== undefined && far !== undefined) return size === undefined ? 'stretch' : 'centre';
    if (near !== undefined) return 'start';
    return far !== undefined ? 'end' : undefined;
  };
  return {
    x: centre === 'x' || centre === 'both' ? 'centre' : (align(left, right, width) ?? defaults.x),
    y: centre === 'y' || centre === 'both' ? 'centre' : (align(top, bottom, height) ?? defaults.y),
  };
}

/** Alignment without any options: elements with a size keep it, all others fill their container. */
function defaultAlignments(direction: Direction, element: Element): Axes {
  const { width, height } = element.place;
  const ownSize = direction === 'either' ? 'centre' : 'start';
  const align = (size?: number): Alignment =>
    size !== undefined || keepsSize(element) ? ownSize : 'stretch';
  return { x: textAlignment(element) ?? align(width), y: align(height) };
}

function keepsSize(element: Element): boolean {
  return element.kind === 'leaf' && (element.child.kind === 'text' || element.child.kind === 'component');
}

/** `align` moves the whole text if the text has no width of its own. */
function textAlignment({ kind, place, ...element }: Element): Alignment | undefined {
  const child = 'child' in element ? element.child : undefined;
  if (kind !== 'leaf' || child?.kind !== 'text' || place.width !== undefined) return undefined;
  return child.align && ({ left: 'start', centre: 'centre', right: 'end' } as const)[child.align];
}
