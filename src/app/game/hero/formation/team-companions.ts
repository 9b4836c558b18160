/*
 * Fills the parts of the editor that show a team's beast, beauty, array and stratagems. Beast and
 * beauty come from the `LineUp` that is passed in, the array from the cached formation, and the
 * stratagems from the sky book. Each function first sets the visibility or page and returns early
 * if there is nothing to show, so nothing remains of a team shown before.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import type { LineUp } from './line-up';

const stratagemSlots = [1, 2, 3, 4];
/** Quality that determines the colour of all beasts. */
const beastQuality = 5;

// The companions of a team. Each function shows one of them in the editor.

export function showBeast(com: Component, { magicCubeRefId }: LineUp): void {
  const row = DI.Ref.RefMgrmagicCubeRef.getRef('refId', magicCubeRefId);
  const item = com.tm('item_pet', ViewGoodsItem);
  item.visible = !!row;
  if (!row) return;
  item.resetItem();
  item.setQuality(beastQuality);
  item.setIcon(row.sqicon);
}

export function showBeauty(com: Component, { maidRefId }: LineUp): void {
  const row = DI.Ref.RefMgrmaidRef.getRef('refId', maidRefId);
  const item = com.tm('item7');
  item.visible = !!row;
  if (!row) return;
  item.setSelectedIndex('q', row.order ?? 0);
  item.tm('img_head').icon = ResourceMgr.handlePath(row.txicon);
}

/** Shows the team's array, which is changed on a screen of its own. */
export function showArray(com: Component, teamRefId: number): void {
  const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.tactical, false);
  // A team without a cached formation is treated like one with array 0.
  const refId = DI.CacheMgr.getCmdFormationVO(teamRefId)?.tacticalRefId ?? 0;
  const row = DI.Ref.RefMgrtacticalRef.getRef('refId', refId);
  const owned = DI.CacheMgr.getCmdTacticalVO(refId);
  // The function must be open, the array must have a row, and the player must own it, since the
  // level comes from the owned array and the icon from the row.
  const isShown = isOpen && !!row && !!owned;
  com.setSelectedPage('战阵', isShown);
  if (!isShown) return;
  com.tm('btn_front.lb_lv').text = String(owned.level);
  com.tm('btn_front.icon').icon = ResourceMgr.handlePath(row.icon);
}

/** Shows the stratagems of the sky book, which apply to all teams. */
export function showStratagems(com: Component): void {
  const book = DI.CacheMgr.getCmdSkyBook();
  const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.skyBook, false) && !!book?.step;
  com.setSelectedPage('天书奇策', isOpen);
  if (!isOpen) return;
  // Slots unlock in order: with a `ployNum` of 2, places 1 and 2 are unlocked, 3 and 4 are locked.
  // Without a row for the step, all four are locked.
  const { ployNum = 0 } = DI.Ref.RefMgrskyBookStepRef.getRef('step', book.step) ?? {};
  for (const place of stratagemSlots) {
    const slot = com.tm2(`comQiCe${place}`);
    const written = book.ployInfo.find(({ position }) => position === place);
    const ploy = written && DI.CacheMgr.getCmdSkyBookPloyVO(written.ployUniqueId);
    const isUnlocked = place <= ployNum;
    slot.setSelectedPage('已解锁', isUnlocked);
    slot.setSelectedPage('已装备', isUnlocked && !!ploy);
    slot.tm('lb_unlock').text = StringUtil.format(FW.G_W('{0}阶解锁'), place);
    // An empty slot keeps its former icon and stars; only its pages and unlock text are updated.
    if (!ploy) continue;
    slot.tm('icon').icon = DI.ModelMgr.ModelBag.getResIconById(ploy.refId);
    slot.tm('com_star').setSelectedIndex('星星', ploy.star);
  }
}
