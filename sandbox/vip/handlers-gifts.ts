/*
 * Sells a gift for each VIP level, once per player. The list in `bought` links the parts: a
 * purchase adds to it, the info request returns it, and the badge leaves out what it contains.
 */
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { hasBought } from '#sandbox/economy/offers';
import { setBadge } from '#sandbox/red-dot/badges';

/** VIP levels whose gifts were bought. */
const bought = playerState('vipGifts', () => [] as number[]);

export default handlers({
  CmdVipInfoReqMsg: player => ({
    vipGiftRewards: bought(player),
    activePrivilege: hasBought(player, RechargeType.Privilege, PrivilegeType.ZhiZunZhongShenKa),
  }),

  CmdVipBuyGiftReqMsg(player, { vipRefId }) {
    const { vipGiftRealPrice, vipGiftReward } = getRow('vipLevelRef', vipRefId, 'id');
    if (player.role.vipLevel < vipRefId) refuse('VIP等级不足');
    // Both refusals come before the payment, and the level is recorded only after it, so a failed
    // payment leaves the gift available.
    if (bought(player).includes(vipRefId)) refuse('已购买');
    player.pay(vipGiftRealPrice);
    bought(player).push(vipRefId);
    return { vipRefId, reward: player.gain(vipGiftReward) };
  },
});

/** Counts the gifts that the player can pay for. */
export function afterRequest(player: Player): void {
  // Each price is compared with the full stock separately: if two gifts cost 100 each and the
  // player has 100, both count.
  const open = rows('vipLevelRef').rows.filter(
    ({ id, vipGiftRealPrice }) =>
      id <= player.role.vipLevel &&
      !bought(player).includes(id) &&
      vipGiftRealPrice.every(({ refId, number }) => player.count(refId) >= number),
  );
  setBadge(player, CmdRedPointType.vip, open.length);
}
