import { CmdMailState, CmdMailType, CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { findRow } from '#sandbox/core/tables';
import type { GoodsList } from '#sandbox/economy/goods';
import { setBadge } from '#sandbox/red-dot/badges';

export interface Mail {
  id: Int64;
  type: CmdMailType;
  state: CmdMailState;
  title: string;
  content: string;
  goods: readonly Goods[];
  /** Id of a row of `mailRef`, or 0. */
  template: number;
  /** Times in seconds. */
  sent: number;
  /** 0 if the mail never expires. */
  expires: number;
}

interface NewMail {
  title?: string;
  /**
   * May contain markup: pass texts of players through `escapeMarkup`. Mails of the type `letter` are shown as plain
   * text.
   */
  content?: string;
  goods?: GoodsList;
  type?: CmdMailType;
  /** Id of a row of `mailRef`, which supplies missing fields. */
  template?: number;
  /** Time of the reported event in seconds, if the player may have been offline since. Default: now. */
  sent?: number;
}

const expiryDays = 30;

const mailbox = playerState('letters', () => ({ lastId: 0, letters: [] as Mail[] }));

/**
 * Sends a player a mail, even if the player is offline.
 *
 * ```ts
 * sendMail(player, { title: '擂台排名奖励', content: `本赛季主公名列第${rank}名。`, goods: row.reward });
 * sendMail(player, { template: 1 }); // a fixed text from `mailRef`
 * ```
 */
export function sendMail(player: Player, { template = 0, ...own }: NewMail): void {
  const row = findRow('mailRef', template);
  const { seconds } = player.world;
  const type = own.type ?? row?.type ?? CmdMailType.common;
  const box = mailbox(player);
  box.letters.push({
    id: ++box.lastId,
    type,
    state: CmdMailState.unread,
    title: own.title ?? row?.title ?? '',
    content: own.content ?? '',
    goods: [own.goods ?? []].flat(),
    template,
    sent: Math.min(own.sent ?? seconds, seconds),
    expires: type === CmdMailType.common ? seconds + expiryDays * secondsPerDay : 0,
  });
  updateMails(player);
}

/** The player's mails that haven't expired. */
export function mailsOf(player: Player): readonly Mail[] {
  return mailbox(player).letters.filter(({ expires }) => !expires || expires > player.world.seconds);
}

export function removeMails(player: Player, removed: readonly Mail[]): void {
  const box = mailbox(player);
  box.letters = box.letters.filter(mail => !removed.includes(mail));
}

export function goodsOf({ goods, template }: Mail): readonly Goods[] {
  return goods.length ? goods : (findRow('mailRef', template)?.reward ?? []);
}

/** Returns whether the mail is unread or has unclaimed goods. */
export function needsAttention(mail: Mail): boolean {
  return mail.state === CmdMailState.unread || hasGoodsToTake(mail);
}

export function hasGoodsToTake(mail: Mail): boolean {
  return mail.state < CmdMailState.reward && goodsOf(mail).length > 0;
}

/** Deletes expired mails and updates the badges. Call it when mails have changed. */
export function updateMails(player: Player): void {
  const mails = mailsOf(player);
  mailbox(player).letters = [...mails];
  for (const type of [CmdMailType.common, CmdMailType.notice, CmdMailType.letter]) {
    const waiting = mails.filter(mail => mail.type === type && needsAttention(mail));
    setBadge(player, CmdRedPointType.mail, waiting.length, type);
  }
}
