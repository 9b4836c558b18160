import type { Container } from 'pixi.js';
import type { Clipped } from './rect-clip';
import type { UIObject } from './ui-object';

/** How far the shadows and badges of rows may stand out at the sides. */
const marginAcross = 24;

/** What is seen of a list: its box, with some more room at the sides where nothing scrolls out. */
export class ListClip implements Clipped {
  readonly view: Container;
  readonly left: number;
  readonly top: number;

  constructor(
    private readonly list: UIObject,
    direction: 'x' | 'y',
  ) {
    this.view = list.view;
    this.left = direction === 'y' ? -marginAcross : 0;
    this.top = direction === 'x' ? -marginAcross : 0;
  }

  get width(): number {
    return this.list.width - 2 * this.left;
  }

  get height(): number {
    return this.list.height - 2 * this.top;
  }
}
