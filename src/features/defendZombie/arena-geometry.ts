import { directionTo, overlap, stepTowards } from '#app/game/small-game/geometry';

/** Directions, steps and collisions in the arena. */
export const DefendZombieUtil = {
  getRotation: directionTo,
  getTargetPos: stepTowards,
  checkHit: overlap,
};

/** Pixels between the sides of the arena and the ground that units can walk on. */
export const leftMargin = 90;
export const rightMargin = 98;
