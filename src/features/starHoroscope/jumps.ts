/*
 * Maps two card functions to callbacks that fetch the star controller and then open its horoscope
 * or its battle screen.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.minggexingchen]: () =>
    DI.CtrlMgr.getCtrlStarHoroscope(stars => stars.openLayerStarHoroscope()),
  [eCARD_FUNCTION_TYPE.xingchentiaozhan]: () =>
    DI.CtrlMgr.getCtrlStarHoroscope(stars => stars.openLayerStarBattle()),
} satisfies JumpTargets;
