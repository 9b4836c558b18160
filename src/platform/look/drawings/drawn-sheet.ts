import { type Container, type PointData, Rectangle, Texture } from 'pixi.js';
import { timers } from '../../time/time';
import type { Box } from '../paint/box';
import { type DrawnPicture, drawingHost } from './drawing-host';
import { drawInBackground, nextDrawSlot, whenSeen } from './drawing-turns';
import { DrawnSource } from './drawn-source';

/** In pixels. Old phones' graphics cards take no larger picture. */
export const maxSide = 2048;

/** Milliseconds until what did not load in spite of several tries is asked for anew. */
const retryDelay = 15_000;

/** A texture cut out of a sheet, in UI units. */
export interface Cut {
  frame: Box;
  /** The point that sprites turn about and are placed by, as a share of the size. */
  anchor?: PointData;
  /** The whole size, when the frame holds only a part of it, and where the part lies in it. */
  whole?: { width: number; height: number; top: number };
}

export interface SheetPlan {
  /** Pixels for a UI unit. */
  resolution: number;
  cuts: readonly Cut[];
  /** Loads what it needs and answers what makes the pixels. */
  prepare(): Promise<() => Promise<DrawnPicture>>;
}

/**
 * One picture and the textures cut out of it. The textures are there at once and know their size; they are
 * transparent until the picture is drawn.
 */
export class DrawnSheet {
  readonly textures: readonly Texture[];
  private source: DrawnSource | undefined;
  private released = false;

  constructor(private readonly plan: SheetPlan) {
    this.textures = plan.cuts.map(emptyTexture);
    whenSeen(() => this.begin());
  }

  /** How many it has; none before it is drawn. */
  get pixels(): number {
    return this.source ? this.source.pixelWidth * this.source.pixelHeight : 0;
  }

  /** Frees the graphics memory. A sprite that still shows a texture of it has it uploaded again, for as long as it does. */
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
        // All who show it share it: it would stay away for as long as one of them does, such as the city.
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
    // The renderer would forget it after a minute unseen and hold up the frame that shows it again.
    this.source.autoGarbageCollect = false;
    drawingHost().upload?.(this.source);
    for (const [index, texture] of this.textures.entries()) this.fill(texture, this.plan.cuts[index]);
  }

  private fill(texture: Texture, { frame }: Cut): void {
    texture.frame.copyFrom(frame as Rectangle);
    texture.source = this.source!;
    texture.update();
    // From now on it never changes, so no sprite has to listen to it, nor be held by it after its end.
    texture.dynamic = false;
    texture.removeAllListeners('update');
  }
}

/** Whether a sprite on the display waits for it. Sprites listen to a texture until it is drawn. */
function isAwaited(texture: Texture): boolean {
  type Listener = { context: Partial<Container> };
  // PixiJS doesn't tell who listens.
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
  // Shared by all, the empty source would hold every texture that is never drawn.
  source.off('resize', texture.update, texture);
  return texture;
}
