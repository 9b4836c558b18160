/*
 * Sorts the flat options of an element into groups by key. The split functions share one helper,
 * differ in their key lists, and return the matching options first and the remainder second.
 * `runTimeLook` turns look options into the fields that the run time reads, with `pagesOf` giving
 * `shownOn` its shape.
 */
import type { CommonChild } from '#platform/ui/design-data';
import type { Arrangement, Look, Place, ShownOn } from '../element';

const placeKeys: readonly (keyof Place)[] = [
  'width',
  'height',
  'grow',
  'margin',
  'self',
  'left',
  'right',
  'top',
  'bottom',
  'centre',
];

const arrangementKeys: readonly (keyof Arrangement)[] = ['gap', 'padding', 'main', 'cross', 'wrap', 'live'];

/**
 * The type checks that each entry is a key of `Look`, not that the list is complete: a key left
 * out ends up in the remainder. `userData` is left out on purpose, as the return type of
 * `splitLook` shows.
 */
const lookKeys: readonly (keyof Look)[] = [
  'on',
  'when',
  'alpha',
  'rotation',
  'scale',
  'pivot',
  'pivotAsAnchor',
  'hidden',
  'untouchable',
  'grayed',
  'additive',
];

/** Separates position and size from an element's other options. */
export function splitPlace<Properties extends Place>(
  properties: Properties,
): [Place, Omit<Properties, keyof Place>] {
  return split(properties, placeKeys);
}

export function splitArrangement<Properties extends Arrangement>(
  properties: Properties,
): [Arrangement, Omit<Properties, keyof Arrangement>] {
  return split(properties, arrangementKeys);
}

/** Separates the options for how a component shows in its parent from those of the component itself. */
export function splitLook<Properties extends Look>(
  properties: Properties,
): [Omit<Look, 'userData'>, Omit<Properties, Exclude<keyof Look, 'userData'>>] {
  return split(properties, lookKeys) as never;
}

/** Renames `on` and `when` to the run time's `shownOn` and `changes`. */
export function runTimeLook<Properties extends Look>({
  on,
  when,
  ...rest
}: Properties): Omit<Properties, 'on' | 'when'> & Pick<CommonChild, 'shownOn' | 'changes'> {
  return { ...rest, ...(on && { shownOn: pagesOf(on) }), ...(when && { changes: when }) };
}

export function pagesOf(on: ShownOn): NonNullable<CommonChild['shownOn']> {
  // A single page becomes a list of one, so `{ 有无: '无' }` gives `{ 有无: ['无'] }`; a list keeps its
  // pages.
  return Object.fromEntries(Object.entries(on).map(([controller, pages]) => [controller, [pages].flat()]));
}

function split<Properties extends object, Key extends PropertyKey>(
  properties: Properties,
  keys: readonly Key[],
): [Pick<Properties, Key & keyof Properties>, Omit<Properties, Key>] {
  const taken: Record<PropertyKey, unknown> = {};
  const left: Record<PropertyKey, unknown> = {};
  for (const [key, value] of Object.entries(properties)) {
    // Options that are undefined go to neither half, so spreading a half over defaults cannot
    // erase one. False, 0 and null are kept.
    if (value !== undefined) (keys.includes(key as never) ? taken : left)[key] = value;
  }
  return [taken, left] as never;
}
