import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';

/** Vertical offset in pixels at which texts appear. The hero's power stays readable. */
const aboveThePower = -96;

/** Shows the changes of a hero's attributes, one after the other. Discards pending ones. */
export function showFloatingChanges(before: CmdMonsterVO, after: CmdMonsterVO): void {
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
