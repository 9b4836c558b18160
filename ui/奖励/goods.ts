import { component, type Design, part, picture, shape, text } from '#design';
import type { TransitionData } from '../../src/platform/ui/design-data';

/** Names as they are written on silk. */
export const namesOnSilk = {
  white: '#58625F',
  green: '#2A6A4C',
  blue: '#1F5C90',
  purple: '#6E3C98',
  orange: '#A8540F',
  red: '#B02A20',
};

/** Names as they are written on teal or over a dimmed screen. */
export const namesOnTeal = {
  white: '#F8EDD3',
  green: '#6FD08F',
  blue: '#5FB8F0',
  purple: '#C47CFF',
  orange: '#FF9A3C',
  red: '#FF5F4A',
};

type Quality = keyof typeof namesOnSilk;
const noYes = ['否', '是'];
const qualities = Object.keys(namesOnSilk) as Quality[];

const perQuality = <Change>(change: (quality: Quality) => Change) => ({
  品质: Object.fromEntries(qualities.map(quality => [quality, change(quality)])),
});

/** Flies in from below on a gold trail. */
const arrive: TransitionData = {
  steps: [
    {
      child: 'com_cell',
      at: 0,
      duration: 0.25,
      ease: 'cubicOut',
      from: { y: 110, scale: 1.25, rotation: 12, alpha: 0.4 },
      to: { y: 0, scale: 1, rotation: 0, alpha: 1 },
    },
    { child: 'trail', at: 0, duration: 0.4, from: { y: 150, alpha: 1 }, to: { y: 60, alpha: 0 } },
    { child: 'text_name', at: 0, to: { alpha: 0 } },
    { child: 'text_name', at: 0.2, duration: 0.15, to: { alpha: 1 } },
  ],
};

/**
 * Goods with their name below, in the colour of their quality. Those that were won fly in when code plays `t0`, and can
 * be marked as a stroke of luck.
 */
export function goods(nameColours: Record<Quality, string>, { won = false } = {}): Design {
  const pages = { 品质: qualities, ...(won && { 暴击: noYes }) };
  const transitions = won ? { t0: arrive } : undefined;
  return component({ width: 122, height: 148, pages, transitions }, [
    won && shape('streak', { name: 'trail', width: 90, height: 120, centre: 'x', top: 60, alpha: 0 }),
    part(
      'com_cell',
      {
        width: 104,
        height: 104,
        centre: 'x',
        top: 0,
        pivot: [0.5, 0.5],
        skin: 'cell',
        when: perQuality(quality => ({ quality })),
      },
      [
        picture('icon', '道具_粮草', { width: 66, height: 66, centre: 'both' }),
        text.count('text_count', '5万', { right: 8, bottom: 4 }),
      ],
    ),
    text.strong('text_name', '粮草', {
      left: 0,
      right: 0,
      top: 108,
      align: 'centre',
      size: 24,
      when: perQuality(quality => ({ color: nameColours[quality] })),
    }),
    won &&
      part(
        'com_crit',
        { left: 0, top: -8, width: 56, height: 30, skin: 'tag', quality: 'red', on: { 暴击: '是' } },
        [text.badge('暴击', { centre: 'both', size: 20 })],
      ),
  ]);
}
