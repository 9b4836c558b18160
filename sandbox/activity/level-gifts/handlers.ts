/*
 * Gives out gifts for reaching levels, and a daily gift once all of those are claimed. Claims are
 * stored in two lists, one permanent and one for the day, which `allTaken` joins for checks and
 * replies. After a request, the badge and the button are brought up to date from the same list of
 * claimable gifts. An item that acts as a payment is handled here too.
 */
import { Currency, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { ItemUses } from '#sandbox/bag/item-uses';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import { setBadge } from '#sandbox/red-dot/badges';
import { countAction } from '#sandbox/task/actions';

const { diamonds, vipExperience } = Currency;

type Gift = RefRow<'levelGiftRef'>;

const taken = playerState('levelGifts', () => [] as number[]);
/**
 * Kept apart from `taken` because it empties each day, which makes the daily gift claimable again.
 */
const takenToday = dailyState('dailyLevelGift', () => [] as number[]);

/** The button is displayed while there are unclaimed gifts. */
export const displays: Displays = { RED_GIFT: player => (claimableGifts(player).length ? {} : undefined) };

export const itemUses: ItemUses = {
  /** Counts as a payment of one yuan per item, and gives the same diamonds and VIP experience. */
  [ITEM_EFFECT_TYPE.RECHARGE](player, _item, { useCount }) {
    // Three items make 30 tenths of a yuan, and so 30 diamonds and 30 VIP experience.
    const tenths = useCount * 10;
    player.role.cumulativeCharge += tenths;
    // Both actions get the full amount. The payments of the “godDemon” offer take the larger of
    // the two sums, so this counts once there.
    for (const action of ['recharge', 'rechargeRMB']) countAction(player, action, tenths);
    player.gain({ refId: vipExperience, number: tenths });
    return player.gain({ refId: diamonds, number: tenths });
  },
};

export default handlers({
  CmdLevelGiftInfoReqMsg: player => ({ rewardIds: allTaken(player) }),

  CmdLevelGiftTakeRewardReqMsg(player, { rewardId }) {
    const gift = getRow('levelGiftRef', rewardId);
    if (allTaken(player).includes(rewardId)) refuse('已领取');
    if (!isReached(player, gift)) refuse('尚未达成');
    player.gain(gift.reward);
    // The claim must go into the stored list, since `allTaken` returns a copy.
    (isDaily(gift) ? takenToday : taken)(player).push(rewardId);
    return { rewardIds: allTaken(player) };
  },
});

export function afterRequest(player: Player): void {
  setBadge(player, CmdRedPointType.level_gift, claimableGifts(player).length);
  updateChangedDisplay(player, 'RED_GIFT');
}

function claimableGifts(player: Player): Gift[] {
  const had = allTaken(player);
  return rows('levelGiftRef').rows.filter(gift => !had.includes(gift.refId) && isReached(player, gift));
}

/**
 * Daily gifts are the rows with level 0 or below.
 */
const isDaily = ({ level }: Gift): boolean => level <= 0;
const allTaken = (player: Player): number[] => [...taken(player), ...takenToday(player)];

/** Returns whether the player may claim a gift. The daily gift requires that those of all levels are claimed. */
function isReached(player: Player, gift: Gift): boolean {
  if (!isDaily(gift)) return player.role.level >= gift.level;
  // Skips daily gifts, or the daily gift would have to wait for itself.
  return rows('levelGiftRef').rows.every(other => isDaily(other) || taken(player).includes(other.refId));
}
