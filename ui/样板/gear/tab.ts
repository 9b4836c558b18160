import { component, type Design, noYes, shape, text } from '#design';
import { inset } from '../../公用0组件/cell';

const chosen = { style: 'tabOn' } as const;

/** A small tab above a list about gear. Some screens mark the chosen one by 选中, others by its state as a button. */
export const tab = (width: number): Design =>
  component({ width, height: 54, as: 'button', pages: { 选中: noYes, button: ['up', 'down'] } }, [
    shape('glass', inset(0)),
    shape('tabOn', { ...inset(0), on: { 选中: '是' } }),
    shape('tabOn', { ...inset(0), on: { button: 'down' } }),
    text.tabOff('title', '玉佩', {
      left: 8,
      right: 8,
      centre: 'y',
      height: 38,
      align: 'centre',
      valign: 'middle',
      fit: 'shrink',
      size: 26,
      when: { 选中: { 是: chosen }, button: { down: chosen } },
    }),
  ]);
