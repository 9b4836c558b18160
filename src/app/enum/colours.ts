/** Colours of amounts and links in rich texts. */
export const COLOR_GAME = {
  /** Enough. */
  GREEN: '#01b326',
  ORANGE: '#f3807e',
  /** Not enough. */
  RED: '#ff0707',
  GRAY1: '#b0c5e1',
} as const;

/** A good state or a sufficient amount is white or green, the others are red. */
export enum textColor {
  white = '#ffffff',
  Red = '#ff4e4e',
  Green = '#18bc1c',
}

/** A cost that can be paid, and one that cannot. */
export enum GameColor {
  CostGreen = '#18bc1c',
  CostRed = '#ff4e4e',
}

/** Names of skills and runes by quality, the lowest last. */
export enum HeroSkillInfonNameColorType {
  Red = '#ff4e4e',
  Orange = '#fe823f',
  Purple = '#c868ff',
  Blue = '#21abec',
  Green = '#18bc1c',
}

/** Names of goods by quality, the lowest first. */
export enum ItemNameColorType {
  White = '#ffffff',
  Green = '#18bc1c',
  Blue = '#21abec',
  Purple = '#c868ff',
  Orange = '#fe823f',
  Red = '#ff4e4e',
  Gold = '#fec13f',
}
