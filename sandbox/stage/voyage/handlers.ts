/*
 * Lets players send heroes out on ships and claim goods when they return. A ship is unaccepted,
 * then accepted, then finished, and this state decides what a request may do with it. The heroes
 * at sea aren't stored separately but derived from the accepted ships. The board belongs to the
 * player's lasting state, while the deal and the refresh count are tracked by day. After requests,
 * a badge shows returned ships or hints that one could be sent.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRedPointType, TaskState, VoyageQualityType } from '#app/generated/enums';
import type { CmdVoyageVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { systemEffect } from '#sandbox/economy/privileges';
import { setBadge } from '#sandbox/red-dot/badges';
import { voyagePrice } from '#sandbox/welfare-center/periods';
import { maxIntelligenceGain } from '../campaign';

type Voyage = CmdVoyageVO;

const { TaskState_UnAccepted, TaskState_Accepted, TaskState_Finished } = TaskState;
const { WHITE, GREEN, BLUE, PURPLE, ORANGE, RED } = VoyageQualityType;

/**
 * The feature that must be open before ships are dealt or the badge hints at sending one.
 */
const voyages = eCARD_FUNCTION_TYPE.XUNBAORENWU;
/** Number of ships. */
const shipCount = 8;
/** One in this many ships returns with twice the reward. */
const doubleRewardOneIn = 12;
/** Approximate amount of intelligence from a day of idle income. */
const dailyIntelligence = 48;
/** Percentage of ships by quality. */
const odds = { [WHITE]: 20, [GREEN]: 25, [BLUE]: 25, [PURPLE]: 18, [ORANGE]: 9, [RED]: 3 };

/**
 * Kept apart from the daily state, so that ships at sea keep their crew and start time when a new
 * day begins.
 */
const voyageState = playerState('voyages', () => ({
  voyages: [] as Voyage[],
  autoQualities: [] as number[],
}));
/**
 * Starting anew each day causes a new deal at the next look at the board and makes the free
 * refreshes available again.
 */
const today = dailyState('voyagesToday', () => ({ isDealt: false, refreshes: 0 }));

export default handlers({
  CmdVoyageInfoReqMsg(player) {
    if (!today(player).isDealt) replaceShips(player);
    return { ...boardOf(player), qualityType: voyageState(player).autoQualities };
  },

  CmdVoyageRefreshReqMsg(player) {
    // Claimed ships don't count as being at sea, so a refresh replaces them too.
    if (shipsAtSea(player).length >= shipCount) refuse('暂无停泊的船只，无需刷新');
    const counts = today(player);
    // The count doesn't include this refresh yet: with 2 free ones, the calls at 0 and 1 cost
    // nothing and the third is paid. Paying comes first, so if it throws, the count and the ships
    // stay as they were.
    if (counts.refreshes >= systemEffect(player, 'voyageTaskFreeCount')) player.pay(refreshPrice(player));
    counts.refreshes++;
    replaceShips(player);
    return boardOf(player);
  },

  CmdVoyageAcceptedReqMsg(player, { id, monsterId }) {
    const voyage = find(player, id);
    const row = rowOf(voyage);
    if (voyage.state !== TaskState_UnAccepted) refuse('任务已接取');
    // The crew is checked before paying, so a crew that is refused costs nothing.
    checkCrew(player, row, monsterId);
    player.pay(voyagePrice(player, row.cost));
    Object.assign(voyage, {
      state: TaskState_Accepted,
      startTime: player.world.seconds,
      monsterIds: monsterId,
    });
    return { info: voyageState(player).voyages, voyageMonsters: heroesAtSea(player) };
  },

  /** Claims rewards. Ships that haven't returned yet are sped up for a price. */
  CmdVoyageTakeRewardReqMsg(player, { id: ids }) {
    const reward = ids.flatMap(id => {
      const voyage = find(player, id);
      if (voyage.state !== TaskState_Accepted) refuse('暂无可领取的奖励');
      const left = secondsLeft(player, voyage);
      if (left > 0) player.pay(speedUpPrice(left));
      // Set inside the loop, so an ID that occurs twice in one request is refused the second time
      // instead of being rewarded again.
      voyage.state = TaskState_Finished;
      const { reward } = rowOf(voyage);
      // A draw of 0, one of the twelve values below 12, is falsy and doubles the goods.
      const times = player.world.random.below(doubleRewardOneIn) ? 1 : 2;
      return reward.map(goods => ({ ...goods, number: goods.number * times }));
    });
    // The claimed ships are finished by now, so their heroes no longer appear among those at sea.
    return { id: ids, voyageMonsters: heroesAtSea(player), items: player.gain(reward) };
  },

  CmdVoyageAutoAcceptReqMsg(player, { qualityType }) {
    // The choice is only stored here and returned with the board. It doesn't send any ships.
    voyageState(player).autoQualities = qualityType;
    return { qualityType };
  },
});

/**
 * Counts returned ships. If there are none, lights the badge when the intelligence for sending ships is almost full.
 */
export function afterRequest(player: Player): void {
  const home = shipsAtSea(player).filter(voyage => secondsLeft(player, voyage) <= 0);
  const isPressing = isFunctionOpen(player, voyages) && maxIntelligenceGain(player) < dailyIntelligence;
  // The number of returned ships takes precedence. Without any, the value is 1 for the hint or 0.
  setBadge(player, CmdRedPointType.mainstage_voyage, home.length || Number(isPressing && canSendOne(player)));
}

/**
 * Returns whether the player has heroes and goods for one of the ships. True if today's ships haven't been shown yet.
 */
function canSendOne(player: Player): boolean {
  if (!today(player).isDealt) return true;
  const away = heroesAtSea(player);
  const ashore = player.records.CmdMonsterVO.all().filter(hero => !away.includes(hero.monsterUniqueId));
  const camps = new Set(ashore.map(({ monsterRefId }) => getRow('monsterRef', monsterRefId).camp));
  // Applies the star and camp conditions of `checkCrew` to all heroes ashore instead of a chosen
  // crew. Different heroes may meet them, and the price must be affordable as well.
  return voyageState(player)
    .voyages.filter(({ state }) => state === TaskState_UnAccepted)
    .map(rowOf)
    .some(
      ({ cost, monsterStar, monsterCamp }) =>
        ashore.some(({ star }) => star >= monsterStar) &&
        campsOf(monsterCamp).every(camp => camps.has(camp)) &&
        voyagePrice(player, cost).every(({ refId, number }) => player.count(refId) >= number),
    );
}

/**
 * Splits a list such as `1,3` into the numbers 1 and 3, so that camps can be compared with those
 * of heroes.
 */
const campsOf = (monsterCamp: string): number[] => monsterCamp.split(',').map(Number);

function boardOf(player: Player) {
  const { voyages } = voyageState(player);
  return { info: voyages, refreshCount: today(player).refreshes, voyageMonsters: heroesAtSea(player) };
}

/** Replaces all ships in port by random ones. */
function replaceShips(player: Player): void {
  if (!isFunctionOpen(player, voyages)) refuse('奇遇寻宝尚未开启');
  const state = voyageState(player);
  const atSea = shipsAtSea(player);
  // This must come before the first `nextShip`, which reads the board to avoid kinds already on
  // it. With 3 ships at sea, the loop adds 5. Finished ships are dropped along with those still in
  // port.
  state.voyages = atSea;
  for (let left = shipCount - atSea.length; left > 0; left--) state.voyages.push(nextShip(player));
  today(player).isDealt = true;
}

function nextShip(player: Player): Voyage {
  const { random } = player.world;
  // Builds 100 entries, 20 of them white and 3 red, so that one even draw follows the percentages.
  // Object keys are strings and have to become numbers again for the lookup.
  const deck = Object.entries(odds).flatMap(([quality, share]) => Array(share).fill(Number(quality)));
  const known = voyageState(player).voyages.map(({ refId }) => refId);
  // The quality is drawn before the kind, so the odds don't depend on how many kinds a quality
  // has.
  const kinds = rows('voyageTaskRef').where('precious', random.pick(deck))!.rows;
  const others = kinds.filter(({ taskRefId }) => !known.includes(taskRefId));
  // A kind appears twice only if all kinds of the drawn quality are already on the board.
  const { taskRefId } = random.pick(others.length ? others : kinds);
  return {
    id: player.world.newId(),
    refId: taskRefId,
    state: TaskState_UnAccepted,
    startTime: 0,
    monsterIds: [],
  };
}

function find(player: Player, id: Int64): Voyage {
  return voyageState(player).voyages.find(voyage => voyage.id === id) ?? refuse('任务不存在');
}

const rowOf = ({ refId }: Voyage) => getRow('voyageTaskRef', refId, 'taskRefId');

/**
 * Zero or negative once the ship is back. A voyage of 3600 seconds has 600 left after 3000 seconds
 * and −400 after 4000.
 */
function secondsLeft({ world }: Player, voyage: Voyage): number {
  return voyage.startTime + rowOf(voyage).time - world.seconds;
}

function heroesAtSea(player: Player): Int64[] {
  return shipsAtSea(player).flatMap(({ monsterIds }) => monsterIds);
}

/** Ships that were sent and whose reward is unclaimed. */
function shipsAtSea(player: Player): Voyage[] {
  return voyageState(player).voyages.filter(({ state }) => state === TaskState_Accepted);
}

/**
 * Refuses a crew unless its heroes exist, are distinct and ashore, fit the ship and meet its
 * conditions. An empty crew fails at the stars, because `some` finds nobody.
 */
function checkCrew(player: Player, row: RefRow<'voyageTaskRef'>, ids: readonly Int64[]): void {
  const away = heroesAtSea(player);
  const heroes = ids.map(id => player.records.CmdMonsterVO.find(id) ?? refuse('武将不存在'));
  if (new Set(ids).size < ids.length || ids.some(id => away.includes(id))) refuse('武将已出航');
  if (ids.length > row.monsterGrid) refuse('武将数量达到上限');
  if (!heroes.some(({ star }) => star >= row.monsterStar)) refuse('未满足星级条件，无法接取');
  const aboard = heroes.map(({ monsterRefId }) => getRow('monsterRef', monsterRefId).camp);
  if (!campsOf(row.monsterCamp).every(camp => aboard.includes(camp))) refuse('未满足阵营条件，无法接取');
}

/**
 * Uses tokens only if the player can afford all of them. Otherwise the price from the table
 * replaces them entirely, so the two are never mixed.
 */
function refreshPrice(player: Player): readonly Goods[] {
  const tokens = settingOf('mainStageConfigRef', 'voyageTaskRefreshCost');
  const isAffordable = tokens.every(({ refId, number }) => player.count(refId) >= number);
  return isAffordable ? tokens : getRow('gamePriceRef', eActivityCopyPrice.ON_HOOK_VOYAGE_TASK, 'type').cost;
}

/**
 * Looks for the range that contains the remaining seconds. Both bounds are inclusive, so `1,600`
 * covers 1 as well as 600. Outside all ranges, speeding up is refused.
 */
function speedUpPrice(seconds: number): readonly Goods[] {
  const price = rows('voyageTaskPayCompleteRef').rows.find(({ remainTime }) => {
    const [low, high] = remainTime.split(',').map(Number);
    return low <= seconds && seconds <= high;
  });
  return price?.cost ?? refuse('暂不能加速');
}
