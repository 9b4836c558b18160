import { type Container, Sprite, Texture } from 'pixi.js';
import { isDrawing } from '../look/drawings/draw-queue';
import type { UIObject } from './ui-object';

/**
 * Returns the area of the largest picture in an object that is still being drawn, in square UI units, or 0. Hidden
 * parts don't count, but the object itself may be hidden.
 */
export function largestMissingPicture({ view }: UIObject): number {
  return isDrawing() ? largestIn(view.children) : 0;
}

function largestIn(views: readonly Container[]): number {
  let largest = 0;
  for (const view of views) {
    if (!view.visible) continue;
    const own = view instanceof Sprite && isMissing(view.texture) ? view.width * view.height : 0;
    largest = Math.max(largest, own, largestIn(view.children));
  }
  return largest;
}

/** Textures have the empty source until they are drawn. */
const isMissing = (texture: Texture): boolean =>
  texture !== Texture.EMPTY && texture.source === Texture.EMPTY.source;
