/*
 * Describes the Labour Day fair to the shared fair screens: its event, tables, help text and
 * badges, and how to open its pages, stall and preview.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Fair } from '../fair/fair';
import { ActivityNewYearType3 } from '../fair/page-names';
import { honourableLabourTables } from '../fair/tables';

/** The Labour Day fair. */
export const honourableLabour: Fair = {
  type: CmdActivityTypeEnum.mayDay,
  tables: honourableLabourTables,
  help: NormalInfoType.laodongguangrong,
  badges: {
    Login: RedDotType.RDHonorableLaborTabLogin,
    Exchange: RedDotType.RDHonorableLaborTabDuiHuan,
    Gift: RedDotType.RDHonorableLaborTabLiBao,
    JiaoZi: RedDotType.RDHonorableLaborTabJiaoZiAll,
    leiChong: RedDotType.RDHonorableLaborRecharge,
  },
  canCook: RedDotType.RDHonorableLaborTabJiaoZiZhiZuo,
  hasMaterials: RedDotType.RDHonorableLaborTabJiaoZiCaiLiao,

  // The `!` tests nothing: these three calls throw unless CtrlActivity is loaded already. `page`
  // is a key here, and ActivityNewYearType3 turns it into the value that the main screen's opener
  // takes.
  open: page => DI.CtrlMgr.CtrlActivity!.showLayerActivityHonorableLabor(ActivityNewYearType3[page]),
  openStall: () => DI.CtrlMgr.CtrlActivity!.activityHonorableLaborExchangeShop.load(),
  openPreview: preview => DI.CtrlMgr.CtrlActivity!.activityHonorableLaborRewardPreview.load(preview),
};
