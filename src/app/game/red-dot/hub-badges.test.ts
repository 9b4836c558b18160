/*
 * Checks that each hub badge takes its number from the sources listed for it, as the server counts
 * them. The tests share one local game, entered once before them. A number written with `setBadge`
 * inside `game.change` can be read through `ModelRedDot.getNumber` at once, without turning a
 * frame. The last test covers a condition on the client that hides a number which the server still
 * reports.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { TaskShowType } from '#app/enum/task';
import { CmdRankType, CmdRedPointType } from '#app/generated/enums';
import { setBadge } from '#sandbox/red-dot/badges';
import { LocalGame } from '#test/net/local-game';
import type { RedDotName } from './badge-rules';
import { RedDotType } from './red-dot-type';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
});

const numberOf = (name: RedDotName) => DI.ModelMgr.ModelRedDot.getNumber([RedDotType[name]]);

it.each<[hub: RedDotName, ...[kind: keyof typeof CmdRedPointType, subType?: number][]]>([
  [
    'RDWelfareCenterAll',
    ['welfare_monthsignin'],
    ['welfare_monthsignin', 1],
    ['welfare_startWork'],
    ['task', TaskShowType.Adventure],
    ['task', TaskShowType.BattleStage],
    ['task', TaskShowType.DianJin],
    ['task', TaskShowType.Expedition],
    ['exchange_welfare'],
    ['weekendCarp'],
    ['ac_normal_week_card_day'],
    ['ac_vip_week_card_day'],
  ],
  [
    'RDActivityCenterAll',
    ['ac_accumulative_day'],
    ['ac_recharge_seckill'],
    ['ac_recharge_weekly'],
    ['ac_recharge_monthly'],
  ],
  [
    'RDGameCopyAll',
    ['commontrail_godwar'],
    ['commontrail_expedition', 1],
    ['commontrail_endless'],
    ['commontrail_endless', 1],
    ['task', TaskShowType.GoldHero],
    ['commontrail_daily', 3],
  ],
  ['RDThreeWarAll', ['yi_ling'], ['qiqinqizong']],
  ['RDRankAll', ['rank_reward', CmdRankType.MonsterPowerRank]],
  ['RDActFreeGift', ['task', TaskShowType.FreeGift]],
  ['RDLoot0', ['treasure_lucky']],
  ['RDLoot1', ['treasure_advanced']],
  ['RDLoot2', ['treasure_super']],
])('%s is lit while one of its sources is', (hub, ...sources) => {
  for (const [kind, subType] of sources) {
    const wait = (number: number) => game.change(p => setBadge(p, CmdRedPointType[kind], number, subType));
    // The hub has to be back at 0 before the next source is tried, which is why each round ends by
    // clearing its own source. The names are compared along with the numbers so that a failure
    // tells which source broke.
    expect([hub, numberOf(hub)]).toEqual([hub, 0]);
    wait(2);
    expect([kind, subType, numberOf(hub)]).toEqual([kind, subType, 2]);
    wait(0);
  }
});

it('the daily welfare badge is off once all days of the sign-in are claimed', () => {
  game.change(player => setBadge(player, CmdRedPointType.welfare_monthsignin, 2, 1));
  // The server's number stays 2 during both checks and only this answer changes. Getting 0 and
  // then 2 shows that the rule asks again on each evaluation.
  const isOver = vi.spyOn(DI.ModelMgr.ModelWelfareCenter, 'getIsSignFlagLast');
  isOver.mockReturnValue(true);
  expect(numberOf('RDWelfareCenterDailyAll')).toBe(0);
  isOver.mockReturnValue(false);
  expect(numberOf('RDWelfareCenterDailyAll')).toBe(2);
});
