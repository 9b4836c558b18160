import type { SettingRow } from '#app/ref/row-shapes';

/** The tables of the showcase of heroes. */
export enum ActHeroShowRef {
  HeroShowConfig = 'monsterShowConfigRef',
}

/** The tables of the showcase of skins. */
export enum ActHeroSkinRef {
  HeroSkinConfig = 'skinShowConfigRef',
}

/** A setting that is a number; 0 when there is none. */
export function numberIn(rows: readonly SettingRow[], key: string): number {
  return Number(rows.find(row => row.key === key)?.value) || 0;
}
