import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { ServerGroupType } from '#app/enum/server-group';
import type { CmdRankType } from '#app/generated/enums';
import type { CmdRankInfoCSRspMsg, CmdServerGroupFunctionRspMsg } from '#app/generated/messages';
import { RequestRankInfoCS, RequestServerGroupFunction } from '#app/generated/requests';
import type { Net } from '#app/net/net';
import { sendOnce } from '#app/net/send-once';
import type { RequestMsg } from '#framework/proto/request-msg';
import { ModelBehavior } from './model-behavior';

/**
 * Base class of the models of contests between servers. One server hosts each contest. Requests whose names end in CS
 * go to that host, all others to the player's own server:
 *
 * ```ts
 * export class ModelSilk extends ContestModel {
 *   override readonly serverGroupType = ServerGroupType.silk;
 *   silkOpen = false;
 *
 *   protected override onTimes({ silk }: CmdServerGroupFunctionRspMsg): void {
 *     this.silkOpen = silk.status === running;
 *   }
 *
 *   async cmdSilkInfoCSReqMsg(): Promise<void> {
 *     const answer = await this.askGroup(new RequestSilkInfoCS()); // to the host
 *     if (!answer) return; // refused or unreachable: the player has seen why
 *     …
 *   }
 *
 *   async cmdSilkInfoReqMsg(): Promise<void> {
 *     const answer = await DI.Net.send(new RequestSilkInfo()); // to the player's own server
 *   }
 * }
 * ```
 *
 * See `src/app/game/contest/contest.ts` for how players enter a contest.
 */
export abstract class ContestModel extends ModelBehavior {
  abstract readonly serverGroupType: ServerGroupType;
  private readonly rankings = new Map<CmdRankType, CmdRankInfoCSRspMsg>();

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdServerGroupFunctionRspMsg', times => times && this.onTimes(times));
  }

  /** Called when the server sends the schedule and state of the contests, also when another model asked for them. */
  protected onTimes(_times: CmdServerGroupFunctionRspMsg): void {}

  /** Requests the schedule and state of the contests. Calls `callback` only if the server answers. */
  async cmdServerGroupFunctionReqMsg(
    callback?: () => void,
  ): Promise<CmdServerGroupFunctionRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestServerGroupFunction());
    if (answer) callback?.();
    return answer;
  }

  /** Connection to the server that hosts the contest. To send a request, use `askGroup`. */
  get acrossNet(): Net {
    return DI.ModelMgr.ModelServer.netOf(this.serverGroupType);
  }

  /**
   * Sends a request to the server that hosts the contest. Logs in there first if another contest has taken over the
   * connection.
   */
  askGroup<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(this.serverGroupType, request);
  }

  /** Like `askGroup`, for requests that must not run twice after a double tap, see {@link sendOnce}. */
  askGroupOnce<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return sendOnce(request, request => this.askGroup(request));
  }

  /** Requests a ranking of all servers and raises `RANK_UPDATE`. */
  async CmdGetTargetRankInfoReqMsg(
    type: CmdRankType,
    topRank = 50,
    rankSubType = '',
  ): Promise<CmdRankInfoCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestRankInfoCS({ type, topRank, rankSubType }));
    if (!answer) return undefined;
    this.rankings.set(type, answer);
    DI.DIEvent.dispatchEvent(DIEventType.RANK_UPDATE, type, answer);
    return answer;
  }

  /** The last ranking that the server sent. */
  getCmdRankInfoCSRspMsg(type: CmdRankType): CmdRankInfoCSRspMsg | undefined {
    return this.rankings.get(type);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.rankings.clear();
  }

  /** Disconnects from the host. Call it when the player leaves the contest. */
  callClose(): void {
    void DI.ModelMgr.ModelServer.closeAcross(this.serverGroupType);
  }
}
