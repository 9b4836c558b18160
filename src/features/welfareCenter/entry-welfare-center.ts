import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { RedDotType } from '#app/game/red-dot/red-dot-type';

const open = () => DI.CtrlMgr.getCtrlWelfareCenter(({ WelfareCenterMain }) => WelfareCenterMain.load());

export default {
  YUEQIANDAO: {
    open,
    badges: ['RDWelfareCenterAll'],
    isLit() {
      const { ModelRedDot, ModelTask } = DI.ModelMgr;
      const isOpen = ModelTask.checkOpen(eCARD_FUNCTION_TYPE.YUEQIANDAO, false);
      return isOpen && ModelRedDot.getIsActive([RedDotType.RDWelfareCenterAll]);
    },
  },
  QIAN_DAO_SONG_QIAN_CHONG: {
    open() {
      DI.ModelMgr.ModelWelfareCenter.mainBtnIn = true;
      return open();
    },
    badges: ['RDWelfareCenterDailySummom'],
  },
} satisfies Entries;
