/*
 * Defines the stratagems of the sky book, each with its battle skill, its look and the attribute
 * it raises. The list holds one entry per stratagem; the export expands it twice, into skill rows
 * with one level per star and into the stratagem's own row, which points to those skills. Both
 * sides compute ids through `idOfStratagem` and `ploySkillId`, and this is what links them. The
 * descriptions are written by hand, so their fixed percentages and turns must agree with the
 * effects beside them.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Tables } from '#app/ref/ref-rows';
import { leaves } from './battle-buffs';
import { effects } from './shared/battle-effects';
import { type Appearance, ployLook } from './shared/companion-looks';
import { ploySkillId } from './shared/companion-skills';
import { numbers } from './shared/curves';
import { helps, hinders, type SkillForm } from './shared/skill-forms';
import { activeSkill, joined, skillRows } from './shared/skill-rows';

const { atk, def, speed, maxHp } = AttributeType;
/**
 * These numbers also enter the calculation in `share`, where quality minus 2 is the factor: blue
 * counts once, red four times. Renumbering them would change the attribute bonuses.
 */
const [blue, purple, orange, red] = [3, 4, 5, 6];
/**
 * Sets the number of skill levels and the length of the `skill` and `magicEffect` lists. If it
 * rises, the ids from `ploySkillId` must leave enough room between two stratagems, because each
 * star takes the next id.
 */
const highestStar = 5;

/**
 * A skill form without its finished look. The entry gives `shows` instead, which the export turns
 * into `look` with `ployLook`; text, percentage and effects pass through to `skillRows`.
 */
interface Stratagem extends Omit<SkillForm, 'look'> {
  name: string;
  quality: number;
  shows: Appearance;
  /** Attribute that it raises in the constellation. */
  strengthens: AttributeType;
}

/** All stratagems in the order of their ids, from 2200001. */
const stratagems: readonly Stratagem[] = [
  {
    name: '火烧连营',
    quality: orange,
    strengthens: atk,
    text: '对敌方全体造成N%攻击的伤害，并使其灼烧两回合，每回合再受15%攻击的伤害',
    percentage: 50,
    shows: {
      castEffect: [effects.burningCamp],
      hitEffect: [effects.flames],
      startSound: 'sound_fight_fire',
      hitSound: 'sound_fight_hit',
    },
    // The parameter `ratio` carries the part that N% stands for in the text. Fixed ratios are in
    // ten-thousandths, so 1500 is the 15% of attack that burning costs each turn. The burn aims at
    // those who were hit, so it follows the damage.
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', turns: 2, ratio: 1500, ...leaves('burning') },
    ],
  },
  {
    name: '空城计',
    quality: purple,
    strengthens: maxHp,
    text: '为我方全体加持护盾两回合，抵挡相当于N%攻击的伤害',
    percentage: 60,
    shows: {
      castEffect: [effects.emptyCity],
      hitEffect: [effects.greatShield],
      startSound: 'sound_fight_shield',
    },
    effects: ratio => [{ aim: 'allies', turns: 2, joinToAfter: 1, ratio, ...leaves('shielded') }],
  },
  {
    name: '水淹七军',
    quality: red,
    strengthens: maxHp,
    text: '对敌方全体造成N%攻击的伤害，并使其速度降低20%，持续两回合',
    percentage: 70,
    shows: {
      startEff: [effects.tide],
      hitEffect: [effects.splash],
      startSound: 'sound_fight_flood',
      hitSound: 'sound_fight_hit',
    },
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }, hinders(speed, '速度', -20)],
  },
  {
    name: '草船借箭',
    quality: orange,
    strengthens: def,
    text: '对敌方后排造成N%攻击的伤害',
    percentage: 90,
    shows: {
      castEffect: [effects.arrowRain],
      hitEffect: [effects.arrowHit],
      startSound: 'sound_fight_arrow',
      hitSound: 'sound_fight_hit',
    },
    effects: ratio => [{ does: 'hurt', aim: 'back', ratio }],
  },
  {
    name: '暗度陈仓',
    quality: purple,
    strengthens: speed,
    text: '我方全体速度提升20%，持续两回合，并对敌方后排造成N%攻击的伤害',
    percentage: 50,
    shows: {
      castEffect: [effects.willow],
      hitEffect: [effects.groupHit],
      startSound: 'sound_fight_bless',
      hitSound: 'sound_fight_hit',
    },
    effects: ratio => [{ does: 'hurt', aim: 'back', ratio }, helps(speed, '速度', 20)],
  },
  {
    name: '反间计',
    quality: orange,
    strengthens: atk,
    text: '对敌方三人造成N%攻击的伤害，并使其攻击降低25%，持续两回合',
    percentage: 60,
    shows: {
      castEffect: [effects.moon],
      hitEffect: [effects.spell],
      startSound: 'sound_fight_bless',
      hitSound: 'sound_fight_hit',
    },
    effects: ratio => [{ does: 'hurt', aim: 'three', ratio }, hinders(atk, '攻击', -25)],
  },
  {
    name: '擂鼓助威',
    quality: blue,
    strengthens: atk,
    text: '我方全体攻击提升12%，持续两回合，并恢复相当于N%攻击的生命',
    percentage: 20,
    shows: {
      castEffect: [effects.dome],
      hitEffect: [effects.dew],
      startSound: 'sound_fight_bless',
    },
    effects: ratio => [{ does: 'heal', aim: 'allies', ratio }, helps(atk, '攻击', 12)],
  },
  {
    name: '以逸待劳',
    quality: blue,
    strengthens: maxHp,
    text: '为我方全体恢复相当于N%攻击的生命，并使防御提升12%，持续两回合',
    percentage: 30,
    shows: {
      castEffect: [effects.willow],
      hitEffect: [effects.dew],
      startSound: 'sound_fight_bless',
    },
    effects: ratio => [{ does: 'heal', aim: 'allies', ratio }, helps(def, '防御', 12)],
  },
  {
    name: '连环计',
    quality: red,
    strengthens: speed,
    text: '对敌方全体造成N%攻击的伤害，有两成机会使其眩晕一回合',
    percentage: 60,
    shows: {
      castEffect: [effects.stormCloud],
      hitEffect: [effects.bolt],
      startSound: 'sound_fight_thunder',
      hitSound: 'sound_fight_great',
    },
    // `chance` is in ten-thousandths too: 2000 is the text's two in ten. It belongs to the stun
    // alone, so the damage doesn't depend on it.
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', turns: 1, chance: 2000, ...leaves('stunned') },
    ],
  },
  {
    name: '借东风',
    quality: red,
    strengthens: atk,
    text: '对敌方全体造成N%攻击的伤害，并使其防御降低20%，持续两回合',
    percentage: 75,
    shows: {
      startEff: [effects.phoenixFire],
      hitEffect: [effects.flames],
      startSound: 'sound_fight_fire',
      hitSound: 'sound_fight_great',
    },
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }, hinders(def, '防御', -20)],
  },
  {
    name: '苦肉计',
    quality: purple,
    strengthens: maxHp,
    text: '为我方全体恢复相当于N%攻击的生命，此后两回合每回合再恢复3%生命',
    percentage: 40,
    shows: {
      castEffect: [effects.greatLotus],
      hitEffect: [effects.dew],
      startSound: 'sound_fight_bless',
    },
    // The heal at once is measured by attack, but `ofLife` makes the later one a share of life:
    // 300 is 3% in each of the two turns.
    effects: ratio => [
      { does: 'heal', aim: 'allies', ratio },
      { aim: 'allies', turns: 2, ratio: 300, ofLife: 1, ...leaves('recovering') },
    ],
  },
  {
    name: '滚木擂石',
    quality: blue,
    strengthens: def,
    text: '对敌方前排造成N%攻击的伤害',
    percentage: 70,
    shows: {
      castEffect: [effects.wedge],
      hitEffect: [effects.brokenGround],
      startSound: 'sound_fight_great',
      hitSound: 'sound_fight_hit',
    },
    effects: ratio => [{ does: 'hurt', aim: 'front', ratio }],
  },
];

/**
 * The position in the list is the stratagem's identity: the first has 2200001, the twelfth
 * 2200012. Add new ones at the end, since inserting or reordering would give existing ids to other
 * stratagems.
 */
const idOfStratagem = (index: number): number => 2_200_001 + index;

/** Ids of the stratagems of a quality, for random rewards. */
export const stratagemsOf = (quality: number): number[] =>
  stratagems.flatMap((stratagem, index) => (stratagem.quality === quality ? [idOfStratagem(index)] : []));

/** Each star raises the skill's level. Stratagems begin with 0 stars. */
const stars = numbers(0, highestStar);
/** Increase of an attribute in the constellation, in ten-thousandths. */
const share = (quality: number, star: number): number => 25 * (quality - 2) * (star + 1);

/**
 * Star 0 uses the first skill id and every star adds one, so `firstId` and `skill` must start from
 * the same number, and `levels` must cover all stars. The attribute bonus grows with quality and
 * star: an orange stratagem starts at 25 × 3 × 1 = 75, or 0.75%, and a red one with 5 stars
 * reaches 25 × 4 × 6 = 600, or 6%. Names are part of the icon keys, so renaming a stratagem needs
 * icons under the new name.
 */
export default {
  ...joined(
    stratagems.map(({ shows, ...stratagem }, index) =>
      skillRows({
        ...stratagem,
        look: ployLook(shows),
        firstId: ploySkillId(idOfStratagem(index)),
        skillType: activeSkill,
        levels: stars.length,
      }),
    ),
  ),

  skyBookPloyRef: stratagems.map(({ name, quality, strengthens }, index) => ({
    refId: idOfStratagem(index),
    name,
    icon: `奇策_${name}`,
    battleIcon: `战法_${name}`,
    tips: '作用于:天书',
    desc: '装配在天书中，战斗时自动施展。',
    quality,
    skill: stars.map(star => [ploySkillId(idOfStratagem(index)) + star]),
    magicEffect: stars.map(star => [{ type: strengthens, addValue: share(quality, star) }]),
    obtainMethod: [eCARD_FUNCTION_TYPE.skyBook],
  })),
} satisfies Tables;
