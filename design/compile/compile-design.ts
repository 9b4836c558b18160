/*
 * Turns a tree of elements into the flat child list that the run time reads. `layOut` supplies
 * three boxes per element, `ChildWriter` walks the tree depth first and appends to its lists, and
 * the indexes it returns tell `lineData` which children belong to a row or column. Parts come back
 * into `compileDesign` with the size that the layout around them gave, so nested components
 * compile recursively.
 */
import type {
  ChildData,
  CommonChild,
  ComponentData,
  FlowData,
  Growth,
  PlacedBox,
  TextChild,
} from '#platform/ui/design-data';
import type { Background, Design, Element, Flow, Leaf, Part } from '../element';
import type { Alignments } from './alignment';
import { checkNames, checkPages } from './checks';
import type { MeasureLeaf, Size } from './flex-tree';
import { type Box, type LaidOut, layOut } from './layout';
import { lineData } from './lines';

/**
 * Compiles a design for the run time: each child gets its position, and how that changes with the size of the
 * component.
 *
 * @param path - the component's address, for error messages
 */
export function compileDesign(
  design: Design,
  path: string,
  measure: MeasureLeaf,
  size?: Size,
): ComponentData {
  const { direction, arrangement, children: _elements, ...data } = design;
  const { boxes, children } = layOut(design, measure, size);
  const { width, height } = roundSize(boxes[0]);
  const writer = new ChildWriter(design, path, measure);
  // Fills `writer.children` and `writer.flows`, so it has to run before anything below reads them.
  const items = children.map(child => writer.write(child));
  const line = lineData({ container: { direction, arrangement }, children, items, boxes });
  const flows = line ? [...writer.flows, line] : writer.flows;
  checkNames(writer.children, design, path);
  return { ...data, width, height, children: writer.children, ...(flows.length && { flows }) };
}

/** Flattens a component's rows, columns and stacks into one list of children. */
class ChildWriter {
  readonly children: ChildData[] = [];
  readonly flows: FlowData[] = [];

  constructor(
    private readonly design: Design,
    private readonly path: string,
    private readonly measure: MeasureLeaf,
  ) {}

  /** Returns the indexes of the element's children in the list. */
  write(laid: LaidOut, shownOn?: CommonChild['shownOn']): number[] {
    const { element } = laid;
    if (element.kind === 'flow') return this.writeFlow(laid, element, shownOn);
    const child = element.kind === 'part' ? this.part(laid, element) : this.leaf(laid, element);
    // A flow gets no entry of its own for its pages, so they are merged into each child under it.
    // `part` and `leaf` return new objects, so the assignment leaves the design unchanged.
    const pages = bothPages(shownOn, child.shownOn);
    if (pages) child.shownOn = pages;
    checkPages(child, this.design, this.path);
    return [this.children.push(child) - 1];
  }

  private writeFlow(laid: LaidOut, flow: Flow, outer: CommonChild['shownOn']): number[] {
    const shownOn = bothPages(outer, flow.shownOn);
    // Written before the children, so it takes a lower index than theirs. That index can be 0,
    // hence the comparison with `undefined` below.
    const background = flow.background && this.writeBackground(laid, flow.background, shownOn);
    const { boxes, children } = laid;
    const items = children.map(child => this.write(child, shownOn));
    const line = lineData({ container: flow, children, items, boxes, background, flow: laid });
    if (line) this.flows.push(line);
    return background === undefined ? items.flat() : [background, ...items.flat()];
  }

  private writeBackground(laid: LaidOut, background: Background, shownOn: CommonChild['shownOn']): number {
    const shape = {
      kind: 'shape',
      ...background,
      ...this.hue(),
      ...place(laid),
      ...(shownOn && { shownOn }),
    } as const;
    return this.children.push(shape) - 1;
  }

  private leaf(laid: LaidOut, { child }: Leaf): ChildData {
    const placed = { ...child, ...place(laid) } as ChildData;
    // Texts skip the size check, so an empty one may have no width.
    if (placed.kind === 'text') return { ...placed, ...textBox(placed, laid) };
    this.checkSize(laid);
    return placed.kind === 'shape' ? { ...this.hue(), ...placed } : placed;
  }

  /** A component's `hue` also applies to the shapes and parts in it. */
  private hue(): Pick<ComponentData, 'hue'> {
    const { hue } = this.design;
    return hue === undefined ? {} : { hue };
  }

  private part(laid: LaidOut, { child, design }: Part): ChildData {
    this.checkSize(laid);
    const placed = place(laid);
    const [, , width, height] = placed.box;
    const path = `${this.path}.${child.name ?? ''}`;
    // A hue of the part's own design wins over the inherited one. The rounded size replaces the
    // design's, so the children are laid out in the box that the part gets here.
    const component = compileDesign({ ...this.hue(), ...design }, path, this.measure, { width, height });
    return { ...child, ...placed, component };
  }

  private checkSize({ element, boxes: [{ width, height }] }: LaidOut): void {
    if (width > 0 && height > 0) return;
    throw new Error(`${this.path}: ${nameOf(element)} has no ${width > 0 ? 'height' : 'width'}`);
  }
}

function nameOf(element: Element): string {
  if (element.kind === 'flow') return `a ${element.direction}`;
  const { name, kind } = element.child;
  return name ?? `a ${kind}`;
}

/**
 * Growth is the change per extra pixel of the component: x and width from the wider layout, y and
 * height from the higher one. A centred element of fixed width gives [0.5, 0, 0, 0]. Rounding to
 * thousandths drops floating-point noise, and `|| 0` turns -0 into 0.
 */
function place({ boxes: [designed, wider, higher] }: LaidOut): { box: PlacedBox; growth?: Growth } {
  const box = roundBox(designed);
  const growth = [
    wider.x - designed.x,
    wider.width - designed.width,
    higher.y - designed.y,
    higher.height - designed.height,
  ].map(value => Math.round(value * 1000) / 1000 || 0) as unknown as Growth;
  return growth.some(value => value) ? { box, growth } : { box };
}

function roundSize({ width, height }: Size): Size {
  return { width: Math.round(width), height: Math.round(height) };
}

/** Rounds the edges, not the size, so that neighbours still touch. */
function roundBox({ x, y, width, height }: Box): PlacedBox {
  // With x 10.4 and width 20.3 the right edge is 30.7, so the box is 10 to 31, 21 wide, and a
  // neighbour starting at 30.7 also begins at 31.
  const [left, top] = [Math.round(x), Math.round(y)];
  return [left, top, Math.round(x + width) - left, Math.round(y + height) - top];
}

const aligned = { centre: 'centre', end: 'right' } as const;

/** A text as wide as its content is aligned like its element. A text with a fixed width shrinks to fit. */
function textBox(text: TextChild, { element, alignments }: LaidOut): Partial<TextChild> {
  const { fit = hasOwnWidth(element, alignments) ? undefined : 'shrink' } = text;
  // `start` and `stretch` have no entry in `aligned`, so `align` is then left out. An explicit
  // `align` always wins.
  const align = text.align ?? (fit ? undefined : aligned[alignments.x as keyof typeof aligned]);
  const isHigher = element.place.height !== undefined || alignments.y === 'stretch';
  const valign = text.valign ?? (isHigher ? 'middle' : undefined);
  return { ...(align && { align }), ...(fit && { fit }), ...(valign && { valign }) };
}

function hasOwnWidth({ place }: Element, { x }: Alignments): boolean {
  return place.width === undefined && x !== 'stretch';
}

/**
 * Both conditions must hold: controllers named by one side are kept, shared ones keep only common
 * pages. `{ a: ['1', '2'] }` with `{ a: ['2'], b: ['3'] }` gives `{ a: ['2'], b: ['3'] }`; without
 * a common page the list is empty.
 */
function bothPages(a: CommonChild['shownOn'], b: CommonChild['shownOn']): CommonChild['shownOn'] {
  if (!a || !b) return a ?? b;
  const both = Object.entries(a).map(([name, pages]) => [
    name,
    b[name] ? pages.filter(page => b[name].includes(page)) : pages,
  ]);
  return { ...b, ...Object.fromEntries(both) };
}
