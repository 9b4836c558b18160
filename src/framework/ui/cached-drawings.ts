import { Texture } from 'pixi.js';
import { release } from '#platform/look/drawings/shared-sheets';
import { Task } from '../task';

/** Timeout in milliseconds, for drawings that fail. */
const drawTimeout = 5000;

/**
 * Keeps drawings in the cache, so that pictures show them immediately:
 *
 * ```ts
 * const drawings = new KeptDrawings(drawingPieces('march/snow-1'));
 * await drawings.ready;
 * ```
 */
export class CachedDrawings {
  /** Resolves when all drawings are drawn, or after a timeout. */
  readonly ready: Promise<void>;

  /** @param textures - {@link release} returns them */
  constructor(private readonly textures: readonly Texture[]) {
    this.ready = Task.instance.waitUntil(() => this.areReady, undefined, 0, drawTimeout);
  }

  get areReady(): boolean {
    // A texture has the empty source until it is drawn.
    return this.textures.every(({ source }) => source !== Texture.EMPTY.source);
  }

  release(): void {
    for (const texture of this.textures) release(texture);
  }
}
