import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { sendMail } from './mails';

/**
 * Sends a mail with the rewards that a player hasn't claimed before the end of an event. Without goods, no mail is
 * sent.
 *
 * @param what - name of the part that has ended, if the event itself goes on
 * @param sent - time of the end in seconds. Default: now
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
  sendMail(player, { title: `${event}：未领奖励`, content, goods: mergeGoods(goods), sent });
}
