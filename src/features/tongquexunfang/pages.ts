/** Pages of the event's screen. */
export enum eTongQueXunFangActivityType {
  LuanFengGe = 0,
  TongQueTai = 1,
  YuShuTai = 2,
  Gril_Puzzle = 3,
  Daily_Tasks = 4,
}
