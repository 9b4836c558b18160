/** Actions of a unit. */
export enum SoldierAniPlayAction {
  /**
   * These numbers index `SoldierAni.tlCom`, and idle is 0, so test an action against `undefined`,
   * not for truthiness.
   */
  idle = 0,
  skill = 1,
  move = 2,
  run_atk = 3,
  attack = 4,
  big_idle = 5,
  hurt = 6,
}

/** Component of a unit's package for each action. */
const tmBMSoldierStateComName: Readonly<Record<SoldierAniPlayAction, string>> = {
  [SoldierAniPlayAction.idle]: '组件_待机',
  [SoldierAniPlayAction.skill]: '组件_高级技能',
  [SoldierAniPlayAction.move]: '组件_跑步',
  [SoldierAniPlayAction.run_atk]: '组件_跑步攻击',
  [SoldierAniPlayAction.attack]: '组件_普通攻击',
  [SoldierAniPlayAction.big_idle]: '组件_待机_大',
  [SoldierAniPlayAction.hurt]: '组件_受击',
};

export function getSoldierUrl(packageName: string, action: SoldierAniPlayAction): string {
  return `ui://${packageName}/${tmBMSoldierStateComName[action]}`;
}
