import { Direction, type Node } from 'yoga-layout';
import type { Design, Element } from '../element';
import type { Alignments } from './alignment';
import { addElements, type Branch, createNode, type MeasureLeaf, type Size, setSize } from './flex-tree';

export interface Box extends Size {
  x: number;
  y: number;
}

/** An element's box at the designed size, in a component one pixel wider, and in one a pixel higher. */
type Boxes = readonly [designed: Box, wider: Box, higher: Box];

/** An element with its position in the component. */
export interface LaidOut {
  element: Element;
  alignments: Alignments;
  boxes: Boxes;
  /** Children of a row, column or stack. Empty for a part, which is laid out by itself. */
  children: readonly LaidOut[];
}

/** Lays out a component's elements, but not the children of the components in it. */
export function layOut(
  design: Design,
  measure: MeasureLeaf,
  size: Partial<Size> = design,
): Pick<LaidOut, 'boxes' | 'children'> {
  const root = createNode(size);
  const branches = addElements(root, design, design.children, measure);
  calculate(root);
  const [width, height] = [root.getComputedWidth(), root.getComputedHeight()];
  const sizes = [
    { width, height },
    { width: width + 1, height },
    { width, height: height + 1 },
  ];
  const layouts = sizes.map(at => {
    setSize(root, at);
    calculate(root);
    return branches.map(branch => placed(branch, 0, 0));
  });
  root.freeRecursive();
  return {
    boxes: sizes.map(at => ({ x: 0, y: 0, ...at })) as unknown as Boxes,
    children: branches.map((branch, index) =>
      combine(
        branch,
        layouts.map(layout => layout[index]),
      ),
    ),
  };
}

function calculate(root: Node): void {
  root.calculateLayout(undefined, undefined, Direction.LTR);
}

/** An element's box at one size of the component. */
interface Placed extends Box {
  children: readonly Placed[];
}

function placed({ node, wrapper, children }: Branch, left: number, top: number): Placed {
  const x = left + (wrapper?.getComputedLeft() ?? 0) + node.getComputedLeft();
  const y = top + (wrapper?.getComputedTop() ?? 0) + node.getComputedTop();
  const size = { width: node.getComputedWidth(), height: node.getComputedHeight() };
  return { x, y, ...size, children: children.map(child => placed(child, x, y)) };
}

function combine({ element, alignments, children }: Branch, places: readonly Placed[]): LaidOut {
  return {
    element,
    alignments,
    boxes: places as unknown as Boxes,
    children: children.map((child, index) =>
      combine(
        child,
        places.map(place => place.children[index]),
      ),
    ),
  };
}
