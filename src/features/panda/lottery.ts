/*
 * Builds the lottery page from shared festival code. The first argument supplies requests, help
 * text, tables and the setting for the cost; then come the page's component and the names of its
 * parts.
 */
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { createLotteryPage } from '#app/game/festival/lottery/page-of';
import { commonMessages, lotteryRequests } from '#app/game/festival/lottery/requests';
import { PandaRefName, pandaFestival } from './table-names';

/**
 * Spread into the options and also passed to `lotteryRequests`, so that the page and its requests
 * agree on the festival and on the event for a chosen prize.
 */
const sender = { type: pandaFestival, wished: DIEventType.MID_AUTUMN_CHOOSE_REF_ID } as const;

/** Lottery page: baskets with prizes hang above the pandas. */
export const PandaLottery = createLotteryPage(
  {
    ...sender,
    ...lotteryRequests(sender, commonMessages),
    help: NormalInfoType.xiongmaogungun,
    tables: {
      prizes: PandaRefName.PandaDrawRewardRef,
      tasks: PandaRefName.PandaDrawTaskRef,
      settings: PandaRefName.PandaConfigRef,
    },
    costKey: 'drawCost',
  },
  'ui://熊猫/组件_熊猫_熊猫庆典',
  {
    page: 'PandaLottery',
    wish: 'PandaLotteryChoose',
    prizes: 'PandaLotteryReward',
    chances: 'PandaLotteryDetails',
    tasks: 'PandaLotteryTask',
  },
);
