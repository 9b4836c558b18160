import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdGodwarInfoRspMsg,
  CmdGodwarReportListRspMsg,
  CmdGodwarTargetInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestGodwarInfo,
  RequestGodwarReportList,
  RequestGodwarTargetInfo,
  RequestStartBattle,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { TimeUtil } from '#app/utils/time-util';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.GODWAR_INFO]: [answer: CmdGodwarInfoRspMsg];
    [DIEventType.GODWAR_TARGET_INFO]: [answer: CmdGodwarTargetInfoRspMsg];
    [DIEventType.GODWAR_REPORT_LIST]: [answer: CmdGodwarReportListRspMsg];
  }
}

/** Client state and requests of the god war. A seat is a row of `godwarRef`. */
export class ModelGameCopyGodWar extends ModelBehavior {
  declare static readonly instance: ModelGameCopyGodWar;

  override readonly tables = ['godwarConfigRef'] as const;

  /** The last known holders of all seats. */
  Info: CmdGodwarInfoRspMsg | undefined;
  /** Stage of the last battle that was started. */
  NowFightStageId: number | undefined;

  /** Time from which the player can challenge again, in seconds. */
  #nextChallenge = 0;

  override async exit(): Promise<void> {
    await super.exit();
    this.Info = undefined;
    this.NowFightStageId = undefined;
    this.#nextChallenge = 0;
  }

  /** Whether the player can challenge now. */
  get CanClickRoleFlag(): boolean {
    return this.#secondsLeft === 0;
  }

  /** Countdown to the next challenge. `undefined` if the player can challenge now. */
  get ClickTimer(): { getTime(): string } | undefined {
    if (this.CanClickRoleFlag) return undefined;
    return { getTime: () => TimeUtil.timeSec2HMSStr(this.#secondsLeft) };
  }

  get #secondsLeft(): number {
    return Math.max(Math.ceil(this.#nextChallenge - TimeUtil.now() / 1000), 0);
  }

  /** @param opens - also opens the hall */
  async cmdGodwarInfoReqMsg(opens: boolean): Promise<CmdGodwarInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGodwarInfo());
    if (!answer) return undefined;
    this.Info = answer;
    this.#nextChallenge = answer.cdTime;
    DI.DIEvent.dispatchEvent(DIEventType.GODWAR_INFO, answer);
    if (opens) await DI.CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyGodWar.load(answer));
    return answer;
  }

  async cmdGodwarTargetInfoReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestGodwarTargetInfo({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GODWAR_TARGET_INFO, answer);
  }

  /** Loads the reports of players who have taken a seat. */
  async cmdGodwarReportListReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestGodwarReportList({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GODWAR_REPORT_LIST, answer);
  }

  /**
   * Challenges the holder of a seat. Returns to the running battle, if there is one.
   *
   * @param godwarGrow - number of evolutions of the opponent, which the winner takes over
   */
  async challengeReqMsg(godwarGrow: number, stageRefId: number): Promise<void> {
    const { CtrlBattle } = DI.CtrlMgr;
    if (CtrlBattle.battleMgr.checkIsCombat(this.NowFightStageId, true)) return;
    const answer = await sendOnce(new RequestStartBattle({ stageRefId, godwarGrow }));
    if (!answer?.report) return;
    this.NowFightStageId = stageRefId;
    const pause = DI.Ref.findSetting('godwarConfigRef', 'challengePause') ?? 0;
    this.#nextChallenge = TimeUtil.nowSec() + pause;
    CtrlBattle.enterBattle({ report: answer.report });
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyGodWar: ModelGameCopyGodWar;
  }
}
