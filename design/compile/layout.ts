import Yoga, {
  Align,
  Direction,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type {
  Arrangement,
  Design,
  Element,
  Direction as FlowDirection,
  Leaf,
  Place,
  Sides,
} from '../element';
import { type Holder, type Standing, type Standings, sizingChild, standingsIn } from './standing';

export interface Size {
  width: number;
  height: number;
}

export interface Box extends Size {
  x: number;
  y: number;
}

/** An element with its place in the component that it belongs to. */
export interface Laid {
  element: Element;
  standings: Standings;
  /** In the component as designed, in one a pixel wider, and in one a pixel higher. */
  boxes: readonly [designed: Box, wider: Box, higher: Box];
  /** The children of a row, column or stack; those of a part belong to the part. */
  children: readonly Laid[];
}

/** Tells how large a leaf is by itself in this width: a text by its words, a component by its design. */
export type MeasureLeaf = (leaf: Leaf) => ((available: number) => Size) | undefined;

const config = Yoga.Config.create();
// Places are rounded once, at the end: what grows by half a pixel must not seem to stand still.
config.setPointScaleFactor(0);

/** Finds the places of everything in a component, without looking into the components inside it. */
export function layOut(design: Design, measure: MeasureLeaf, size?: Size): Pick<Laid, 'boxes' | 'children'> {
  const root = Yoga.Node.create(config);
  setSize(root, size ?? design);
  const branches = fill(root, design, design.children, measure);
  root.calculateLayout(undefined, undefined, Direction.LTR);
  const designed = { width: root.getComputedWidth(), height: root.getComputedHeight() };

  const boxesAt = ({ width, height }: Size): Map<Branch, Box> => {
    setSize(root, { width, height });
    root.calculateLayout(undefined, undefined, Direction.LTR);
    return readBoxes(branches);
  };
  const sizes = [
    designed,
    { ...designed, width: designed.width + 1 },
    { ...designed, height: designed.height + 1 },
  ];
  const boxes = sizes.map(boxesAt);
  const finish = ({ children, ...branch }: Branch, self: Branch): Laid => ({
    element: branch.element,
    standings: branch.standings,
    boxes: boxes.map(map => map.get(self)!) as unknown as Laid['boxes'],
    children: children.map(child => finish(child, child)),
  });
  const children = branches.map(branch => finish(branch, branch));
  root.freeRecursive();
  return { boxes: sizes.map(at => ({ x: 0, y: 0, ...at })) as unknown as Laid['boxes'], children };
}

/** An element while the layout runs. */
interface Branch {
  element: Element;
  standings: Standings;
  node: Node;
  /** Holds the node where it stands apart from its neighbours. */
  holder?: Node;
  children: Branch[];
}

function fill(node: Node, holder: Holder, children: readonly Element[], measure: MeasureLeaf): Branch[] {
  arrange(node, holder);
  const sizing = sizingChild(holder, children);
  return children.map(element => {
    const standings = standingsIn(holder, element, element === sizing);
    const branch = branchFor(element, standings, measure);
    if (standings.free) {
      branch.holder = holderFor(branch.node, element.place, standings, holder.arrangement.padding);
    } else standInFlow(branch.node, holder.direction, element.place, standings);
    node.insertChild(branch.holder ?? branch.node, node.getChildCount());
    return branch;
  });
}

function branchFor(element: Element, standings: Standings, measure: MeasureLeaf): Branch {
  const node = Yoga.Node.create(config);
  const { place } = element;
  node.setFlexShrink(0);
  setSize(node, place);
  const [top, right, bottom, left] = allSides(place.margin);
  if (top) node.setMargin(Edge.Top, top);
  if (right) node.setMargin(Edge.Right, right);
  if (bottom) node.setMargin(Edge.Bottom, bottom);
  if (left) node.setMargin(Edge.Left, left);

  let children: Branch[] = [];
  if (element.kind === 'flow') children = fill(node, element, element.children, measure);
  // A part's children only help to find its size here: it is laid out by itself later.
  else if (element.kind === 'part') fill(node, element.design, element.design.children, measure);
  else {
    const size = measure(element);
    if (size) node.setMeasureFunc(size);
  }
  return { element, standings, node, children };
}

const mainAligns = {
  start: Justify.FlexStart,
  centre: Justify.Center,
  end: Justify.FlexEnd,
  between: Justify.SpaceBetween,
  around: Justify.SpaceAround,
  stretch: Justify.FlexStart,
} satisfies Record<Standing | NonNullable<Arrangement['main']>, Justify>;

const crossAligns = {
  start: Align.FlexStart,
  centre: Align.Center,
  end: Align.FlexEnd,
  stretch: Align.Stretch,
} satisfies Record<Standing, Align>;

function arrange(node: Node, { direction, arrangement }: Holder): void {
  const { gap, padding, main, wrap } = arrangement;
  node.setFlexDirection(direction === 'row' ? FlexDirection.Row : FlexDirection.Column);
  if (gap) node.setGap(Gutter.All, gap);
  const [top, right, bottom, left] = allSides(padding);
  node.setPadding(Edge.Top, top);
  node.setPadding(Edge.Right, right);
  node.setPadding(Edge.Bottom, bottom);
  node.setPadding(Edge.Left, left);
  if (main) node.setJustifyContent(mainAligns[main]);
  if (direction === 'either') node.setJustifyContent(Justify.Center);
  if (wrap) node.setFlexWrap(Wrap.Wrap);
}

function standInFlow(node: Node, direction: FlowDirection, { grow }: Place, { x, y }: Standings): void {
  node.setAlignSelf(crossAligns[direction === 'row' ? y : x]);
  const layered = direction === 'stack' || direction === 'either';
  if (layered && y === 'stretch') node.setFlexGrow(1);
  if (!grow) return;
  node.setFlexGrow(grow);
  node.setFlexShrink(1);
  node.setFlexBasis(0);
}

/** A box between the pinned edges in which the element stands as it should. */
function holderFor(node: Node, place: Place, { x, y }: Standings, padding: Sides | undefined): Node {
  const holder = Yoga.Node.create(config);
  const [top, right, bottom, left] = allSides(padding);
  holder.setPositionType(PositionType.Absolute);
  holder.setFlexDirection(FlexDirection.Row);
  holder.setPosition(Edge.Left, place.left ?? left);
  holder.setPosition(Edge.Right, place.right ?? right);
  holder.setPosition(Edge.Top, place.top ?? top);
  holder.setPosition(Edge.Bottom, place.bottom ?? bottom);
  holder.setJustifyContent(mainAligns[x]);
  holder.setAlignItems(crossAligns[y]);
  if (x === 'stretch') node.setFlexGrow(1);
  holder.insertChild(node, 0);
  return holder;
}

function setSize(node: Node, { width, height }: Partial<Size>): void {
  if (width !== undefined) node.setWidth(width);
  if (height !== undefined) node.setHeight(height);
}

export function allSides(sides: Sides = 0): [top: number, right: number, bottom: number, left: number] {
  const [top, right = top, bottom = top, left = right] = typeof sides === 'number' ? [sides] : sides;
  return [top, right, bottom, left];
}

function readBoxes(branches: readonly Branch[]): Map<Branch, Box> {
  const boxes = new Map<Branch, Box>();
  const read = (branch: Branch, x: number, y: number): void => {
    const { node, holder } = branch;
    const left = x + (holder?.getComputedLeft() ?? 0) + node.getComputedLeft();
    const top = y + (holder?.getComputedTop() ?? 0) + node.getComputedTop();
    boxes.set(branch, { x: left, y: top, width: node.getComputedWidth(), height: node.getComputedHeight() });
    for (const child of branch.children) read(child, left, top);
  };
  for (const branch of branches) read(branch, 0, 0);
  return boxes;
}
