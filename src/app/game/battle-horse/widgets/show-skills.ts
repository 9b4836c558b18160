import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { List } from '#platform/ui/list';
import { emptySlot, type HorseSkillSlot } from '../stable/horse-info';
import { ViewBattleHorseSkilltem } from './view-battle-horse-skilltem';

interface SkillOptions {
  horse: CmdBattleHorseVO;
  /** The screen over which a tap tells about the skill; without it a tap does nothing. */
  owner?: AnyProxy;
  /** The sign on the corner: see `ViewBattleHorseSkilltem`. */
  mark?: number;
}

/** Shows what is in a slot, or what opens it. A horse's own skill says what it takes as long as it does not count. */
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

/** Shows all skills of a horse in a list of `公用_战马技能item`. */
export function showSkills(list: List, slots: readonly HorseSkillSlot[], options: SkillOptions): void {
  list
    .of(ViewBattleHorseSkilltem)
    .init(undefined, (_index, item, slot: HorseSkillSlot) => fillSkill(item, slot, options));
  list.update(slots);
}
