/*
 * Turns four request classes into the request methods of a `FestivalLottery`, so that festivals
 * with different messages can share the same screens. The two questions just send and return the
 * answer. `wish` and `draw` also act on success, by raising the event or showing the prizes, and
 * return the answer so that the caller can tell success from refusal.
 */
import { DI } from '#app/controller/di';
import type {
  CmdActivityDragonBoatDrawInfoRspMsg,
  CmdActivityDragonBoatLikeInfoRspMsg,
  CmdActivityDragonBoatLotteryRspMsg,
  CmdActivityDragonBoatSelectLikeRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityLikeSummon,
  RequestActivityLikeSummonInfo,
  RequestActivityLikeSummonLikeInfo,
  RequestActivityLikeSummonSelectLike,
} from '#app/generated/requests';
import type { RequestMsg } from '#framework/proto/request-msg';
import type { FestivalLottery } from './lottery';

/**
 * Every request carries the event's id. `Body` adds the fields of its own, and `unknown` adds
 * none.
 */
type Request<Body, Answer> = new (body: { activityId: string } & Body) => RequestMsg<unknown, Answer>;

/** Request classes of a lottery. Some festivals have their own, with the same fields. */
interface LotteryMessages {
  readonly info: Request<unknown, CmdActivityDragonBoatDrawInfoRspMsg>;
  readonly wins: Request<unknown, CmdActivityDragonBoatLikeInfoRspMsg>;
  readonly wish: Request<{ likeRewardRefId: number }, CmdActivityDragonBoatSelectLikeRspMsg>;
  readonly draw: Request<{ num: number }, CmdActivityDragonBoatLotteryRspMsg>;
}

/** Request classes of festivals that have none of their own. */
export const commonMessages: LotteryMessages = {
  info: RequestActivityLikeSummonInfo,
  wins: RequestActivityLikeSummonLikeInfo,
  wish: RequestActivityLikeSummonSelectLike,
  draw: RequestActivityLikeSummon,
};

/** Creates the request methods of a lottery from its request classes. */
export function lotteryRequests(
  { type, wished }: Pick<FestivalLottery, 'type' | 'wished'>,
  messages: LotteryMessages,
): Pick<FestivalLottery, 'askInfo' | 'askWins' | 'wish' | 'draw'> {
  // Looked up anew for each request, because the event's record can arrive or be removed after the
  // methods were created.
  const activityId = () => DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type)?.id ?? '';
  return {
    askInfo: () => DI.Net.send(new messages.info({ activityId: activityId() })),
    askWins: () => DI.Net.send(new messages.wins({ activityId: activityId() })),

    async wish(likeRewardRefId) {
      const answer = await DI.Net.send(new messages.wish({ activityId: activityId(), likeRewardRefId }));
      // Raised only once the server has accepted, so the page never shows a wish that was refused.
      if (answer) DI.DIEvent.dispatchEvent(wished, likeRewardRefId);
      return answer;
    },

    async draw(num) {
      const { ModelSummon } = DI.ModelMgr;
      const answer = await ModelSummon.draw(new messages.draw({ activityId: activityId(), num }));
      // Not awaited, so the caller gets its answer without waiting for the prizes to be shown.
      if (answer) void ModelSummon.showDrawn(answer.reward.tlCmdGoods);
      return answer;
    },
  };
}
