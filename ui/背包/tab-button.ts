import { type Element, noneSome, noYes, part, shape } from '#design';
import { inset } from '../公用0组件/cell';
import { hue } from './goods';
import { newMark } from './new-mark';

/** A tab's label has this controller of its own, because it lies outside the button. */
export const tabPages = { 选中: noYes };

/**
 * Background and marks of a tab.
 *
 * @param marksTop - distance of the marks from the tab's top edge
 */
export function tabButton(places: { off: object; on: object }, marksTop: number): Element {
  return part('btn', { ...inset(0), as: 'button', pages: { ...tabPages, 红点: noneSome, 新的: noYes } }, [
    shape('tabOff', { left: 0, right: 0, ...places.off, hue, on: { 选中: '否' } }),
    shape('tabOn', { ...places.on, on: { 选中: '是' } }),
    newMark({ left: -4, top: marksTop, on: { 新的: '是' } }),
    shape('badgeDot', { width: 26, height: 26, right: -7, top: marksTop, on: { 红点: '有' } }),
  ]);
}
