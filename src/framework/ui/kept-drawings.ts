import { Texture } from 'pixi.js';
import { release } from '#platform/look/drawings/shared-sheets';
import { Task } from '../task';

/** A drawing that fails never gets ready; nobody waits longer for it, in milliseconds. */
const drawTimeout = 5000;

/**
 * Keeps drawings ready, so that pictures have them at once:
 *
 * ```ts
 * const drawings = new KeptDrawings(drawingPieces('march/snow-1'));
 * await drawings.ready;
 * ```
 */
export class KeptDrawings {
  /** Settles when all of them can be shown. */
  readonly ready: Promise<void>;

  /** @param textures - {@link release} takes them back */
  constructor(private readonly textures: readonly Texture[]) {
    this.ready = Task.instance.waitUntil(() => this.areReady, undefined, 0, drawTimeout);
  }

  get areReady(): boolean {
    // A texture has no picture of its own before it is drawn.
    return this.textures.every(({ source }) => source !== Texture.EMPTY.source);
  }

  release(): void {
    for (const texture of this.textures) release(texture);
  }
}
