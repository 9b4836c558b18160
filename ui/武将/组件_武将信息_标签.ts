/*
 * Lays out a footer tab. Both backgrounds end at 88, so the selected one grows upwards, from 74 to
 * 96 high, and its title moves from 31 to 20.
 */
import { component, noYes, shape, text } from '#design';

/**
 * Each entry is both a page name and the title shown on that page.
 */
const pages = ['培养', '升星', '兵书', '神兵'];

/** A tab in the footer. */
export default component(
  { width: 138, height: 104, pages: { 标签: pages, button: ['up', 'down'], 红点: noYes, 满级: noYes } },
  [
    shape('tabOff', { left: 0, right: 0, top: 14, height: 74, on: { button: 'up' } }),
    shape('tabOn', { left: -3, right: -3, top: -8, height: 96, on: { button: 'down' } }),
    text.tabOff('title', '培养', {
      left: 8,
      right: 8,
      top: 31,
      height: 40,
      align: 'centre',
      when: {
        标签: Object.fromEntries(pages.map(page => [page, { text: page }])),
        button: { down: { style: 'tabOn', y: 20 } },
      },
    }),
    text.count('满', { right: 8, top: 18, on: { 满级: '是' } }),
    shape('badgeDot', { width: 26, height: 26, right: -7, top: 6, on: { 红点: '是' } }),
  ],
);
