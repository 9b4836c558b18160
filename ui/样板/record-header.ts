import { type Element, picture } from '#design';
import { type HeaderArt, sceneHeader } from './scene-header';

/** Header of a window with records: a picture of the place, behind a writing desk. */
export const recordHeader = (art: HeaderArt): Element =>
  sceneHeader({
    height: 190,
    art,
    within: [picture('note/desk', { centre: 'x', bottom: -10, width: 720, height: 210 })],
  });
