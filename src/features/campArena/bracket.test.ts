/*
 * Checks how winners of one round fill the matches of the next before the server has drawn it,
 * with all and with only some matches decided.
 */
import { expect, it } from 'vitest';
import type { CmdSportsBattle } from '#app/generated/messages';
import { withDefaults } from '#sandbox/core/wire';
import { pairingsOf } from './bracket';

/** Four matches between the players 1 to 8. `wins` holds the battles that the first player of each match has won. */
function group(...wins: (number | undefined)[]): CmdSportsBattle {
  // Match 0 pairs players 1 and 2, match 3 pairs 7 and 8.
  const duels = wins.map((winTimes, at) => ({
    atk: { playerId: 2 * at + 1 },
    def: { playerId: 2 * at + 2 },
    winTimes,
  }));
  return withDefaults('CmdSportsBattle', {
    group: 1,
    tlRound: [{ round: 1, tlCmdSportsBattlePlayer: duels }],
  });
}

it.each([
  {
    wins: [2, 0, 3, 1],
    next: [
      [1, 4],
      [5, 8],
    ],
  },
  {
    wins: [undefined, 0, 3, undefined],
    next: [
      [undefined, 4],
      [5, undefined],
    ],
  },
])('winners keep their position in the next round: $wins', ({ wins, next }) => {
  const pairings = pairingsOf(group(...wins), 2);
  expect(pairings.map(({ atk, def }) => [atk?.playerId, def?.playerId])).toEqual(next);
  // Round 2 isn't recorded, so round 3 has nothing to build on.
  expect(pairingsOf(group(...wins), 3)).toEqual([]);
});
