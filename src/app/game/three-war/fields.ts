/*
 * Links each side campaign's key to its badge and to the call that opens it. A key without an
 * entry gives `undefined`, which callers must handle.
 */
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';

interface Field {
  readonly badge: RedDotType;
  /**
   * Being a function, it asks for the campaign's controller only when called.
   */
  open(): Promise<unknown>;
  /** Whether the hall stays open below it. */
  readonly keepsHallOpen?: true;
}

/** Side campaigns by `key` in `threeWarMainRef`. */
export const sideCampaigns: Readonly<Record<string, Field | undefined>> = {
  shenmoyizhi: {
    badge: RedDotType.RDElementPlaneTab,
    open: () => DI.CtrlMgr.getCtrlElementPlane(ruins => ruins.showElementPlaneMap()),
  },
  xuzhouzhizhan: {
    badge: RedDotType.RDXuZhouAll,
    open: () => DI.CtrlMgr.getCtrlXuZhouBattle(valley => valley.onclickOpen()),
  },
  yilingzhizhan: {
    badge: RedDotType.RDYiLingWar,
    open: () => DI.CtrlMgr.getYiLingWar(war => war.yiLingWarChapter.load()),
  },
  qiqinqizong: {
    badge: RedDotType.RDQiQinQiZong,
    open: () => DI.CtrlMgr.getCtrlQQQZ(captures => captures.showQQQZMain()),
    keepsHallOpen: true,
  },
};
