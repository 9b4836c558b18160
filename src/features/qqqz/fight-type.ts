/** The two kinds of stages: the `fightType` of their rows. */
export enum eQiqinqizongFightType {
  ELITE = 45,
  BOSS = 46,
}
