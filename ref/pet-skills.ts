/*
 * Defines the active skill of each beast and expands it into ten levels of skill rows. Each
 * definition gives a base form plus effects that join at certain levels; skill() merges the two
 * for skillRows, and joined() combines the results of all beasts. The finished descriptions are
 * then read back by skill id to fill magicCubeSkillExtraEffectRef, so the skill rows must be built
 * first.
 */
import { AttributeType } from '#app/enum/fight';
import type { Tables } from '#app/ref/ref-rows';
import { leaves } from './battle-buffs';
import { effects } from './shared/battle-effects';
import { type Appearance, beastLook } from './shared/companion-looks';
import { beastSkillId } from './shared/companion-skills';
import { numbers } from './shared/curves';
import { helps, hinders, type SkillEffect, type SkillForm } from './shared/skill-forms';
import { activeSkill, joined, type SkillRows, skillRows } from './shared/skill-rows';

/**
 * Equal to skillLevels in pet-growth.ts, which sets the costs of these levels. If only one of them
 * changes, some levels lack either a skill or a cost row.
 */
const levels = 10;

/**
 * Each use adds its own chance in ten-thousandths: 2000 is the 20% that its text promises.
 */
const stuns: SkillEffect = { aim: 'hit', turns: 1, ...leaves('stunned') };

/** A skill of a beast. Some levels add effects. */
interface BeastSkill extends Omit<SkillForm, 'look'> {
  /**
   * pet.ts repeats this name as skillName, so rename it in both.
   */
  name: string;
  shows: Appearance;
  /**
   * The effect applies from this level upwards, not at this level alone. The text isn't derived
   * from the effect, so the two must be changed together.
   */
  more: [level: number, text: string, effect: SkillEffect][];
}

/**
 * The keys are the refIds of the beasts in pet.ts.
 */
const beasts: Record<number, BeastSkill> = {
  1100001: {
    name: '虎啸山林',
    text: '对敌方全体造成N%攻击的伤害',
    percentage: 100,
    shows: {
      startEff: [effects.landing],
      hitEffect: [effects.groupHit, effects.brokenGround],
      startSound: 'sound_fight_roar',
      hitSound: 'sound_fight_great',
    },
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }],
    more: [
      [3, '令命中的敌人防御降低10%，持续两回合', hinders(AttributeType.def, '防御', -10)],
      [6, '令命中的敌人攻击降低10%，持续两回合', hinders(AttributeType.atk, '攻击', -10)],
      [9, '有两成机会令命中的敌人眩晕一回合', { ...stuns, chance: 2000 }],
    ],
  },
  1100002: {
    name: '龙行云雨',
    text: '对敌方三人造成N%攻击的伤害，并使其攻击降低15%，持续两回合',
    percentage: 130,
    shows: {
      startEff: [effects.rainClouds],
      hitEffect: [effects.splash, effects.groupHit],
      startSound: 'sound_fight_thunder',
      hitSound: 'sound_fight_great',
    },
    effects: ratio => [{ does: 'hurt', aim: 'three', ratio }, hinders(AttributeType.atk, '攻击', -15)],
    more: [
      [3, '令命中的敌人速度降低15%，持续两回合', hinders(AttributeType.speed, '速度', -15)],
      [6, '为我方全体恢复相当于20%攻击的生命', { does: 'heal', aim: 'allies', ratio: 2000 }],
      [9, '有三成机会令命中的敌人眩晕一回合', { ...stuns, chance: 3000 }],
    ],
  },
  1100003: {
    name: '离火焚天',
    text: '对敌方全体造成N%攻击的伤害，并灼烧两回合，每回合15%攻击',
    percentage: 80,
    shows: {
      startEff: [effects.phoenixFire],
      hitEffect: [effects.flames],
      startSound: 'sound_fight_fire',
      hitSound: 'sound_fight_great',
    },
    // The burn has a fixed ratio of 1500, the 15% in the text, and doesn't change with the ratio
    // of the hit.
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', turns: 2, ratio: 1500, ...leaves('burning') },
    ],
    more: [
      [3, '令我方全体攻击提升10%，持续两回合', helps(AttributeType.atk, '攻击', 10)],
      [6, '令命中的敌人防御降低15%，持续两回合', hinders(AttributeType.def, '防御', -15)],
      [
        9,
        '令我方全体自愈两回合，每回合恢复4%生命',
        { aim: 'allies', turns: 2, ratio: 400, ofLife: 1, ...leaves('recovering') },
      ],
    ],
  },
  1100004: {
    name: '玄甲镇海',
    text: '对敌方三人造成N%攻击的伤害，我方全体得N/4%攻击的护盾两回合',
    percentage: 100,
    shows: {
      startEff: [effects.tide],
      hitEffect: [effects.splash],
      startSound: 'sound_fight_flood',
      hitSound: 'sound_fight_great',
    },
    // The shield has a quarter of the damage ratio, as N/4% in the text says: 10000 gives 2500, or
    // 25% of attack.
    effects: ratio => [
      { does: 'hurt', aim: 'three', ratio },
      { aim: 'allies', turns: 2, joinToAfter: 1, ratio: ratio / 4, ...leaves('shielded') },
    ],
    more: [
      [3, '令我方全体防御提升10%，持续两回合', helps(AttributeType.def, '防御', 10)],
      [6, '令命中的敌人速度降低20%，持续两回合', hinders(AttributeType.speed, '速度', -20)],
      [9, '为我方全体恢复相当于30%攻击的生命', { does: 'heal', aim: 'allies', ratio: 3000 }],
    ],
  },
  1100005: {
    name: '麟趾呈祥',
    text: '对敌方全体造成N%攻击的伤害，我方全体恢复N/4%攻击的生命',
    percentage: 85,
    shows: {
      startEff: [effects.rainClouds],
      hitEffect: [effects.bolt],
      startSound: 'sound_fight_thunder',
      hitSound: 'sound_fight_great',
    },
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { does: 'heal', aim: 'allies', ratio: ratio / 4 },
    ],
    more: [
      [3, '令我方全体攻击提升12%，持续两回合', helps(AttributeType.atk, '攻击', 12)],
      [6, '令我方全体速度提升10%，持续两回合', helps(AttributeType.speed, '速度', 10)],
      [9, '有三成机会令命中的敌人眩晕一回合', { ...stuns, chance: 3000 }],
    ],
  },
};

const entries = Object.entries(beasts).map(([refId, form]) => ({ refId: Number(refId), ...form }));

function skill({ refId, more, ...form }: (typeof entries)[number]): SkillRows {
  return skillRows({
    ...form,
    look: beastLook(form.shows),
    firstId: beastSkillId(refId),
    skillType: activeSkill,
    levels,
    // Replaces the effects spread from form, and calls that function for the base effects. At
    // level 7, a beast with additions at 3, 6 and 9 gets the first two.
    effects: (ratio, level) => [
      ...form.effects(ratio, level),
      ...more.filter(([from]) => level >= from).map(([, , effect]) => effect),
    ],
  });
}

const skills = joined(entries.map(skill));

const descriptions = new Map(skills.skillRef.map(({ id, desc }) => [id, desc]));

/**
 * Rows of type 1 describe the whole skill at each level; rows of type 2 hold only the text of an
 * added effect and have no skillRefId. That makes 10 + 3 rows for each beast.
 */
export default {
  ...skills,

  magicCubeSkillExtraEffectRef: entries.flatMap(({ refId: magicCubeRef, more }) => [
    ...numbers(1, levels).map(skillLevel => {
      // Level 1 has the first id, hence the minus 1. The ids must run on without gaps, or the
      // lookup in descriptions finds nothing.
      const skillRefId = beastSkillId(magicCubeRef) + skillLevel - 1;
      return { magicCubeRef, skillLevel, type: 1, skillRefId, skillDesc: descriptions.get(skillRefId)! };
    }),
    ...more.map(([skillLevel, skillDesc]) => ({ magicCubeRef, skillLevel, type: 2, skillDesc })),
  ]),
} satisfies Tables;
