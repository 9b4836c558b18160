/*
 * Turns a fixed list of jump ids into clickable rows. Two tables lead from an id to its name: the
 * id finds a jumpClass, which finds the entry with the name.
 */
import { DI } from '#app/controller/di';
import { JumpId } from '#app/enum/function-id';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Tables that screens with `showGrowthLinks` must load. */
export const wayTables = ['functionOpenRef', 'getAwayRef'] as const;

/**
 * The order here is the order of the rows.
 */
const ways = [JumpId.heroes, JumpId.heroStars, JumpId.lineUp, JumpId.idleIncome];

/** Shows a loser four links to screens that strengthen the heroes. */
export function showGrowthLinks(view: { readonly com: Component; unload(): void }): void {
  const list = view.com.tm('list_way', List);
  const go = (_index: number, _row: Component, way: number) => {
    // Closes the result before the jump, so it doesn't stay open over the target screen.
    view.unload();
    void DI.ModelMgr.ModelTask.openFuncByJumpId(way);
  };
  list.initVirtualList(undefined, showWay, go);
  list.update(ways);
}

function showWay(_index: number, row: Component, way: number): void {
  // A missing row in either table leaves the name empty instead of throwing.
  const { jumpClass } = DI.Ref.RefMgrgetAwayRef.getRef('id', way) ?? {};
  const name = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', jumpClass)?.name ?? '';
  row.tm('text_name').text = name;
  row.tm('img_way').icon = name;
  row.setSelectedPage('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
}
