import type { Container } from 'pixi.js';
import type { Clipped } from './rect-clip';
import type { UIObject } from './ui-object';

/** How far shadows and badges of rows may reach beyond the sides, in UI units. */
const marginAcross = 24;

/** The visible area of a list: its box plus a margin at the sides where it doesn't scroll. */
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
