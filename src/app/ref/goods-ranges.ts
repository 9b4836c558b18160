import { mergeExports, requireExports } from '#app/controller/found-files';
import { BAG_ITEM_TYPE, ServerGoodsType } from '#app/enum/goods';
import type { MessageName, Messages } from '#framework/proto/messages';
import type { TableName } from './table-names';

/**
 * Content of a feature's file `goods-ids.ts`: the ids of its goods, and the tables and records that describe them. The
 * stand-in server and the tables use it, too. `goods.ts` beside it says what the client does with the goods.
 *
 * ```ts
 * // src/features/saddle/goods-ids.ts
 * export default {
 *   SADDLE: { ids: [3200001, 3299999], tables: ['saddleRef'], records: 'CmdSaddleVO' },
 * } satisfies GoodsIds;
 * ```
 */
export type GoodsIds = { readonly [Name in GoodsName]?: IdRange };

/** Kinds of goods. The last two only exist on the server. */
export type GoodsName = keyof typeof BAG_ITEM_TYPE | 'ORNAMENT' | 'MAGIC_CUBE';

interface IdRange {
  /** First and last id. Different kinds can't share a block of 100,000 ids. */
  ids: readonly [number, number];
  /** Tables that may contain the row, in search order. */
  tables?: readonly TableName[];
  /** Table with the goods' rows. Use it instead of `tables` if `Ref.getGoodsRef` must not find them. */
  ownTable?: TableName;
  /** For fragments: the difference between their ids and those of the whole goods, whose rows they use. */
  wholeBelow?: number;
  /** Kind of the server's records. Default: amounts in the bag, `CmdItemVO`. */
  records?: MarkedRecord;
}

/** A range of ids with everything that is known about its goods. */
interface GoodsRange extends IdRange {
  name: GoodsName;
  kind?: BAG_ITEM_TYPE;
  /** Number of the block of 100,000 ids, if the server knows the kind. */
  serverKind?: ServerGoodsType;
}

/** Records that are marked while they are new. Beads name the mark differently. */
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

const ranges = joinRanges(requireExports(files));

/** Merges the ranges of all files, by block of 100,000 ids. */
export function joinRanges(found: Readonly<Record<string, GoodsIds>>): ReadonlyMap<number, GoodsRange> {
  const each = Object.entries(found).flatMap(([file, kinds]) =>
    Object.entries(kinds).map(([name, range]) => {
      return [
        `${file} for ${name}`,
        { [`${blockOf(range.ids[0])}xxxxx`]: rangeOf(name as GoodsName, range) },
      ];
    }),
  );
  const joined = mergeExports<GoodsRange>(Object.fromEntries(each));
  return new Map(Object.values(joined).map(range => [blockOf(range.ids[0]), range]));
}

function rangeOf(name: GoodsName, range: IdRange): GoodsRange {
  const block = blockOf(range.ids[0]);
  const kind = name in BAG_ITEM_TYPE ? BAG_ITEM_TYPE[name as keyof typeof BAG_ITEM_TYPE] : undefined;
  return { ...range, name, kind, serverKind: block in ServerGoodsType ? block : undefined };
}

/** Returns `undefined` for an id that doesn't belong to goods. */
export function rangeOfGoods(id: number): GoodsRange | undefined {
  const range = ranges.get(blockOf(id));
  return range && id >= range.ids[0] && id <= range.ids[1] ? range : undefined;
}

/** Returns the range of a server's kind of goods. */
export function rangeOfServerKind(kind: ServerGoodsType): GoodsRange | undefined {
  return ranges.get(kind);
}

/** Returns the kinds of records that contain goods. */
export function goodsRecords(): readonly MarkedRecord[] {
  return [...new Set([...ranges.values()].map(({ records = 'CmdItemVO' }) => records))];
}

/** Returns all tables that describe goods. */
export function goodsTables(): readonly TableName[] {
  return [...new Set([...ranges.values()].flatMap(({ tables = [] }) => tables))];
}
