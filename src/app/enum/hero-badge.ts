/** Settings of hero badges that other features use. */
export enum E_BADGE_KEY {
  /** Stars that a hero needs to wear a badge. */
  UNLOCK = 'unlock',
}
