/*
 * Describes the New Year fair to the shared fair screens: its activity type, tables, help text,
 * badges, and the calls that open its screens. `screens.ts` hands this object to its classes as
 * `fair`.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Fair } from '../fair/fair';
import { ActivityNewYearType } from '../fair/page-names';
import { newYearTables } from '../fair/tables';

/** The New Year fair. */
export const newYear: Fair = {
  type: CmdActivityTypeEnum.newYear,
  tables: newYearTables,
  help: NormalInfoType.xinchunhexi,
  badges: {
    Login: RedDotType.RDNewYearTabLogin,
    Exchange: RedDotType.RDNewYearTabDuiHuan,
    Gift: RedDotType.RDNewYearTabLiBao,
    JiaoZi: RedDotType.RDNewYearTabJiaoZiAll,
  },
  canCook: RedDotType.RDNewYearTabJiaoZiZhiZuo,
  hasMaterials: RedDotType.RDNewYearTabJiaoZiCaiLiao,

  // A page name that the enum lacks gives `undefined`, so the main screen is called without a
  // page.
  open: page =>
    DI.CtrlMgr.CtrlActivity!.showLayerActivityNewYear(
      ActivityNewYearType[page as keyof typeof ActivityNewYearType],
    ),
  openStall: () => DI.CtrlMgr.CtrlActivity!.activityNewYearExchangeShop.load(),
  openPreview: preview => DI.CtrlMgr.CtrlActivity!.activityNewYearRewardPreview.load(preview),
};
