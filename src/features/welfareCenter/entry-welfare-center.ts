/*
 * Declares two entry buttons that load the same main screen but differ in their badges and in one
 * flag. The first lights up while its function is open and a badge behind it is active. The second
 * sets `mainBtnIn` first, and the screen reads that flag when it works out which pages to show.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { RDAllBase } from '#app/game/red-dot/rd-all-base';
import { RedDotType } from '#app/game/red-dot/red-dot-type';

const open = () => DI.CtrlMgr.getCtrlWelfareCenter(({ WelfareCenterMain }) => WelfareCenterMain.load());

/** Returns the badges of the welfare centre, without the sign-in for draws, which has its own button. */
function badgesBehind(): RedDotType[] {
  const { RDWelfareCenterAll, RDWelfareCenterDailyAll, RDWelfareCenterDaily } = RedDotType;
  const all = DI.ModelMgr.ModelRedDot.getRD(RDWelfareCenterAll, RDAllBase)?.tlChildRedDotType ?? [];
  return all.map(badge => (badge === RDWelfareCenterDailyAll ? RDWelfareCenterDaily : badge));
}

export default {
  YUEQIANDAO: {
    open,
    badges: ['RDWelfareCenterAll'],
    isLit() {
      const { ModelRedDot, ModelTask } = DI.ModelMgr;
      const isOpen = ModelTask.checkOpen(eCARD_FUNCTION_TYPE.YUEQIANDAO, false);
      return isOpen && ModelRedDot.getIsActive(badgesBehind());
    },
  },
  QIAN_DAO_SONG_QIAN_CHONG: {
    open() {
      // Set before the screen loads, because the tabs are chosen from this flag. The screen clears
      // it on exit.
      DI.ModelMgr.ModelWelfareCenter.mainBtnIn = true;
      return open();
    },
    badges: ['RDWelfareCenterDailySummom'],
  },
} satisfies Entries;
