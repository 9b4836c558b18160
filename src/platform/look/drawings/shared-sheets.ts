import type { Texture } from 'pixi.js';
import { DrawnSheet, type SheetPlan } from './drawn-sheet';

interface SharedSheet {
  key: string;
  sheet: DrawnSheet;
  users: number;
}

/**
 * Maximum size in pixels of a sheet that stays cached. Scenery is larger: it takes much memory and is only needed again
 * with its whole screen.
 */
const maxCachedSize = 512 * 1024;
/** Maximum size of the cache in pixels: some hundred portraits. */
const maxCached = 4 * 1024 * 1024;

const sheets = new Map<string, SharedSheet>();
/** Cached sheets without users, the longest unused first. */
const unused = new Map<string, SharedSheet>();
let unusedPixels = 0;
const sheetOf = new WeakMap<Texture, SharedSheet>();

/** Returns the textures of the sheet with this key and adds a user. Creates the sheet if necessary. */
export function useSheet(key: string, plan: () => SheetPlan): readonly Texture[] {
  const shared = sheets.get(key) ?? takeUnused(key) ?? makeSheet(key, plan());
  sheets.set(key, shared);
  shared.users++;
  return shared.sheet.textures;
}

function makeSheet(key: string, plan: SheetPlan): SharedSheet {
  const shared = { key, sheet: new DrawnSheet(plan), users: 0 };
  for (const texture of shared.sheet.textures) sheetOf.set(texture, shared);
  return shared;
}

/**
 * Removes a user of a drawing, portrait or figure. After the last one, large textures are freed. Small ones stay cached
 * for a while, so that a list that scrolls back has its portraits immediately. Ignores textures of other kinds.
 */
export function release(texture: Texture): void {
  const shared = sheetOf.get(texture);
  if (!shared?.users || --shared.users) return;
  sheets.delete(shared.key);
  const { pixels } = shared.sheet;
  if (pixels && pixels <= maxCachedSize) keepUnused(shared);
  else shared.sheet.release();
}

/** Number of sheets with users. Tests compare it to find leaks. */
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
