/*
 * Describes one fair as data for the shared fair screens: its event, tables, help text, badges and
 * the ways to open its pages. The openers look `CtrlActivity` up when they are called, so it
 * needn't exist yet when this object is created.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Fair } from '../fair/fair';
import { ActivityNewYearType2 } from '../fair/page-names';
import { sweepingDayTables } from '../fair/tables';

/** The Sweeping Day fair. */
export const sweepingDay: Fair = {
  type: CmdActivityTypeEnum.sweepingDay,
  tables: sweepingDayTables,
  help: NormalInfoType.qingmingtaqing,
  badges: {
    Login: RedDotType.RDSweepingDayTabLogin,
    Exchange: RedDotType.RDSweepingDayTabDuiHuan,
    Gift: RedDotType.RDSweepingDayTabLiBao,
    JiaoZi: RedDotType.RDSweepingDayTabJiaoZiAll,
    leiChong: RedDotType.RDSweepingDayRecharge,
  },
  canCook: RedDotType.RDSweepingDayTabJiaoZiZhiZuo,
  hasMaterials: RedDotType.RDSweepingDayTabJiaoZiCaiLiao,

  // Callers pass the name of a page; `ActivityNewYearType2` turns it into the value that the
  // controller method takes.
  open: page => DI.CtrlMgr.CtrlActivity!.showLayerActivitySweepingDay(ActivityNewYearType2[page]),
  openStall: () => DI.CtrlMgr.CtrlActivity!.activitySweepingDayExchangeShop.load(),
  openPreview: preview => DI.CtrlMgr.CtrlActivity!.activitySweepingDayRewardPreview.load(preview),
};
