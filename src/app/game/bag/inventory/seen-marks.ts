import type { ServerGoodsType } from '#app/enum/goods';
import { rangeOfGoods } from '#app/ref/goods-ranges';
import { goodsIdOf, isBagRecord, type OwnedGoods, uniqueIdOf } from '#app/widgets/goods/goods-identity';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';

/** New goods that the player has looked at. */
interface SeenMark {
  /** For goods that lie in the bag as so many of one item. */
  refId?: number;
  /** The unique id of a single piece. */
  ids?: Int64;
}

/** Remembers what the player has looked at until the server knows it, by the server's kinds of goods. */
export class SeenMarks extends Map<ServerGoodsType | undefined, SeenMark[]> {
  /** Notes goods that the player has tapped. */
  note(goods: OwnedGoods): void {
    const kind = serverKindOf(goods);
    if (kind === undefined) FW.Log.log('addBagNewHadClick 异常，vo：', goods);
    if (!this.isSeen(goods)) this.set(kind, [...this.marksOf(kind), markOf(goods)]);
  }

  /** Whether the player has tapped on these goods. */
  isSeen(goods: OwnedGoods): boolean {
    const kind = serverKindOf(goods);
    // Of what lies there as so many of one item no piece has an id.
    if (isBagRecord(goods)) return this.hasRefId(kind, goodsIdOf(goods));
    return this.hasId(kind, uniqueIdOf(goods) ?? 0);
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

function serverKindOf(goods: OwnedGoods): ServerGoodsType | undefined {
  return rangeOfGoods(goodsIdOf(goods))?.serverKind;
}

const markOf = (goods: OwnedGoods): SeenMark =>
  isBagRecord(goods) ? { refId: goodsIdOf(goods) } : { ids: uniqueIdOf(goods) };
