/*
 * Supplies the animation columns of `skillRef` rows, with times in milliseconds. Fixed looks are
 * constants, and looks whose effects vary come from functions. The looks for close combat build on
 * `greatBlow` by spreading it and overriding single columns, so a change there also reaches
 * `flurry`, `charge` and `wideBlow` wherever they don't set their own value. Skill forms may
 * override columns once more in the same way.
 */
import { SITE_TYPE, SKILL_FIRE_TYPE } from '#app/enum/fight';
import type { RefRow } from '#app/ref/ref-rows';
import { effects } from './battle-effects';

/**
 * Animation and timing of a skill. Figures hit 270 ms after the start of a basic attack, and with magic after 520 ms.
 */
export type SkillLook = Omit<
  RefRow<'skillRef'>,
  'id' | 'name' | 'desc' | 'icon' | 'level' | 'skillType' | 'combat' | 'propertyEffect'
>;

/**
 * Several looks refer to this same object, and spreading a look copies only the reference.
 * Changing it in place would move the effects of all of them.
 */
const beforeTheFighter = { x: 80, y: -60 };
/** Pivot of a swinging weapon. */
const atHisShoulder = { x: 14, y: -74 };
const inHisHand = { x: 40, y: -70 };
/** Values for effects that cover a whole side. */
const ownSide = 0;
/**
 * First entry of `args` for area skills: `magic` plays on this side, `blessing` on the own one.
 */
const otherSide = 1;

/** Basic attack in close combat. The figure's weapon determines the animation. */
export function attackByHand(): SkillLook {
  return {
    type: SKILL_FIRE_TYPE.NORMAL,
    site: SITE_TYPE.TARGET,
    castTime: 230,
    hitTime: 270,
    playTime: 600,
    castShift: beforeTheFighter,
    hitEffect: [effects.hit],
    hitchange: 1,
    startSound: 'sound_fight_blow',
    hitSound: 'sound_fight_hit',
  };
}

export function attackFromAfar(bullet: string, hit: string, sound: string): SkillLook {
  // The two numbers in `args` add up to `hitTime` (430 + 250 = 680), as they do in `volley`.
  // Change them together.
  return {
    type: SKILL_FIRE_TYPE.FLY,
    args: [430, 250],
    hitTime: 680,
    playTime: 850,
    bulletShift: inHisHand,
    bulletEffect: [bullet],
    hitEffect: [hit],
    hitchange: 1,
    flySound: sound,
    hitSound: 'sound_fight_hit',
  };
}

/**
 * Shared by all active skills but not by the two basic attacks, which therefore have no yell.
 * `charge` sets the delay back to 0.
 */
const skill = { castDelay: 200, yellSound: 'sound_fight_skill' };

/** A single strong hit. */
export const greatBlow: SkillLook = {
  ...skill,
  type: SKILL_FIRE_TYPE.NORMAL,
  site: SITE_TYPE.TARGET,
  castTime: 300,
  hitTime: 520,
  playTime: 1150,
  castShift: atHisShoulder,
  castEffect: [effects.dragon],
  hitEffect: [effects.greatHit, effects.gash, effects.brokenGround],
  hitchange: 1,
  startSound: 'sound_fight_blow',
  hitSound: 'sound_fight_great',
};

/** Several hits on the same enemy. */
export const flurry: SkillLook = {
  ...greatBlow,
  castTime: 470,
  playTime: 1250,
  castShift: beforeTheFighter,
  castEffect: [effects.spears],
  hitEffect: [effects.hit],
  hitSound: 'sound_fight_hit',
  attackTimes: {
    type: 1,
    pramas: [
      { time: 520, percent: 0.25 },
      { time: 700, percent: 0.25 },
      { time: 880, percent: 0.5 },
    ],
  },
};

/** The fighter rides from enemy to enemy. */
export const charge: SkillLook = {
  ...greatBlow,
  type: SKILL_FIRE_TYPE.MANY_NEAR,
  castDelay: 0,
  castTime: 380,
  playTime: 850,
  castShift: { x: 30, y: -50 },
  castEffect: [effects.horses],
  hitEffect: [effects.greatHit],
  startSound: 'sound_fight_horses',
  range: 20,
};

/** A hit on several enemies from the middle of the field. */
export function wideBlow(behind: string | undefined, effect: string, hit: string): SkillLook {
  // Keeps the hit time of 520 and the sounds of `greatBlow`. Without an effect behind the fighter,
  // `startEff` is an empty list, as for `breach`.
  return {
    ...greatBlow,
    site: SITE_TYPE.CENTER,
    castTime: 440,
    castShift: beforeTheFighter,
    startEff: behind ? [behind] : [],
    castEffect: [effect],
    hitEffect: [hit, effects.brokenGround],
  };
}

export function volley(bullet: string, sound: string, hit = effects.hit): SkillLook {
  // Again 500 + 260 = 760, the time of the hit.
  return {
    ...skill,
    type: SKILL_FIRE_TYPE.FLY,
    args: [500, 260],
    hitTime: 760,
    playTime: 1100,
    bulletShift: inHisHand,
    bulletEffect: [bullet],
    hitEffect: [hit],
    hitchange: 1,
    flySound: sound,
    hitSound: 'sound_fight_hit',
  };
}

export function magic(area: string, hit: string, startSound = 'sound_fight_magic'): SkillLook {
  // The hit comes 250 ms after `castTime`, which leaves the area effect time to unfold before the
  // enemies react.
  return {
    ...skill,
    type: SKILL_FIRE_TYPE.AOE,
    args: [otherSide, 1],
    castTime: 500,
    hitTime: 750,
    hitDelay: 50,
    playTime: 1250,
    hitchange: 1,
    startEff: [effects.ring],
    castEffect: [area],
    hitEffect: [hit],
    startSound,
    hitSound: 'sound_fight_hit',
  };
}

/**
 * All arguments after the first become hit effects. The start sound is fixed here, so `shield`
 * replaces it by spreading the result.
 */
export function blessing(area: string, ...hits: string[]): SkillLook {
  return {
    ...skill,
    type: SKILL_FIRE_TYPE.AOE,
    args: [ownSide],
    castTime: 500,
    hitTime: 600,
    playTime: 1100,
    castEffect: [area],
    hitEffect: hits,
    startSound: 'sound_fight_bless',
  };
}
