/*
 * Configures the shared festival lottery for this event. `lotteryRequests` combines the four
 * request classes with `sender`, and its result is spread into the page's settings beside the
 * tables, the help text and the key of the draw cost. The last argument names the page and its
 * windows.
 */
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { createLotteryPage } from '#app/game/festival/lottery/page-of';
import { lotteryRequests } from '#app/game/festival/lottery/requests';
import {
  RequestActivityMergeCarnivalDrawInfo,
  RequestActivityMergeCarnivalLikeInfo,
  RequestActivityMergeCarnivalLottery,
  RequestActivityMergeCarnivalSelectLike,
} from '#app/generated/requests';
import { carnival, carnivalTables } from './table-names';

/**
 * The page and its requests share this object, so both work with the same event type and the same
 * wish event.
 */
const sender = { type: carnival, wished: DIEventType.MERGE_CARNIVAL_CHOOSE_REF_ID } as const;

/** Lottery page: fireworks rain prizes over two cities. */
export const MergeCarnivalExtract = createLotteryPage(
  {
    ...sender,
    ...lotteryRequests(sender, {
      info: RequestActivityMergeCarnivalDrawInfo,
      wins: RequestActivityMergeCarnivalLikeInfo,
      wish: RequestActivityMergeCarnivalSelectLike,
      draw: RequestActivityMergeCarnivalLottery,
    }),
    help: NormalInfoType.qizhenyibao,
    tables: {
      prizes: carnivalTables.prizes,
      tasks: carnivalTables.drawTasks,
      settings: carnivalTables.settings,
    },
    costKey: 'drawCost',
  },
  'ui://合服/组件_合服狂欢_奇珍异宝',
  {
    page: 'MergeCarnivalExtract',
    wish: 'MergeCarnivalExtractChoose',
    prizes: 'MergeCarnivalExtractRewards',
    chances: 'MergeCarnivalExtractDetails',
    tasks: 'MergeCarnivalExtractRecord',
  },
);
