import { RechargeType } from '#app/enum/recharge';
import { secondsPerDay, secondsPerHour } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { encode } from '#sandbox/core/wire';
import type { OfferKinds, OfferRules } from '#sandbox/economy/offers';
import type { Display, Displays } from '#sandbox/events/activities';
import { isButtonHidden, updateDisplay } from '#sandbox/events/displays';

/** Days for which each of the two offered packs is available. After that, two others follow. */
const days = [1, 3];
/** Seconds for which a pack is available after the player has reached its level. */
const secondsForLevel = 2 * secondsPerHour;
/** Additional seconds to pay for a pack that was ordered in time. */
const secondsToPay = 600;

const giftState = playerState('superGift', () => ({
  packs: [] as { refId: number; endTime: number }[],
  /** Number of packs offered so far. */
  turn: 0,
  nextTurn: 0,
  /** The player's level at the last check. */
  level: 0,
}));

export const displays: Displays = {
  SUPER_GIFT(player): Display | undefined {
    const items = packsOf(player).filter(({ endTime }) => endTime > player.world.seconds);
    if (!items.length) return undefined;
    const message = encode('CmdDisplayExtendTehuilibao', { items });
    const endTime = Math.max(...items.map(({ endTime }) => endTime));
    return { endTime, extend: { clazzName: 'CmdDisplayExtendTehuilibao', message } };
  },
};

function packsOf(player: Player) {
  const state = giftState(player);
  const now = player.world.seconds;
  state.packs = state.packs.filter(({ endTime }) => endTime + secondsToPay > now);
  if (now >= state.nextTurn) {
    const open = rows('rechargeTypeRef_701').rows.filter(
      ({ condition = [] }) => player.role.level >= (condition[0]?.value ?? 0),
    );
    for (const length of days) {
      const { refId } = open[state.turn++ % open.length];
      state.packs.push({ refId, endTime: now + length * secondsPerDay });
    }
    state.nextTurn = now + Math.max(...days) * secondsPerDay;
  }
  return state.packs;
}

const rules: OfferRules = {
  lock: (player, { refId }) =>
    packsOf(player).some(pack => pack.refId === refId) ? undefined : '礼包已过期',
  sold(player, { refId }) {
    const state = giftState(player);
    state.packs = state.packs.filter(pack => pack.refId !== refId);
    updateDisplay(player, 'SUPER_GIFT');
  },
};

export const offers: OfferKinds = { [RechargeType.Preference]: rules, PreferenceNew: rules };

/** Offers a pack when the player reaches certain levels. */
export function afterRequest(player: Player): void {
  const state = giftState(player);
  const { level } = player.role;
  const reached = rows('rechargeTypeRef_702').rows.findLast(
    ({ target = 0 }) => state.level < target && target <= level,
  );
  state.level = level;
  if (!reached || isButtonHidden(player, 'SUPER_GIFT')) return;
  const pack = { refId: reached.refId, endTime: player.world.seconds + secondsForLevel };
  state.packs.push(pack);
  updateDisplay(player, 'SUPER_GIFT');
  player.push('CmdPreferenceGiftUpdateBC', pack);
}
