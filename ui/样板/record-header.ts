import { type Element, picture } from '#design';
import { type HeaderArt, sceneHeader } from './scene-header';

/** The place that a chronicle tells of, seen over the desk where it is written. */
export const recordHeader = (art: HeaderArt): Element =>
  sceneHeader({
    height: 190,
    art,
    within: [picture('note/desk', { centre: 'x', bottom: -10, width: 720, height: 210 })],
  });
