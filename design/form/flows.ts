import type { ComponentData } from '#platform/ui/design-data';
import type {
  Arrangement,
  Background,
  Design,
  Direction,
  Element,
  Flow,
  Look,
  Part,
  Place,
  ShownOn,
} from '../element';
import { pagesOf, runTimeLook, splitArrangement, splitLook, splitPlace } from './properties';

/** What may stand in a list of children: `condition && element` leaves it out. */
export type Child = Element | false | undefined;

interface FlowProperties extends Place, Arrangement, Partial<Background> {
  on?: ShownOn;
}

interface FlowForm {
  (children: readonly Child[]): Flow;
  (properties: FlowProperties, children: readonly Child[]): Flow;
}

/** Children next to each other, in the middle of the row's height. */
export const row = flowForm('row', { cross: 'centre' });
/** Children below each other. */
export const column = flowForm('column');
/** Children on top of each other, the last one uppermost. What has no place of its own fills the stack. */
export const stack = flowForm('stack');
/** Children of which one shows at a time, by its page. The first one gives the size, the others its middle. */
export const either = flowForm('either');

function flowForm(direction: Direction, defaults: Arrangement = {}): FlowForm {
  return (first: FlowProperties | readonly Child[], second?: readonly Child[]): Flow => {
    const [properties, children] = Array.isArray(first) ? [{}, first] : [first as FlowProperties, second!];
    const [place, rest] = splitPlace({ ...defaults, ...properties });
    const [arrangement, { on, skin, ...background }] = splitArrangement(rest);
    return {
      kind: 'flow',
      place,
      direction,
      arrangement,
      ...(skin && { background: { skin, ...background } }),
      ...(on && { shownOn: pagesOf(on) }),
      children: definedChildren(children),
    };
  };
}

export interface ComponentProperties
  extends Arrangement,
    Omit<ComponentData, 'width' | 'height' | 'children' | 'controllers' | 'flows'> {
  /** How the children stand; a stack without it. */
  direction?: Direction;
  /** Controllers with their pages in order; the first page is shown at the beginning. */
  pages?: ComponentData['controllers'];
}

export type PartProperties = Place & Look & ComponentProperties;

/**
 * A component inside another one, written in place: code reaches its children as `name.child`, and it has
 * controllers of its own.
 *
 * ```ts
 * part('com_time', { skin: 'chip', direction: 'row', padding: [0, 16] }, [icon('沙漏'), text.value('time', '02:18:45')])
 * ```
 */
export function part(name: string, properties: PartProperties, children: readonly Child[]): Part {
  const [place, rest] = splitPlace(properties);
  const [look, inner] = splitLook(rest);
  const child: Part['child'] = { kind: 'component', ...(name && { name }), ...runTimeLook(look) };
  return { kind: 'part', place, child, design: component(inner, children) };
}

/** A component of its own: the rows of a list, whatever several screens share. */
export function component(
  properties: Pick<Place, 'width' | 'height'> & ComponentProperties,
  children: readonly Child[],
): Design {
  const { width, height, direction = 'stack', pages, ...rest } = properties;
  const [arrangement, data] = splitArrangement(rest);
  const defined = Object.entries({ width, height, controllers: pages, ...data }).filter(
    ([, value]) => value !== undefined,
  );
  return { ...Object.fromEntries(defined), direction, arrangement, children: definedChildren(children) };
}

function definedChildren(children: readonly Child[]): Element[] {
  return children.filter(child => !!child);
}
