/*
 * Follows drawings from request to release: a texture has its size at once, gets its pixels when a
 * frame or `finishDrawings` lets it draw, and is given up after its last user releases it. The
 * tests move time by hand with `frames.turn` and `timers.turn`, and replace parts of the drawing
 * host to force densities and failures. Sheets and the queue are shared module state, so textures
 * are released at the end of a test.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { frames, timers } from '../../time/time';
import { portraitTexture } from '../figure/portrait';
import { finishDrawings, setWatched } from './draw-queue';
import { drawing, drawingPieces, hasDrawing } from './drawing';
import { type DrawingHost, drawingHost, setDrawingHost } from './drawing-host';
import { release, sheetsInUse } from './shared-sheets';

// When set to false, drawings are postponed until `finishDrawings`, and turning frames by hand
// would draw nothing.
setWatched(true);

const host = drawingHost();
/**
 * Until it is drawn, a texture points to the source of `Texture.EMPTY`, which has no resource.
 */
const isDrawn = (texture: Texture): boolean => texture.source.resource !== undefined;
/**
 * `setImmediate` runs after the pending promise callbacks, so a drawing can advance to its next
 * wait.
 */
const settled = (): Promise<void> => new Promise(resolve => setImmediate(resolve));

function changeHost(changes: Partial<DrawingHost>): void {
  setDrawingHost({ ...host, packs: host.packs, ...changes });
}

afterEach(() => setDrawingHost(host));

describe('drawing', () => {
  it('has its size and anchor immediately, and appears in existing sprites once it is drawn', async () => {
    const texture = drawing('city/shop');
    const shop = new Sprite(texture);
    // The anchor is a share of the size. Multiplied by the size, it gives the origin's distance
    // from the top left corner: 139 and 225 units.
    const before = [shop.width, shop.height, shop.anchor.x * shop.width, shop.anchor.y * shop.height];
    expect(before).toEqual([276, 252, 139, 225]);
    expect(isDrawn(texture)).toBe(false);
    // Cleared so that the flag can only be set again by the texture's update reaching the sprite.
    shop.didViewUpdate = false;
    await finishDrawings();
    expect(isDrawn(texture)).toBe(true);
    expect(shop.didViewUpdate).toBe(true);
    expect([shop.width, shop.height]).toEqual([276, 252]);
    expect(texture.listenerCount('update'), 'a texture must not hold the sprites that showed it').toBe(0);
    release(texture);
  });

  it('draws one large or several small pictures per frame, and none that is not wanted any more', async () => {
    const held = () => Texture.EMPTY.source.listenerCount('resize');
    const before = held();
    release(drawing('strike/cut'));
    expect(held(), 'what was never drawn must not be held').toBe(before);
    const names = ['focus', 'cut', 'shot', 'triumph-paper'];
    const textures = names.map(name => drawing(`strike/${name}`));
    // Counts before each frame, so 0 shows that nothing is drawn without one. The first frame
    // draws one picture, the second two that fit its budget together, the third the last. The
    // released request takes none of the budget.
    for (const drawn of [0, 1, 3, 4]) {
      await settled();
      await settled();
      expect(textures.filter(isDrawn)).toHaveLength(drawn);
      frames.turn(16);
    }
    textures.forEach(release);
  });

  it('draws visible pictures before prepared ones', async () => {
    const textures = ['hero/赵云', 'hero/关羽', 'hero/吕布'].map(path => drawing(path));
    // Only `speaker` gets a render group, which is how `DrawnSheet` recognizes a visible sprite.
    // It was requested last but is drawn first.
    const [, kept, speaker] = textures.map(texture => new Sprite(texture));
    new Container().addChild(kept);
    new Container({ isRenderGroup: true }).addChild(speaker);
    await settled();
    frames.turn(16);
    await settled();
    expect(textures.map(isDrawn)).toEqual([false, false, true]);
    await finishDrawings();
    textures.forEach(release);
  });

  it('is shared by all users and released by the last one', async () => {
    const before = sheetsInUse();
    const [first, second] = [drawing('field/plain'), drawing('field/plain')];
    expect(second).toBe(first);
    await finishDrawings();
    // The spy has to wait for the drawing, which replaces the shared empty source with the sheet's
    // own.
    const unload = vi.spyOn(first.source, 'unload');
    release(first);
    expect(unload).not.toHaveBeenCalled();
    release(second);
    release(second);
    expect(unload).toHaveBeenCalledOnce();
    expect(sheetsInUse()).toBe(before);
  });

  it('stays cached for a while if it is small, as long as there is space', async () => {
    const head = (id: number): Texture => portraitTexture({ id: `${id}`, size: 700 });
    const first = head(0);
    await finishDrawings();
    release(first);
    expect(head(0), 'drawn anew, it would blink').toBe(first);
    release(first);

    // Releasing nine more heads exceeds what the cache keeps, and the head released earliest is
    // unloaded.
    const others = Array.from({ length: 9 }, (_, index) => head(index + 1));
    await finishDrawings();
    const unload = vi.spyOn(first.source, 'unload');
    others.forEach(release);
    expect(unload).toHaveBeenCalledOnce();
  });

  it("splits a wide drawing into pieces that fit together and into a phone's texture size", async () => {
    changeHost({ density: 2 });
    // At density 2, scenery gets 0.75 * 2 = 1.5 pixels per unit. The 2496 units need 3744 pixels,
    // more than 2048, so there are two pieces of 1248 units, each 1872 pixels wide.
    const pieces = drawingPieces('city/layer-7-wall');
    await finishDrawings();
    const edges = pieces.map(piece => {
      const left = -piece.defaultAnchor!.x * piece.width;
      return [left, left + piece.width];
    });
    expect(edges).toEqual([
      [0, 1248],
      [1248, 2496],
    ]);
    for (const { source } of pieces) {
      expect(Math.max(source.pixelWidth, source.pixelHeight)).toBeLessThan(2049);
    }
    pieces.forEach(release);
  });

  it('knows which drawings exist', () => {
    expect([hasDrawing('city/mansion'), hasDrawing('city/none'), hasDrawing('res/uiIcon/x')]).toEqual([
      true,
      false,
      false,
    ]);
    expect(() => drawing('city/none')).toThrow('city/none');
  });

  it.each([1, 6])('appears after all when it did not load at first, %i times', async failures => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const pack = host.packs.find(({ folder }) => folder === 'march')!;
    const load = vi.fn(pack.load);
    for (let i = 0; i < failures; i++) load.mockRejectedValueOnce(new Error('offline'));
    changeHost({ packs: [{ ...pack, load }] });
    const texture = drawing('march/snow-4');
    // Each round lets a failed load settle, then passes the 15 seconds after which the sheet tries
    // again.
    for (let i = 0; i <= failures; i++) {
      await settled();
      timers.turn(15_000);
    }
    await finishDrawings();
    expect(isDrawn(texture)).toBe(true);
    release(texture);
  });

  it('retries if the device could not create its pixels', async () => {
    vi.spyOn(globalThis, 'reportError').mockImplementationOnce(() => {});
    changeHost({ draw: vi.fn(host.draw).mockRejectedValueOnce(new Error('no memory left')) });
    const texture = drawing('march/tomb-4');
    // A failed drawing counts as finished, so this returns; the next attempt waits for the timer.
    await finishDrawings();
    expect(isDrawn(texture)).toBe(false);
    timers.turn(15_000);
    await finishDrawings();
    expect(isDrawn(texture)).toBe(true);
    release(texture);
  });
});
