import { type Container, type PointData, Rectangle, Texture } from 'pixi.js';
import { timers } from '../../time/time';
import type { Box } from '../paint/box';
import { drawInBackground, nextDrawSlot, startWhenVisible } from './draw-queue';
import { type DrawnPicture, drawingHost } from './drawing-host';
import { DrawnSource } from './drawn-source';

/** Maximum side of a texture in pixels. Graphics cards of old phones don't support larger ones. */
export const maxSide = 2048;

/** Milliseconds before a drawing is requested again after all retries have failed. */
const retryDelay = 15_000;

/** A texture cut out of a sheet, in UI units. */
export interface Cut {
  frame: Box;
  /** Default anchor of sprites, as a share of the size. */
  anchor?: PointData;
  /** Set if the frame holds only some rows of the texture: the whole size, and the position of these rows. */
  whole?: { width: number; height: number; top: number };
}

export interface SheetPlan {
  /** Pixels per UI unit. */
  resolution: number;
  cuts: readonly Cut[];
  /** Loads everything needed. Returns a function that draws the pixels. */
  prepare(): Promise<() => Promise<DrawnPicture>>;
}

/**
 * One picture and the textures cut out of it. The textures have their size immediately, but are transparent until the
 * picture is drawn.
 */
export class DrawnSheet {
  readonly textures: readonly Texture[];
  private source: DrawnSource | undefined;
  private released = false;

  constructor(private readonly plan: SheetPlan) {
    this.textures = plan.cuts.map(emptyTexture);
    startWhenVisible(() => this.begin());
  }

  /** Number of pixels; 0 before the sheet is drawn. */
  get pixels(): number {
    return this.source ? this.source.pixelWidth * this.source.pixelHeight : 0;
  }

  /** Frees the graphics memory. If a sprite still shows one of the textures, the renderer uploads it again. */
  release(): void {
    this.released = true;
    if (!this.source) return;
    this.source.autoGarbageCollect = true;
    this.source.unload();
  }

  private begin(): void {
    if (this.released) return;
    drawInBackground(() =>
      this.draw().catch(error => {
        // Retries by itself, because its users share the sheet: while one of them exists, such as the city, no new one
        // is created.
        timers.after(retryDelay, () => this.begin());
        throw error;
      }),
    );
  }

  private async draw(): Promise<void> {
    const makePixels = await this.plan.prepare();
    const isWanted = (): boolean => !this.released;
    const isShown = (): boolean => this.textures.some(isAwaited);
    if (!(await nextDrawSlot(pixelsOf(this.plan), isWanted, isShown))) return;
    const resource = await makePixels();
    if (this.released) return;
    const { resolution, prepare } = this.plan;
    this.source = new DrawnSource(resource, resolution, async () => (await prepare())());
    // Otherwise the renderer would unload it after a minute unseen, and block the frame that shows it again.
    this.source.autoGarbageCollect = false;
    drawingHost().upload?.(this.source);
    for (const [index, texture] of this.textures.entries()) this.fill(texture, this.plan.cuts[index]);
  }

  private fill(texture: Texture, { frame }: Cut): void {
    texture.frame.copyFrom(frame as Rectangle);
    texture.source = this.source!;
    texture.update();
    // The texture won't change any more. Without listeners it doesn't keep destroyed sprites in memory.
    texture.dynamic = false;
    texture.removeAllListeners('update');
  }
}

/** Whether a visible sprite waits for the texture. Sprites listen to a texture until it is drawn. */
function isAwaited(texture: Texture): boolean {
  type Listener = { context: Partial<Container> };
  // PixiJS has no public API for its listeners.
  const { update = [] } = (texture as unknown as { _events: { update?: Listener | Listener[] } })._events;
  return [update].flat().some(({ context }) => context.parentRenderGroup);
}

function pixelsOf({ cuts, resolution }: SheetPlan): number {
  return cuts.reduce((sum, { frame }) => sum + frame.width * frame.height, 0) * resolution ** 2;
}

function emptyTexture({ frame, anchor, whole }: Cut): Texture {
  const { width, height } = whole ?? frame;
  const { source } = Texture.EMPTY;
  const texture = new Texture({
    source,
    frame: new Rectangle(0, 0, 1, 1),
    orig: new Rectangle(0, 0, width, height),
    trim: whole && new Rectangle(0, whole.top, frame.width, frame.height),
    defaultAnchor: anchor,
    dynamic: true,
  });
  // The empty source is shared by all and never freed. Its listener would keep every undrawn texture in memory.
  source.off('resize', texture.update, texture);
  return texture;
}
