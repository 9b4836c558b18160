import { directionTo, overlap, stepTowards } from '#app/game/small-game/geometry';

/** Directions, steps and collisions in the arena. */
export const DefendZombieUtil = {
  getRotation: directionTo,
  getTargetPos: stepTowards,
  checkHit: overlap,
};

/** Pixels between the sides of the arena and the ground that units can walk on. */
export const leftPix = 90;
export const rightPix = 98;
