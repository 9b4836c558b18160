import { component, type Design, shape, text } from '#design';
import { inset } from '../公用0组件/cell';

/** Tab for a class of heroes. */
export const jobTab = (width: number): Design =>
  component({ width, height: 54, as: 'button', pages: { 选中: ['0', '1'] } }, [
    shape('tabOff', { ...inset(0), on: { 选中: '0' } }),
    shape('tabOn', { ...inset(0), on: { 选中: '1' } }),
    text.tabOff('title', '全系', {
      left: 4,
      right: 4,
      centre: 'y',
      align: 'centre',
      size: 25,
      when: { 选中: { 1: { style: 'tabOn' } } },
    }),
  ]);
