import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';

/** Where floats begin: before the hero, and high enough to leave his power readable. */
const aboveThePower = -96;

/** Tells how a hero's attributes have changed, one after the other. What was still to be told before is dropped. */
export function floatChanges(before: CmdMonsterVO, after: CmdMonsterVO): void {
  const { CtrlTip } = DI.CtrlMgr;
  const old = new Map(before.configInfo?.configInfos.map(({ refId, value }) => [refId, value]));
  const changes = (after.configInfo?.configInfos ?? [])
    .map(({ refId, value }) => ({ refId, difference: value - (old.get(refId) ?? 0) }))
    .filter(({ difference }) => difference);
  if (changes.length) CtrlTip.hideAllHeroPanelAddTip();
  for (const { refId, difference } of changes) {
    const amount = Math.ceil(Math.abs(difference));
    const text = GameConsts.isPercent(undefined, refId) ? `${(amount / 100).toFixed(2)}%` : amount;
    const name = GameConsts.getAttrName(refId);
    if (difference > 0) CtrlTip.showHeroPanelAddTip(`${name}+${text}`, aboveThePower);
    else CtrlTip.showHeroPanelSubTip(`${name}-${text}`, aboveThePower);
  }
}
