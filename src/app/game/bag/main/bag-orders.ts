/*
 * Sorts server records of items by values from their table rows. Both functions pair each record
 * with its row, sort the pairs and then unwrap them, so the array passed in keeps its order.
 */
import { DI } from '#app/controller/di';
import type { CmdItemVO } from '#app/generated/messages';
import { FW } from '#framework/fw';

type Order<Type> = (left: Type, right: Type) => number;

/** Sorts items by quality, highest first. */
export function sortItem(items: readonly CmdItemVO[]): CmdItemVO[] {
  const { ModelBag } = DI.ModelMgr;
  // Looks up each row once, not at every comparison.
  const known = items.map(item => ({ item, row: ModelBag.getRefByRefId(item.itemRefId) }));
  const order: Order<(typeof known)[number]> = (left, right) => {
    const [a, b] = [left.row, right.row];
    // Example: `order` 5 comes before 3. Among equals the lower `sort` comes first, then the lower
    // id. If either row has no `order`, this is logged and the pair is compared by `sort` and id
    // alone.
    if (!a?.order || !b?.order) FW.Log.error('a或b不存在品质', left.item, right.item);
    else if (a.order !== b.order) return b.order - a.order;
    return (a?.sort ?? 0) - (b?.sort ?? 0) || left.item.itemRefId - right.item.itemRefId;
  };
  return known.sort(order).map(({ item }) => item);
}

/** Sorts fragments: composable ones first, then by quality. */
export function sortDebris(items: readonly CmdItemVO[]): CmdItemVO[] {
  const { ModelBag } = DI.ModelMgr;
  const known = items.map(item => {
    const row = ModelBag.getRefByRefId(item.itemRefId);
    // 1 or 0, so that the subtraction below puts composable fragments first.
    const isReady = Number(ModelBag.getCanComposeByVO(item));
    return { item, row, isReady, kind: ModelBag.checkTypeById(item.itemRefId) ?? 0 };
  });
  const order: Order<(typeof known)[number]> = (left, right) => {
    const [a, b] = [left.row, right.row];
    if (!a || !b) {
      FW.Log.error('未找到配置!!', left.item.itemRefId, right.item.itemRefId);
      return 0;
    }
    return (
      right.isReady - left.isReady ||
      worthOf(b) - worthOf(a) ||
      left.kind - right.kind ||
      (b.camp ?? 0) - (a.camp ?? 0) ||
      left.item.itemRefId - right.item.itemRefId
    );
  };
  return known.sort(order).map(({ item }) => item);
}

function worthOf({
  order,
  initialStar,
  quality,
}: {
  order?: number;
  initialStar?: number;
  quality?: number;
}) {
  // `||` also skips zeros: `order` 0 with `initialStar` 4 gives 4.
  return order || initialStar || quality || 0;
}
