/*
 * Checks the text below the activity buttons for hand-built display records. `look` sets the test
 * clock to a moment of one fixed week, asks the function's entry for its end and passes the
 * seconds left to `textBelow`, much as `ActButton` does. The cases thus cover the choice of the
 * end as well as the wording.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { CmdDisplayVO } from '#app/generated/messages';
import type { Body, MessageName, Messages } from '#framework/proto/messages';
import { encode } from '#sandbox/core/wire';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';
import { entryOf } from './found-entries';
import { textBelow } from './time-left';

const day = 86_400;
/** A Monday at midnight in Beijing, in seconds. */
const monday = 1_799_596_800;

beforeAll(async () => {
  await LocalGame.enter();
  // The status numbers of the guild war are looked up in this table to find the word behind the
  // time.
  await DI.Ref.RefMgrguildwarStatusRef.preloadRef();
});

function record<Name extends MessageName>(
  functionName: FunctionName,
  endTime = 0,
  extension?: [name: Name, body: Body<Messages[Name]>],
): CmdDisplayVO {
  const extend = extension && { clazzName: extension[0], message: encode(...extension) };
  const actFunctionOpenRefId = eCARD_FUNCTION_TYPE[functionName];
  return { actFunctionOpenRefId, display: true, endTime, extend: extend ?? null };
}

/** Returns the text below the button at a time of the week in seconds. */
function look(display: CmdDisplayVO, seconds: number): string {
  const now = monday + seconds;
  clock.now = now * 1000;
  // A missing end must stay `undefined`, as subtracting the time from it would give `NaN`.
  const end = entryOf(display.actFunctionOpenRefId)?.end?.(display);
  return textBelow(display.actFunctionOpenRefId, end && end - now, display);
}

const phase = (status: number, from: number, to: number) => ({
  status,
  beginTime: (monday + from) * 1000,
  endTime: (monday + to) * 1000,
});

/**
 * The phases are out of order, so the current one has to be found by its times: at 40 s it is
 * status 1, which ends at 100 and leaves a minute.
 */
const tournament = record('jiuzhouzhulu', 0, [
  'CmdJiuZhouAllIconStatus',
  { status: [phase(3, 200, 300), phase(1, 0, 100), phase(2, 100, 200)] },
]);

/**
 * The later pack comes first. At 40 s the nearest end is 100; at 100 s that has passed, and the
 * end at 500 leaves 400 s, or 00:06:40.
 */
const packs = record('SUPER_GIFT', 0, [
  'CmdDisplayExtendTehuilibao',
  {
    items: [
      { refId: 1, endTime: monday + 500 },
      { refId: 2, endTime: monday + 100 },
    ],
  },
]);

const war = (status: number) =>
  record('Guildwar', monday + 60, [
    'CmdGameExtend',
    { clazzName: 'CmdDisplayExtendGuildwar', message: encode('CmdDisplayExtendGuildwar', { status }) },
  ]);

// The teams of three have no end in their record, so the weekday decides: 11 s before the next
// Monday, 10 s are left.
it.each<[string, CmdDisplayVO, number, string]>([
  ['an event that ends', record('Silk_Boss', monday + 2 * day), 60, '1天23时'],
  ['one that never ends', record('JINGYINGCESHI'), 60, ''],
  ['the first pack that ends', packs, 40, '00:01:00'],
  ['the pack after it', packs, 100, '00:06:40'],
  ['the tournament before it opens', tournament, 40, '00:01:00开启'],
  ['the tournament before it closes', tournament, 140, '00:01:00结束'],
  ['the tournament when it is over', tournament, 240, '已结束'],
  ['the war of the guilds', war(20), 0, '00:01:00结束'],
  ['the war of the guilds while they are matched', war(10), 0, '00:01:00开始'],
  ['the war of the guilds afterwards', war(30), 0, '已结束'],
  ['the carp', record('WeekendFish', monday + 2 * day), day - 3600, '00:30:00'],
  ['the carp on their last day', record('WeekendFish', monday + 2 * day), day, '已结束'],
  ['teams of three on a Thursday', record('threeVThree'), 4 * day - 1, ''],
  ['teams of three on a Friday', record('threeVThree'), 4 * day, '2天23时'],
  ['teams of three on a Sunday', record('threeVThree'), 7 * day - 11, '00:00:10'],
  ['a mine', record('baoshikuangchang', 0, ['CmdDisplayExtendMine', { status: '未占领' }]), 0, '未占领'],
])('shows the time of %s', (_what, display, seconds, text) => {
  expect(look(display, seconds)).toBe(text);
});

// The last phase ended at 300 s. The current time as the end leaves 0 s, which a button treats as
// run out.
it('treats the tournament as over outside its phases', () => {
  clock.now = (monday + 400) * 1000;
  expect(entryOf(tournament.actFunctionOpenRefId)?.end?.(tournament)).toBe(monday + 400);
});

it('shows a ranking as over on its last day, when the rewards are sent', () => {
  const { CrossRechargeRank } = eCARD_FUNCTION_TYPE;
  // A day is taken off first: `day + 60` leaves a minute, and exactly one day leaves nothing.
  expect([day + 60, day].map(left => textBelow(CrossRechargeRank, left, undefined))).toEqual([
    '00:01:00',
    '已结束',
  ]);
});
