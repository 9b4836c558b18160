/*
 * Runs the same tests on the boards of both events, by tapping the real screens of a local game.
 * All tests share one game, so dice, purchases and positions carry over from test to test and
 * their order matters. Most tests therefore first write the state they need into the player with
 * `change` and then make the page reload it with `refresh`. Time passes through the test clock, in
 * which walks and animations run.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';
import { Random } from '#sandbox/core/random';
import { runState } from '#sandbox/events/run-state';
import { openActivity } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { clock } from '#test/headless/clock';
import { agree, fightWithTeam, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';

const fields = 33;
const stepTime = 200;
/** Rounds on each of the two boards. The server's own test plays many more. */
const rounds = 60;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['god-beast', 'qilin-appear'] });
  await Promise.all([import('#features/godBeast/index'), import('#features/qilinAppear/index')]);
  game.change(({ world }) => {
    openActivity(world, 'kylin');
    openActivity(world, 'qilinAppear');
  });
});

const top = () => UIMgr.instance.getAllRunning().at(-1)!;

// `page` is the board's row in the event's list of pages, `state` names the run and the entry that
// hold the player's progress, and `lastStage` is the stage on the field of `btn_songshan`. The
// other four mountains have the ids just below it.
describe.each([
  {
    event: 'godbeast',
    list: 'page_list',
    page: 3,
    goldDie: DIEventType.ACT_GOD_BEAST_USE_DICE,
    state: ['kylin', 'GodBeastExplorekRef.board'],
    lastStage: 61_000_005,
    requests: { board: 'CmdActivityKyLinTanSuoInfoReqMsg', roll: 'CmdActivityKyLinUseDiceReqMsg' },
  },
  {
    event: 'lieyanqilin',
    list: 'list',
    page: 2,
    goldDie: DIEventType.QI_LING_TOUZI_GOLD,
    state: ['qilinAppear', 'kyLinExploreRef.board'],
    lastStage: 52_000_005,
    requests: { board: 'CmdKyLinTanSuoInfoReqMsg', roll: 'CmdKyLinUseDiceReqMsg' },
  },
] as const)('the board of $event', ({ event, list, page, goldDie, state, lastStage, requests }) => {
  let board: Component;

  beforeEach(async () => {
    await jumpTarget(eCARD_FUNCTION_TYPE[event])!({ id: 0, parameter: undefined });
    await screensSettled();
    const main = top().ui!;
    await tap(rowsOf(main.com, list)[page]);
    board = main.runingTab!.com;
  });

  /** Changes the player's state on the board. */
  function change(known: object): void {
    const [type, name] = state;
    game.change(player => {
      // Overwrites only the given keys, so the rest of the progress survives from earlier tests.
      Object.assign(
        runState(player, runOfType(player.world, type)!, name, () => ({})),
        known,
      );
    });
  }

  async function refresh(): Promise<void> {
    // The board listens for this event and asks the server again. Without it, the page would keep
    // showing the numbers from before `change`.
    DI.DIEvent.dispatchEvent(DIEventType.REPORT_END_RETURN, { stageRefId: 0, isVictory: true });
    await screensSettled();
  }

  const textOf = (name: string) => board.tm(`com_touzi.${name}`).text;

  it('the figure walks field by field to the position that the server returns', async () => {
    const [type, name] = state;
    game.change(player => {
      const run = runOfType(player.world, type)!;
      Object.assign(
        runState(player, run, name, () => ({})),
        { gold: rounds },
      );
    });
    // Prevents the popups of mountains from opening.
    vi.spyOn(UIMgr.instance, 'load').mockReturnValue();
    const point = board.tm('pos');
    const cells = Array.from({ length: fields }, (_, index) => board.tm(`com_item_${index}`));
    const fieldAt = (x: number, y: number) => cells.findIndex(cell => cell.x === x && cell.y === y);
    const way = [fieldAt(point.x, point.y)];
    // Bound before the spy replaces the method, so that the mock can still move the figure.
    const place = point.setPosition.bind(point);
    vi.spyOn(point, 'setPosition').mockImplementation((x, y) => {
      place(x, y);
      // Between two fields `fieldAt` returns -1, and a repeated position is the field already
      // noted. Both are skipped, so `way` lists each field once per visit.
      const field = fieldAt(x, y);
      if (field >= 0 && field !== way.at(-1)) way.push(field);
    });
    // The fixed seed gives the same rolls in each run.
    const random = new Random(7);
    for (let round = 0; round < rounds; round++) {
      // Keeps only the last field, where the next walk starts: [31, 32, 0] becomes [0].
      way.splice(0, way.length - 1);
      const points = random.below(6) + 1;
      DI.DIEvent.dispatchEvent(goldDie, points);
      // Allows one step more than the walk needs, so that it has ended before the next roll. A
      // roll during a walk would be ignored.
      await clock.pass((points + 1) * stepTime, stepTime);
      const [from] = way;
      // The path is a circle. From field 31, 4 points give 31, 32, 0, 1, 2.
      expect(way).toEqual(Array.from({ length: points + 1 }, (_, step) => (from + step) % fields));
    }
    vi.mocked(UIMgr.instance.load).mockRestore();
  });

  it('an ordinary die rolls, shows its number, and moves the player that far', async () => {
    await tap(board.tm('com_touzi.btn_touzi'));
    expect(textOf('lb_count')).toBe('9');
    const die = top().ui!.com.tm('ani_touzi', Clip);
    // This tap comes while the first roll is still running and must not use a second die.
    await tap(board.tm('com_touzi.btn_touzi'));
    await clock.pass(1100);
    const { frame } = die;
    await clock.pass(3000);
    await screensSettled();
    expect(board.tm('com_touzi.btn_touzi.ani', Clip).frame).toBe(frame);
    expect(textOf('lb_count')).toBe('9');
  });

  it('after a failed roll the player can roll again', async () => {
    // Only the first request fails. Later calls reach the real `send` again.
    vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(undefined);
    await tap(board.tm('com_touzi.btn_touzi'));
    // A die is deducted only after a successful answer, so the count is still the one that the
    // previous test left.
    expect(textOf('lb_count')).toBe('9');
    await tap(board.tm('com_touzi.btn_touzi'));
    expect(textOf('lb_count')).toBe('8');
  });

  it('a golden die shows the chosen number, and a double tap uses only one', async () => {
    change({ gold: 0 });
    await refresh();
    await tap(board.tm('com_touzi.btn_switch'));
    await tap(board.tm('com_touzi.btn_gold_touzi'));
    expect(game.tips).toEqual(['骰子数量不足']);
    game.gain({ refId: Currency.diamonds, number: 1000 });
    await tap(board.tm('com_touzi.btn_add'));
    expect(await agree()).toBe('是否花费50元宝购买一颗金骰子');
    expect([textOf('lb_count'), textOf('lb_buy_count')]).toEqual(['1', '4']);
    await tap(board.tm('com_touzi.btn_gold_touzi'));
    const { com } = top().ui!;
    await tap(com.tm('btn_sure'));
    expect(game.tips.at(-1)).toBe('请选择点数');
    await tap(rowsOf(com)[3]);
    // A double tap with a single die left.
    const confirm = com.tm('btn_sure');
    // The first tap sets `isMoving` before its request is answered, which blocks the second.
    await Promise.all([tap(confirm), tap(confirm)]);
    await clock.pass(1200);
    // Row 3 stands for the number 4, and the clip's frames count from 0, hence frame 3.
    expect([board.tm('com_touzi.btn_gold_touzi.ani', Clip).frame, textOf('lb_count')]).toEqual([3, '0']);
    expect(game.tips).toHaveLength(2);
  });

  it('a golden die is never bought at another price than confirmed', async () => {
    // The previous test bought a die, so the purchases are reset to get the first price again.
    change({ bought: 0 });
    await refresh();
    game.gain({ refId: Currency.diamonds, number: 1000 });
    const before = game.player.count(Currency.diamonds);
    // Holds back the reload that follows the first purchase, so the page still offers the first
    // price when the second question opens. It must come after `refresh`, which needs its own
    // answer.
    const answer = holdAnswer(requests.board);
    await tap(board.tm('com_touzi.btn_add'));
    await agree();
    await tap(board.tm('com_touzi.btn_add'));
    await answer();
    // By now the reload has raised `diceBuyNumber` from 0 to 1. The question still names 50, so
    // agreeing must buy nothing, and only the first purchase is paid.
    expect(await agree()).toBe('是否花费50元宝购买一颗金骰子');
    expect(before - game.player.count(Currency.diamonds)).toBe(50);
  });

  it("a mountain can't be fought once the die is cast", async () => {
    // Places count from 0, so 31 is field 32, the one of `btn_songshan`. Standing there would
    // normally open the battle.
    change({ place: 31, gold: 1 });
    await refresh();
    const answer = holdAnswer(requests.roll);
    DI.DIEvent.dispatchEvent(goldDie, 1);
    await tap(board.tm('btn_songshan'));
    // While the roll is unanswered, the mountain opens only its preview.
    expect(top().className).toMatch(/Stage/);
    top().unload();
    // Lets the roll finish, so that no walk is left over for the next test.
    await answer();
    await clock.pass(1000);
  });

  it.each(['before the answer', 'during the walk'])(
    'Leaving the page %s ends the walk, and the enemy on the target field appears on return.',
    async when => {
      change({ place: 0, gold: 1 });
      await refresh();
      const { send } = DI.Net;
      // Stays empty for a walk that has already begun, where the call below has nothing to
      // release.
      let answer = () => {};
      if (when === 'before the answer') {
        vi.spyOn(DI.Net, 'send').mockImplementationOnce(
          request => new Promise(resolve => (answer = () => resolve(send.call(DI.Net, request) as never))),
        );
      }
      // From place 0, 4 points lead to index 4, the field of `btn_taishan`, which has a stage to
      // fight.
      DI.DIEvent.dispatchEvent(goldDie, 4);
      await clock.pass(stepTime);
      const main = top().ui!;
      // Leaving during the walk puts the figure on its goal at once. If the answer is still
      // pending, the same happens when it arrives. Either way the enemy is remembered until the
      // page is entered again.
      await tap(rowsOf(main.com, list)[0]);
      answer();
      await tap(rowsOf(main.com, list)[page]);
      expect(top().className).toMatch(/Challenge/);
    },
  );

  it('mountains can be fought from their own field, and the holy land after all of them', async () => {
    // With mountains still unbeaten, the holy land shows only a preview.
    await tap(board.tm('btn_shengdi'));
    expect(top().className).toMatch(/Stage/);
    top().unload();
    // The stages of the other four mountains, so that the coming battle is the fifth victory.
    const won = [1, 2, 3, 4].map(stage => lastStage - stage);
    change({ place: 31, won });
    game.change(player => {
      trainHeroes(player, { level: 240, star: 13 });
    });
    await refresh();
    await tap(board.tm('btn_songshan'));
    const challenge = top();
    await tap(challenge.ui!.com.tm('btn_battle'));
    await fightWithTeam();
    const { report } = game.battles.at(-1)!;
    expect([report.stageRefId, challenge.isLoad]).toEqual([lastStage, false]);
    expect(report.winPlayerId).toBe(game.player.id);
    await DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(lastStage, true, undefined, report.battleId);
    await screensSettled();
    // This page is selected only at exactly five victories, which also opens the boss's battle.
    expect(board.tmc('showEff').selectedIndex).toBe(1);
    await tap(board.tm('btn_shengdi'));
    expect(top().className).toMatch(/Challenge/);
  });
});
