/**
 * With `PLAYER=grown npm start`, new players begin at level 100, with a trained team, a guild and friends, and skip the
 * guide.
 */
export const beginsGrown = (): boolean => process.env.PLAYER === 'grown';
