import type { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdGoodsList } from '#app/generated/messages';
import { type GoodsName, rangeOfGoods } from '#app/ref/goods-ranges';
import type { Goods, GoodsRow } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    goods?: GoodsKinds;
  }
}

/** A price or a reward, as in tables. */
export type GoodsList = Goods | readonly Goods[];

/** Goods that are only counted, such as items and currencies. */
export interface Stack {
  count(player: Player, refId: number): number;
  /** Adds goods. A negative difference takes them away. */
  change(player: Player, refId: number, difference: number): void;
}

/** Goods that each have their own record, such as heroes. */
interface Pieces {
  /** Creates a piece and returns its unique id. */
  create(player: Player, refId: number): Int64;
  count?(player: Player, refId: number): number;
  /** Takes pieces as payment. Default: the goods can't be used as payment. */
  take?(player: Player, refId: number, number: number): void;
  /** Returns how many more pieces the player can hold. The rest is sent by mail. Default: no limit. */
  room?(player: Player): number;
}

/** Identified by the client's item type or, where it has none, by name. */
type GoodsKind = BAG_ITEM_TYPE | Exclude<GoodsName, keyof typeof BAG_ITEM_TYPE>;

/** How each kind of goods is stored. Default: as an item in the bag. */
export type GoodsKinds = { readonly [Kind in GoodsKind]?: Stack | Pieces };

/** A row of `mailRef`. */
const noRoomMail = 4;

const bag: Stack = {
  count: (player, refId) => player.records.CmdItemVO.find(refId)?.count ?? 0,
  change(player, refId, difference) {
    const items = player.records.CmdItemVO;
    // Only the first piece of a kind is marked as new. Otherwise, most of the bag would have a badge every day.
    const item = items.find(refId) ?? items.put({ itemRefId: refId, new: true });
    item.count += difference;
  },
};

export function countGoods(player: Player, refId: number): number {
  return (kindOf(player, refId).count ?? bag.count)(player, refId);
}

export function payGoods(player: Player, goods: GoodsList, times: number): void {
  for (const { refId, number } of [goods].flat()) {
    const kind = kindOf(player, refId);
    const price = amount(number, times);
    const isTaken = 'create' in kind && !!kind.take;
    const stack = 'change' in kind ? kind : bag;
    const owned = isTaken ? countGoods(player, refId) : stack.count(player, refId);
    if (owned < price) refuse(`${nameOf(refId)}不足`);
    if (isTaken) kind.take?.(player, refId, price);
    else stack.change(player, refId, -price);
  }
}

export function gainGoods(player: Player, goods: GoodsList, times: number): Body<CmdGoodsList> {
  const tooMany: Goods[] = [];
  const gained = [goods].flat().flatMap(({ refId, number }) => {
    const kind = kindOf(player, refId);
    const gain = amount(number, times);
    if ('create' in kind) {
      return Array.from({ length: gain }, () => {
        const piece = { refId, number: 1 };
        if (kind.room?.(player) !== 0) return { ...piece, id: kind.create(player, refId) };
        tooMany.push(piece);
        return piece;
      });
    }
    kind.change(player, refId, gain);
    return { refId, number: gain };
  });
  // At most 10 pieces per mail, because attachments can only be claimed all at once.
  for (let at = 0; at < tooMany.length; at += 10) {
    sendMail(player, { template: noRoomMail, goods: tooMany.slice(at, at + 10) });
  }
  return { tlCmdGoods: gained };
}

/** Returns whether the player can hold all these goods. */
export function hasRoom(player: Player, goods: GoodsList): boolean {
  const needed = new Map<Pieces, number>();
  for (const { refId, number } of [goods].flat()) {
    const kind = kindOf(player, refId);
    if ('create' in kind) needed.set(kind, (needed.get(kind) ?? 0) + number);
  }
  return [...needed].every(([kind, number]) => number <= (kind.room?.(player) ?? number));
}

function kindOf(player: Player, refId: number): Stack | Pieces {
  const { kind, name } = rangeOfGoods(refId) ?? {};
  return player.world.rules.goods[(kind ?? name) as GoodsKind] ?? bag;
}

/** Refuses negative and fractional numbers: both may come from a client, and a negative price would be a gift. */
function amount(number: number, times: number): number {
  const isPossible = [number, times, number * times].every(
    value => Number.isSafeInteger(value) && value >= 0,
  );
  return isPossible ? number * times : refuse('数量错误');
}

const nameOf = (refId: number): string => findGoods(refId)?.name ?? '道具';

/** Returns the table row of any kind of goods. */
export function findGoods(refId: number): GoodsRow | undefined {
  const { tables = [], wholeBelow = 0 } = rangeOfGoods(refId) ?? {};
  const rows = tables.map(table => findRow(table, refId - wholeBelow) as GoodsRow | undefined);
  return rows.find(row => row);
}
