import { DI } from '#app/controller/di';
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

// How far an ornament can be raised, and with how much.

type Leveled = Pick<Decoration, 'decorationRef'> & { data: Pick<Decoration['data'], 'intensify'> };

/** The goods that levels cost: whetstones. */
export function levelGoods(): number {
  return DI.Ref.setting('decorationConfigRef', 'strengthCostRefId');
}

/** How much of what levels cost is among some goods. */
export function amountIn(goods: readonly Goods[] = []): number {
  const whetstone = levelGoods();
  return goods.reduce((sum, { refId, number }) => sum + (refId === whetstone ? number : 0), 0);
}

function levelRow(
  { decorationRef: { type, star, quality } }: Leveled,
  level: number,
): RefRow<'decorationIntensifyRef'> | undefined {
  const columns = ['type', 'star', 'quality', 'level'] as const;
  return DI.Ref.RefMgrdecorationIntensifyRef.getRef(columns, type, star, quality, level);
}

/** The level that `amount` pays for. It is the present one when that does not suffice for the next. */
export function getCanIntensifyLevelByCount(piece: Leveled, amount: number): number {
  let level = piece.data.intensify;
  let left = amount;
  for (;;) {
    const next = levelRow(piece, level + 1);
    left -= amountIn(next?.cost);
    if (!next || left < 0) return level;
    level++;
  }
}

export function lastLevelOf(piece: Leveled): number {
  return getCanIntensifyLevelByCount(piece, Number.POSITIVE_INFINITY);
}

export function starRow({
  decorationRef: { quality, star },
}: Leveled): RefRow<'decorationStarRef'> | undefined {
  return DI.Ref.RefMgrdecorationStarRef.getRef(['quality', 'star'], quality, star + 1);
}

/** The same ornament with another star. */
export function withNextStar({
  decorationRef: { type, quality, sameRefId, star },
}: Leveled): RefRow<'decorationRef'> | undefined {
  const columns = ['type', 'quality', 'sameRefId', 'star'] as const;
  return DI.Ref.RefMgrdecorationRef.getRef(columns, type, quality, sameRefId, star + 1);
}

/** The pages on which an ornament is worked on, the pages of cType. */
export enum OrnamentPage {
  NoSelect,
  Intensify,
  Grade,
}

/** What can be done with it next. */
export function nextStepOf(piece: Leveled | undefined): OrnamentPage {
  if (piece && levelRow(piece, piece.data.intensify + 1)) return OrnamentPage.Intensify;
  return piece && starRow(piece) ? OrnamentPage.Grade : OrnamentPage.NoSelect;
}
