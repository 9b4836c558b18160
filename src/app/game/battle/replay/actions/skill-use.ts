import type { CmdAttackAction, CmdBattleAction } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { SkillMoments } from '../../action-time';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';

export interface SkillUse {
  action: CmdBattleAction;
  attack: CmdAttackAction;
  skill: RefRow<'skillRef'>;
  /** Acting fighter. `undefined` for beasts, beauties and sky books. */
  actor: BattleHeroECSEntity | undefined;
  isLeft: boolean;
  moments: SkillMoments;
}

/** Whether the skill is more than a basic attack. */
export function isActive({ skill }: SkillUse): boolean {
  return skill.skillType[0] !== 0;
}
