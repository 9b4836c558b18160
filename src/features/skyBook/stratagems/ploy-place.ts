/*
 * Ties the numbered slots to the stratagems written in them and draws one slot as locked, empty or
 * filled. Callers find the content with `ployAt` and pass it to `showPlace` together with the
 * slot's lock state.
 */
import { DI } from '#app/controller/di';
import type { CmdPloyInfo } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import type { SkyBookPloy } from './sky-book-ploy';

export const places = [1, 2, 3, 4];

/** Returns the stratagem in a slot of the book or of the constellation. */
export function ployAt(written: readonly CmdPloyInfo[], place: number): SkyBookPloy | undefined {
  // Entries are searched by position, not by index, because an empty slot has no entry.
  const entry = written.find(({ position }) => position === place);
  // Both an empty slot and an id unknown to the model end as `undefined`.
  return (entry && DI.ModelMgr.ModelSkyBook.getSkyBookPloy(entry.ployUniqueId)) ?? undefined;
}

interface ShownSlot {
  isOpen: boolean;
  /** Step that unlocks the slot. */
  opensWith: number;
  ploy: SkyBookPloy | undefined;
}

export function showPlace(slot: Component, { isOpen, opensWith, ploy }: ShownSlot): void {
  slot.setSelectedPage('已解锁', isOpen);
  // A stratagem in a locked slot still counts as not equipped.
  slot.setSelectedPage('已装备', isOpen && !!ploy);
  slot.tm('lb_unlock').text = StringUtil.format(FW.G_W('{0}阶解锁'), opensWith);
  if (!isOpen || !ploy) return;
  const icon = slot.find('icon');
  if (icon) icon.icon = ResourceMgr.handlePath(ploy.skyBookPloyRef.icon ?? '');
  slot.find('com_star')?.setSelectedPage('星星', String(ploy.star));
}
