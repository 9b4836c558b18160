/** `fightType` of the stages. */
export enum eQiqinqizongFightType {
  ELITE = 45,
  BOSS = 46,
}
