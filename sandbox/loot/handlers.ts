/*
 * Runs the treasure wheels: drawing prizes, refilling the slots and claiming lucky boxes.
 * `wheelOf` guards each of these requests and creates a wheel when it is first needed, so handlers
 * can change what it returns directly. They answer with `infoOf` after their changes, so that the
 * client sees the new state. Wheels belong to a player, whereas the news of rare prizes is shared
 * by the world. Draws from the super wheel also count in the ranking.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType, TreasureResetType, TreasureStartType } from '#app/generated/enums';
import type { CmdTreasureInfoVO } from '#app/generated/messages';
import { TreasureCType, vipForMany, wheelPools } from '#features/loot/pools';
import type { Body } from '#framework/proto/messages';
import { secondsPerHour } from '#sandbox/core/durations';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import { setBadge } from '#sandbox/red-dot/badges';
import { countRequest } from '#sandbox/task/actions';
import { countSuperDraws } from './handlers-ranking';
import { fillSlots, type Prize, type Slot, spin } from './wheel';

interface Wheel {
  slots: Slot[];
  resets: number;
  /** Time in seconds from which the next refill is free. */
  freeFrom: number;
  luck: number;
  taken: number[];
}

interface News {
  nickname: string;
  treasureRewardGroupRefId: number;
}

const { DUOBAO } = eCARD_FUNCTION_TYPE;
const resetPrice = 1201;
const maxNews = 20;
/**
 * The order matters: the badge at index 0 belongs to wheel type 1, and so on.
 */
const badges = [
  CmdRedPointType.treasure_lucky,
  CmdRedPointType.treasure_advanced,
  CmdRedPointType.treasure_super,
];

/**
 * Keyed by wheel type, which starts at 1.
 */
const wheels = playerState('treasureWheels', () => ({}) as Record<number, Wheel>);
const news = sharedState('treasureNews', () => ({}) as Record<number, News[]>);

export const displays: Displays = { DUOBAO: player => (isFunctionOpen(player, DUOBAO) ? {} : undefined) };

export default handlers({
  CmdTreasureInfoReqMsg: (player, { type }) => ({ info: infoOf(player, type) }),

  CmdTreasureStartReqMsg(player, { type, startType }) {
    const wheel = wheelOf(player, type);
    // Types start at 1 but pools at 0, so type 3 uses `wheelPools[2]`.
    const { ticketKey, draws, tickets } = wheelPools[type - 1];
    const isOne = startType === TreasureStartType.Once;
    if (!isOne && player.role.vipLevel < vipForMany) refuse('VIP2解锁');
    const [{ refId }] = settingOf('constantConfigRef', ticketKey);
    // What a bundle costs (`tickets`) and how many draws it gives (`draws`) are separate numbers
    // of the pool.
    player.pay({ refId, number: isOne ? 1 : tickets });

    const count = isOne ? 1 : draws;
    // All draws use the same slots, and `spin` lowers what is left of a limited prize. One that is
    // left once therefore cannot come twice in a bundle.
    const drawn = Array.from({ length: count }, () => spin(player.world.random, wheel.slots));
    const { luckyPoints, point } = getRow('treasureRef', type);
    wheel.luck += luckyPoints * count;
    player.gain(point, count);
    if (type - 1 === TreasureCType.SuperTreasure) countSuperDraws(player, count);
    countRequest(player, 'CmdTreasureStartReqMsg', count);
    recordGreatPrizes(player, type, drawn);
    const reward = player.gain(drawn.map(({ prize }) => ({ refId: prize.itemId, number: prize.amount })));
    // Only the slot of the first draw is told, while `reward` covers all of them.
    return { reward, info: infoOf(player, type), index: drawn[0].index, startType };
  },

  CmdTreasureResetReqMsg(player, { type, resetType }) {
    const wheel = wheelOf(player, type);
    const { seconds } = player.world;
    if (resetType === TreasureResetType.UseFree) {
      if (seconds < wheel.freeFrom) refuse('免费刷新时间未到');
      // The wait starts at this refill, not at the time it became free, so unused free refills do
      // not pile up. With 24 hours, a refill at second 1000 makes the next one free at 87400.
      wheel.freeFrom = seconds + getRow('treasureRef', type).resetHours * secondsPerHour;
    } else {
      // A paid refill leaves `freeFrom` alone, so it does not delay the free one.
      player.pay(getRow('gamePriceRef', resetPrice).cost);
    }
    // New slots bring back limited prizes that were used up. Luck and claimed boxes stay.
    wheel.slots = fillSlots(player.world.random, type);
    wheel.resets++;
    return { info: infoOf(player, type) };
  },

  CmdTreasureLuckyRewardTakeReqMsg(player, { type, refId }) {
    const wheel = wheelOf(player, type);
    const box = getRow('treasureLuckyPrizeRef', refId);
    // The client names both the wheel and the box. Without this check, luck from one wheel could
    // open the box of another.
    if (box.type !== type) refuse('配置不存在');
    if (wheel.taken.includes(refId)) refuse('已领取');
    if (wheel.luck < box.demandLuckyValue) refuse('幸运值不足');
    wheel.taken.push(refId);
    const boxes = boxesOf(type);
    // Claiming the last open box starts a new round in which all can be claimed again. Luck beyond
    // the last box carries over: 1060 with a demand of 1000 leaves 60. It cannot drop below zero,
    // because that box was claimed with at least as much luck.
    if (wheel.taken.length === boxes.length) {
      wheel.taken = [];
      wheel.luck -= boxes.at(-1)!.demandLuckyValue;
    }
    return { reward: player.gain(box.reward), info: infoOf(player, type) };
  },
});

/** Shows the button once the function is open, and counts the lucky boxes that can be claimed. */
export function afterRequest(player: Player): void {
  updateChangedDisplay(player, 'DUOBAO');
  // Reads the state directly instead of through `wheelOf`, which would refuse players whose
  // function is closed and create wheels that nobody has used. A missing wheel counts as having no
  // luck.
  const known = wheels(player);
  for (const [index, badge] of badges.entries()) {
    const { luck = 0, taken = [] } = known[index + 1] ?? {};
    const waiting = boxesOf(index + 1).filter(
      ({ refId, demandLuckyValue }) => luck >= demandLuckyValue && !taken.includes(refId),
    );
    setBadge(player, badge, waiting.length);
  }
}

const boxesOf = (type: number) => rows('treasureLuckyPrizeRef').where('type', type)?.rows ?? [];

function wheelOf(player: Player, type: number): Wheel {
  if (!isFunctionOpen(player, DUOBAO)) refuse('功能未开启');
  if (!wheelPools[type - 1]) refuse('配置不存在');
  const known = wheels(player);
  // `freeFrom` is the current time, so the first refill of a new wheel is free at once.
  known[type] ??= {
    slots: fillSlots(player.world.random, type),
    resets: 0,
    freeFrom: player.world.seconds,
    luck: 0,
    taken: [],
  };
  return known[type];
}

/** Adds rare prizes to the news that all players see. */
function recordGreatPrizes({ world, role }: Player, type: number, drawn: readonly { prize: Prize }[]): void {
  // Only prizes with a limit on how often they can be won count as rare.
  const great = drawn.filter(({ prize }) => prize.rewardTimes);
  if (!great.length) return;
  const list = great.map(({ prize }) => ({
    nickname: role.nickname,
    treasureRewardGroupRefId: prize.refId,
  }));
  const known = news(world);
  // The newest come first and the oldest drop out: 3 new entries before 19 known ones make 22, of
  // which 20 stay.
  known[type] = [...list, ...(known[type] ?? [])].slice(0, maxNews);
}

function infoOf(player: Player, type: number): Body<CmdTreasureInfoVO> {
  const { slots, resets, freeFrom, luck, taken } = wheelOf(player, type);
  return {
    type,
    box: slots.map(({ refId, left }, index) => ({ index, refId, surplusCount: left })),
    nextResetTime: freeFrom,
    resetCount: resets,
    serverHistory: news(player.world)[type] ?? [],
    rewardInfo: { luckyPoints: luck, receivedIds: taken, resetPlayerLevel: player.role.level },
  };
}
