import { Currency, Item } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { gems } from '../hero-gems';
import { ornamentId, suits } from '../hero-ornaments';

const { ascensionPill, commonVoucher, experienceChest, shardsOf4Stars, goldChest, shardsOf5Stars } = Item;

/** Hourly goods from idle income in a chapter. */
export function dropsOf(chapter: number): Goods[] {
  const common = [
    // A day's amount suffices for eight voyages. Amounts above the player's maximum are lost.
    { refId: Currency.intelligence, number: 2 },
    { refId: ascensionPill, number: 4 + chapter },
    { refId: commonVoucher, number: 1 },
    { refId: experienceChest, number: 1 },
    { refId: shardsOf4Stars, number: 1 },
    { refId: goldChest, number: 1 },
    { refId: shardsOf5Stars, number: 1 },
  ];
  const index = chapter - 1;
  return [
    ...common.slice(0, 3 + Math.floor(chapter / 2)),
    ...equipmentOf(index),
    ...beadsOf(index),
    ...weaponPointsOf(index),
  ];
}

// ---- Goods of later chapters, from 0

/** Equipment from the second chapter: a piece for each slot, with quality up to blue. */
function equipmentOf(chapter: number): Goods[] {
  const quality = Math.min(1 + Math.floor(chapter / 4), 3);
  return chapter > 0
    ? [0, 1, 2, 3].map(place => ({ refId: 600_001 + quality * 100 + place, number: 1 }))
    : [];
}

/** Simple ornaments and gems, from the chapters in which heroes can use them. */
function beadsOf(chapter: number): Goods[] {
  const ornament = ornamentId(chapter % suits.length, 1 + (chapter % 4), 1, 1);
  const found = [chapter > 4 ? ornament : 0, chapter > 5 ? gems[chapter % gems.length].refId : 0];
  return found.filter(refId => refId).map(refId => ({ refId, number: 1 }));
}

/** Currency for fragments of divine weapons. */
function weaponPointsOf(chapter: number): Goods[] {
  return chapter > 6 ? [{ refId: 1_500_013, number: 20 }] : [];
}
