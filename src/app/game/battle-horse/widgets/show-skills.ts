import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { List } from '#platform/ui/list';
import { emptySlot, type HorseSkillSlot } from '../stable/horse-info';
import { ViewBattleHorseSkilltem } from './view-battle-horse-skilltem';

interface SkillOptions {
  horse: CmdBattleHorseVO;
  /** Screen on top of which the skill's tips open. Without it a tap does nothing. */
  owner?: AnyProxy;
  /** Icon in the corner, see `ViewBattleHorseSkilltem`. */
  mark?: number;
}

/** Shows a skill slot. Locked slots and skills show the condition that unlocks them. */
export function fillSkill(
  item: ViewBattleHorseSkilltem,
  { cmd: { index, refId }, isunlock, unlockTip = '' }: HorseSkillSlot,
  { horse, owner, mark = -1 }: SkillOptions,
): void {
  const isOwn = index === 0;
  const { lock: isInForce, str } = isOwn
    ? DI.ModelMgr.ModelBattleHorse.analysisBattleMailSkill(horse)
    : { lock: !isunlock, str: unlockTip };
  item.updateByRefId(refId, owner, isOwn, !isOwn, mark, !isInForce, isInForce ? '' : str);
  item.showTips = !!owner && refId !== emptySlot;
}

/** Shows skill slots in a list of `公用_战马技能item`. */
export function showSkills(list: List, slots: readonly HorseSkillSlot[], options: SkillOptions): void {
  list
    .of(ViewBattleHorseSkilltem)
    .init(undefined, (_index, item, slot: HorseSkillSlot) => fillSkill(item, slot, options));
  list.update(slots);
}
