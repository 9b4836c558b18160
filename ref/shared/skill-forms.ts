/*
 * Defines what active skills do, as templates without ids or names. For each level, `skillRows`
 * passes the grown percentage to `effects`, writes the results to `skillEffectRef` in list order,
 * and spreads `look` into the skill's own row. Only the `ratio` passed in grows with the level;
 * chances, durations and the strengths of side effects are constants. Players read those constants
 * in `text`, where they are typed by hand, so text and effects have to change together.
 */
import { AttributeType } from '#app/enum/fight';
import type { RefRow } from '#app/ref/ref-rows';
import { changes, leaves } from '../battle-buffs';
import { effects } from './battle-effects';
import { blessing, charge, flurry, greatBlow, magic, type SkillLook, volley, wideBlow } from './skill-looks';

type EffectRow = RefRow<'skillEffectRef'>;
/** An effect without the columns that its skill determines. */
export type SkillEffect = Partial<EffectRow> & Pick<EffectRow, 'aim'>;

/**
 * `skillRows` replaces the first N/4 and then the first N that is left, so a text can hold each of
 * them only once.
 */
export interface SkillForm {
  /** N stands for the percentage, which grows with the skill's level, and N/4 for a quarter of it. */
  text: string;
  /**
   * Value at level 1. Each further level adds a tenth of it, and from 20 upwards the result is
   * rounded to a whole number: 85 gives 85, 94, 102, 111 and 119.
   */
  percentage: number;
  look: SkillLook;
  /** Effects in their order. `ratio` is the percentage at this level. */
  effects(ratio: number, level: number): SkillEffect[];
}

/** Changes an attribute of all fighters who were hit, for two rounds. */
export function hinders(attribute: AttributeType, name: string, percentage: number): SkillEffect {
  // The percentage is signed and in whole percent, unlike `ratio`: -30 takes away 30%. The skills
  // below list this after their `hurt` effect, which determines who was hit.
  return { aim: 'hit', turns: 2, ...changes(attribute, name, percentage) };
}

/** Changes an attribute of all allies, for two rounds. */
export function helps(attribute: AttributeType, name: string, percentage: number): SkillEffect {
  return { aim: 'allies', turns: 2, ...changes(attribute, name, percentage) };
}

/** Draws an effect on a whole side below the fighters, so that it doesn't cover them. */
const underFoot = { order: 1 };

/** Forms of active skills, which heroes and enemies share. */
export const skillForms = {
  strike: {
    text: '对攻击最高的敌人造成N%攻击的伤害',
    percentage: 280,
    look: greatBlow,
    // Ratios are in hundredths of a percent: 280% arrives here as 28000 at level 1 and as 39200 at
    // level 5.
    effects: ratio => [{ does: 'hurt', aim: 'strongest', ratio }],
  },
  flurry: {
    text: '对攻击最高的敌人连续三击，共造成N%攻击的伤害',
    percentage: 290,
    look: flurry,
    // A single effect carries the total of all three hits. The look splits it into shares of 0.25,
    // 0.25 and 0.5, so 290% becomes 72.5%, 72.5% and 145%.
    effects: ratio => [{ does: 'hurt', aim: 'strongest', ratio }],
  },
  fury: {
    text: '自身攻击提升20%，持续两回合，并对前排敌人造成N%攻击的伤害',
    percentage: 150,
    look: wideBlow(effects.anger, effects.crossedCuts, effects.groupHit),
    // The raise is listed before the damage and so gets the lower effect id. It stays at 20% on
    // all levels.
    effects: ratio => [
      { aim: 'self', turns: 2, effectOrder: 1, hideActionEff: 1, ...changes(AttributeType.atk, '攻击', 20) },
      { does: 'hurt', aim: 'front', ratio },
    ],
  },
  breach: {
    text: '对前排敌人造成N%攻击的伤害，并使其防御降低30%，持续两回合',
    percentage: 170,
    look: wideBlow(undefined, effects.wedge, effects.brokenShield),
    effects: ratio => [{ does: 'hurt', aim: 'front', ratio }, hinders(AttributeType.def, '防御', -30)],
  },
  charge: {
    text: '依次冲击三名敌人，各造成N%攻击的伤害',
    percentage: 110,
    look: charge,
    // The ratio applies to each of the three enemies, not to their sum.
    effects: ratio => [{ does: 'hurt', aim: 'three', ratio }],
  },
  roar: {
    text: '对敌方三人造成N%攻击的伤害，有三成机会使其眩晕一回合',
    percentage: 110,
    look: { ...wideBlow(effects.tiger, effects.shout, effects.groupHit), startSound: 'sound_fight_roar' },
    // Chances are in ten-thousandths, so 3000 is the 30% of the text.
    effects: ratio => [
      { does: 'hurt', aim: 'three', ratio },
      { aim: 'hit', chance: 3000, turns: 1, ...leaves('stunned') },
    ],
  },
  arrows: {
    text: '对后排敌人造成N%攻击的伤害',
    percentage: 140,
    look: magic(effects.arrowRain, effects.arrowHit, 'sound_fight_arrow'),
    effects: ratio => [{ does: 'hurt', aim: 'back', ratio }],
  },
  poisonedArrows: {
    text: '对敌方三人造成N%攻击的伤害，并使其中毒两回合，每回合再受20%攻击的伤害',
    percentage: 100,
    look: volley(effects.serpent, 'sound_fight_arrow', effects.venom),
    // The poison has its own ratio: 2000 is 20% of attack per round, even at level 5, when the hit
    // itself has grown from 100% to 140%.
    effects: ratio => [
      { does: 'hurt', aim: 'three', ratio },
      { aim: 'hit', turns: 2, ratio: 2000, ...leaves('poisoned') },
    ],
  },
  charm: {
    text: '对敌方三人造成N%攻击的伤害，并使其攻击降低20%，持续两回合',
    percentage: 110,
    look: { ...magic(effects.moon, effects.petals), ...underFoot },
    effects: ratio => [{ does: 'hurt', aim: 'three', ratio }, hinders(AttributeType.atk, '攻击', -20)],
  },
  fire: {
    text: '对敌方全体造成N%攻击的伤害，有四成机会使其灼烧两回合，每回合再受20%攻击的伤害',
    percentage: 85,
    look: { ...magic(effects.fireWave, effects.flames, 'sound_fight_fire'), ...underFoot },
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', chance: 4000, turns: 2, ratio: 2000, ...leaves('burning') },
    ],
  },
  thunder: {
    text: '对敌方全体造成N%攻击的伤害，有一成半机会使其眩晕一回合',
    percentage: 90,
    look: magic(effects.stormCloud, effects.bolt, 'sound_fight_thunder'),
    effects: ratio => [
      { does: 'hurt', aim: 'enemies', ratio },
      { aim: 'hit', chance: 1500, turns: 1, ...leaves('stunned') },
    ],
  },
  flood: {
    text: '对敌方全体造成N%攻击的伤害，并使其速度降低20%，持续两回合',
    percentage: 95,
    look: { ...magic(effects.wave, effects.splash, 'sound_fight_flood'), ...underFoot },
    effects: ratio => [{ does: 'hurt', aim: 'enemies', ratio }, hinders(AttributeType.speed, '速度', -20)],
  },
  heal: {
    text: '为我方全体恢复相当于N%攻击的生命，此后两回合每回合再恢复3%生命',
    percentage: 50,
    look: { ...blessing(effects.willow, effects.dew), ...underFoot },
    // The two ratios have different bases: the first is a share of attack, while `ofLife` makes
    // the second a share of life, so 300 is 3% per round. Both aim at allies, since this skill
    // hits nobody.
    effects: ratio => [
      { does: 'heal', aim: 'allies', ratio },
      { aim: 'allies', turns: 2, ratio: 300, ofLife: 1, ...leaves('recovering') },
    ],
  },
  revive: {
    text: '使一名阵亡武将于荷花中重生，恢复三成生命；并为我方全体恢复相当于N%攻击的生命',
    percentage: 40,
    look: { ...blessing(effects.greatLotus, effects.petals), ...underFoot },
    // Revival restores a fixed 30% of life (3000 with `ofLife`), while the heal grows from 40% of
    // attack to 56% at level 5.
    effects: ratio => [
      { does: 'revive', aim: 'fallen', ratio: 3000, ofLife: 1, turns: 1, ...leaves('inLotus') },
      { does: 'heal', aim: 'allies', ratio },
    ],
  },
  shield: {
    text: '为我方全体加持护盾两回合，抵挡相当于N%攻击的伤害',
    percentage: 50,
    look: { ...blessing(effects.dome, effects.greatShield), startSound: 'sound_fight_shield' },
    // The ratio belongs to the shield itself, so what it absorbs grows from 50% of attack to 70%
    // at level 5.
    effects: ratio => [{ aim: 'allies', turns: 2, joinToAfter: 1, ratio, ...leaves('shielded') }],
  },
} satisfies Record<string, SkillForm>;
