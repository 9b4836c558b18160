/*
 * Runs a Repetition on simulated time and checks when it sends requests and what it reports. The
 * tests share one forging, built afresh before each of them, whose requests stay pending until a
 * test answers them. They advance the time, answer, then compare the pending requests and the log.
 * The last test sends real messages over a test connection instead.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { RequestVipBuyGift } from '#app/generated/requests';
import { frames } from '#platform/time/time';
import { pass as passOnNet, TestConnection } from '#test/net/connection';
import { Repetition } from './repetition';

/** Forging: each piece takes 500 ms, then the test sends the server's answer, then a pause of 100 ms follows. */
let iron: number;
/**
 * Resolvers of the unanswered requests, the oldest first, so the length tells how many are
 * pending.
 */
let requests: ((goesOn: boolean) => void)[];
let log: string[];
let forging: Repetition;

beforeEach(() => {
  iron = 3;
  requests = [];
  log = [];
  forging = new Repetition({
    isPossible: () => {
      if (!iron) log.push('no iron');
      return iron > 0;
    },
    preparationTime: () => 500,
    request: () => new Promise(resolve => requests.push(resolve)),
    pauseTime: 100,
    onChange: isRunning => log.push(isRunning ? 'runs' : 'stops'),
  });
});

/**
 * Goes in steps of 10 ms and lets promise callbacks run after each, so that timers they start
 * count from the right moment.
 */
async function pass(milliseconds: number): Promise<void> {
  for (let left = milliseconds; left > 0; left -= 10) {
    frames.turn(10);
    await new Promise(setImmediate);
  }
}

/** Answers the oldest pending request. */
async function answer(goesOn = true): Promise<void> {
  // Iron is used up even if no request is pending, as when forging was stopped during the
  // preparation.
  iron--;
  requests.shift()?.(goesOn);
  await new Promise(setImmediate);
}

// After an answer the next request takes 100 + 500 = 600 ms, hence none at 590. The third answer
// uses the last iron.
it('repeats only after the answer and a pause, until the material runs out', async () => {
  forging.start();
  forging.start();
  await pass(490);
  expect(requests).toHaveLength(0);
  await pass(10_000);
  expect(requests).toHaveLength(1);
  await answer();
  await pass(590);
  expect(requests).toHaveLength(0);
  await pass(10);
  expect(requests).toHaveLength(1);
  await answer();
  await pass(600);
  await answer();
  await pass(10_000);
  expect(requests).toHaveLength(0);
  expect(log).toEqual(['runs', 'no iron', 'stops']);
});

// Two pieces of iron are left after the refusal, so the answer alone ends the run and "no iron"
// isn't logged.
it('stops if the answer says so, and can be started again', async () => {
  forging.start();
  await pass(500);
  await answer(false);
  await pass(10_000);
  expect(requests).toHaveLength(0);
  forging.start();
  await pass(500);
  expect(requests).toHaveLength(1);
  expect(log).toEqual(['runs', 'stops', 'runs']);
});

it('does not start without material', async () => {
  iron = 0;
  forging.start();
  await pass(10_000);
  expect(requests).toHaveLength(0);
  expect(log).toEqual(['no iron']);
});

// The request leaves at 500 ms: 300 falls into the preparation, 700 into the wait for the answer.
describe.each([
  { moment: 'while a piece is prepared', after: 300 },
  { moment: 'while an answer is awaited', after: 700 },
])('$moment', ({ after }) => {
  beforeEach(async () => {
    forging.start();
    await pass(after);
    forging.stop();
  });

  it('can be stopped', async () => {
    await answer();
    await pass(10_000);
    expect(requests).toHaveLength(0);
    expect(log).toEqual(['runs', 'stops']);
  });

  // A preparation timer that survived the stop would send a second request here. At 700 ms the
  // restart adopts the pending request instead.
  it('runs only once when it is restarted quickly', async () => {
    forging.start();
    await pass(10_000);
    expect(requests).toHaveLength(1);
    await answer();
    await pass(600);
    expect(requests).toHaveLength(1);
  });
});

it('continues after a lost connection, with every round carried out once', async () => {
  const client = await TestConnection.open();
  const carriedOut: number[] = [];
  client.onRequest = (socket, request) => {
    if (request.name === 'CmdHeartBeatReqMsg') return socket.answer(request, ['CmdHeartBeatRspMsg']);
    // A request sent again after the drop keeps its index, so it is answered but not counted
    // twice.
    if (carriedOut.includes(request.index)) return socket.answer(request, ['CmdVipBuyGiftRspMsg']);
    carriedOut.push(request.index);
    if (carriedOut.length === 2) socket.drop();
    else socket.answer(request, ['CmdVipBuyGiftRspMsg']);
  };
  let left = 4;
  const buying = new Repetition({
    isPossible: () => left > 0,
    request: async () => {
      left--;
      return !!(await client.net.send(new RequestVipBuyGift()));
    },
    pauseTime: 100,
  });
  buying.start();
  while (buying.isRunning) {
    await passOnNet(50);
    await pass(50);
  }
  expect([carriedOut.length, client.server.sockets.length]).toEqual([4, 2]);
  await client.end();
});
