/*
 * Builds list entries that open and close, and the usual content of their header. The 展开 page
 * decides three things together: whether the body shows, which way the arrow points and which of
 * the two buttons can be tapped.
 */
import { button, column, component, type Design, type Element, icon, noYes, row, text } from '#design';

interface EntryButtons {
  /** Names of the buttons that expand and collapse the entry. */
  unfold: string;
  /**
   * Shown while the entry is open, whereas the unfold button shows while it is closed.
   */
  fold: string;
}

const width = 688;
const headerHeight = 104;

/** A collapsible list entry: a header, and a body below it. */
export function entry(
  { unfold, fold }: EntryButtons,
  header: readonly Element[],
  body: readonly Element[],
): Design {
  // The buttons cover just the header, so an open body keeps its own taps.
  const whole = { left: 0, right: 0, top: 0, height: headerHeight };
  // The arrow reaches 22 + 34 = 56 units in from the right, within the 70 that the header leaves
  // free. Its top is (104 - 34) / 2 = 35, which centres it on the header.
  const arrow = (rotation: number, page: string): Element =>
    icon('金箭头', {
      size: 34,
      right: 22,
      top: 35,
      rotation,
      pivot: [0.5, 0.5],
      on: { 展开: page },
    });
  return component({ width, pages: { 展开: noYes }, hug: 0 }, [
    column({ left: 0, right: 0, top: 0, live: true }, [
      row({ skin: 'row', height: headerHeight, gap: 16, padding: [0, 70, 0, 20] }, header),
      column(
        { skin: 'well', margin: [6, 8, 10, 8], padding: 16, gap: 12, live: true, on: { 展开: '是' } },
        body,
      ),
    ]),
    arrow(0, '否'),
    arrow(180, '是'),
    button.ghost(unfold, { ...whole, on: { 展开: '否' } }),
    button.ghost(fold, { ...whole, on: { 展开: '是' } }),
  ]);
}

/** Header content: icon, title and description. */
export function heading(picture?: string): Element[] {
  // Without a picture there is no sp_icon, and a caller can put an element of its own first.
  return [
    ...(picture ? [icon('sp_icon', picture, { size: 68 })] : []),
    column({ grow: 1, gap: 4 }, [
      text.strong('lb_title', '武将培养', { self: 'stretch' }),
      text.small('lb_desc', '提升等级与阶级', { self: 'stretch', fit: 'shrink' }),
    ]),
  ];
}
