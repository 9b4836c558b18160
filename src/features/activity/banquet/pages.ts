/*
 * Describes the banquet's pages as data, so that the main screen needs no code for a particular
 * page. It registers each tabClass, lists the entries whose checkShow holds, labels the buttons
 * with pageName, and takes their pictures from the first row of the table in jsonName. The order
 * here is the order of the buttons, and the first shown entry is also the page that opens when the
 * requested one isn't shown. An empty tlRedDotType, as for the ranking, means that the page has no
 * badge.
 */
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { ProxyTabActivityBanquetDaily, ProxyTabActivityBanquetEighteen } from './deal-pages';
import { ActivityBanquetPage } from './page-names';
import { ProxyTabActivityBanquetRank } from './ranking-page';
import {
  ProxyTabActivityBanquetLogin,
  ProxyTabActivityBanquetTarget,
  ProxyTabActivityBanquetTotalRecharge,
} from './task-pages';

/**
 * The check names no page, so the pages that use it appear and disappear together. It is a
 * function because the main screen asks again at each update.
 */
const isOpen = (): boolean => DI.ModelMgr.ModelAct.checkActOpen();

/** Pages in display order, each with its table. */
export const _tlActivityCenterType = [
  {
    page: ActivityBanquetPage.Login,
    pageName: '登录有礼',
    jsonName: 'summonFeastTaskLoginRef',
    tabClass: ProxyTabActivityBanquetLogin,
    checkShow: isOpen,
    tlRedDotType: [RedDotType.RDSummerBanquetLogin],
  },
  {
    page: ActivityBanquetPage.Recharge,
    pageName: '累计充值',
    jsonName: 'summonFeastRechargeAccumRef',
    tabClass: ProxyTabActivityBanquetTotalRecharge,
    checkShow: isOpen,
    tlRedDotType: [RedDotType.RDSummerBanquetRecharge],
  },
  {
    page: ActivityBanquetPage.Target,
    pageName: '达标豪礼',
    jsonName: 'summonFeastTaskReachRef',
    tabClass: ProxyTabActivityBanquetTarget,
    checkShow: isOpen,
    tlRedDotType: [RedDotType.RDSummerBanquetTarget],
  },
  {
    page: ActivityBanquetPage.Rank,
    pageName: '高召排行',
    jsonName: 'summonFeastRankSumonRef',
    tabClass: ProxyTabActivityBanquetRank,
    checkShow: isOpen,
    tlRedDotType: [],
  },
  {
    page: ActivityBanquetPage.Daily,
    pageName: '每日特惠',
    jsonName: 'summonFeastRechargeDayRef',
    tabClass: ProxyTabActivityBanquetDaily,
    checkShow: isOpen,
    tlRedDotType: [RedDotType.RDSummerBanquetDaily],
  },
  {
    page: ActivityBanquetPage.Eighteen,
    pageName: '18元特惠',
    jsonName: 'summonFeastRechargeEighteenRef',
    tabClass: ProxyTabActivityBanquetEighteen,
    /** Never listed: a request for this page opens the first one instead. */
    checkShow: () => false,
    tlRedDotType: [RedDotType.RDSummerBanquetGift18],
  },
];
