/** Parts of a hero's score. */
export enum MonsterScoreType {
  MonsterLevel = 1,
  MonsterEquipment = 2,
  MonsterStar = 3,
  MonsterCaste = 4,
  MonsterMagicCube = 5,
  MonsterGuildStar = 6,
  MonsterRune = 7,
}
