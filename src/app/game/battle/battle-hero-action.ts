/** How long movements take at the usual speed, in milliseconds. */
export enum BattleHeroAction {
  moveToPos = 250,
  flyEff = 500,
  die = 1500,
  showSkillName = 1000,
}
