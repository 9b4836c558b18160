import { Texture } from 'pixi.js';
import { drawingPieces, hasDrawing } from '#platform/look/drawings/drawing';
import { release } from '#platform/look/drawings/shared-sheets';
import { Task } from '../task';

/** A drawing that fails never gets ready; nobody waits longer for it, in milliseconds. */
const longestWait = 5000;

/**
 * Keeps drawings ready, so that pictures have them at once:
 *
 * ```ts
 * const drawings = new KeptDrawings(['march/snow-1', 'march/snow-2']);
 * await drawings.ready;
 * ```
 */
export class KeptDrawings {
  /** Settles when all of them can be shown. */
  readonly ready: Promise<void>;

  private readonly textures: readonly Texture[];

  /** @param names - names that no drawing has are left out */
  constructor(names: readonly string[]) {
    this.textures = [...new Set(names)].filter(hasDrawing).flatMap(name => drawingPieces(name));
    this.ready = Task.instance.waitUntil(() => this.areReady, undefined, 0, longestWait);
  }

  get areReady(): boolean {
    // A texture has no picture of its own before it is drawn.
    return this.textures.every(({ source }) => source !== Texture.EMPTY.source);
  }

  release(): void {
    for (const texture of this.textures) release(texture);
  }
}
