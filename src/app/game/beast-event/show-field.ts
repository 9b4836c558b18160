import { DI } from '#app/controller/di';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import type { Field } from './beast-event';

/** Shows a field of the board: its reward, or the mark of a mountain. */
export function showField(cell: Component, { refId, stageRefId, reward: [find] }: Field): void {
  const pays = refId > 1 && !stageRefId;
  cell.setSelectedPage('isMountain', !pays);
  if (!pays || !find) return;
  DI.ModelMgr.ModelBag.setResIcon(cell.tm('icon'), find.refId, false);
  cell.tm('lb_count').text = BigNum.shortNumNew(find.number);
  const goods = { resId: find.refId, num: find.number };
  cell.tm('btn_showTip').setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState(goods, '简略'));
}
