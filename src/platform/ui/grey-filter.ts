import { ColorMatrixFilter } from 'pixi.js';

/** Takes the colour out, on plain canvases as well. */
class GreyFilter extends ColorMatrixFilter {
  constructor() {
    super();
    this.desaturate();
  }

  getCanvasFilterString(): string {
    return 'grayscale(1)';
  }
}

let filter: GreyFilter | undefined;

/** The one filter of whatever is greyed. */
export function greyFilter(): GreyFilter {
  filter ??= new GreyFilter();
  return filter;
}
