/*
 * Fills the header that compares the arrays of two armies. Both arrays are looked up from the
 * report; unless both are found, the header is hidden and nothing else is done. Otherwise
 * `showArray` sets the pictures of each side, and the title is derived from the left array's
 * restraint row.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';

/** `type` of the effect whose value tells which array counters the other. */
const restraint = 12;

/** Shows both armies' arrays, and by how many percent the left one counters the other. */
export function showArrayHeader(
  com: Component,
  { leftBattleInfo, rightBattleInfo }: CmdBattleReportVO,
): void {
  const header = com.tm2('comTactical', Component);
  const { RefMgrtacticalRef, RefMgrtacticalRestrainRef } = DI.Ref;
  const left = RefMgrtacticalRef.getRef('refId', leftBattleInfo.tacticalInfo?.refId);
  const right = RefMgrtacticalRef.getRef('refId', rightBattleInfo.tacticalInfo?.refId);
  // Set in both directions, so a header that was hidden for one report appears again for the next.
  header.visible = !!left && !!right;
  if (!left || !right) return;
  showArray(header, 'Left', left);
  showArray(header, 'Right', right);

  // The left array's row has a column for each opponent: against a right array with `refId` 3 it
  // is `restrain3`. A missing row, column or effect ends up as 0.
  const effects = RefMgrtacticalRestrainRef.getRef('refId', left.refId)?.[`restrain${right.refId}`];
  const value = effects?.find(({ type }) => type === restraint)?.incValue ?? 0;
  // Values are hundredths of a percent: 1500 stands for 15%.
  const percentage = `${StringUtil.numbebrToFloatStr(value * 0.01, 2, true)}%`;
  const [words, colour] =
    value > 0 ? ['克制', '#FFF1AB'] : value < 0 ? ['被克制', '#FFA7A7'] : ['', '#FFFFFF'];
  UIExtendUtil.setText(header.tm('title'), value ? FW.G_W(words) + percentage : '', colour);
}

/**
 * `side` completes the names of the children, such as `iconLeft` and `nameLeft`, so it must match
 * them exactly.
 */
function showArray(header: Component, side: 'Left' | 'Right', array: RefRow<'tacticalRef'>): void {
  header.tm(`icon${side}`).icon = ResourceMgr.handlePath(array.icon);
  header.tm(`name${side}`).icon = ResourceMgr.handlePath(array.textIcon);
}
