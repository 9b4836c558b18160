import { AttributeType } from '#app/enum/fight';
import type { SkillTarget } from '#app/ref/rows/battle';
import type { Random } from '#sandbox/core/random';
import type { Actor, Fighter } from './fighter';

/** The last location of the front row. */
const lastInFront = 2;

/**
 * Returns the targets of an effect.
 *
 * @param hit targets that the previous effect has hit
 */
export function chooseTargets(
  aim: SkillTarget,
  actor: Actor,
  fighters: readonly Fighter[],
  hit: readonly Fighter[],
  random: Random,
): readonly Fighter[] {
  const standing = fighters.filter(({ isFighting }) => isFighting);
  const enemies = standing.filter(({ camp }) => camp !== actor.camp);
  switch (aim) {
    case 'near':
      return random.pickInOrder(row(enemies, true), 1);
    case 'any':
      return random.pickInOrder(enemies, 1);
    case 'strongest':
      return [...enemies]
        .sort((a, b) => b.attribute(AttributeType.atk) - a.attribute(AttributeType.atk))
        .slice(0, 1);
    case 'front':
      return row(enemies, true);
    case 'back':
      return row(enemies, false);
    case 'three':
      return random.pickInOrder(enemies, 3);
    case 'enemies':
      return enemies;
    case 'hit':
      return hit.filter(({ isFighting }) => isFighting);
    case 'self':
      return standing.filter(fighter => fighter === actor);
    case 'allies':
      return standing.filter(({ camp }) => camp === actor.camp);
    case 'fallen':
      return random.pickInOrder(
        fighters.filter(({ camp, hasFallen }) => hasFallen && camp === actor.camp),
        1,
      );
  }
}

/** Returns the fighters in a row or, if it is empty, in the other one. */
function row(fighters: readonly Fighter[], inFront: boolean): readonly Fighter[] {
  const found = fighters.filter(({ location }) => location <= lastInFront === inFront);
  return found.length ? found : fighters;
}
