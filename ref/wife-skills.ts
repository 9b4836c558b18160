/*
 * Builds the battle skills of the six beauties and the table of their levels. An entry of `arts`
 * holds the wording, base percentage, look and effects of one skill, and `skill` turns it into
 * rows twice: for the beauty alone, and for the joint skill with a higher percentage. `joined`
 * merges these rows into the tables that the export spreads. `maidSkillRef` then points into both
 * series by id and takes its descriptions from the finished rows, so the skills have to exist
 * before it is built.
 */
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { leaves } from './battle-buffs';
import { effects } from './shared/battle-effects';
import { type Appearance, beautiesLook, beautyLook } from './shared/companion-looks';
import { beautySkillId, jointSkillId } from './shared/companion-skills';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helps, hinders, type SkillForm } from './shared/skill-forms';
import type { SkillLook } from './shared/skill-looks';
import { activeSkill, joined, skillRows } from './shared/skill-rows';
import { scores } from './shared/wife-goods';

const { gold } = Currency;

/**
 * Also the number of rows per beauty in `maidSkillRef`, so that each level there has its skill
 * row.
 */
const levels = 5;

/** A beauty's skill in battles. */
type Art = Omit<SkillForm, 'look'> & { name: string; shows: Appearance };

const arts: Record<number, Art> = {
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
  1600004: {
    name: '琵琶出塞',
    text: '对敌方三人造成N%攻击的伤害，并使其攻击降低15%，持续两回合',
    percentage: 75,
    shows: {
      castEffect: [effects.zither],
      hitEffect: [effects.spell, effects.petals],
      startSound: 'sound_fight_zither',
      hitSound: 'sound_fight_hit',
    },
    // Only the damage follows the ratio. The 15 is the same at all levels and in the joint skill,
    // and the text spells it out too, so both have to change together.
    effects: ratio => [{ does: 'hurt', aim: 'three', ratio }, hinders(AttributeType.atk, '攻击', -15)],
  },
  1600005: {
    name: '惊鸿一舞',
    text: '令我方全体速度提升15%，持续两回合，并恢复相当于N%攻击的生命',
    percentage: 45,
    shows: {
      castEffect: [effects.kindWords],
      hitEffect: [effects.dew, effects.petals],
      startSound: 'sound_fight_bless',
    },
    effects: ratio => [{ does: 'heal', aim: 'allies', ratio }, helps(AttributeType.speed, '速度', 15)],
  },
  1600006: {
    name: '白马银枪',
    text: '对敌方三人造成N%攻击的伤害，并使其防御降低20%，持续两回合',
    percentage: 95,
    shows: {
      castEffect: [effects.petals],
      hitEffect: [effects.greatHit, effects.petals],
      startSound: 'sound_fight_horses',
      hitSound: 'sound_fight_great',
    },
    effects: ratio => [{ does: 'hurt', aim: 'three', ratio }, hinders(AttributeType.def, '防御', -20)],
  },
};

/**
 * Object keys are strings, so the ids are turned back into numbers.
 */
const artists = Object.entries(arts).map(([refId, art]) => ({ refId: Number(refId), art }));

function skill(firstId: number, look: SkillLook, art: Art) {
  return skillRows({ ...art, look, firstId, skillType: activeSkill, levels });
}

/**
 * The joint skill reuses the effects with 1.5 times the percentage: 60 becomes 90, and 75 becomes
 * 112.5, which isn't rounded here.
 */
const skills = joined(
  artists.flatMap(({ refId, art }) => [
    skill(beautySkillId(refId), beautyLook(art.shows), art),
    skill(jointSkillId(refId), beautiesLook(art.shows), { ...art, percentage: art.percentage * 1.5 }),
  ]),
);

const descriptions = new Map(skills.skillRef.map(({ id, desc }) => [id, desc]));

/**
 * Level 3, for example, costs 10 * 2 = 20 scores and 20,000 * 2 ** 3 = 160,000 gold before
 * rounding, and needs level 20.
 */
export default {
  ...skills,

  maidSkillRef: artists.flatMap(({ refId, art }) =>
    numbers(1, levels).map(skillLevel => {
      // Level 1 has the first id of the series, level 5 the one four higher. The description
      // lookup relies on `skillRows` numbering its rows the same way; a gap would leave
      // `skillDesc` undefined despite the `!`.
      const skillRefId = beautySkillId(refId) + skillLevel - 1;
      return {
        refId,
        skillLevel,
        // The first level is free.
        cost:
          skillLevel > 1
            ? [goods(scores, 10 * (skillLevel - 1)), goods(gold, rounded(20_000 * 2 ** skillLevel))]
            : [],
        needLevel: (skillLevel - 1) * 10,
        skillRefId,
        assistSkillRefId: jointSkillId(refId) + skillLevel - 1,
        skillName: art.name,
        skillDesc: descriptions.get(skillRefId)!,
      };
    }),
  ),
} satisfies Tables;
