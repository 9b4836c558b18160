/** Numbers about hero badges that other features ask for. */
export enum E_BADGE_KEY {
  /** So many stars a hero needs to wear one. */
  UNLOCK = 'unlock',
}
