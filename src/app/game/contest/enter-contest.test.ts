/*
 * Checks `enterContest` for each contest that needs a login to a group of servers. The local game
 * answers the schedule request, while `enterGroup` is mocked with a promise that the test settles
 * through `logIn`. This holds an attempt in the middle of its login, where a second tap, a refused
 * login or another feature can interfere.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { LocalGame } from '#test/net/local-game';
import { contestsById } from './contest';
import { enterContest } from './enter-contest';

const [open, running] = [{ status: 1 }, { status: 20 }].map(state => ({
  startTime: 0,
  endTime: 2e9,
  ...state,
}));
/** Contests that need a login to a group of servers. */
const doors = [...contestsById].flatMap(([id, { group }]) => (group ? [[eCARD_FUNCTION_TYPE[id], id]] : []));

let game: LocalGame;
let logIn: (isIn: boolean) => void;
const enterGroup = vi.fn();

beforeAll(async () => {
  const times = { ladder: running, silk: running, mine: running, threeVThree: open, peakDuel: running };
  const others = { city: open, culmination: open, bossServer: open };
  game = await LocalGame.enter({
    handlers: { CmdServerGroupFunctionReqMsg: () => ({ ...times, ...others }) },
  });
  vi.spyOn(DI.ModelMgr.ModelServer, 'enterGroup').mockImplementation(enterGroup);
  game.change(({ role }) => void (role.level = 200));
});

beforeEach(() => {
  // The promise runs its callback at once, so `logIn` is ready before `enterGroup` is called. The
  // reset also sets the call count back to 0 for the next contest.
  enterGroup.mockReset().mockReturnValue(new Promise(resolve => (logIn = resolve)));
});

it.each(doors)(
  '%s waits for a slow login, and opens only for who is let in and still there',
  async (_name, id) => {
    const first = vi.spyOn(contestsById.get(id as number)!, 'open').mockReturnValue(undefined);
    const enter = () => enterContest(id as number);
    const waiting = enter();
    // The first attempt for this id is still waiting, so the second returns false without another
    // login.
    expect(await enter()).toBe(false);
    expect([enterGroup.mock.calls.length, first.mock.calls.length]).toEqual([1, 0]);
    logIn(true);
    expect([await waiting, first.mock.calls.length]).toEqual([true, 1]);

    // First the login itself fails, then it succeeds after the attempt has been cancelled.
    for (const isLost of [true, false]) {
      enterGroup.mockReturnValue(new Promise(resolve => (logIn = resolve)));
      const refused = enter();
      // The login starts only after the schedule has arrived, hence the polling. Calls add up over
      // the test: 1 from above, then 2 and 3.
      await expect.poll(() => enterGroup).toHaveBeenCalledTimes(isLost ? 2 : 3);
      if (!isLost) DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
      logIn(!isLost);
      expect([await refused, first.mock.calls.length]).toEqual([false, 1]);
    }
  },
);
