/*
 * Sells additional hero slots and keeps count of each player's purchases, because the price
 * depends on that number.
 */
import { eActivityCopyPrice } from '#app/enum/shop';
import { playerState } from '#sandbox/core/feature-state';
import { handlers } from '#sandbox/core/rules';
import { payForTime } from '#sandbox/economy/prices';

/** Additional hero slots per purchase. */
const step = 5;
const purchases = playerState('heroRoom', () => ({ count: 0 }));

export default handlers({
  CmdMonsterBuyMaxCountInfoReqMsg: player => ({ number: purchases(player).count }),

  CmdMonsterAddMaxCountReqMsg(player) {
    // The count is raised first, so the third purchase is priced as number 3.
    payForTime(player, eActivityCopyPrice.MONSTER_CARD_LIMIT, ++purchases(player).count, '已达到购买上限');
    player.role.maxMonsterCount += step;
  },
});
