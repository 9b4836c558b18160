import type { CmdAttackAction, CmdMonsterBattleInfo } from '#app/generated/messages';
import { BattleUtil } from '../../battle-util';

interface SkillHits {
  /** Last state of each target of the skill, sorted by id. */
  targets: CmdMonsterBattleInfo[];
  /** All other states: earlier ones of the same targets, and effects that aren't the skill's own. */
  others: CmdMonsterBattleInfo[];
}

export function hitsOf({ actionMonster, affectedMonster, skill }: CmdAttackAction): SkillHits {
  const main = new Map<number, CmdMonsterBattleInfo>();
  const others: CmdMonsterBattleInfo[] = [];
  for (const state of affectedMonster.toSorted((a, b) => (a.index ?? 0) - (b.index ?? 0))) {
    if (!BattleUtil.canAddSkillAfter(state, skill.skillRefId, actionMonster.id)) {
      others.push(state);
      continue;
    }
    const former = main.get(state.id);
    if (former) others.push(former);
    main.set(state.id, state);
  }
  return { targets: [...main.values()].sort((a, b) => a.id - b.id), others };
}
