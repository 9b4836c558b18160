import type { FlowData } from '#platform/ui/design-data';
import type { Element, Flow } from '../element';
import { allSides } from '../sides';
import type { Container } from './alignment';
import type { LaidOut } from './layout';

interface LaidOutLine {
  container: Container;
  children: readonly LaidOut[];
  /** For each child, the indexes of its elements in the component's list. */
  items: readonly (readonly number[])[];
  boxes: LaidOut['boxes'];
  /** Index of the background in the component's list. */
  background?: number;
  /** The laid out row or column. `undefined` if the component itself is one. */
  flow?: LaidOut;
}

/** Data with which the run time keeps a row or column lined up, or `undefined` if its content never changes. */
export function lineData(line: LaidOutLine): FlowData | undefined {
  const { container, children, items, flow } = line;
  const { direction, arrangement } = container;
  if (direction !== 'row' && direction !== 'column') return undefined;
  if (!(arrangement.live ?? mayChange(line))) return undefined;
  const inLine = children
    .map((child, index) => ({ child, item: items[index] }))
    .filter(({ child }) => !child.alignments.free);
  // Without `items`, the line also includes children that code adds to the component later.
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

/** Returns whether code can change the width of a text so that its neighbours or the background have to follow. */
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

/**
 * A row that is centred or aligned to the end by its own container keeps that alignment. Any other row follows `main`.
 */
function alignOf({ container, flow }: LaidOutLine): FlowData['align'] {
  const { direction, arrangement } = container;
  const own = flow?.alignments[direction === 'row' ? 'x' : 'y'];
  if (own === 'centre' || own === 'end') return own;
  return arrangement.main === 'centre' || arrangement.main === 'end' ? arrangement.main : 'start';
}

/** The space between the paddings, and how it grows with the component. */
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
