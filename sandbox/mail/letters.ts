import { CmdMailState, CmdMailType, CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { findRow } from '#sandbox/core/tables';
import type { GoodsList } from '#sandbox/economy/goods';
import { setBadge } from '#sandbox/red-dot/badges';

export interface Letter {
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

interface NewLetter {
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

const post = playerState('letters', () => ({ lastId: 0, letters: [] as Letter[] }));

/**
 * Sends a player a mail, even if the player is offline.
 *
 * ```ts
 * sendLetter(player, { title: '擂台排名奖励', content: `本赛季主公名列第${rank}名。`, goods: row.reward });
 * sendLetter(player, { template: 1 }); // a fixed text from `mailRef`
 * ```
 */
export function sendLetter(player: Player, { template = 0, ...own }: NewLetter): void {
  const row = findRow('mailRef', template);
  const { seconds } = player.world;
  const type = own.type ?? row?.type ?? CmdMailType.common;
  const box = post(player);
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
  updateLetters(player);
}

/** The player's mails that haven't expired. */
export function lettersOf(player: Player): readonly Letter[] {
  return post(player).letters.filter(({ expires }) => !expires || expires > player.world.seconds);
}

export function removeLetters(player: Player, removed: readonly Letter[]): void {
  const box = post(player);
  box.letters = box.letters.filter(letter => !removed.includes(letter));
}

export function goodsOf({ goods, template }: Letter): readonly Goods[] {
  return goods.length ? goods : (findRow('mailRef', template)?.reward ?? []);
}

/** Returns whether the mail is unread or has unclaimed goods. */
export function needsAttention(letter: Letter): boolean {
  return letter.state === CmdMailState.unread || hasGoodsToTake(letter);
}

export function hasGoodsToTake(letter: Letter): boolean {
  return letter.state < CmdMailState.reward && goodsOf(letter).length > 0;
}

/** Deletes expired mails and updates the badges. Call it when mails have changed. */
export function updateLetters(player: Player): void {
  const letters = lettersOf(player);
  post(player).letters = [...letters];
  for (const type of [CmdMailType.common, CmdMailType.notice, CmdMailType.letter]) {
    const waiting = letters.filter(letter => letter.type === type && needsAttention(letter));
    setBadge(player, CmdRedPointType.mail, waiting.length, type);
  }
}
