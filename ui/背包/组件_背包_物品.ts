/*
 * Draws one slot of the bag, with two pages that switch the mark for new goods and the progress
 * bar independently.
 */
import { bar, component, noYes, shape, text, use } from '#design';
import { hue } from './goods';
import { newMark } from './new-mark';

/**
 * The cell is square, and the bar fills 124 to 144 below it, leaving a gap of 4.
 */
const side = 120;

/** A slot of the bag. Fragments show the owned and required amount below. */
export default component({ width: side, height: 144, pages: { 新的: noYes, 进度条: noYes } }, [
  shape('glass', { width: side, height: side, hue, alpha: 0.45 }),
  use('com_item1', 'ui://公用0组件/公用_道具_all', { width: side, height: side, centre: 'x', top: 0 }),
  bar('pro', '', { left: 2, right: 2, top: 124, height: 20, on: { 进度条: '是' } }),
  text.outlined('text', '12/50', {
    left: 2,
    right: 2,
    top: 118,
    height: 32,
    align: 'centre',
    size: 20,
    on: { 进度条: '是' },
  }),
  newMark({ left: -4, top: -6, on: { 新的: '是' } }),
]);
