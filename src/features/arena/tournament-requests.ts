/*
 * Sends the requests of the tournament and picks for each the local or the cross-server variant by
 * the one flag `isCrossServer`. The flag is read at the moment of the call, so it has to be set
 * before a page requests its data, and switching it doesn't affect requests already under way.
 * Answers go straight back to the caller and aren't stored here; the knockout request also raises
 * an event.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdJiuZhouAiMonsterRspMsg,
  CmdJiuZhouBattleInfoRspMsg,
  CmdJiuZhouHomePageRspMsg,
  CmdJiuZhouKnockoutRspMsg,
  CmdJiuZhouMyGroupRspMsg,
  CmdJiuZhouRankRspMsg,
} from '#app/generated/messages';
import {
  RequestJiuZhouAiMonster,
  RequestJiuZhouAiMonsterCS,
  RequestJiuZhouBattleInfo,
  RequestJiuZhouBattleInfoCS,
  RequestJiuZhouHomePage,
  RequestJiuZhouHomePageCS,
  RequestJiuZhouKnockout,
  RequestJiuZhouKnockoutCS,
  RequestJiuZhouMyGroup,
  RequestJiuZhouMyGroupCS,
  RequestJiuZhouRank,
  RequestJiuZhouRankCS,
} from '#app/generated/requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /**
     * `round` is the requested one, which lets a listener tell the answers of different requests
     * apart.
     */
    [DIEventType.JIUZHOU_KNOCKOUT_INFO]: [round: number, answer: CmdJiuZhouKnockoutRspMsg];
  }
}

/** Requests of the tournaments: the one of the player's own server, and the one between all servers. */
export class TournamentRequests extends ModelBehavior {
  /** Whether requests go to the tournament between all servers. */
  isCrossServer = false;

  override async exit(): Promise<void> {
    await super.exit();
    // Back to the local tournament, so that the next session doesn't start with requests to the
    // other one.
    this.isCrossServer = false;
  }

  async CmdJiuZhouHomePageReqMsg(): Promise<CmdJiuZhouHomePageRspMsg | undefined> {
    // Both variants resolve to the same type of answer, so callers needn't know which tournament
    // they are showing.
    return DI.Net.send(this.isCrossServer ? new RequestJiuZhouHomePageCS() : new RequestJiuZhouHomePage());
  }

  /** @param round - 9 for the matches of a group up to that round, 11 for those of the last four */
  async CmdJiuZhouKnockoutReqMsg(round: number, id: number): Promise<CmdJiuZhouKnockoutRspMsg | undefined> {
    // Both request classes take the same fields, so one object serves either; a new field has to
    // be known to both.
    const wanted = { round, id };
    const answer = await DI.Net.send(
      this.isCrossServer ? new RequestJiuZhouKnockoutCS(wanted) : new RequestJiuZhouKnockout(wanted),
    );
    // Listeners run before the caller's `await` continues. A failed request raises no event, and
    // the caller gets the empty answer.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_KNOCKOUT_INFO, round, answer);
    return answer;
  }

  async CmdJiuZhouMyGroupReqMsg(): Promise<CmdJiuZhouMyGroupRspMsg | undefined> {
    return DI.Net.send(this.isCrossServer ? new RequestJiuZhouMyGroupCS() : new RequestJiuZhouMyGroup());
  }

  async CmdJiuZhouBattleInfoReqMsg(): Promise<CmdJiuZhouBattleInfoRspMsg | undefined> {
    return DI.Net.send(
      this.isCrossServer ? new RequestJiuZhouBattleInfoCS() : new RequestJiuZhouBattleInfo(),
    );
  }

  async CmdJiuZhouRankReqMsg(): Promise<CmdJiuZhouRankRspMsg | undefined> {
    return DI.Net.send(this.isCrossServer ? new RequestJiuZhouRankCS() : new RequestJiuZhouRank());
  }

  /** Requests the heroes of a bot. */
  async CmdJiuZhouAiMonsterReqMsg(refId: number): Promise<CmdJiuZhouAiMonsterRspMsg | undefined> {
    // `refId` belongs to the bot; the flag alone decides which tournament is asked about it.
    const wanted = { refId };
    return DI.Net.send(
      this.isCrossServer ? new RequestJiuZhouAiMonsterCS(wanted) : new RequestJiuZhouAiMonster(wanted),
    );
  }
}
