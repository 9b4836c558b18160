/*
 * Builds the page 升星 in two variants that fill the same area, and the controller 满星 picks one: the
 * upgrade with its stars, level limits, materials and cost, or a note that the maximum is reached.
 * Material slots are numbered 0 to 4 across two kinds: 0 to 2 take heroes and have a button
 * `btn_comAdd…`, while 3 and 4 show goods without one.
 */
import { button, column, type Element, icon, row, shape, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';
import { resourceCost } from './resource-chip';
import { starRow } from './star-row';

/**
 * A function, so that each of its two uses gets an element of its own. The pivot in the centre
 * keeps the icon in place when it is turned.
 */
const arrow = (): Element => icon('金箭头', { size: 28, rotation: -90, pivot: [0.5, 0.5] });

/** Slot for heroes that an upgrade consumes. */
const material = (at: number): Element =>
  stack({ width: 104, height: 126 }, [
    use(`com_item${at}`, 'ui://公用0组件/公用_武将头像框', { left: 0, top: 0 }),
    button.ghost(`btn_comAdd${at}`, { left: 0, top: 0, width: 104, height: 126 }),
  ]);

/** Page for raising a hero's stars. */
export function heroStars(): Element[] {
  // Both variants need 标签 on 升星 and opposite pages of 满星, so they never show together.
  return [
    column({ ...inset(0), gap: 10, on: { 标签: '升星', 满星: '否' } }, [
      row({ height: 40, gap: 10, main: 'between' }, [
        starRow('com_nowStar', 30, { width: 310 }),
        arrow(),
        starRow('com_nextStar', 30, { width: 310 }),
      ]),
      row({ skin: 'well', height: 56, gap: 12, padding: [0, 20] }, [
        text.second('等级上限'),
        text.strong('lb_lv0', '120'),
        arrow(),
        text.strong('lb_lv1', '136'),
        text.power('lb_desc', '等级上限提高至136级', { grow: 1, align: 'right', size: 22 }),
      ]),
      row({ height: 126, gap: 20, main: 'centre', live: true }, [
        ...[0, 1, 2].map(material),
        ...[3, 4].map(at => use(`com_item${at}`, 'ui://公用0组件/公用_道具_all', { self: 'start' })),
      ]),
      row({ grow: 1, gap: 12, main: 'between', cross: 'end' }, [
        column({ gap: 6, on: { 进阶石: '有' } }, [
          text.second('消耗', { size: 22, margin: [0, 0, 0, 10] }),
          resourceCost('img_rupGes1', 'lb_upGneed', '道具_铜钱'),
        ]),
        button.second('btn_select_all', '一键选择', { size: 'middle', width: 196 }),
        button('btn_upStar', '升星', { size: 'middle', width: 276, badge: true }),
      ]),
    ]),
    stack({ ...inset(0), on: { 标签: '升星', 满星: '是' } }, [
      text.h2('已达最高星级', { centre: 'both' }),
      shape('line', { height: 1, left: 200, right: 200, centre: 'y', alpha: 0 }),
    ]),
  ];
}
