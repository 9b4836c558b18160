import type { CmdTongQueDrawRecordInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { rows } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';
import { dayOf, type Run } from '#sandbox/events/runs';
import { botsOf } from '#sandbox/people/bots';

type Find = Body<CmdTongQueDrawRecordInfo>;

const maxFinds = 50;
/** Prizes with a lower weight are announced to all players. */
const newsWeight = 50;
/** Number of rare prizes per day that bots win on each server. */
const luckyBots = 3;

const news = sharedState('tongQueNews', () => ({ run: '', list: [] as Find[] }));

/** Rare prizes won since the event began, the latest first. */
export function findsOf(player: Player, run: Run): Find[] {
  const { run: id, list } = news(player.world);
  return [...(id === run.id ? list : []), ...findsOfBots(player, run)].slice(0, maxFinds);
}

/** Adds a player's rare prizes to the news. */
export function recordRareFinds(
  player: Player,
  run: Run,
  lots: readonly { refId: number; weight: number }[],
): void {
  const { world, serverId, role } = player;
  const rare = lots.filter(({ weight }) => weight < newsWeight);
  const finds = rare.map(({ refId }) => ({ serverId, playerName: role.nickname, rewardRefId: refId }));
  const all = news(world);
  const earlier = all.run === run.id ? all.list : [];
  Object.assign(all, { run: run.id, list: [...finds.toReversed(), ...earlier].slice(0, maxFinds) });
}

/** Rare prizes of bots. The random generator's seed is fixed, so that the list is always the same. */
function findsOfBots({ world, serverId }: Player, run: Run): Find[] {
  const bots = botsOf(world, serverId);
  if (!bots.length) return [];
  const rare = rows('tongQueDrawRef').rows.filter(({ weight }) => weight < newsWeight);
  const random = new Random(run.start);
  return Array.from({ length: dayOf(run, world) * luckyBots }, () => ({
    serverId,
    playerName: random.pick(bots).role.nickname,
    rewardRefId: pickByWeight(random, rare).refId,
  })).toReversed();
}
