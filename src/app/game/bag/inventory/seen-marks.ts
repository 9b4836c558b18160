import type { ServerGoodsType } from '#app/enum/goods';
import { rangeOfGoods } from '#app/ref/goods-ranges';
import { goodsIdOf, isBagRecord, type OwnedGoods, uniqueIdOf } from '#app/widgets/goods/goods-identity';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';

interface SeenMark {
  /** Set for stackable items. */
  refId?: number;
  /** Unique id of a single piece of gear. */
  ids?: Int64;
}

/** New goods that the player has tapped on and the server doesn't know of yet, by the server's kind of goods. */
export class SeenMarks extends Map<ServerGoodsType | undefined, SeenMark[]> {
  markSeen(goods: OwnedGoods): void {
    const kind = serverKindOf(goods);
    if (kind === undefined) FW.Log.log('addBagNewHadClick 异常，vo：', goods);
    if (!this.isSeen(goods)) this.set(kind, [...this.marksOf(kind), markOf(goods)]);
  }

  isSeen(goods: OwnedGoods): boolean {
    const kind = serverKindOf(goods);
    // Stackable items have no unique ids.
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
