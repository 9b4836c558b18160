import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { sendLetter } from './letters';

/**
 * Sends what a player has won in an event and not taken before its end, if there is anything.
 *
 * @param what - is over, where the event itself goes on
 * @param sent - when it was over, in seconds, if that may be long ago
 */
export function sendUnclaimedRewards(
  player: Player,
  event: string,
  goods: readonly Goods[],
  what = '',
  sent?: number,
): void {
  if (!goods.length) return;
  const content = `主公亲启：<br/>“${event}”${what}已落幕，主公尚有奖励未领，现随信奉上。`;
  sendLetter(player, { title: `${event}：未领奖励`, content, goods: mergeGoods(goods), sent });
}
