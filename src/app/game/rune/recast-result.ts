import { type Rune, runeAttribute, runeSkill } from './rune';
import type { RuneTrait } from './show-rune';

/** Attributes and skills, by the names of their lists on the screen. */
type TraitLists<Each> = Readonly<Record<'list_add' | 'list_skill', Each>>;

/** Returns whether the rune has a recast result that isn't saved. */
export function hasResult({ data: { tempSkill, tempPropertyRefId } }: Rune): boolean {
  return tempSkill.length + tempPropertyRefId.length > 0;
}

/**
 * Returns the result of recasting. If there is none yet, returns the locked attributes and skills, with `undefined` for
 * the others.
 */
export function resultOf(
  rune: Rune,
  locks: TraitLists<ReadonlySet<number>>,
): TraitLists<readonly RuneTrait[]> {
  const { propRefs, skillRefs, data } = rune;
  if (!hasResult(rune)) {
    return {
      list_add: propRefs.map((gift, place) => (locks.list_add.has(place) ? gift : undefined)),
      list_skill: skillRefs.map((gift, place) => (locks.list_skill.has(place) ? gift : undefined)),
    };
  }
  const skills = data.tempSkill.map(({ skillRefId }) => runeSkill(skillRefId));
  const count = Math.max(skills.length, skillRefs.length);
  return {
    list_add: data.tempPropertyRefId.map(runeAttribute),
    list_skill: Array.from({ length: count }, (_, place) => skills[place]),
  };
}

/** Pairs each attribute or skill with its replacement. */
export function pairs(now: readonly RuneTrait[], next: readonly RuneTrait[]): [RuneTrait, RuneTrait][] {
  return Array.from({ length: Math.max(now.length, next.length) }, (_, place) => [now[place], next[place]]);
}
