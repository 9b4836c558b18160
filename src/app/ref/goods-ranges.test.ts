/*
 * Checks lookups at the edges of the id ranges, using the ranges that importing `goods-ranges`
 * collects, and the merge with two invented files.
 */
import { expect, it } from 'vitest';
import { BAG_ITEM_TYPE as Kind, ServerGoodsType as Server } from '#app/enum/goods';
import { joinRanges, rangeOfGoods } from './goods-ranges';

// 3100416 is in the same block as 3100415, number 31, but past the last id of its range: the block
// alone doesn't decide.
it.each([
  [100000, undefined, undefined],
  [100001, Kind.PLAYER_RES, Server.playerRes],
  [199999, Kind.PLAYER_RES, Server.playerRes],
  [300001, undefined, Server.ornament],
  [799998, Kind.EQUIP_DEBRIS, Server.equipment_fragment],
  [799999, undefined, undefined],
  [1450000, undefined, undefined],
  [2199999, Kind.ASSISTANTMONSTER_DEBRIS, Server.assistant_monster_fragment],
  [2200000, Kind.SKYBOOKPLOY, Server.sky_book_ploy],
  [2700001, Kind.HERO_SKIN, undefined],
  [3100415, Kind.REFINE_CORE, undefined],
  [3100416, undefined, undefined],
])('%i belongs to kind %s', (refId, kind, serverKind) => {
  const range = rangeOfGoods(refId);
  expect([range?.kind, range?.serverKind]).toEqual([kind, serverKind]);
});

it('refuses two kinds whose ids are in the same block of 100,000', () => {
  // The ranges don't overlap, but both first ids, 1 and 10, divided by 100,000 round down to block
  // 0.
  const files = {
    'a/goods-ids.ts': { GEM: { ids: [1, 9] } },
    'b/goods-ids.ts': { RUNE: { ids: [10, 19] } },
  } as const;
  expect(() => joinRanges(files)).toThrow(
    '0xxxxx stands in two files: a/goods-ids.ts for GEM and b/goods-ids.ts for RUNE',
  );
});
