import type { Texture } from 'pixi.js';
import { DrawnSheet, type SheetPlan } from './drawn-sheet';

interface SharedSheet {
  key: string;
  sheet: DrawnSheet;
  users: number;
}

/** In pixels. Scenery is larger: it takes much memory and comes back with a whole screen. */
const maxCachedSize = 512 * 1024;
/** Some hundred heads. */
const maxCached = 4 * 1024 * 1024;

const sheets = new Map<string, SharedSheet>();
/** Drawn sheets without users, the longest unused first. */
const unused = new Map<string, SharedSheet>();
let unusedPixels = 0;
const owners = new WeakMap<Texture, SharedSheet>();

/** The textures of the sheet known by `key`, made if there is none. Counts as one more user. */
export function useSheet(key: string, plan: () => SheetPlan): readonly Texture[] {
  const shared = sheets.get(key) ?? takeUnused(key) ?? makeSheet(key, plan());
  sheets.set(key, shared);
  shared.users++;
  return shared.sheet.textures;
}

function makeSheet(key: string, plan: SheetPlan): SharedSheet {
  const shared = { key, sheet: new DrawnSheet(plan), users: 0 };
  for (const texture of shared.sheet.textures) owners.set(texture, shared);
  return shared;
}

/**
 * Says that a texture of a drawing, a portrait or a figure is no longer shown. With the last user a large one leaves
 * the memory; small ones stay for a while, so that a list that scrolls back has its heads at once. Other textures may
 * be handed in, too: nothing happens to them.
 */
export function release(texture: Texture): void {
  const shared = owners.get(texture);
  if (!shared?.users || --shared.users) return;
  sheets.delete(shared.key);
  const { pixels } = shared.sheet;
  if (pixels && pixels <= maxCachedSize) keepUnused(shared);
  else shared.sheet.release();
}

/** Pictures in use: what a test compares to find a leak. */
export function sheetsInUse(): number {
  return sheets.size;
}

function keepUnused(shared: SharedSheet): void {
  unused.set(shared.key, shared);
  unusedPixels += shared.sheet.pixels;
  for (const key of unused.keys()) {
    if (unusedPixels <= maxCached) return;
    takeUnused(key)?.sheet.release();
  }
}

function takeUnused(key: string): SharedSheet | undefined {
  const shared = unused.get(key);
  if (!shared) return undefined;
  unused.delete(key);
  unusedPixels -= shared.sheet.pixels;
  return shared;
}
