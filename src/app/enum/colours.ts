/** Colours of amounts and links in rich texts. */
export const COLOR_GAME = {
  /** A sufficient amount. */
  GREEN: '#01b326',
  ORANGE: '#f3807e',
  /** An insufficient amount. */
  RED: '#ff0707',
  GRAY1: '#b0c5e1',
} as const;

/** Text colours: white or green for good states and sufficient amounts, red for others. */
export enum textColor {
  white = '#ffffff',
  Red = '#ff4e4e',
  Green = '#18bc1c',
}

/** Colours of costs that the player can pay, and can't pay. */
export enum GameColor {
  CostGreen = '#18bc1c',
  CostRed = '#ff4e4e',
}

/** Colours of skill and rune names by quality, the highest first. */
export enum HeroSkillInfonNameColorType {
  Red = '#ff4e4e',
  Orange = '#fe823f',
  Purple = '#c868ff',
  Blue = '#21abec',
  Green = '#18bc1c',
}

/** Colours of goods' names by quality, the lowest first. */
export enum ItemNameColorType {
  White = '#ffffff',
  Green = '#18bc1c',
  Blue = '#21abec',
  Purple = '#c868ff',
  Orange = '#fe823f',
  Red = '#ff4e4e',
  Gold = '#fec13f',
}
