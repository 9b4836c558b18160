/**
 * Controllers that exist from the start, in the order in which they are made. Others follow them: a new one needs no
 * line here.
 */
export const coreControllerNames = [
  'CtrlGuide',
  'CtrlPlayer',
  'CtrlSystemTask',
  'CtrlLogin',
  'CtrlTip',
  'CtrlMainCity',
  'CtrlMainUI',
  'CtrlHero',
  'CtrlEquip',
  'CtrlBag',
  'CtrlBattle',
  'CtrlVip',
  'CtrlCommon',
  'CtrlAudio',
  'CtrlLoading',
  'CtrlLoadingBig',
  'CtrlRedDot',
  'CtrltreasurePavilion',
  'CtrlMail',
  'CtrlNormal',
  'CtrlStage',
  'CtrlRune',
  'CtrlChatNew',
  'CtrlFriend',
  'CtrlThreeWar',
  'CtrlNeiZhiDialog',
  'CtrlBattleHorse',
] as const;
