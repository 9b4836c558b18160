import {
  button,
  component,
  customButton,
  type Design,
  type Element,
  part,
  picture,
  row,
  shape,
  text,
} from '#design';
import { inset } from '../../公用0组件/cell';
import type { Festival } from './festivals';

/** Height of the buttons at the lower edge that change the page. */
export const hubFooterHeight = 132;

/** Pixels that the title moves down, for pictures whose free area isn't in the middle. */
const labelOffsets: Record<string, number> = { 'feast/tab-paw': 34 };

const pageTab = (name: string, drawing: string, size: number): Element => {
  const whole = { centre: 'both', width: size, height: Math.round((size * 124) / 128) } as const;
  return customButton(
    name,
    {
      width: size,
      height: 124,
      pages: { button: ['up', 'down'] },
      picks: ['分页', name],
      badge: true,
    },
    [
      picture(drawing, { ...whole, on: { button: 'up' } }),
      picture(`${drawing}-on`, { ...whole, on: { button: 'down' } }),
      text.name('title', name, {
        width: 64,
        centre: 'both',
        margin: [labelOffsets[drawing] ?? 0, 0, 0, 0],
        align: 'centre',
        fit: 'wrap',
        size: size < 110 ? 24 : 27,
        when: { button: { down: { style: 'primary', color: '#5A2A08' } } },
      }),
    ],
  );
};

/** Main screen of a festival. The selected page fills `tabPage`, and buttons along the lower edge change it. */
export function festivalHub({ hue, tabPicture: drawing }: Festival, pages: readonly string[]): Design {
  const room = 612 / pages.length;
  return component(
    {
      width: 720,
      height: 1280,
      skin: 'night',
      hue,
      pages: { 分页: pages },
      userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
    },
    [
      part('tabPage', inset(0), []),
      shape('tabBar', { left: 0, right: 0, bottom: 0, height: 96, hue }),
      row(
        { left: 104, right: 4, bottom: 4, height: 124, main: 'around' },
        pages.map(page => pageTab(page, drawing, Math.min(128, Math.floor(room)))),
      ),
      button.back('btn_back', { left: 18, bottom: 12 }),
    ],
  );
}
