import type { FlowData } from '../../src/platform/ui/design-data';
import type { Element, Sides } from '../element';
import { allSides } from './flex-tree';
import type { Laid } from './layout';
import type { Holder } from './standing';

/** What the children of a flow stand in: the flow itself, or the component whose children they are. */
export type Room = Pick<Laid, 'boxes'> & { standings?: Laid['standings'] };

/**
 * What the run time needs to keep a row or column lined up, or nothing where it can't change. `items` are the
 * places of each child's parts in the component's list.
 */
export function lineOf(
  holder: Holder,
  children: readonly Laid[],
  items: readonly (readonly number[])[],
  room: Room,
): FlowData | undefined {
  const { direction, arrangement } = holder;
  if (direction !== 'row' && direction !== 'column') return undefined;
  if (!(arrangement.live ?? mayPush(direction, children, room))) return undefined;
  const inLine = children
    .map((child, index) => ({ child, item: items[index] }))
    .filter(({ child }) => !child.standings.free);
  // What code adds to a component later stands in its line, too.
  const takesAll = !room.standings && inLine.length === children.length;
  const grows = inLine.find(({ child }) => child.element.place.grow)?.item[0];
  return {
    direction,
    gap: arrangement.gap ?? 0,
    align: alignOf(holder, room),
    ...(!takesAll && { items: inLine.map(({ item }) => item) }),
    ...(grows !== undefined && { grows }),
    span: spanOf(direction, arrangement.padding, room),
  };
}

/** Whether code can change a text's width so that others in the row have to make room. */
function mayPush(direction: 'row' | 'column', children: readonly Laid[], { standings }: Room): boolean {
  if (direction === 'column' || children.length < 2) return false;
  const last = children.length - 1;
  const moves = standings?.x === 'centre' || standings?.x === 'end';
  return children.some(({ element }, index) => hasChangingWidth(element) && (index < last || moves));
}

function hasChangingWidth({ kind, place, ...element }: Element): boolean {
  const child = 'child' in element ? element.child : undefined;
  return (
    kind === 'leaf' && child?.kind === 'text' && !!child.name && place.width === undefined && !place.grow
  );
}

/** A flow as long as its children stands where its holder put it; a longer one as it was told. */
function alignOf({ direction, arrangement }: Holder, { standings }: Room): FlowData['align'] {
  const own = standings?.[direction === 'row' ? 'x' : 'y'];
  if (own === 'centre' || own === 'end') return own;
  return arrangement.main === 'centre' || arrangement.main === 'end' ? arrangement.main : 'start';
}

function spanOf(direction: 'row' | 'column', padding: Sides | undefined, { boxes }: Room): FlowData['span'] {
  const [designed, wider, higher] = boxes;
  const [top, right, bottom, left] = allSides(padding);
  const rounded = (value: number): number => Math.round(value * 1000) / 1000;
  return direction === 'row'
    ? [
        rounded(designed.x + left),
        rounded(designed.width - left - right),
        rounded(wider.x - designed.x),
        rounded(wider.width - designed.width),
      ]
    : [
        rounded(designed.y + top),
        rounded(designed.height - top - bottom),
        rounded(higher.y - designed.y),
        rounded(higher.height - designed.height),
      ];
}
