/*
 * Checks which teams `teamsFor` lists and which one it puts first. Each case gives an open param,
 * the expected names in order and the expected first name.
 */
import { beforeAll, expect, test } from 'vitest';
import { LocalGame } from '#test/net/local-game';
import { teamsFor } from './team-choice';

// Entered once for all cases, which only read the player's state.
beforeAll(async () => {
  await LocalGame.enter();
});

// A new player has only unlocked the main team.
test.each([
  ['nothing: the common teams', undefined, ['主线征战'], '主线征战'],
  ['a locked team by its id', { refId: 3, lockType: true }, ['联盟敌将'], '联盟敌将'],
  ['a locked team by its name', { typeName: '草原挑战', lockType: true }, ['草原挑战'], '草原挑战'],
  [
    'a locked team by its key rather than its name',
    { typeName: '试炼塔', key: 'ClimbTower', lockType: true },
    ['通天塔'],
    '通天塔',
  ],
  ['one among all', { refId: 2, lockType: false }, ['主线征战', '竞技场防守'], '竞技场防守'],
  ['what does not exist', { typeName: '无', lockType: true }, ['主线征战'], '主线征战'],
])('opened with %s', (_case, param, listed, first) => {
  // The list keeps the order of the table, so with `refId` 2 the requested team is listed second
  // but is still `first`.
  const teams = teamsFor(param);
  expect([teams.listed.map(({ name }) => name), teams.first.name]).toEqual([listed, first]);
});

test('teams of locked functions can be listed', () => {
  expect(teamsFor({ refId: 1, skipOpen: true }).listed.length).toBeGreaterThan(30);
});
