/*
 * Configures the shared lottery page for this event: its tables for prizes, tasks and settings,
 * the key of the draw's cost, and the names of its screens.
 */
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { createLotteryPage } from '#app/game/festival/lottery/page-of';
import { commonMessages, lotteryRequests } from '#app/game/festival/lottery/requests';
import { labourFestival, MayDayRefName } from './table-names';

/**
 * Goes into both the page's configuration and its requests, so the two agree on the activity and
 * on the event for a chosen wish.
 */
const sender = { type: labourFestival, wished: DIEventType.MID_AUTUMN_CHOOSE_REF_ID } as const;

/** Lottery page: a building-site crane lifts the prizes. */
export const MayDayLabor = createLotteryPage(
  {
    ...sender,
    ...lotteryRequests(sender, commonMessages),
    help: NormalInfoType.qinlaozhifu,
    tables: {
      prizes: MayDayRefName.labourDrawRewardRef,
      tasks: MayDayRefName.labourDrawTaskRef,
      settings: MayDayRefName.labourConfigRef,
    },
    costKey: 'drawCost',
  },
  'ui://劳动光荣2/组件_劳动光荣2_勤劳致富',
  {
    page: 'MayDayLabor',
    wish: 'MayDayLotteryChoose',
    prizes: 'MayDayLotteryReward',
    chances: 'MayDayLotteryDetails',
    tasks: 'MayDayLotteryTask',
  },
);
