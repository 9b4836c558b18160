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

/** An item in a list of children. `condition && element` leaves out the element. */
export type Child = Element | false | undefined;

interface FlowProperties extends Place, Arrangement, Partial<Background> {
  on?: ShownOn;
}

interface FlowForm {
  (children: readonly Child[]): Flow;
  (properties: FlowProperties, children: readonly Child[]): Flow;
}

/** Children side by side, centred vertically by default. */
export const row = flowForm('row', { cross: 'centre' });
/** Children one below the other. */
export const column = flowForm('column');
/** Children on top of each other, the last one in front. Children without a position or size fill the stack. */
export const stack = flowForm('stack');
/**
 * Children of which one is visible at a time, each on its own page. The first one sets the size, the others are
 * centred.
 */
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
  /** Default: a stack. */
  direction?: Direction;
  /** Controllers with their pages. The first page is selected at the start. */
  pages?: ComponentData['controllers'];
}

export type PartProperties = Place & Look & ComponentProperties;

/**
 * A component that is defined inside another one. Code finds its children as `name.child`, and it has its own
 * controllers.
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

/** A component with a file of its own, such as the row of a list. */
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
