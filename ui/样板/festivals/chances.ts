/*
 * Builds two windows for a lottery, one with its prizes in a wrapping list and one with the odds
 * below a lit picture. Both vary only in hue.
 */
import { type Design, dialog, list, picture, text } from '#design';
import { litScene } from '../scenes/lit-scene';

/** Window with all prizes of a lottery. */
export const prizeWindow = (hue: number): Design =>
  dialog('奖励一览', { width: 660, hue, padding: [20, 26, 30, 26], gap: 16 }, [
    text.second('点击可看奖励详情', { self: 'centre', size: 25 }),
    list('list', 'ui://公用0组件/公用_道具_all_name', {
      height: 640,
      layout: 'wrap',
      gap: 24,
      crossGap: 14,
      padding: [8, 0, 8, 20],
    }),
  ]);

/**
 * Created once when the module loads and shared by all calls of `chanceWindow`, so it can't depend
 * on the hue.
 */
const lots = picture('festival/lots', { centre: 'x', bottom: 6, width: 292, height: 220 });

/** Window with the odds of each prize. */
export const chanceWindow = (hue: number): Design =>
  dialog('概率公示', { width: 620, hue, padding: [20, 32, 30, 32], gap: 14, live: true }, [
    litScene([lots]),
    list('list', 'ui://节庆/组件_节庆_概率', { height: 630, gap: 8, shrinks: true }),
  ]);
