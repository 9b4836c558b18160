import Yoga, {
  Align,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { Arrangement, Element, Direction as FlowDirection, Leaf, Place, Sides } from '../element';
import { allSides } from '../sides';
import { type Alignment, type Alignments, alignmentsIn, type Container, sizingChild } from './alignment';

export interface Size {
  width: number;
  height: number;
}

/**
 * Returns a function that measures a leaf at an available width, or `undefined` for leaves without a size of their own.
 */
export type MeasureLeaf = (leaf: Leaf) => ((available: number) => Size) | undefined;

/** An element with its layout node. */
export interface Branch {
  element: Element;
  alignments: Alignments;
  node: Node;
  /** Absolutely positioned node around `node`, for elements outside the flow. */
  wrapper?: Node;
  /** Children of a row, column or stack. Empty for a part, which is laid out by itself. */
  children: readonly Branch[];
}

const config = Yoga.Config.create();
// Turns off the engine's rounding: it would hide growth of half a pixel. `compileDesign` rounds the results.
config.setPointScaleFactor(0);

export function createNode(size: Partial<Size>): Node {
  const node = Yoga.Node.create(config);
  setSize(node, size);
  return node;
}

export function setSize(node: Node, { width, height }: Partial<Size>): void {
  if (width !== undefined) node.setWidth(width);
  if (height !== undefined) node.setHeight(height);
}

/** Adds elements to a container's node and aligns them in it. */
export function addElements(
  node: Node,
  container: Container,
  elements: readonly Element[],
  measure: MeasureLeaf,
): readonly Branch[] {
  arrange(node, container);
  const sizing = sizingChild(container, elements);
  return elements.map(element => {
    const alignments = alignmentsIn(container, element, element === sizing);
    const branch = branchOf(element, alignments, measure);
    if (alignments.free) {
      branch.wrapper = wrapperOf(branch.node, element.place, alignments, container.arrangement.padding);
    } else {
      alignInFlow(branch.node, container.direction, element.place, alignments);
    }
    node.insertChild(branch.wrapper ?? branch.node, node.getChildCount());
    return branch;
  });
}

function branchOf(element: Element, alignments: Alignments, measure: MeasureLeaf): Branch {
  const node = createNode(element.place);
  node.setFlexShrink(0);
  eachSide(element.place.margin, (edge, margin) => node.setMargin(edge, margin));

  let children: readonly Branch[] = [];
  if (element.kind === 'flow') {
    children = addElements(node, element, element.children, measure);
  }
  // These children only determine the part's size. They are laid out later, with the part.
  else if (element.kind === 'part') {
    addElements(node, element.design, element.design.children, measure);
  } else {
    const size = measure(element);
    if (size) node.setMeasureFunc(size);
  }
  return { element, alignments, node, children };
}

const mainAligns = {
  start: Justify.FlexStart,
  centre: Justify.Center,
  end: Justify.FlexEnd,
  between: Justify.SpaceBetween,
  around: Justify.SpaceAround,
  stretch: Justify.FlexStart,
} satisfies Record<Alignment | NonNullable<Arrangement['main']>, Justify>;

const crossAligns = {
  start: Align.FlexStart,
  centre: Align.Center,
  end: Align.FlexEnd,
  stretch: Align.Stretch,
} satisfies Record<Alignment, Align>;

function arrange(node: Node, { direction, arrangement }: Container): void {
  const { gap, padding, main = direction === 'either' ? 'centre' : 'start', wrap } = arrangement;
  node.setFlexDirection(direction === 'row' ? FlexDirection.Row : FlexDirection.Column);
  node.setJustifyContent(mainAligns[main]);
  if (gap) node.setGap(Gutter.All, gap);
  if (wrap) node.setFlexWrap(Wrap.Wrap);
  eachSide(padding, (edge, value) => node.setPadding(edge, value));
}

function alignInFlow(node: Node, direction: FlowDirection, { grow }: Place, { x, y }: Alignments): void {
  node.setAlignSelf(crossAligns[direction === 'row' ? y : x]);
  const fillsStack = (direction === 'stack' || direction === 'either') && y === 'stretch';
  if (fillsStack) node.setFlexGrow(1);
  if (grow) takeRoom(node, grow);
}

/** Gives a node a share of the free space, regardless of its content. */
function takeRoom(node: Node, share: number): void {
  node.setFlexGrow(share);
  node.setFlexShrink(1);
  node.setFlexBasis(0);
}

/** Returns an absolutely positioned box between the pinned edges, which aligns the element in it. */
function wrapperOf(node: Node, place: Place, { x, y }: Alignments, padding: Sides | undefined): Node {
  const wrapper = createNode({});
  const [top, right, bottom, left] = allSides(padding);
  wrapper.setPositionType(PositionType.Absolute);
  wrapper.setFlexDirection(FlexDirection.Row);
  // Leaves the near edge open for elements pinned to the far one: outside the container, the box would have a negative
  // width.
  wrapper.setPosition(Edge.Left, place.left ?? (x === 'end' ? undefined : left));
  wrapper.setPosition(Edge.Right, place.right ?? right);
  wrapper.setPosition(Edge.Top, place.top ?? (y === 'end' ? undefined : top));
  wrapper.setPosition(Edge.Bottom, place.bottom ?? bottom);
  wrapper.setJustifyContent(mainAligns[x]);
  wrapper.setAlignItems(crossAligns[y]);
  if (x === 'stretch') takeRoom(node, 1);
  wrapper.insertChild(node, 0);
  return wrapper;
}

function eachSide(sides: Sides | undefined, set: (edge: Edge, value: number) => void): void {
  const edges = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left];
  for (const [index, value] of allSides(sides).entries()) set(edges[index], value);
}
