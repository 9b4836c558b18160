import {
  column,
  component,
  type Design,
  type Element,
  icon,
  noneSome,
  noYes,
  part,
  picture,
  shape,
  text,
} from '#design';
import type { Quality } from '#platform/look/colours';
import type { SkinName } from '#platform/look/skin';

/** Size of a cell. Other sizes scale its children. */
export const side = 104;

/** Pages of the controller 品质 with their colours. */
const qualities = {
  白: 'white',
  绿: 'green',
  蓝: 'blue',
  紫: 'purple',
  橙: 'orange',
  红: 'red',
} as const satisfies Record<string, Quality>;

export const qualityPages = Object.keys(qualities);

/** Changes an element on each page of 品质. */
export const perQuality = <Change>(
  change: (quality: Quality) => Change,
): { 品质: Record<string, Change> } => ({
  品质: Object.fromEntries(Object.entries(qualities).map(([page, quality]) => [page, change(quality)])),
});

export const inQuality = perQuality(quality => ({ quality }));

/** Equal distance from all edges, in pixels. */
export const inset = (distance: number) => ({
  left: distance,
  right: distance,
  top: distance,
  bottom: distance,
});

export const cellPages = {
  品质: qualityPages,
  碎片: noYes,
  徽章: noYes,
  level: ['no', 'yes'],
  数量显示: noYes,
  红点: noneSome,
};

export const count = (place: object = { left: 4, right: 8, bottom: 4 }): Element =>
  text.count('lb_num', '', { size: 22, align: 'right', ...place, on: { 数量显示: '是' } });

export const level = (place: object = { left: 9, top: 4 }): Element =>
  text.count('text_level', '', { ...place, on: { level: 'yes' } });

/** Up to five stars. Code shows the shape for the right number. */
export const stars = (size: number, place: object): Element =>
  shape('stars5', { name: 'stars', width: 5 * size, height: size, hidden: true, ...place });

/** Marks on top of a cell: fragment, effect and red dot. */
export const marks = (): Element[] => [
  icon('碎片', { size: 32, left: 4, top: 4, on: { 碎片: '是' } }),
  part('eff', { ...inset(0), hidden: true, untouchable: true }, []),
  shape('badgeDot', { width: 26, height: 26, top: -7, right: -7, on: { 红点: '有' } }),
];

/** A picture with a frame in the colour of its quality. */
const framed = (frame: SkinName, margin: number): Element[] => [
  shape(frame, { ...inset(0), when: inQuality }),
  picture('icon_quality', '', { ...inset(6), when: inQuality }),
  picture('icon', '', { ...inset(margin), fit: 'contain' }),
];

/** Number above stars, at the lower edge. */
export const countAndStars = (): Element[] => [
  column({ left: 8, right: 8, bottom: 4, cross: 'centre', main: 'end', live: true }, [
    count({ self: 'end' }),
    stars(17, { margin: [0, 0, 2, 0] }),
  ]),
];

interface CellForm {
  hasStars?: boolean;
  hasLevel?: boolean;
  pages?: Design['controllers'];
  /** Elements between the picture and the marks. */
  more?: readonly Element[];
}

export function cell({ hasStars, hasLevel, pages, more = [] }: CellForm = {}): Design {
  return component({ width: side, height: side, pages: { ...cellPages, ...pages } }, [
    ...framed('cell', 8),
    ...more,
    ...(hasLevel ? [level()] : []),
    ...(hasStars ? countAndStars() : [count()]),
    ...marks(),
  ]);
}
