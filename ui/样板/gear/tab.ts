import { component, type Design, noYes, shape, text } from '#design';
import { inset } from '../../公用0组件/cell';

const chosen = { style: 'tabOn' } as const;

/** A tab above a list of gear. It is selected by the controller 选中 or by its button state, depending on the screen. */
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
