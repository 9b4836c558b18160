/** Screens that the files `screens.ts` of features add to `CtrlBattle`: nearly all tell how a battle has ended. */
export const namesToCome = [
  'guideBattle',
  'battleBuffInfo',

  // In the queues of `addTowerWin` and `addTowerWinCamp`
  '_battleTowerWin',
  '_battleTowerWinCamp',
] as const;
