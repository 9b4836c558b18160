import type { SettingRow } from '#app/ref/row-shapes';

/** Tables of the event that presents a hero. */
export enum ActHeroShowRef {
  HeroShowConfig = 'monsterShowConfigRef',
}

/** Tables of the event that presents a skin. */
export enum ActHeroSkinRef {
  HeroSkinConfig = 'skinShowConfigRef',
}

/** Returns a setting that is a number, or 0 if it is missing. */
export function numberIn(rows: readonly SettingRow[], key: string): number {
  return Number(rows.find(row => row.key === key)?.value) || 0;
}
