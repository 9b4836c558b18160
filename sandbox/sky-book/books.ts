/*
 * Creates and reads a player's sky book, the single record that holds its level, its
 * constellation, its stratagem slots and its reading slots. `openBook` creates the record on first
 * use after the unlock, and `bookOf` builds on it for requests that can't go on without a book.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdAppreciateType } from '#app/generated/enums';
import type { CmdPlayerInfoRspMsg, CmdSkyBookVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';

export type Book = CmdSkyBookVO;

const { normal, vip } = CmdAppreciateType;

/** The player's sky book, which is created when the function unlocks. */
export function openBook(player: Player): Book | undefined {
  const books = player.records.CmdSkyBookVO;
  const book = books.find(player.id);
  // An existing book is returned without looking at the unlock condition again.
  if (book || !isFunctionOpen(player, eCARD_FUNCTION_TYPE.skyBook)) return book;
  return books.put({
    playerId: player.id,
    level: 1,
    step: 1,
    magicLevel: 0,
    magicStep: 0,
    appreciateLevel: 1,
    skyBookPanelConfigInfo: gainsUpTo(1),
    appreciateMessage: [normal, normal, vip].map((type, at) => ({ position: at + 1, use: false, type })),
  });
}

export function bookOf(player: Player): Book {
  return openBook(player) ?? refuse('天书尚未开启');
}

/** Attributes that the book gives all heroes at a level. */
export function gainsUpTo(level: number): Book['skyBookPanelConfigInfo'] {
  const sums = new Map<number, number>();
  for (const row of rows('skyBookLevelRef').rows) {
    // Levels add up: with increases of 10, 10 and 15 for one attribute, level 3 gives 35.
    if (row.level > level) continue;
    for (const { type, incValue = 0 } of row.effect) sums.set(type, (sums.get(type) ?? 0) + incValue);
  }
  return [...sums].map(([refId, value]) => ({ refId, value }));
}

/** The sky book as shown to other players, with the equipped stratagems. */
export function shownBook({
  id,
  records,
}: Player): Pick<Body<CmdPlayerInfoRspMsg>, 'skyBook' | 'skyBookPloy'> {
  // Looks up the record without creating one, so viewing a player changes nothing. Without a book,
  // both fields are left out.
  const skyBook = records.CmdSkyBookVO.find(id);
  if (!skyBook) return {};
  const skyBookPloy = skyBook.ployInfo.map(({ ployUniqueId }) => records.CmdSkyBookPloyVO.get(ployUniqueId));
  return { skyBook, skyBookPloy };
}
