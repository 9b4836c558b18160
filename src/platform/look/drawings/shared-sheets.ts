import type { Texture } from 'pixi.js';
import { DrawnSheet, type SheetPlan } from './drawn-sheet';

interface SharedSheet {
  key: string;
  sheet: DrawnSheet;
  users: number;
}

const sheets = new Map<string, SharedSheet>();
const owners = new WeakMap<Texture, SharedSheet>();

/** The textures of the sheet known by `key`, made if nobody uses it yet. Counts as one more user. */
export function useSheet(key: string, plan: () => SheetPlan): readonly Texture[] {
  let shared = sheets.get(key);
  if (!shared) {
    shared = { key, sheet: new DrawnSheet(plan()), users: 0 };
    sheets.set(key, shared);
    for (const texture of shared.sheet.textures) owners.set(texture, shared);
  }
  shared.users++;
  return shared.sheet.textures;
}

/**
 * Says that a texture of a drawing, a portrait or a figure is no longer shown. With the last user it leaves the
 * memory. Other textures may be handed in, too: nothing happens to them.
 */
export function release(texture: Texture): void {
  const shared = owners.get(texture);
  if (!shared?.users || --shared.users) return;
  sheets.delete(shared.key);
  shared.sheet.release();
}

/** Pictures in use: what a test compares to find a leak. */
export function sheetsInUse(): number {
  return sheets.size;
}
