import type { CmdAttackAction, CmdMonsterBattleInfo } from '#app/generated/messages';
import { BattleUtil } from '../../battle-util';

interface SkillHits {
  /** Whom the skill is about, with the state that it leaves each of them in, by their ids. */
  targets: CmdMonsterBattleInfo[];
  /** What else the attack brings about: earlier states of the same fighters, and whatever doesn't come of the skill. */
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
