/**
 * `PLAYER=grown npm start` lets new players begin at level 100, with a trained team, a guild and friends. The guide
 * leaves them alone.
 */
export const beginsGrown = (): boolean => process.env.PLAYER === 'grown';
