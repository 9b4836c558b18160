import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import type { ExpiryMail } from './progress';
import { achievedTasks } from './tasks';

interface Unclaimed {
  /** Start and end of the cycle in which the rewards can be claimed, in milliseconds. */
  start: number;
  end?: number;
  goods: Goods[];
}

/** Unclaimed rewards whose cycle has ended. `end` is in milliseconds. */
interface ExpiredRewards {
  goods: readonly Goods[];
  end?: number;
}

/** Claimable rewards after the player's last request, by task list or name. */
const unclaimed = playerState('unclaimedRewards', () => ({}) as Record<string, Unclaimed | undefined>);

/** Sends expired rewards by mail and saves what is claimable now. Runs after each request. */
export function sendExpiredRewards(player: Player): void {
  const { taskLists, claimables } = player.world.rules;
  const mails = new Map<string, ExpiryMail & { goods: Goods[]; end?: number }>();
  const add = ({ event, what }: ExpiryMail, { goods, end }: ExpiredRewards) => {
    const mail = mails.get(event + what) ?? { event, what, goods: [], end };
    mail.goods.push(...goods);
    mails.set(event + what, mail);
  };
  for (const [list, rules] of Object.entries(taskLists)) {
    if (rules?.expiryMail) add(rules.expiryMail, expireTasks(player, Number(list)));
  }
  for (const [name, claimable] of Object.entries(claimables)) {
    add(claimable, saveClaimable(player, name, claimable.cycle(player), claimable.rewards(player)));
  }
  for (const { event, what, goods, end } of mails.values()) {
    sendUnclaimedRewards(player, event, goods, what, end && end / 1000);
  }
}

/**
 * Expired rewards of a list, for features that don't send them by mail. Each is returned once. Call it in
 * `afterRequest`: in `enter`, a new player may lack data for the tasks.
 */
export function takeExpiredRewards(player: Player, list: number): readonly Goods[] {
  return expireTasks(player, list).goods;
}

function expireTasks(player: Player, list: number): ExpiredRewards {
  const [achieved, high] = [false, true].map(isHigh => achievedTasks(player, list, isHigh));
  const rewards = rows(`taskRef_${list}` as 'taskRef_5').rows.flatMap(
    ({ taskRefId, reward, highReward = [] }) => [
      ...(achieved.includes(taskRefId) ? reward : []),
      ...(high.includes(taskRefId) ? highReward : []),
    ],
  );
  return saveClaimable(player, String(list), player.world.rules.taskLists[list]?.cycle?.(player), rewards);
}

/** Saves the rewards that are claimable under a name. Returns the previous ones if their cycle has ended. */
function saveClaimable(
  player: Player,
  name: string,
  { start, end }: { start: number; end?: number } = { start: 0 },
  rewards: readonly Goods[],
): ExpiredRewards {
  const all = unclaimed(player);
  const last = all[name];
  all[name] = { start, end, goods: mergeGoods(rewards) };
  return last && last.start !== start ? { goods: last.goods, end: last.end } : { goods: [] };
}
