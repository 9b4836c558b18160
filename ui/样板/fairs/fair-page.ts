import {
  button,
  component,
  type Design,
  type Element,
  icon,
  noneSome,
  part,
  picture,
  row,
  shape,
  text,
} from '#design';
import type { Cut, Fair, FairPage } from './fairs';
import { pageTabs } from './page-tabs';

interface PageOptions {
  /** Height of the scene on the standard display, in pixels. */
  height?: number;
  /** Pins the scene to the lower edge, so that taller displays show more sky above it. */
  low?: boolean;
  pages?: Design['controllers'];
  /** Elements on the scene. */
  over?: readonly Element[];
}

/** A section of the fair's scene, including its moving layer. */
export const scene = (
  fair: Fair,
  { scale, x, y }: Cut,
  height: number,
  place: object = { top: 0 },
): Element => {
  const box = {
    left: Math.round(-x * scale),
    top: Math.round(-y * scale),
    width: Math.round(720 * scale),
    height: Math.round(760 * scale),
  };
  return part('', { left: 0, width: 720, height, ...place, overflow: 'hidden', untouchable: true }, [
    picture(fair.stage, box),
    ...(fair.moving ? [picture(fair.moving, box)] : []),
  ]);
};

/** Time until the fair ends. */
export const countdown = (place: object): Element =>
  row({ height: 42, skin: 'pill', padding: [0, 18], gap: 8, live: true, ...place }, [
    icon('沙漏', { size: 28 }),
    text.onTeal('剩余', { size: 23 }),
    text.value('text_time', '2天03:04:05', { size: 24 }),
  ]);

/** Frame of a fair's pages: scene, title, countdown, and buttons to the other pages. */
export function fairPage(
  fair: Fair,
  page: FairPage,
  { height = 430, low, pages, over = [] }: PageOptions,
  children: readonly Element[],
): Design {
  const { hue } = fair;
  const { name, cut } = fair.pages[page] ?? { name: '', cut: { scale: 1, x: 0, y: 0 } };
  return component(
    {
      width: 720,
      height: 1280,
      skin: 'night',
      hue,
      pages: { 按钮红点: noneSome, ...pages },
      userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
    },
    [
      ...(low ? [shape(fair.sky, { left: 0, right: 0, top: 0, bottom: 1279 })] : []),
      scene(fair, cut, height, low ? { bottom: 1280 - height } : { top: 0 }),
      shape('fadeBottom', {
        left: 0,
        right: 0,
        height: 90,
        hue,
        ...(low ? { bottom: 1280 - height } : { top: height - 90 }),
      }),
      ...over,
      text.event('name', name, { left: 22, top: 12, size: 104 }),
      countdown({ left: 24, top: 130 }),
      ...children,
      shape('tabBar', { left: 0, right: 0, bottom: 0, height: 104, hue }),
      pageTabs(fair, page),
      button.back('btn_back', { left: 20, bottom: 15 }),
    ],
  );
}
