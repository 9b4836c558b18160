import type { CmdMonsterAwake } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';

/** A star that a hero can wake. */
export interface AwakeningStar {
  name: string;
  /** What it gives at each level. */
  effect: AttributeEffect[];
  /** What else it may give, when it hardly glimmers. */
  extra: AttributeEffect[];
}

/** How bright one of the further attributes of a star may be, the faintest first: so many times as much does it give. */
export interface Brightness {
  name: string;
  /** In how many of a hundred cases it comes. */
  chance: number;
}

/** What can be kept while the rest is washed. */
export enum AwakeLock {
  attribute = 1,
  brightness = 2,
}

/** A further attribute of a star, at one of its brightnesses from 1 on. */
export function extraOf({ extra }: AwakeningStar, attribute: number, brightness: number): AttributeEffect {
  const { incValue = 0, addValue = 0 } = extra.find(({ type }) => type === attribute) ?? {};
  return { type: attribute, incValue: incValue * brightness, addValue: addValue * brightness };
}

/** All that a star gives a hero who has woken it so far. */
export function effectsOf(
  star: AwakeningStar,
  { level, extraEffect, starType }: CmdMonsterAwake,
): AttributeEffect[] {
  const extras = extraEffect.map((attribute, place) => extraOf(star, attribute, starType[place]));
  return [star.effect[level - 1], ...extras];
}
