/*
 * Sells packs that open day by day over a week, and additional packs tied to them. The current
 * week, its round and the day within it are derived from the world's time alone; nothing is stored
 * here. The locks of both kinds of offers compare a pack's number with that day, and the
 * additional packs also look up what was bought of the regular ones.
 */
import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { secondsPerDay } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { encode } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { type OfferKinds, offersOfKind, type Round } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { badgeCovered } from '#sandbox/events/covered-offers';
import { timeOf } from '#sandbox/events/runs';

const length = 7;
const week = length * secondsPerDay;

/** Returns the current week. A new round begins every week, without a break. */
function weekOf(world: World): Round {
  const { start, end } = timeOf(world, { days: length })!;
  const rounds = Math.max(...rows('rechargeTypeRef_402').rows.map(({ round = 1 }) => round));
  // Rounds take turns by the number of the week. With 4 rounds, week 2803 has the remainder 3 and
  // gets round 4. `Math.round` gives a whole number even if weeks don't start at an exact multiple
  // of their length.
  return { round: 1 + (Math.round(start / week) % rounds), start, end };
}

/**
 * Counts from 1 on the first day to 7 on the last.
 */
const dayOf = (world: World): number => 1 + Math.floor((world.seconds - weekOf(world).start) / secondsPerDay);

export const displays: Displays = {
  WUSHENJIANGLIN: ({ world }) => ({ endTime: weekOf(world).end }),
};

export const offers: OfferKinds = {
  [RechargeType.Wushen]: {
    round: ({ world }) => weekOf(world),
    // A pack stays available for the rest of the week once its day has come.
    lock: ({ world }, { number = 1 }) => (number > dayOf(world) ? '尚未开启购买' : undefined),
    info({ world }) {
      const message = encode('CmdRechargeExtraWushen', { day: dayOf(world) });
      return { extra: { clazzName: 'CmdRechargeExtraWushen', message } };
    },
  },
  [RechargeType.Wushenshifu]: { round: ({ world }) => weekOf(world), lock: lockExtra },
};

export function afterRequest(player: Player): void {
  badgeCovered(player, CmdRedPointType.wushen, 'WUSHENJIANGLIN', RechargeType.Wushen);
}

/**
 * Returns why the additional pack is closed, or `undefined`. On the first day, it requires the regular pack. On later
 * days, it is only available until the regular pack is bought.
 */
function lockExtra(player: Player, { number = 1 }: RechargeRow): string | undefined {
  const isBought = hasPackOf(player, number);
  // Unlike regular packs, an additional one is open on its own day only. On day 3, number 3 is
  // available while the regular pack 3 isn't bought, and number 2 is closed.
  return number === dayOf(player.world) && isBought === (number === 1) ? undefined : '尚未开启购买';
}

function hasPackOf(player: Player, day: number): boolean {
  const { round } = weekOf(player.world);
  // Numbers repeat in every round, so the round is needed to find the right row.
  const pack = rows('rechargeTypeRef_402').rows.find(row => row.round === round && row.number === day);
  return offersOfKind(player, RechargeType.Wushen)
    .bought()
    .some(({ refId }) => refId === pack?.refId);
}
