import type { FlowData } from '#platform/ui/design-data';
import type { Element, Flow } from '../element';
import { allSides } from '../sides';
import type { Container } from './alignment';
import type { LaidOut } from './layout';

/** A row or column and what stands in it. */
interface LaidOutLine {
  container: Container;
  children: readonly LaidOut[];
  /** The places of each child's parts in the component's list. */
  items: readonly (readonly number[])[];
  boxes: LaidOut['boxes'];
  /** The place of the ground behind it. */
  background?: number;
  /** The row itself where it is not the whole component. */
  flow?: LaidOut;
}

/** What the run time needs to keep a row or column lined up, or nothing where it can't change. */
export function lineData(line: LaidOutLine): FlowData | undefined {
  const { container, children, items, flow } = line;
  const { direction, arrangement } = container;
  if (direction !== 'row' && direction !== 'column') return undefined;
  if (!(arrangement.live ?? mayChange(line))) return undefined;
  const inLine = children
    .map((child, index) => ({ child, item: items[index] }))
    .filter(({ child }) => !child.alignments.free);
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
function mayChange(line: LaidOutLine): boolean {
  const { container, children } = line;
  if (container.direction === 'column') return false;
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

function isAsLongAsItsChildren({ element, alignments }: LaidOut, direction: 'row' | 'column'): boolean {
  const { width, height, grow } = element.place;
  const [size, alignment] = direction === 'row' ? [width, alignments.x] : [height, alignments.y];
  return size === undefined && alignment !== 'stretch' && !grow;
}

/** A flow as long as its children stands where its holder put it; a longer one does as it was told. */
function alignOf({ container, flow }: LaidOutLine): FlowData['align'] {
  const { direction, arrangement } = container;
  const own = flow?.alignments[direction === 'row' ? 'x' : 'y'];
  if (own === 'centre' || own === 'end') return own;
  return arrangement.main === 'centre' || arrangement.main === 'end' ? arrangement.main : 'start';
}

/** The room between the paddings. */
function spanOf({ container, boxes: [designed, wider, higher] }: LaidOutLine): FlowData['span'] {
  const [before, after] = paddingOf(container);
  const span =
    container.direction === 'row'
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

function backgroundOf({ container, background, flow }: LaidOutLine): Pick<FlowData, 'background'> {
  const direction = container.direction as Flow['direction'] & ('row' | 'column');
  if (background === undefined || !flow || !isAsLongAsItsChildren(flow, direction)) return {};
  const [before, after] = paddingOf(container);
  return { background: [background, before, after] };
}

function paddingOf({ direction, arrangement }: Container): [before: number, after: number] {
  const [top, right, bottom, left] = allSides(arrangement.padding);
  return direction === 'row' ? [left, right] : [top, bottom];
}
