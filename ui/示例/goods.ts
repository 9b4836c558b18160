/*
 * Builds a goods cell with the name below it, and leaves the five name colours to the caller. One
 * controller, 品质, drives both the cell's quality and the colour of the name, so the two change
 * together.
 */
import { component, type Design, part, picture, text } from '#design';

const qualities = ['green', 'blue', 'purple', 'orange', 'red'] as const;
type Quality = (typeof qualities)[number];

/**
 * Calls `change` for each quality and keys the results by page. For the name, the page green gets
 * { color: nameColours.green }.
 */
const perQuality = <Change>(change: (quality: Quality) => Change) => ({
  品质: Object.fromEntries(qualities.map(quality => [quality, change(quality)])),
});

/** Goods with their name in the colour of their quality. */
export function goods(nameColours: Record<Quality, string>): Design {
  return component({ width: 108, height: 148, pages: { 品质: qualities } }, [
    part('com_cell', { width: 108, height: 108, skin: 'cell', when: perQuality(quality => ({ quality })) }, [
      picture('icon', '道具_粮草', { width: 70, height: 70, centre: 'both' }),
      text.count('text_count', '5万', { right: 8, bottom: 4 }),
    ]),
    text.strong('text_name', '粮草', {
      top: 112,
      centre: 'x',
      size: 24,
      when: perQuality(quality => ({ color: nameColours[quality] })),
    }),
  ]);
}
