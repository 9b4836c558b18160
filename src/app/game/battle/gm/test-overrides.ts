import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { LayerBattleGM } from './battle-gm';

type Skill = RefRow<'skillRef'>;

const [commonAttack, passiveSkill, activeSkill] = [0, 1, 2];

/** Replaces a skill with the one from the test panel while that panel is open. */
export function testedSkill(own: Skill | undefined): Skill | undefined {
  if (!LayerBattleGM.isShow || !own) return own;
  const skill = DI.Ref.RefMgrskillRef.getRef('id', LayerBattleGM.GetSkillId()) ?? own;
  const { castShift = { x: 0, y: 0 }, bulletShift, skillType } = skill;
  const type = LayerBattleGM.GetIsSkillAction() === 1 ? activeSkill : commonAttack;
  return {
    ...skill,
    skillType: skillType[0] === passiveSkill ? skillType : [type],
    playTime: LayerBattleGM.GetTotalTime(),
    castShift: { x: castShift.x + LayerBattleGM.getPosX(), y: castShift.y + LayerBattleGM.getPosY() },
    bulletShift: {
      x: (bulletShift?.x ?? 0) + LayerBattleGM.getPosBX(),
      y: (bulletShift?.y ?? 0) + LayerBattleGM.getPosBY(),
    },
    castTime: LayerBattleGM.gethitDelayTime(),
    hitTime: LayerBattleGM.gethitTime(),
    hitDelay: LayerBattleGM.gethurtTime(),
  };
}

/** Replaces a fighter's model with the one from the test panel while that panel is open. */
export function testedFighter<Fighter extends { monsterRefId: number }>(fighter: Fighter): Fighter {
  const monsterRefId = LayerBattleGM.isShow && LayerBattleGM.GetModelId();
  return monsterRefId ? { ...fighter, monsterRefId, skinRefId: 0 } : fighter;
}
