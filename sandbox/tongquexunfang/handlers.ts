/*
 * Serves the requests of the event 铜雀寻芳 and registers its tables, tasks, packs, shop and button.
 * Whether the event is open depends on `runIn`: with no run, requests are refused, shop and tasks
 * are closed, and badges fall to 0. Draws and puzzle moves get their table and a context from
 * `lotsOf` and `puzzleOf`; the context holds the player's progress, while `today` counts draws and
 * paid resets. A request checks first, pays next and only then changes state. `afterRequest` then
 * updates display and badges.
 */
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdTongQuePuzzleInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import { type ShopTimes, shopItemsOf } from '#sandbox/economy/shops';
import type { Activities, Displays } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { isButtonHidden, updateChangedDisplay } from '#sandbox/events/displays';
import { eventTable } from '#sandbox/events/running-activities';
import { type Run, runOfType } from '#sandbox/events/runs';
import { setBadge } from '#sandbox/red-dot/badges';
import { everyDay, type TaskLists } from '#sandbox/task/progress';
import { tasksOf } from '#sandbox/task/tasks';
import { Lots } from './lots';
import { findsOf, recordRareFinds } from './news';
import { Puzzle } from './puzzle';

const name = '铜雀寻芳';
const list = TaskShowType.TongQueXunFang;

const setting = settingsOf('tongQueConfigRef');

export const activities: Activities = {
  tongQue: {
    name,
    ...scheduleOf('tongquexunfang'),
    tables: {
      tongQueConfigRef: rows('tongQueConfigRef').rows,
      tongQueDrawRef: new Lots(rows('tongQueDrawRef').rows),
      tongQuePuzzleRef: new Puzzle(rows('tongQuePuzzleRef').rows),
    },
  },
};

/**
 * Undefined outside the event. Requests turn that into a refusal, while displays, tasks and badges
 * treat it as closed.
 */
const runIn = (world: World): Run | undefined => runOfType(world, 'tongQue');

/**
 * Refuses if there is no run, so handlers that start with this need no check of their own.
 */
const lotsOf = (player: Player) => eventTable(player, table(player, 'tongQueDrawRef'), Lots);
const puzzleOf = (player: Player) => eventTable(player, table(player, 'tongQuePuzzleRef'), Puzzle);

function table({ world }: Player, jsonName: string) {
  const { id } = runIn(world) ?? refuse('活动已结束');
  return { activityId: id, jsonName };
}

export const displays: Displays = {
  tongquexunfang({ world }) {
    const run = runIn(world);
    return run && { endTime: run.end };
  },
};

export const taskLists: TaskLists = {
  [list]: {
    cycle: everyDay,
    expiryMail: { event: `${name}每日任务` },
    // A hidden button closes the tasks too, even during a run.
    isOpen: player => !!runIn(player.world) && !isButtonHidden(player, 'tongquexunfang'),
  },
};

export const offers: OfferKinds = {
  [RechargeType.TongQue]: {
    // The whole run is one round, so the number stays 1 from start to end.
    round({ world }) {
      const run = runIn(world);
      return run && { round: 1, start: run.start, end: run.end };
    },
  },
};

export const shopTimes: ShopTimes = { Tongque: ({ world }) => !!runIn(world) };

const today = dailyState('tongQueToday', () => ({ draws: 0, resets: 0 }));

export default handlers({
  CmdTongQueInfoReqMsg(player) {
    const run = runIn(player.world) ?? refuse('活动已结束');
    const wares = shopItemsOf(player, getRow('shopLabelRef', 'Tongque', 'key'));
    const packs = offersOfKind(player, RechargeType.TongQue).bought();
    return {
      pictureRefId: rows('tongQuePictureRef').rows[0].refId,
      drawNum: today(player).draws,
      exchangeInfo: wares.map(({ shopRefId, soldNum }) => ({ refId: shopRefId, payCount: soldNum })),
      giftInfo: packs.map(({ refId, count }) => ({ refId, payCount: count })),
      puzzleInfo: puzzleInfo(player),
      taskVO: tasksOf(player, list),
      endTime: run.end,
    };
  },

  CmdTongQueDrawReqMsg(player, { num }) {
    const [lots, context] = lotsOf(player);
    if (num !== 1 && num !== 10) refuse('数量错误');
    // A batch has to fit in full: with a limit of 50 and 45 draws made, ten are refused but single
    // ones still go through.
    if (today(player).draws + num > setting('tongQueDrawDayNum')) refuse('今日寻芳次数已用完');
    player.pay(setting('tongQueDrawCost'), num);
    const drawn = lots.draw(context, num);
    today(player).draws += num;
    recordRareFinds(player, context.run, drawn);
    const gift = setting('tongQueDrawGift');
    // The gift is given per draw: 5 of an item become 50 for ten draws.
    const coins = gift.map(({ refId, number }) => ({ refId, number: number * num }));
    const reward = player.gain([...drawn.flatMap(({ reward }) => reward), ...coins]);
    return { reward, drawNum: today(player).draws };
  },

  CmdTongQueDrawRewardInfoReqMsg(player) {
    const [lots, context] = lotsOf(player);
    const drawn = Object.entries(lots.drawn(context));
    return { rewardInfo: drawn.map(([refId, obtainCount]) => ({ refId: Number(refId), obtainCount })) };
  },

  CmdTongQueDrawRecordReqMsg(player) {
    const run = runIn(player.world) ?? refuse('活动已结束');
    return { recordInfo: findsOf(player, run) };
  },

  CmdTongQuePuzzleOpenGridReqMsg(player, { gridIndex }) {
    const [puzzle, context] = puzzleOf(player);
    // Finds the tiles before paying, because their number sets the price: −1 with 6 covered tiles
    // costs six times as much as one tile. A tile that is already open is refused here, before
    // anything is paid.
    const tiles = puzzle.closed(context, gridIndex);
    player.pay(setting('tongQuePuzzleCost'), tiles.length);
    const reward = player.gain(puzzle.turn(context, tiles));
    return { puzzleInfo: puzzleInfo(player), reward };
  },

  /** Shuffles the puzzle. This is free if the picture is complete. */
  CmdTongQuePuzzleResetReqMsg(player) {
    const [puzzle, context] = puzzleOf(player);
    const grid = puzzle.grid(context);
    // Covered tiles are negative. With three tiles, −1 −2 −3 is untouched and refused, 1 −2 −3
    // costs a reset, and 1 2 3 skips both branches and is free.
    if (grid.every(piece => piece < 0)) refuse('当前已是刷新状态');
    if (grid.some(piece => piece < 0)) {
      if (today(player).resets >= setting('tongQuePuzzleResetNum')) refuse('今日重置次数已用完');
      player.pay(setting('tongQuePuzzleResetCost'));
      today(player).resets++;
    }
    // Comes last, since it covers all tiles and the checks above need the old grid. It also counts
    // the picture as completed if all tiles were open.
    puzzle.deal(context);
    return { puzzleInfo: puzzleInfo(player) };
  },
});

/**
 * Reads the current state, so callers that change tiles or resets must do so first.
 */
function puzzleInfo(player: Player): Body<CmdTongQuePuzzleInfo> {
  const [puzzle, context] = puzzleOf(player);
  return {
    gridInfo: puzzle.grid(context),
    freeResetCount: puzzle.completed(context),
    resetCount: today(player).resets,
  };
}

export function afterRequest(player: Player): void {
  updateChangedDisplay(player, 'tongquexunfang');
  const isOpen = !!runIn(player.world);
  const packs = isOpen ? offersOfKind(player, RechargeType.TongQue).countFree() : 0;
  const [{ refId, number }] = setting('tongQuePuzzleCost');
  setBadge(player, CmdRedPointType.tong_que, packs, 1);
  // Shows whether the player can afford one tile, judged by the first item of the cost alone.
  setBadge(player, CmdRedPointType.tong_que, Number(isOpen && player.count(refId) >= number), 2);
}
