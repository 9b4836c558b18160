/*
 * Compares two states of a hero by attribute id and shows a tip with the signed amount for each
 * one that differs.
 */
import { DI } from '../../../controller/di';
import type { CmdMonsterVO } from '../../../generated/messages';
import { GameConsts } from '../../../utils/game-consts';

/** Tells how a hero's attributes have changed, one after the other. */
export function floatChanges(before: CmdMonsterVO, after: CmdMonsterVO): void {
  const { CtrlTip } = DI.CtrlMgr;
  const old = new Map(before.configInfo?.configInfos.map(({ refId, value }) => [refId, value]));
  for (const { refId, value } of after.configInfo?.configInfos ?? []) {
    // An attribute that was missing before counts as 0.
    const difference = value - (old.get(refId) ?? 0);
    if (!difference) continue;
    const amount = Math.ceil(Math.abs(difference));
    // Percentages come in hundredths: 1250 is shown as 12.50%.
    const text = GameConsts.isPercent(undefined, refId) ? `${(amount / 100).toFixed(2)}%` : amount;
    const name = GameConsts.getAttrName(refId);
    if (difference > 0) CtrlTip.showHeroPanelAddTip(`${name}+${text}`);
    else CtrlTip.showHeroPanelSubTip(`${name}-${text}`);
  }
}
