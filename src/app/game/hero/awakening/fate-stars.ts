import type { CmdMonsterAwake } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';

/** A star that a hero can awaken. */
export interface AwakeningStar {
  name: string;
  /** Attributes by level. */
  effect: AttributeEffect[];
  /** Possible additional attributes, at the lowest brightness. */
  extra: AttributeEffect[];
}

/** Brightness of a star's additional attribute, lowest first. Its position, from 1, multiplies the attribute. */
export interface Brightness {
  name: string;
  /** Chance in percent. */
  chance: number;
}

/** Parts of an additional attribute that can be locked while the rest is rerolled. */
export enum AwakeLock {
  attribute = 1,
  brightness = 2,
}

/** Returns an additional attribute of a star at a brightness, from 1. */
export function extraOf({ extra }: AwakeningStar, attribute: number, brightness: number): AttributeEffect {
  const { incValue = 0, addValue = 0 } = extra.find(({ type }) => type === attribute) ?? {};
  return { type: attribute, incValue: incValue * brightness, addValue: addValue * brightness };
}

/** Returns all attributes that an awakened star gives. */
export function effectsOf(
  star: AwakeningStar,
  { level, extraEffect, starType }: CmdMonsterAwake,
): AttributeEffect[] {
  const extras = extraEffect.map((attribute, place) => extraOf(star, attribute, starType[place]));
  return [star.effect[level - 1], ...extras];
}
