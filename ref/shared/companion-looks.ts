import type { SkillLook } from './skill-looks';

/** What is seen and heard of somebody who acts from behind an army. */
export type Appearance = Pick<SkillLook, 'startEff' | 'castEffect' | 'hitEffect' | 'startSound' | 'hitSound'>;

/** The beast itself leaps over the field, and lands after 650 ms. */
export function beastLook(appearance: Appearance): SkillLook {
  return { ...appearance, hitTime: 650, hitDelay: 50, playTime: 1300, hitchange: 1 };
}

/** A beauty shows herself for 1400 ms before she begins, several for 3000 ms. */
export function beautyLook(appearance: Appearance, entrance = 1400): SkillLook {
  return { ...appearance, hitTime: entrance + 300, playTime: entrance + 800 };
}

export function beautiesLook(appearance: Appearance): SkillLook {
  return beautyLook(appearance, 3000);
}

/** The stratagem is read out for 1600 ms. */
export function ployLook(appearance: Appearance): SkillLook {
  return { ...appearance, castDelay: 1400, hitTime: 300, playTime: 900 };
}
