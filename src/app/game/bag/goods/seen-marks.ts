import type { ServerGoodsType } from '#app/enum/goods';
import { rangeOfGoods } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';

/** New goods that the player has looked at. */
export interface SeenMark {
  /** For goods that lie in the bag as so many of one item. */
  refId?: number;
  /** The unique id of a single piece. */
  ids?: Int64;
}

/** As much of all that can lie in the bag as tells what it is. */
export interface SeenGoods {
  itemRefId?: number;
  refId?: number;
  lock?: boolean;
  uniqueId?: Int64;
  runeUniqueId?: Int64;
  gemUniqueId?: Int64;
  beadRefId?: number;
  beadUniqueId?: Int64;
  data?: { equipmentUniqueId?: Int64 };
}

/** Whether this is a record of the bag, not a piece of gear. */
export function isBagRecord({ itemRefId, lock }: SeenGoods): boolean {
  return itemRefId !== undefined && lock !== undefined;
}

/** Remembers what the player has looked at until the server knows it, by the server's kinds of goods. */
export class SeenMarks extends Map<ServerGoodsType | undefined, SeenMark[]> {
  /** Notes goods that the player has tapped. */
  note(goods: SeenGoods): void {
    const { mark, goodsId } = describe(goods);
    const kind = goodsId === undefined ? undefined : rangeOfGoods(goodsId)?.serverKind;
    if (kind === undefined) FW.Log.log('addBagNewHadClick 异常，vo：', goods);
    const { refId, ids } = mark;
    const isKnown = (refId && this.hasRefId(kind, refId)) || (ids && this.hasId(kind, ids));
    if (!isKnown) this.set(kind, [...(this.get(kind) ?? []), mark]);
  }

  hasRefId(kind: ServerGoodsType | undefined, refId: number): boolean {
    return this.marksOf(kind).some(mark => mark.refId === refId);
  }

  hasId(kind: ServerGoodsType | undefined, id: Int64): boolean {
    return this.marksOf(kind).some(mark => mark.ids === id);
  }

  private marksOf(kind: ServerGoodsType | undefined): readonly SeenMark[] {
    return this.get(kind) ?? [];
  }
}

function describe(goods: SeenGoods): { mark: SeenMark; goodsId: number | undefined } {
  const { itemRefId, beadRefId, beadUniqueId, refId } = goods;
  if (isBagRecord(goods)) return { mark: { refId: itemRefId }, goodsId: itemRefId };
  if (beadUniqueId) return { mark: { ids: beadUniqueId }, goodsId: beadRefId };
  const ids = goods.data?.equipmentUniqueId ?? goods.runeUniqueId ?? goods.gemUniqueId ?? goods.uniqueId;
  if (itemRefId !== undefined) return { mark: { ids }, goodsId: itemRefId };
  // Horses are marked by their kind, too.
  return { mark: { refId, ids }, goodsId: refId };
}
