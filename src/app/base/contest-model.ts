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
 * The base of the models of contests between servers. One server hosts each of them, and what concerns the others is
 * asked there:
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
 *     const answer = await this.askGroup(new RequestSilkInfoCS()); // names with CS: the host of the group
 *     if (!answer) return; // refused, or no way there: the player has read it
 *     …
 *   }
 *
 *   async cmdSilkInfoReqMsg(): Promise<void> {
 *     const answer = await DI.Net.send(new RequestSilkInfo()); // all others: the player's own server
 *   }
 * }
 * ```
 *
 * The way into a contest is told in `src/app/game/contest/contest.ts`.
 */
export abstract class ContestModel extends ModelBehavior {
  abstract readonly serverGroupType: ServerGroupType;
  private readonly rankings = new Map<CmdRankType, CmdRankInfoCSRspMsg>();

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdServerGroupFunctionRspMsg', times => times && this.onTimes(times));
  }

  /** Told when the contests are played, and what each is doing, whoever has asked for it. */
  protected onTimes(_times: CmdServerGroupFunctionRspMsg): void {}

  /** Asks when the contests are played. Calls back only with an answer. */
  async cmdServerGroupFunctionReqMsg(
    callback?: () => void,
  ): Promise<CmdServerGroupFunctionRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestServerGroupFunction());
    if (answer) callback?.();
    return answer;
  }

  /** The connection to the server that hosts the contest. To send a request use `askGroup`. */
  get acrossNet(): Net {
    return DI.ModelMgr.ModelServer.netOf(this.serverGroupType);
  }

  /** Asks the server that hosts the contest. Whom another contest has taken away from there it lets in before. */
  askGroup<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(this.serverGroupType, request);
  }

  /** Asks there for what a second tap would pay for or do again, see {@link sendOnce}. */
  askGroupOnce<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return sendOnce(request, request => this.askGroup(request));
  }

  /** Asks for a ranking of all servers. Its screens hear of it. */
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

  /** What is known of a ranking since it was last asked for. */
  getCmdRankInfoCSRspMsg(type: CmdRankType): CmdRankInfoCSRspMsg | undefined {
    return this.rankings.get(type);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.rankings.clear();
  }

  /** To be called when the player leaves the contest. */
  callClose(): void {
    void DI.ModelMgr.ModelServer.closeAcross(this.serverGroupType);
  }
}
