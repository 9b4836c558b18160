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
/** What is rarer than that everybody hears of. */
const newsWeight = 50;
/** So many of the people of a server find something rare in a day. */
const luckyBots = 3;

const news = sharedState('tongQueNews', () => ({ run: '', list: [] as Find[] }));

/** What was found that is rare since the event began, the latest first. */
export function findsOf(player: Player, run: Run): Find[] {
  const { run: id, list } = news(player.world);
  return [...(id === run.id ? list : []), ...findsOfBots(player, run)].slice(0, maxFinds);
}

/** Lets others hear of what somebody has drawn. */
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

/** What people have found so far: the same whoever asks, and whenever. */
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
