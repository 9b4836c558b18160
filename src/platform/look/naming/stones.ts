import type { Dye } from '../hue';

/** Stone colours by suit of ornaments, so that players recognise a piece. */
const stones: Readonly<Record<string, Dye>> = {
  攻击: { hue: 4, strength: 1.4 },
  火焰: { hue: 20, strength: 1.6 },
  暴击: { hue: 36, strength: 1.6 },
  英勇: { hue: 52, strength: 1.6 },
  自愈: { hue: 88, strength: 1.3 },
  回春: { hue: 146 },
  守护: { hue: 180, strength: 1.3 },
  防御: { hue: 210, strength: 1.5 },
  破甲: { hue: 242, strength: 1.4 },
  反伤: { hue: 278, strength: 1.4 },
  庇护: { hue: 326, strength: 1.4 },
  穿透: { hue: 210, strength: 0.12 },
};

/** Matches the suit in an ornament's name: `攻击` in `灵饰_攻击玉佩`. */
export const suitName = /^(灵饰_)(..)(?=.)/;

/** Returns the stone's colour for an ornament's name. */
export const stoneOf = (name: string): Dye | undefined => stones[suitName.exec(name)?.[2] ?? ''];
