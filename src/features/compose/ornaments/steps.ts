import { DI } from '#app/controller/di';
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

// Possible upgrades of ornaments, and their costs.

type Leveled = Pick<Decoration, 'decorationRef'> & { data: Pick<Decoration['data'], 'intensify'> };

export function whetstoneId(): number {
  return DI.Ref.setting('decorationConfigRef', 'strengthCostRefId');
}

/** Returns the number of whetstones among some goods. */
export function whetstonesIn(goods: readonly Goods[] = []): number {
  const whetstone = whetstoneId();
  return goods.reduce((sum, { refId, number }) => sum + (refId === whetstone ? number : 0), 0);
}

function levelRow(
  { decorationRef: { type, star, quality } }: Leveled,
  level: number,
): RefRow<'decorationIntensifyRef'> | undefined {
  const columns = ['type', 'star', 'quality', 'level'] as const;
  return DI.Ref.RefMgrdecorationIntensifyRef.getRef(columns, type, star, quality, level);
}

/** Returns the level that `amount` whetstones pay for. The current one if they are not enough for the next. */
export function getCanIntensifyLevelByCount(piece: Leveled, amount: number): number {
  let level = piece.data.intensify;
  let left = amount;
  for (;;) {
    const next = levelRow(piece, level + 1);
    left -= whetstonesIn(next?.cost);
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

/** Returns the same ornament with one more star. */
export function withNextStar({
  decorationRef: { type, quality, sameRefId, star },
}: Leveled): RefRow<'decorationRef'> | undefined {
  const columns = ['type', 'quality', 'sameRefId', 'star'] as const;
  return DI.Ref.RefMgrdecorationRef.getRef(columns, type, quality, sameRefId, star + 1);
}

/** Pages of cType, on which an ornament is selected or upgraded. */
export enum OrnamentPage {
  NoSelect,
  Intensify,
  Grade,
}

/** Returns the page of the next possible upgrade. `NoSelect` if there is none. */
export function nextStepOf(piece: Leveled | undefined): OrnamentPage {
  if (piece && levelRow(piece, piece.data.intensify + 1)) return OrnamentPage.Intensify;
  return piece && starRow(piece) ? OrnamentPage.Grade : OrnamentPage.NoSelect;
}
