/*
 * Builds the event's lottery page from shared parts. `createLotteryPage` gets this festival's
 * requests, tables and help text, then the address of the page's component and the names for its
 * parts.
 */
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { createLotteryPage } from '#app/game/festival/lottery/page-of';
import { lotteryRequests } from '#app/game/festival/lottery/requests';
import {
  RequestActivityMidAutumnDrawInfo,
  RequestActivityMidAutumnLikeInfo,
  RequestActivityMidAutumnLottery,
  RequestActivityMidAutumnSelectLike,
} from '#app/generated/requests';
import { MidAutumnRefName, moonFestival } from './table-names';

/**
 * Used twice: `lotteryRequests` builds the requests with it, and the page options include the same
 * two values, so both sides agree on the activity type and on the event for a chosen prize.
 */
const sender = { type: moonFestival, wished: DIEventType.MID_AUTUMN_CHOOSE_REF_ID } as const;

/** Lottery page: sky lanterns carry prizes up to the moon. */
export const MidAutumnLottery = createLotteryPage(
  {
    ...sender,
    ...lotteryRequests(sender, {
      info: RequestActivityMidAutumnDrawInfo,
      wins: RequestActivityMidAutumnLikeInfo,
      wish: RequestActivityMidAutumnSelectLike,
      draw: RequestActivityMidAutumnLottery,
    }),
    help: NormalInfoType.jiyueshangyue,
    tables: {
      prizes: MidAutumnRefName.MidAutumnDrawRewardRef,
      tasks: MidAutumnRefName.MidAutumnDrawTaskRef,
      settings: MidAutumnRefName.MidAutumnConfigRef,
    },
    costKey: 'drawCost',
  },
  'ui://中秋/组件_中秋活动_祭月赏月',
  {
    page: 'MidAutumnLottery',
    wish: 'MidAutumnLotteryChoose',
    prizes: 'MidAutumnLotteryReward',
    chances: 'MidAutumnLotteryDetails',
    tasks: 'MidAutumnLotteryTask',
  },
);
