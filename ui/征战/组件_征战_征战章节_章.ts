/*
 * Draws one chapter as a marker on a horizontal line, with its number, name, selection arrow and
 * badge.
 */
import { component, noneSome, noYes, picture, shape, text } from '#design';

/**
 * Both markers share this box, so switching 亮 moves nothing. The number overrides top and height
 * after the spread: 57 + 34 / 2 = 74, the same centre as 44 + 60 / 2.
 */
const station = { width: 60, height: 60, centre: 'x', top: 44 } as const;

/** A chapter. An arrow marks the selected one. */
export default component({ width: 143, height: 172, pages: { 亮: noYes, 箭头: noYes, 红点: noneSome } }, [
  shape('line', { left: 0, right: 0, top: 73, height: 3 }),
  picture('金箭头', { width: 34, height: 34, centre: 'x', top: 6, on: { 箭头: '是' } }),
  shape('stationAhead', { ...station, on: { 亮: '否' } }),
  shape('stationPassed', { ...station, on: { 亮: '是' } }),
  text.name('text_number', '1', { ...station, align: 'centre', height: 34, top: 57 }),
  text.strong('text_name', '黄巾乱起', { left: 4, right: 4, top: 116, align: 'centre', size: 24 }),
  shape('badgeDot', { width: 26, height: 26, right: 32, top: 36, on: { 红点: '有' } }),
]);
