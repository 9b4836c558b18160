import type { FlowData } from '#platform/ui/design-data';
import type { Element, Flow } from '../element';
import { allSides } from '../sides';
import type { Laid } from './layout';
import type { Holder } from './standing';

/** A row or column and what stands in it. */
interface LaidLine {
  holder: Holder;
  children: readonly Laid[];
  /** The places of each child's parts in the component's list. */
  items: readonly (readonly number[])[];
  boxes: Laid['boxes'];
  /** The place of the ground behind it. */
  background?: number;
  /** The row itself where it is not the whole component. */
  flow?: Laid;
}

/** What the run time needs to keep a row or column lined up, or nothing where it can't change. */
export function lineData(line: LaidLine): FlowData | undefined {
  const { holder, children, items, flow } = line;
  const { direction, arrangement } = holder;
  if (direction !== 'row' && direction !== 'column') return undefined;
  if (!(arrangement.live ?? mayChange(line))) return undefined;
  const inLine = children
    .map((child, index) => ({ child, item: items[index] }))
    .filter(({ child }) => !child.standings.free);
  // What code adds to a component later stands in its line, too, unless some of its children stand there as one.
  const isSingle = inLine.every(({ item }) => item.length === 1);
  const takesAll = !flow && isSingle && inLine.length === children.length;
  const grows = inLine.find(({ child }) => child.element.place.grow)?.item[0];
  return {
    direction,
    gap: arrangement.gap ?? 0,
    align: alignOf(line),
    ...(!takesAll && { items: inLine.map(({ item }) => item) }),
    ...(grows !== undefined && { grows }),
    span: spanOf(line),
    ...backgroundOf(line),
  };
}

/** Whether code can change a text in a row so that others have to make room, or the ground to follow. */
function mayChange(line: LaidLine): boolean {
  const { holder, children } = line;
  if (holder.direction === 'column') return false;
  const texts = children.filter(({ element }) => hasChangingWidth(element));
  if (!texts.length) return false;
  const othersFollow = texts[0] !== children.at(-1) || (children.length > 1 && alignOf(line) !== 'start');
  return othersFollow || !!backgroundOf(line).background;
}

function hasChangingWidth({ kind, place, ...element }: Element): boolean {
  const child = 'child' in element ? element.child : undefined;
  return (
    kind === 'leaf' && child?.kind === 'text' && !!child.name && place.width === undefined && !place.grow
  );
}

function isAsLongAsItsChildren({ element, standings }: Laid, direction: 'row' | 'column'): boolean {
  const { width, height, grow } = element.place;
  const [size, standing] = direction === 'row' ? [width, standings.x] : [height, standings.y];
  return size === undefined && standing !== 'stretch' && !grow;
}

/** A flow as long as its children stands where its holder put it; a longer one does as it was told. */
function alignOf({ holder, flow }: LaidLine): FlowData['align'] {
  const { direction, arrangement } = holder;
  const own = flow?.standings[direction === 'row' ? 'x' : 'y'];
  if (own === 'centre' || own === 'end') return own;
  return arrangement.main === 'centre' || arrangement.main === 'end' ? arrangement.main : 'start';
}

/** The room between the paddings. */
function spanOf({ holder, boxes: [designed, wider, higher] }: LaidLine): FlowData['span'] {
  const [before, after] = paddingOf(holder);
  const span =
    holder.direction === 'row'
      ? [
          designed.x + before,
          designed.width - before - after,
          wider.x - designed.x,
          wider.width - designed.width,
        ]
      : [
          designed.y + before,
          designed.height - before - after,
          higher.y - designed.y,
          higher.height - designed.height,
        ];
  return span.map(value => Math.round(value * 1000) / 1000) as unknown as FlowData['span'];
}

function backgroundOf({ holder, background, flow }: LaidLine): Pick<FlowData, 'background'> {
  const direction = holder.direction as Flow['direction'] & ('row' | 'column');
  if (background === undefined || !flow || !isAsLongAsItsChildren(flow, direction)) return {};
  const [before, after] = paddingOf(holder);
  return { background: [background, before, after] };
}

function paddingOf({ direction, arrangement }: Holder): [before: number, after: number] {
  const [top, right, bottom, left] = allSides(arrangement.padding);
  return direction === 'row' ? [left, right] : [top, bottom];
}
