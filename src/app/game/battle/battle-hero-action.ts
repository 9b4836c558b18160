/** Durations of movements in milliseconds, at normal speed. */
export enum BattleHeroAction {
  moveToPos = 250,
  flyEff = 500,
  die = 1500,
  showSkillName = 1000,
}
