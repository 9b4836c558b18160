import { ColorMatrixFilter } from 'pixi.js';

let filter: ColorMatrixFilter | undefined;

/** The one filter that takes the colour out of whatever is greyed. */
export function greyFilter(): ColorMatrixFilter {
  if (!filter) {
    filter = new ColorMatrixFilter();
    filter.desaturate();
  }
  return filter;
}
