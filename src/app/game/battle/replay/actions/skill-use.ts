import type { CmdAttackAction, CmdBattleAction } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { SkillMoments } from '../../action-time';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';

/** One use of a skill in a battle. */
export interface SkillUse {
  action: CmdBattleAction;
  attack: CmdAttackAction;
  skill: RefRow<'skillRef'>;
  /** The fighter who uses it; nothing for what acts from behind an army. */
  actor: BattleHeroECSEntity | undefined;
  isLeft: boolean;
  moments: SkillMoments;
}

/** Whether it is more than a common attack. */
export function isActive({ skill }: SkillUse): boolean {
  return skill.skillType[0] !== 0;
}
