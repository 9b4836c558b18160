import { type Element, picture } from '#design';
import { type HeadArt, sceneHead } from './scene-head';

/** The place that a chronicle tells of, seen over the desk where it is written. */
export const recordHead = (art: HeadArt): Element =>
  sceneHead({
    height: 190,
    art,
    within: [picture('note/desk', { centre: 'x', bottom: -10, width: 720, height: 210 })],
  });
