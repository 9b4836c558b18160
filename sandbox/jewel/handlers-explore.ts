/*
 * Runs bead exploration: a request for one or ten draws is checked against the daily limit, paid
 * for or taken from the free draws, drawn, and handed to the player as goods. The beads created
 * then go into two histories, the player's own and one shared across the world, which the record
 * request joins. The daily counts and the run of draws without a best bead are kept per player,
 * and `afterRequest` works out the badge from those counts.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdPreciousBeadExploreType, CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { dailyState, playerState, sharedState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';
import { setBadge } from '#sandbox/red-dot/badges';
import { setting } from './handlers';

interface Find {
  playerId: Int64;
  playerName: string;
  beadRefId: number;
  /** 1 for an excellent bead, otherwise 0. */
  quality: number;
}

const maxFinds = 30;

const today = dailyState('beadExploring', () => ({ all: 0, free: 0 }));
/** Number of finds since the last bead of the highest order. */
const findsWithoutBest = playerState('beadLuck', () => ({ since: 0 }));
/** The player's own finds, and the excellent ones of all players. */
const ownFinds = playerState('beadFinds', () => ({ list: [] as Find[] }));
const sharedFinds = sharedState('beadFinds', () => ({ list: [] as Find[] }));

export default handlers({
  CmdPreciousBeadExploreInfoReqMsg: countsOf,

  // The shared list also holds this player's excellent finds, so they are filtered out here to
  // keep them from showing twice.
  CmdPreciousBeadExploreRecordReqMsg: player => ({
    record: [
      ...ownFinds(player).list,
      ...sharedFinds(player.world).list.filter(({ playerId }) => playerId !== player.id),
    ],
  }),

  CmdPreciousBeadStartExploreReqMsg(player, { type, buy }) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.sixiangbaozhu)) refuse('四象宝珠尚未开放');
    const isOnce = type === CmdPreciousBeadExploreType.EXPLORE_ONCE;
    const count = isOnce ? 1 : 10;
    const counts = today(player);
    if (counts.all + count > setting('exploreMaxNum')) refuse('今日探索次数不足');
    // Only a single draw without `buy` can be free; ten draws are paid in full even while free
    // ones are left. Otherwise the two flags form the setting's name: ten draws with `buy` read
    // `tenBuyCost`.
    if (isOnce && !buy && freeLeft(player)) counts.free++;
    else player.pay(setting(`${isOnce ? 'once' : 'ten'}${buy ? 'Buy' : 'Explore'}Cost`));
    counts.all += count;
    // `find` runs once per bead and updates its counter each time, so the guarantee can fall due
    // in the middle of ten draws.
    const reward = player.gain(Array.from({ length: count }, () => find(player)));
    recordFinds(player, (reward.tlCmdGoods ?? []) as readonly (Goods & { id: Int64 })[]);
    return { reward, ...countsOf(player) };
  },
});

/** Lights the badge while free explorations are left. */
export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.sixiangbaozhu);
  setBadge(player, CmdRedPointType.precious_explore, isOpen ? freeLeft(player) : 0);
}

function freeLeft(player: Player): number {
  return Math.max(setting('freeExploreNum') - today(player).free, 0);
}

function countsOf(player: Player): { allExploreNum: number; freeExploreNum: number } {
  const { all, free } = today(player);
  return { allExploreNum: all, freeExploreNum: free };
}

/** Draws a bead. One of the highest order is guaranteed after a number of draws. */
function find(player: Player): Goods {
  const chances = setting('exploreChances');
  const state = findsWithoutBest(player);
  const best = chances.at(-1)!;
  // With a guarantee of 10, nine draws without the best order make `since` 9, and the tenth is
  // forced. A lucky best bead also resets the counter.
  const isDue = state.since >= setting('exploreGuarantee') - 1;
  const { order } = isDue ? best : pickByWeight(player.world.random, chances);
  state.since = order === best.order ? 0 : state.since + 1;
  const kinds = rows('preciousBeadRef').where('beadOrder', order)?.where('enhanceStage', 0)?.rows ?? [];
  return { refId: player.world.random.pick(kinds).refId, number: 1 };
}

/** Records all finds for the player, and only excellent ones for others. */
function recordFinds(player: Player, found: readonly { refId: number; id: Int64 }[]): void {
  const { nickname } = player.role;
  // Reversed because the lists run from newest to oldest: the last bead of a batch has to come
  // first.
  const finds = found
    .map(({ refId, id }) => ({
      playerId: player.id,
      playerName: nickname,
      beadRefId: refId,
      quality: Number(player.records.CmdPreciousBeadVO.get(id).excellent),
    }))
    .reverse();
  keep(ownFinds(player), finds);
  keep(
    sharedFinds(player.world),
    finds.filter(({ quality }) => quality),
  );
}

function keep(records: { list: Find[] }, news: readonly Find[]): void {
  // Ten new finds on a full list of 30 push out the ten oldest.
  if (news.length) records.list = [...news, ...records.list].slice(0, maxFinds);
}
