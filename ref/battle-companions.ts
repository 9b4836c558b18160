/*
 * Turns short descriptions of what beasts and beauties do in battle into skill rows, and links
 * those rows to the tables of their levels. `beasts` and `beauties` hold the texts, strengths and
 * effects. `beastSkill` and `skill` expand them by level, and `joined` merges the results into
 * `skills`. The export then refers back to these skills by computed ids and copies their
 * descriptions, so `skills` and `descriptions` must be built before it. A beast has one skill that
 * gains effects at certain levels, while a beauty has two, one alone and one joint.
 */
import { AttributeType } from '#app/enum/fight';
import type { Tables } from '#app/ref/ref-rows';
import { changes, leaves } from './battle-buffs';
import { effects } from './shared/battle-effects';
import { type Appearance, beastLook, beautiesLook, beautyLook } from './shared/companion-looks';
import { beastSkillId, beautySkillId, jointSkillId } from './shared/companion-skills';
import { numbers, rounded } from './shared/curves';
import type { SkillEffect, SkillForm } from './shared/skill-forms';
import type { SkillLook } from './shared/skill-looks';
import { activeSkill, joined, type SkillRows, skillRows } from './shared/skill-rows';

const copper = 100001;
const levels = 5;
const beastLevels = 10;

/**
 * Shared by several beasts. They spread it into a new object to add `chance`, which is in
 * ten-thousandths: 2000 is the 两成, or 20 %, of the text.
 */
const stuns: SkillEffect = { aim: 'hit', turns: 1, ...leaves('stunned') };

/**
 * Pass a negative percentage. `changes` takes the wording, colour and group of the buff from the
 * sign, so a positive one would show the enemy's attribute as raised.
 */
function hinders(attribute: AttributeType, name: string, percentage: number): SkillEffect {
  return { aim: 'hit', turns: 2, ...changes(attribute, name, percentage) };
}

/**
 * The counterpart of `hinders` for the own side, with a positive percentage: 10 becomes an
 * `addValue` of 1000.
 */
function helps(attribute: AttributeType, name: string, percentage: number): SkillEffect {
  return { aim: 'allies', turns: 2, ...changes(attribute, name, percentage) };
}

/** What stands behind an army does. Its attack is the average of the army's. */
type Deed = Omit<SkillForm, 'look'> & { name: string; shows: Appearance };

/** From some levels on a beast does more. */
interface BeastDeed extends Deed {
  /**
   * The text is only shown in `magicCubeSkillExtraEffectRef`, and the effect only goes into the
   * skill. Neither is derived from the other, so keep turns, chances and percentages the same in
   * both.
   */
  more: [level: number, text: string, effect: SkillEffect][];
}

const beasts: Record<number, BeastDeed> = {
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
    effects: ratio => [
      { does: 'hurt', aim: 'three', ratio },
      { aim: 'hit', turns: 2, ...changes(AttributeType.atk, '攻击', -15) },
    ],
    more: [
      [3, '令命中的敌人速度降低15%，持续两回合', hinders(AttributeType.speed, '速度', -15)],
      [6, '为我方全体恢复相当于20%攻击的生命', { does: 'heal', aim: 'allies', ratio: 2000 }],
      [9, '有三成机会令命中的敌人眩晕一回合', { ...stuns, chance: 3000 }],
    ],
  },
  1100003: {
    name: '离火焚天',
    text: '对敌方全体造成N%攻击的伤害，并使其灼烧两回合',
    percentage: 80,
    shows: {
      startEff: [effects.phoenixFire],
      hitEffect: [effects.flames],
      startSound: 'sound_fight_fire',
      hitSound: 'sound_fight_great',
    },
    // The burning has a fixed ratio of 1500, so unlike the blow it doesn't follow the `ratio` that
    // is passed in.
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', turns: 2, ratio: 1500, ...leaves('burning') },
    ],
    more: [
      [3, '令我方全体攻击提升10%，持续两回合', helps(AttributeType.atk, '攻击', 10)],
      [6, '令命中的敌人防御降低15%，持续两回合', hinders(AttributeType.def, '防御', -15)],
      [
        9,
        '令我方全体自愈两回合',
        { aim: 'allies', turns: 2, ratio: 400, ofLife: 1, ...leaves('recovering') },
      ],
    ],
  },
  1100004: {
    name: '玄甲镇海',
    text: '对敌方三人造成N%攻击的伤害，并为我方全体加持护盾两回合',
    percentage: 100,
    shows: {
      startEff: [effects.tide],
      hitEffect: [effects.splash],
      startSound: 'sound_fight_flood',
      hitSound: 'sound_fight_great',
    },
    // The shield is a quarter of the blow and so grows with it: a ratio of 10,000 gives a shield
    // of 2500. The text mentions N% for the blow alone.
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
    text: '对敌方全体造成N%攻击的伤害，并为我方全体恢复生命',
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

const beauties: Record<number, Deed> = {
  1600001: {
    name: '曲误周郎',
    text: '对敌方全体造成N%攻击的伤害',
    percentage: 60,
    shows: {
      castEffect: [effects.zither],
      hitEffect: [effects.spell, effects.petals],
      startSound: 'sound_fight_zither',
      hitSound: 'sound_fight_hit',
    },
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }],
  },
  1600002: {
    name: '胡笳十八拍',
    text: '为我方全体恢复相当于N%攻击的生命',
    percentage: 60,
    shows: {
      castEffect: [effects.reedFlute],
      hitEffect: [effects.dew, effects.petals],
      startSound: 'sound_fight_bless',
    },
    effects: ratio => [{ does: 'heal', aim: 'allies', ratio }],
  },
  1600003: {
    name: '温言劝慰',
    text: '为我方全体加持护盾两回合，抵挡相当于N%攻击的伤害',
    percentage: 40,
    shows: {
      castEffect: [effects.kindWords],
      hitEffect: [effects.greatShield, effects.petals],
      startSound: 'sound_fight_shield',
    },
    effects: ratio => [{ aim: 'allies', turns: 2, joinToAfter: 1, ratio, ...leaves('shielded') }],
  },
};

/**
 * Object keys come back as strings, but the ids are needed as numbers, since a string plus a level
 * would be concatenated. Keys like these are listed in ascending order, whatever their order in
 * the source.
 */
function entries<Value>(record: Record<number, Value>): [refId: number, value: Value][] {
  return Object.entries(record).map(([refId, value]) => [Number(refId), value]);
}

function skill(firstId: number, look: SkillLook, deed: Deed) {
  return skillRows({ ...deed, look, firstId, skillType: activeSkill, levels });
}

/**
 * `more` is taken out of the deed here, so the description of the skill itself doesn't mention the
 * additional effects.
 */
function beastSkill(refId: number, { more, ...deed }: BeastDeed): SkillRows {
  const look = beastLook(deed.shows);
  return skillRows({
    ...deed,
    look,
    firstId: beastSkillId(refId),
    skillType: activeSkill,
    levels: beastLevels,
    // Must follow `...deed`, or the deed's own `effects` would replace it. Additional effects
    // accumulate: 离火焚天 has its blow and burning at level 2, also raises attack from level 3,
    // lowers defence from 6 and adds recovery from 9. They come after the deed's own effects
    // because many of them aim at the enemies that were hit.
    effects: (ratio, level) => [
      ...deed.effects(ratio, level),
      ...more.filter(([from]) => level >= from).map(([, , effect]) => effect),
    ],
  });
}

const skills = joined([
  ...entries(beasts).map(([refId, deed]) => beastSkill(refId, deed)),
  ...entries(beauties).flatMap(([refId, deed]) => {
    // The joint skill is half as strong again, so 60 % becomes 90 % and 40 % becomes 60 %. Working
    // on a copy leaves the percentage of the single skill as it is.
    const together = { ...deed, percentage: deed.percentage * 1.5 };
    return [
      skill(beautySkillId(refId), beautyLook(deed.shows), deed),
      skill(jointSkillId(refId), beautiesLook(deed.shows), together),
    ];
  }),
]);

/**
 * Finished descriptions by skill id, so that the level tables show the same text as the skills.
 * The lookups below end in `!`, which checks nothing: an id that isn't here would yield an
 * undefined description.
 */
const descriptions = new Map(skills.skillRef.map(({ id, desc }) => [id, desc]));

export default {
  ...skills,

  magicCubeSkillExtraEffectRef: entries(beasts).flatMap(([magicCubeRef, { more }]) => [
    ...numbers(1, beastLevels).map(skillLevel => {
      // Levels count from 1 but the first skill has the first id itself, hence the - 1: level 10
      // is the first id plus 9. This relies on a skill's levels having consecutive ids.
      const skillRefId = beastSkillId(magicCubeRef) + skillLevel - 1;
      return { magicCubeRef, skillLevel, type: 1, skillRefId, skillDesc: descriptions.get(skillRefId)! };
    }),
    ...more.map(([skillLevel, skillDesc]) => ({ magicCubeRef, skillLevel, type: 2, skillDesc })),
  ]),

  maidSkillRef: entries(beauties).flatMap(([refId, { name }]) =>
    numbers(1, levels).map(skillLevel => {
      // Before rounding, the cost doubles from 40,000 at level 1 to 640,000 at level 5, while
      // `needLevel` rises from 0 to 40 in tens. The single and the joint skill use the same
      // offset, so one purchase raises both.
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
} satisfies Tables;
