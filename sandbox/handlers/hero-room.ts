/*
 * Sells more room for heroes, at a price that depends on how many purchases the player has made.
 */
import { eActivityCopyPrice } from '#app/enum/shop';
import { playerState } from '../feature-state';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { rows } from '../tables';

/** So many more heroes the player has room for after each purchase. */
const step = 5;
const purchases = playerState('heroRoom', () => ({ count: 0 }));

export default handlers({
  CmdMonsterBuyMaxCountInfoReqMsg: player => ({ number: purchases(player).count }),

  CmdMonsterAddMaxCountReqMsg(player) {
    const bought = purchases(player);
    const prices = rows('gamePriceRef').where('type', eActivityCopyPrice.MONSTER_CARD_LIMIT);
    // After two purchases the row with time 3 sets the price. If there is none the limit is
    // reached, and the refusal comes before pay, so nothing is counted or added.
    const [price] = prices?.where('time', bought.count + 1)?.rows ?? [];
    player.pay(price?.cost ?? refuse('已达到购买上限'));
    bought.count++;
    player.role.maxMonsterCount += step;
  },
});
