/*
 * Checks how heroes leave teams and how a dismissal waits for the player's answer, by calling the
 * hero model against a local game. Before each test the game is entered anew, the heroes are read
 * again and the recorded calls are cleared. The team editor is mocked, so the tests see the
 * parameters it is opened with instead of a screen.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { agree, isOpen } from '#test/headless/open';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { ModelHero } from '../model-hero';

const model = ModelHero.instance;
const { main, arena, xuZhou } = FormationType;
const goThere = '请前往徐州之战下阵武将';

let game: LocalGame;
let heroes: CmdMonsterVO[];
const openEditor = vi.fn();

// One spy serves the whole run. Clearing the mocks before each test drops recorded calls but keeps
// this implementation, so `openEditor` lists only what the current test caused.
beforeAll(() => {
  vi.spyOn(CtrlHero.instance.heroFormation, 'load').mockImplementation(openEditor);
});

beforeEach(async () => {
  game = await LocalGame.enter();
  heroes = model.getAllCmdHero();
  vi.clearAllMocks();
});

/** Sets up the arena team with one hero and a relief. */
function setArena(): void {
  game.change(({ records, id: playerId }) => {
    const place = (hero: number, location: number) => ({
      monsterUniqueId: heroes[hero].monsterUniqueId,
      location,
      playerId,
    });
    // The relief is an own hero here, since `place` uses the player's id. He therefore leaves
    // through the relief branch because both his hero id and his player id match.
    const relief = { monster: place(1, 0), battle: true, camp: 1 };
    records.CmdFormationVO.put({ teamRefId: arena, monsters: [place(0, 2)], relief });
  });
}

const leave = (team: number, { monsterUniqueId, playerId }: CmdMonsterVO) =>
  model.removeFromFormation(team, monsterUniqueId, playerId);

test('a hero can leave his team unless it would be empty', async () => {
  setArena();
  // After both removals the arena holds hero 0 at location 2 and no relief. The relief's exit must
  // not touch `monsters`.
  expect(await leave(main, heroes[0])).toBeTruthy();
  expect(model.getBattleInfosByType(main)).toHaveLength(4);
  expect(await leave(arena, heroes[1])).toBeTruthy();
  expect(model.getBattleInfo(arena)).toMatchObject({ relief: null, monsters: [{ location: 2 }] });
  expect(game.tips).toEqual([]);

  // Only one place is left, so the request is refused with a tip and the editor opens for the
  // arena.
  expect(await leave(arena, heroes[0])).toBe(false);
  expect(game.tips).toEqual(['竞技场防守至少上阵一个武将']);
  expect(openEditor.mock.calls).toEqual([
    [{ refId: arena, lockType: false, lockTypeNoFight: true, banner: 1 }],
  ]);
  // Xuzhou is refused before any team is looked up, so the test needs no team there.
  expect(await leave(xuZhou, heroes[0])).toBe(false);
  expect(game.tips.at(-1)).toBe(goThere);
});

test('heroes are dismissed only after the player agrees that they leave all their teams', async () => {
  await model.removeHeroDialog([], '分解', [heroes[0]]);
  await screensSettled();
  expect(isOpen('ProxyTip')).toBe(false);
  await model.removeHeroDialog([main], '分解', [heroes[0]]);
  const { monsterUniqueId } = heroes[0];
  expect(await agree()).toContain('并执行分解操作');
  // The tip's callback doesn't wait for the dismissal, so the result has to be polled.
  await expect.poll(() => model.getCmdHeroByUid(monsterUniqueId)).toBeUndefined();
  expect(model.getBattleInfosByType(main)).toHaveLength(4);

  // Hero 0 is gone by now. `setArena` picks heroes by index and needs the new list.
  heroes = model.getAllCmdHero();
  setArena();
  // The arena comes first and has a single place, so the player is offered the editor instead of
  // the dismissal. The relief doesn't count as a second hero.
  await model.removeHeroDialog([arena, main], '分解', [heroes[0]]);
  expect(await agree()).toContain('【竞技场防守】');
  expect(openEditor.mock.calls).toMatchObject([[{ refId: arena, lockType: true, lockTypeNoFight: true }]]);
});

test('heroes who fight at Xuzhou have to leave that team first', async () => {
  // A fighter is recognized by hero id and player id together, so both are given.
  const selfMonsters = [{ id: heroes[0].monsterUniqueId, playerId: heroes[0].playerId }];
  const battle = { CmdXuzhouBattleInfoReqMsg: async () => ({ selfMonsters }) };
  vi.spyOn(DI.ModelMgr, 'ModelXuZhoubattle', 'get').mockReturnValue(battle as never);
  await model.removeHeroDialog([main], '分解', [heroes[0]]);
  expect([game.tips, isOpen('ProxyTip')]).toEqual([[goThere], false]);
});
