import { AttributeType } from '#app/enum/fight';
import type { Tables } from '#app/ref/ref-rows';
import { changes, leaves } from './battle-buffs';
import { effects } from './shared/battle-effects';
import { beastSkillId, beautySkillId, jointSkillId, ploySkillId } from './shared/companion-skills';
import { numbers, rounded } from './shared/curves';
import type { SkillForm } from './shared/skill-forms';
import type { SkillLook } from './shared/skill-looks';
import { activeSkill, joined, skillRows } from './shared/skill-rows';

const copper = 100001;
const levels = 5;

/** What stands behind an army does. Its attack is the average of the army's. */
type Deed = Omit<SkillForm, 'look'> & { name: string };

const heard = { startSound: 'sound_fight_magic', hitSound: 'sound_fight_hit' };

/** The beast itself leaps over the field. */
function beastLook(trace: string, ...hits: string[]): SkillLook {
  return {
    ...heard,
    hitTime: 650,
    hitDelay: 50,
    playTime: 1300,
    hitchange: 1,
    startEff: [trace],
    hitEffect: hits,
  };
}

/** A beauty shows herself for 1400 ms before it begins, several for 3000 ms. */
const entrances = { alone: 1400, together: 3000 };

function beautyLook(entrance: number, area: string, hit: string): SkillLook {
  return {
    ...heard,
    hitTime: entrance + 300,
    playTime: entrance + 800,
    castEffect: [area],
    hitEffect: [hit, effects.petals],
  };
}

/** The ploy is read out for 1600 ms. */
function ployLook(area: string, hit: string): SkillLook {
  return {
    ...heard,
    castDelay: 1400,
    hitTime: 300,
    playTime: 900,
    castEffect: [area],
    hitEffect: [hit],
  };
}

const beasts: Record<number, Deed & { look: SkillLook }> = {
  1100001: {
    name: '虎啸山林',
    text: '对敌方全体造成N%攻击的伤害',
    percentage: 100,
    look: beastLook(effects.landing, effects.groupHit, effects.brokenGround),
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }],
  },
  1100002: {
    name: '龙行云雨',
    text: '对敌方三人造成N%攻击的伤害，并使其攻击降低15%，持续两回合',
    percentage: 130,
    look: beastLook(effects.rainClouds, effects.splash, effects.groupHit),
    effects: ratio => [
      { does: 'hurt', aim: 'three', ratio },
      { aim: 'hit', turns: 2, ...changes(AttributeType.atk, '攻击', -15) },
    ],
  },
};

const beauties: Record<number, Deed & { shows: readonly [area: string, hit: string] }> = {
  1600001: {
    name: '曲误周郎',
    text: '对敌方全体造成N%攻击的伤害',
    percentage: 60,
    shows: [effects.zither, effects.spell],
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }],
  },
  1600002: {
    name: '胡笳十八拍',
    text: '为我方全体恢复相当于N%攻击的生命',
    percentage: 60,
    shows: [effects.reedFlute, effects.dew],
    effects: ratio => [{ does: 'heal', aim: 'allies', ratio }],
  },
  1600003: {
    name: '温言劝慰',
    text: '为我方全体加持护盾两回合，抵挡相当于N%攻击的伤害',
    percentage: 40,
    shows: [effects.kindWords, effects.greatShield],
    effects: ratio => [{ aim: 'allies', turns: 2, joinToAfter: 1, ratio, ...leaves('shielded') }],
  },
};

const ploys: Record<number, Deed & { look: SkillLook }> = {
  2200001: {
    name: '火烧连营',
    text: '对敌方全体造成N%攻击的伤害，并使其灼烧两回合',
    percentage: 50,
    look: ployLook(effects.burningCamp, effects.flames),
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', turns: 2, ratio: 1500, ...leaves('burning') },
    ],
  },
  2200002: {
    name: '空城计',
    text: '为我方全体加持护盾两回合，抵挡相当于N%攻击的伤害',
    percentage: 60,
    look: ployLook(effects.emptyCity, effects.greatShield),
    effects: ratio => [{ aim: 'allies', turns: 2, joinToAfter: 1, ratio, ...leaves('shielded') }],
  },
};

function entries<Value>(record: Record<number, Value>): [refId: number, value: Value][] {
  return Object.entries(record).map(([refId, value]) => [Number(refId), value]);
}

function skill(firstId: number, deed: Deed & { look: SkillLook }) {
  return skillRows({ ...deed, firstId, skillType: activeSkill, levels });
}

const skills = joined([
  ...entries(beasts).map(([refId, deed]) => skill(beastSkillId(refId), deed)),
  ...entries(beauties).flatMap(([refId, { shows, ...deed }]) => {
    const { percentage } = deed;
    const alone = { ...deed, look: beautyLook(entrances.alone, ...shows) };
    const together = { percentage: percentage * 1.5, look: beautyLook(entrances.together, ...shows) };
    return [skill(beautySkillId(refId), alone), skill(jointSkillId(refId), { ...deed, ...together })];
  }),
  ...entries(ploys).map(([refId, deed]) => skill(ploySkillId(refId), deed)),
]);

const descriptions = new Map(skills.skillRef.map(({ id, desc }) => [id, desc]));

export default {
  ...skills,

  magicCubeSkillExtraEffectRef: entries(beasts).flatMap(([magicCubeRef]) =>
    numbers(1, levels).map(skillLevel => {
      const skillRefId = beastSkillId(magicCubeRef) + skillLevel - 1;
      return { magicCubeRef, skillLevel, type: 1, skillRefId, skillDesc: descriptions.get(skillRefId)! };
    }),
  ),

  maidSkillRef: entries(beauties).flatMap(([refId, { name }]) =>
    numbers(1, levels).map(skillLevel => {
      const skillRefId = beautySkillId(refId) + skillLevel - 1;
      return {
        refId,
        skillLevel,
        cost: [{ refId: copper, number: rounded(20_000 * 2 ** skillLevel) }],
        needLevel: (skillLevel - 1) * 10,
        skillRefId,
        assistSkillRefId: jointSkillId(refId) + skillLevel - 1,
        skillName: name,
        skillDesc: descriptions.get(skillRefId)!,
      };
    }),
  ),

  // Each ploy comes again after so many rounds. There are four, so that no two of a side come in the same round.
  skyBookConfigRef: [{ key: 'perRound', value: 4 }],
} satisfies Tables;
