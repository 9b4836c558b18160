/*
 * Fills a list with one line for each find, giving the player's name and the bead, with a prefix
 * when `quality` is 1.
 */
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadRecord } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import type { List } from '#platform/ui/list';

/** Lists players with the beads that they have found. */
export function showFinds(list: List, finds: readonly CmdPreciousBeadRecord[]): void {
  list.initVirtualList(undefined, (_index, row: Component, find: CmdPreciousBeadRecord) => {
    // A find whose kind is unknown still gets a line, with an empty bead name.
    const name = FW.G_W(DI.ModelMgr.ModelJewel.kindOf(find)?.name ?? '');
    const item = `${find.quality === 1 ? FW.G_W('极品 ') : ''}${name}*1`;
    row.tm('title', Label).setVar('name', find.playerName).setVar('item', item).flushVars();
  });
  list.update(finds);
}
