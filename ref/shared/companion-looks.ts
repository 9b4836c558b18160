import type { SkillLook } from './skill-looks';

/** Animations and sounds of a beast, a beauty or a stratagem. */
export type Appearance = Pick<SkillLook, 'startEff' | 'castEffect' | 'hitEffect' | 'startSound' | 'hitSound'>;

/** Timing of a beast's skill: the beast leaps across the field and lands after 650 ms. */
export function beastLook(appearance: Appearance): SkillLook {
  return { ...appearance, hitTime: 650, hitDelay: 50, playTime: 1300, hitchange: 1 };
}

/** Timing of a beauty's skill. Her entrance takes 1400 ms, that of several beauties 3000 ms. */
export function beautyLook(appearance: Appearance, entrance = 1400): SkillLook {
  return { ...appearance, hitTime: entrance + 300, playTime: entrance + 800 };
}

export function beautiesLook(appearance: Appearance): SkillLook {
  return beautyLook(appearance, 3000);
}

/** Timing of a stratagem, which is first read out for 1600 ms. */
export function ployLook(appearance: Appearance): SkillLook {
  return { ...appearance, castDelay: 1400, hitTime: 300, playTime: 900 };
}
