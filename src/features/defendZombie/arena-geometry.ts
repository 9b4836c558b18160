import { directionTo, overlap, stepTowards } from '#app/game/small-game/geometry';

/** Directions, ways and hits in the arena. */
export const DefendZombieUtil = {
  getRotation: directionTo,
  getTargetPos: stepTowards,
  checkHit: overlap,
};

/** How far from the sides of the arena its ground begins. */
export const leftPix = 90;
export const rightPix = 98;
