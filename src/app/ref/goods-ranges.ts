import { allFound, joinFound } from '#app/controller/found-files';
import { BAG_ITEM_TYPE, ServerGoodsType } from '#app/enum/goods';
import type { MessageName, Messages } from '#framework/proto/messages';
import type { TableName } from './table-names';

/**
 * What a file `goods-ids.ts` holds: the ids of a feature's goods, and where it stands what these are. The stand-in
 * server and the tables read it, too. What the client does with the goods stands beside it in `goods.ts`.
 *
 * ```ts
 * // src/features/saddle/goods-ids.ts
 * export default {
 *   SADDLE: { ids: [3200001, 3299999], tables: ['saddleRef'], records: 'CmdSaddleVO' },
 * } satisfies GoodsIds;
 * ```
 */
export type GoodsIds = { readonly [Name in GoodsName]?: IdRange };

/** The kinds of goods. The last ones are only kinds for the server. */
export type GoodsName = keyof typeof BAG_ITEM_TYPE | 'ORNAMENT' | 'MAGIC_CUBE';

interface IdRange {
  /** The first and the last one. No other kind can have ids in the same hundred thousand. */
  ids: readonly [number, number];
  /** The tables that may hold the row, the first to be asked first. */
  tables?: readonly TableName[];
  /** The table that lists them where `tables` has none: only those who know the kind read its rows. */
  ownTable?: TableName;
  /** A fragment has the row of the whole thing, whose id is this much lower. */
  wholeBelow?: number;
  /** The server's records of them. Other goods are amounts in the bag. */
  records?: MarkedRecord;
}

/** What the id of some goods tells about them. */
interface GoodsRange extends IdRange {
  name: GoodsName;
  kind?: BAG_ITEM_TYPE;
  /** Counts the hundred thousands, as far as the server knows the kind. */
  serverKind?: ServerGoodsType;
}

/** The records that are marked as long as they are new. Beads call the mark by another name. */
type MarkedRecord = {
  [Name in MessageName]: `${Name}CacheAppMsg` extends MessageName
    ? Messages[Name] extends { new: boolean } | { newInfo: boolean }
      ? Name
      : never
    : never;
}[MessageName];

const files = import.meta.glob<GoodsIds>(['../game/**/goods-ids.ts', '../../features/*/goods-ids.ts'], {
  eager: true,
  import: 'default',
});

const blockOf = (id: number) => Math.floor(id / 100_000);

const ranges = joinRanges(allFound(files));

/** Puts the ranges of all files together, by the hundred thousand that each lies in. */
export function joinRanges(found: Readonly<Record<string, GoodsIds>>): ReadonlyMap<number, GoodsRange> {
  const each = Object.entries(found).flatMap(([file, kinds]) =>
    Object.entries(kinds).map(([name, range]) => {
      return [
        `${file} for ${name}`,
        { [`${blockOf(range.ids[0])}xxxxx`]: rangeOf(name as GoodsName, range) },
      ];
    }),
  );
  const joined = joinFound<GoodsRange>(Object.fromEntries(each));
  return new Map(Object.values(joined).map(range => [blockOf(range.ids[0]), range]));
}

function rangeOf(name: GoodsName, range: IdRange): GoodsRange {
  const block = blockOf(range.ids[0]);
  const kind = name in BAG_ITEM_TYPE ? BAG_ITEM_TYPE[name as keyof typeof BAG_ITEM_TYPE] : undefined;
  return { ...range, name, kind, serverKind: block in ServerGoodsType ? block : undefined };
}

/** Nothing for an id that belongs to no goods. */
export function rangeOfGoods(id: number): GoodsRange | undefined {
  const range = ranges.get(blockOf(id));
  return range && id >= range.ids[0] && id <= range.ids[1] ? range : undefined;
}

/** The goods that the server counts as one kind. */
export function rangeOfServerKind(kind: ServerGoodsType): GoodsRange | undefined {
  return ranges.get(kind);
}

/** The server's records of all goods. */
export function goodsRecords(): readonly MarkedRecord[] {
  return [...new Set([...ranges.values()].map(({ records = 'CmdItemVO' }) => records))];
}

/** All tables that tell about goods. */
export function goodsTables(): readonly TableName[] {
  return [...new Set([...ranges.values()].flatMap(({ tables = [] }) => tables))];
}
