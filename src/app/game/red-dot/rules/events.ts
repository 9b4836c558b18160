/*
 * Maps the badges of events to rules, mostly as one parent per event over the badges of its tabs.
 * Some tabs are parents themselves, so a lit leaf can pass through two levels before it reaches
 * the badge of the event. Leaves in this table read server records, apart from one that reads
 * tasks. Links between levels are plain names, so a renamed badge must be changed in the lists of
 * its parents too.
 */
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * Leaves of one event often share a kind of server record and differ in the sub type:
 * `RDKyLinZhenLin` to `RDKyLinBaoZang` use 1 to 5 of `ky_lin`, and `RDShareGift` to
 * `RDShareGiftFriendGift` use 1 to 4 of `shareGift`. These numbers select the record, so they
 * mustn't be renumbered when entries are moved. An example of two levels: `RDDuanWuZongYi` belongs
 * to `RDDuanWuNongQing`, which belongs to `RDDuanWuAll`. `RDTongQueXunFangDailyTask` isn't listed
 * in `RDTongQueAll`, and `RDDouYinAddShortCut` isn't in `RDShareGiftAll`, so neither affects that
 * parent.
 */
const rules = {
  RDSummerBanquetAll: anyOf(
    'RDSummerBanquetDaily',
    'RDSummerBanquetRecharge',
    'RDSummerBanquetLogin',
    'RDSummerBanquetTarget',
    'RDSummerBanquetGift18',
  ),

  RDNewYearAll: anyOf(
    'RDNewYearTabLogin',
    'RDNewYearTabDuiHuan',
    'RDNewYearTabJiaoZiAll',
    'RDNewYearTabLiBao',
  ),
  RDNewYearTabJiaoZiAll: anyOf('RDNewYearTabJiaoZiCaiLiao', 'RDNewYearTabJiaoZiZhiZuo'),

  RDSweepingDayAll: anyOf(
    'RDSweepingDayTabLogin',
    'RDSweepingDayTabDuiHuan',
    'RDSweepingDayTabJiaoZiAll',
    'RDSweepingDayTabLiBao',
    'RDSweepingDayRecharge',
  ),
  RDSweepingDayTabJiaoZiAll: anyOf('RDSweepingDayTabJiaoZiCaiLiao', 'RDSweepingDayTabJiaoZiZhiZuo'),

  RDHonorableLaborAll: anyOf(
    'RDHonorableLaborTabLogin',
    'RDHonorableLaborTabDuiHuan',
    'RDHonorableLaborTabJiaoZiAll',
    'RDHonorableLaborTabLiBao',
    'RDHonorableLaborRecharge',
  ),
  RDHonorableLaborTabJiaoZiAll: anyOf('RDHonorableLaborTabJiaoZiCaiLiao', 'RDHonorableLaborTabJiaoZiZhiZuo'),

  RDMayDayAll: anyOf('RDMayDayLogin', 'RDMayDayLuck', 'RDMayDayLabor', 'RDMayDayGift', 'RDMayDayGlory'),

  RDDuanWuAll: anyOf('RDDuanWuSignGift', 'RDDuanWuShipRun', 'RDDuanWuEatZongZi', 'RDDuanWuNongQing'),
  RDDuanWuNongQing: anyOf('RDDuanWuDailyLimit', 'RDDuanWuActiveLimit', 'RDDuanWuZongYi'),

  RDMergeCarnivalAll: anyOf(
    'RDMergeCarnivalExtract',
    'RDMergeCarnivalGift',
    'RDMergeCarnivalPlan',
    'RDMergeCarnivalRank',
    'RDMergeCarnivalShop',
    'RDMergeCarnivalSign',
  ),

  RDMidAutumnAll: anyOf(
    'RDMidAutumnCharge',
    'RDMidAutumnFlower',
    'RDMidAutumnLamp',
    'RDMidAutumnLogin',
    'RDMidAutumnLottery',
  ),

  RDPandaAll: anyOf('RDPandaCharge', 'RDPandaFlower', 'RDPandaLamp', 'RDPandaLogin', 'RDPandaLottery'),

  RDActGodBeastAll: anyOf(
    'RDActGodBeastZhenLin',
    'RDActGodBeastZhenFa',
    'RDActGodBeastTanBao',
    'RDActGodBeastTanSuo',
    'RDActGodBeastBaoZang',
  ),

  RDKyLinAll: anyOf('RDKyLinZhenLin', 'RDKyLinZhenFa', 'RDKyLinTanBao', 'RDKyLinTanSuo', 'RDKyLinBaoZang'),
  RDKyLinZhenLin: fromServer(CmdRedPointType.ky_lin, 1),
  RDKyLinZhenFa: fromServer(CmdRedPointType.ky_lin, 2),
  RDKyLinTanBao: fromServer(CmdRedPointType.ky_lin, 3),
  RDKyLinTanSuo: fromServer(CmdRedPointType.ky_lin, 4),
  RDKyLinBaoZang: fromServer(CmdRedPointType.ky_lin, 5),

  RDTongQueAll: anyOf('RDTongQueXunFangYuShuTai', 'RDTongQueXunFangGrilPuzzle'),
  RDTongQueXunFangYuShuTai: fromServer(CmdRedPointType.tong_que, 1),
  RDTongQueXunFangGrilPuzzle: fromServer(CmdRedPointType.tong_que, 2),
  RDTongQueXunFangDailyTask: fromTasks(TaskShowType.TongQueXunFang),

  RDActWineHero: fromServer(CmdRedPointType.boil_wine_hero),
  RDTaskWineHero: fromServer(CmdRedPointType.boil_wine_hero, 1),

  RDShareGiftAll: anyOf('RDShareGift', 'RDShareGiftAddMiniApp', 'RDShareGiftInvite', 'RDShareGiftFriendGift'),
  RDShareGift: fromServer(CmdRedPointType.shareGift, 1),
  RDShareGiftAddMiniApp: fromServer(CmdRedPointType.shareGift, 2),
  RDShareGiftInvite: fromServer(CmdRedPointType.shareGift, 3),
  RDShareGiftFriendGift: fromServer(CmdRedPointType.shareGift, 4),
  RDDouYinAddShortCut: fromServer(CmdRedPointType.collect),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  // Adds the names of this table to the shared interface. Interfaces of the same name merge, so
  // the other tables can add theirs independently.
  interface KnownRules extends RulesIn<typeof rules> {}
}
