/*
 * Holds the rules of badges that client and server must agree on: the constants, the operation
 * codes and the attributes that a badge gives.
 */
import { E_BADGE_KEY } from '#app/enum/hero-badge';
import type { CmdBadgeVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

// Used by both the client and the stand-in server.

export const badgeNumbers: Readonly<Record<E_BADGE_KEY, number>> = { [E_BADGE_KEY.UNLOCK]: 9 };

/** Values of `operatorType`. */
export enum BadgeOperation {
  putOn = 1,
  takeOff = 2,
}

/**
 * Joins the effects of the badge's level with those of its rank. A row that isn't found adds
 * nothing.
 */
export function badgeEffects(
  { badgeRefId: refId, rank, level }: Pick<CmdBadgeVO, 'badgeRefId' | 'rank' | 'level'>,
  rows: BonusSources['rows'],
): AttributeEffect[] {
  return [
    ...(rows('badgeGrowUpRef', { refId, level })[0]?.effect ?? []),
    ...(rows('badgeIconRef', { refId, rank })[0]?.effect ?? []),
  ];
}
